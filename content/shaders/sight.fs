// The mean brightness of the picture, approached little by little.
out vec4 color;
uniform sampler2D picture, before;
uniform float exposure;

const int Side = 8;
const float Share = 0.04;       // of the way, in one picture

void main()
{
    float sum = 0.0;
    for (int i = 0; i < Side * Side; i++)
        sum += min(dot(texture(picture, (vec2(i % Side, i / Side) + 0.5) / float(Side)).rgb, vec3(0.3, 0.59, 0.11)) * exposure, 2.0);
    color = vec4(mix(texture(before, vec2(0.5)).r, sum / float(Side * Side), Share));
}
