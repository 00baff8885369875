// The picture behind a menu, or drawn finer than it is shown.
#define LENS
#include final
