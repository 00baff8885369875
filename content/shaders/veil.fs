// All light that the lens spreads over the picture, in display colours: bloom, rays of the sun. It is soft, so a small picture is enough.
#include film
in vec2 uv;
out vec4 color;
uniform sampler2D bloomA, bloomB;
uniform float exposure;
#if TIER > 1
uniform sampler2D rays;
uniform float raysStrength;
uniform vec4 frozen;            // above 0: the whole picture is blurred, not only what is bright
#endif

void main()
{
    vec3 wide = texture(bloomB, uv).rgb, light = texture(bloomA, uv).rgb * 0.55 + wide * 0.75;
#if TIER > 1
    light += texture(rays, uv).rgb * raysStrength;
    if (frozen.a > 0.0) light *= 0.77;
#endif
    color = vec4(sqrt(film(light * exposure)), 1.0);
}
