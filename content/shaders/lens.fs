// The picture through a lens whose colours stray, behind a menu, or drawn finer than it is shown.
#define LENS
#include final
