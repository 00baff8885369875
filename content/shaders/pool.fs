// The floor of the ring under standing water.
#define WATER
#include floor
