// The light map of the floor, from above: lamps that never change, and where the place lets the sun through, with soft edges.
#include common
#include sun
in vec3 vPos;
out vec4 color;

void main()
{
    const int Readings = 16;
    const float Soft = 0.16;                           // metres
    const vec3 Up = vec3(0.0, 1.0, 0.0);
    float sun = 0.0;
    for (int i = 0; i < Readings; i++)
    {
        float around = float(i) * 2.4, r = Soft * sqrt((float(i) + 0.5) / float(Readings));
        sun += sunAt(vPos + vec3(cos(around) * r, 0.0, sin(around) * r), Up);
    }
    color = vec4(sqrt(lampsAt(vPos, Up) * 0.25), sun / float(Readings));
}
