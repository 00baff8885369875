// The picture behind a menu, or drawn in another size than it is shown.
#define LENS
#include final
