// The picture through a lens that bends, strays or gets used to the light, behind a menu, or drawn finer than it is shown.
#define LENS
#include final
