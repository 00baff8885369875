// From light to the finished picture: film curve, grade, vignette. Brightness goes into the fourth channel, for smooth.fs.
#include film
in vec2 uv;
out vec4 color;
uniform sampler2D picture;
uniform float exposure, flash;
#if TIER == 0
uniform vec2 texel;
float light(ivec2 p) { return texelFetch(picture, p, 0).g; }       // green is most of it
#endif
#if TIER > 0
uniform sampler2D veil;
#endif
#if TIER > 1
uniform float saturation, gamma;
uniform vec3 tint;
#ifdef LENS
uniform vec2 spare;             // half of what a pixel of the window is wider than one of the picture
uniform vec4 frozen;            // colour of the picture behind a menu; above 0: it is blurred, up to this share of its width
#endif
#endif
vec3 at(vec2 p) { return sqrt(film(texture(picture, p).rgb * exposure)); }

void main()
{
#if TIER == 0
    // Nothing follows: steps in edges are blurred along the strongest contrast here, as well as a few readings can.
    ivec2 corner = ivec2(uv / texel - 0.5);
    float sw = light(corner), se = light(corner + ivec2(1, 0)), nw = light(corner + ivec2(0, 1)), ne = light(corner + 1);
    vec2 way = vec2(sw + se - nw - ne, nw + sw - ne - se);
    way = clamp(way / (min(abs(way.x), abs(way.y)) + 0.03), -4.0, 4.0) * texel * 0.25;
    vec3 c = (texture(picture, uv + way).rgb + texture(picture, uv - way).rgb) * 0.5;
#else
#ifndef LENS
    vec3 c = sqrt(film(texelFetch(picture, ivec2(gl_FragCoord.xy), 0).rgb * exposure));
#elif TIER == 1
    vec3 c = at(uv);
#else
    vec3 c = (at(uv + spare) + at(uv - spare)) * 0.5;
#endif
    vec3 over = texture(veil, uv).rgb;
#if TIER > 1
#ifdef LENS
    if (frozen.a > 0.0)
    {
        c = mix(over * frozen.rgb, c, smoothstep(frozen.a - 0.1, frozen.a + 0.1, uv.x));
        over = vec3(0.0);
    }
#endif
#endif
    c = sqrt(clamp(c * c + over * over * (1.0 - c * c * 0.7), 0.0, 1.0));
#endif
    // Grade: cool shadows, warm lights, a little more contrast and colour
    float l = dot(c, vec3(0.3, 0.59, 0.11));
    c = mix(vec3(l), c, 1.14);
    c += mix(vec3(-0.012, 0.004, 0.022), vec3(0.022, 0.008, -0.018), l);
    c = mix(c, c * c * (3.0 - 2.0 * c), 0.28);
#if TIER > 1
    c = pow(max(mix(vec3(dot(c, vec3(0.3, 0.59, 0.11))), c, saturation) * tint, 0.0), vec3(1.0 / max(gamma, 0.1)));
#endif
    vec2 p = uv - 0.5;
    c *= 1.0 - dot(p, p) * 0.85;
    c += flash * vec3(0.10, 0.08, 0.06);
#if TIER == 0
    color = vec4(c, 1.0);
#else
    color = vec4(c, dot(clamp(c, 0.0, 1.0), vec3(0.3, 0.59, 0.11)));
#endif
}
