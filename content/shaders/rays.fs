// Draws bright things out, away from the sun. Done twice, in small steps and then in large ones, it looks like one long smear.
in vec2 uv;
out vec4 color;
uniform sampler2D source;
uniform vec2 sun;               // in the picture
uniform float aspect;
uniform float reach;            // of one step, as a share of the way to the sun
uniform float bright;           // above 0: only what is brighter, and near the sun

const int Steps = 8;

void main()
{
    vec3 sum = vec3(0.0);
    for (int i = 0; i < Steps; i++)
    {
        vec2 p = mix(uv, sun, reach * float(i));
        vec3 c = texture(source, p).rgb;
        if (bright > 0.0)
        {
            float l = max(c.r, max(c.g, c.b));
            c = min(c, vec3(2.0)) * clamp((l - bright) / max(l, 0.001), 0.0, 1.0) * (1.0 - smoothstep(0.05, 0.45, length((p - sun) * vec2(aspect, 1.0))));
        }
        sum += c;
    }
    color = vec4(sum / float(Steps), 1.0);
}
