// Puts the picture of the place behind everything that is there already.
in vec2 uv;
out vec4 color;
uniform sampler2D source;
uniform vec2 texel;
uniform vec4 window;            // the part of it that is seen: scale, shift

void main()
{
    vec2 p = uv * window.xy + window.zw;
#if TIER == 0
    vec3 c = (texture(source, p + texel * vec2(1.1, 0.35)).rgb + texture(source, p + texel * vec2(-0.85, 0.75)).rgb + texture(source, p + texel * vec2(-0.25, -1.1)).rgb) / 3.0;
#else
    vec3 c = texture(source, p).rgb * 0.25 + (texture(source, p + texel * vec2(1.2, 0.4)).rgb + texture(source, p + texel * vec2(-0.4, 1.2)).rgb
        + texture(source, p + texel * vec2(-1.2, -0.4)).rgb + texture(source, p + texel * vec2(0.4, -1.2)).rgb) * 0.1875;
#endif
    color = vec4(c, 1.0);
}
