// Smooths the steps of slanted edges: looks how far an edge runs to both sides, and reads as far across it as the slant would reach.
in vec2 uv;
out vec4 color;
uniform sampler2D picture;      // its brightness in the fourth channel
uniform vec2 texel;
uniform float time, grain, sharpness;

const float Faint = 0.04;       // contrast that nobody sees, and its share of the brightest pixel
const float FaintShare = 0.1;
const float Farthest = 20.0;    // pixels that it walks along an edge, in strides that grow
const float Growth = 1.5;

float light(vec2 p) { return texture(picture, p).a; }
float light(ivec2 p) { return texelFetch(picture, p, 0).a; }

void main()
{
    ivec2 p = ivec2(uv / texel), low = max(p - 1, 0), high = min(p + 1, ivec2(1.0 / texel + 0.5) - 1);
    vec2 here = (vec2(p) + 0.5) * texel, x = vec2(texel.x, 0.0), y = vec2(0.0, texel.y);
    float m = light(p), n = light(ivec2(p.x, high.y)), s = light(ivec2(p.x, low.y)), e = light(ivec2(high.x, p.y)), w = light(ivec2(low.x, p.y));
    float ne = light(high), sw = light(low), nw = light(ivec2(low.x, high.y)), se = light(ivec2(high.x, low.y));
    float most = max(max(m, max(n, s)), max(e, w)), contrast = most - min(min(m, min(n, s)), min(e, w));
    bool isEdge = contrast > max(Faint, most * FaintShare);

    // The edge runs sideways if brightness changes more upwards; it lies towards the neighbour that differs most.
    bool isFlat = abs(nw + sw - 2.0 * w) + 2.0 * abs(n + s - 2.0 * m) + abs(ne + se - 2.0 * e)
        >= abs(nw + ne - 2.0 * n) + 2.0 * abs(w + e - 2.0 * m) + abs(sw + se - 2.0 * s);
    vec2 along = isFlat ? x : y, across = isFlat ? y : x;
    float one = isFlat ? n : e, other = isFlat ? s : w;
    if (abs(other - m) > abs(one - m)) { across = -across; one = other; }
    float middle = (m + one) * 0.5, change = abs(one - m) * 0.25;

    vec2 way = vec2(0.0);       // to the left or lower end, to the right or upper end
    vec2 ends = vec2(0.0);      // how brightness differs from the edge's own there
    bvec2 isOpen = bvec2(isEdge);
    for (float stride = 1.0; any(isOpen); stride *= Growth)     // no fixed number of rounds: it would always go through all of them
    {
        way += vec2(isOpen) * stride;
        if (isOpen.x) ends.x = light(here + across * 0.5 - along * way.x) - middle;
        if (isOpen.y) ends.y = light(here + across * 0.5 + along * way.y) - middle;
        isOpen = bvec2(isOpen.x && abs(ends.x) < change && way.x < Farthest, isOpen.y && abs(ends.y) < change && way.y < Farthest);
    }
    float end = way.x < way.y ? ends.x : ends.y;
    float shift = isEdge && (end < 0.0) != (m < middle) ? 0.5 - min(way.x, way.y) / (way.x + way.y) : 0.0;

    // Single bright pixels and thin lines melt into what is round them.
    float around = (2.0 * (n + s + e + w) + ne + nw + se + sw) / 12.0;
    float lonely = isEdge ? smoothstep(0.0, 1.0, min(abs(around - m) / contrast, 1.0)) : 0.0;
    vec3 c = texture(picture, uv + across * max(shift, lonely * lonely * 0.75)).rgb;
    c += (m - around) * sharpness;
    c += (fract(sin(dot(gl_FragCoord.xy + time * 60.0, vec2(12.9898, 78.233))) * 43758.5453) - 0.5) * grain;
    color = vec4(c, 1.0);
}
