// The floor of the ring: its surface, painted marks, puddles that mirror the scene, contact shadows under the fighters.
// The low tier draws all that never changes once, from above: light, and how much of it comes from where fighters can stand in its way.
#include common
#include surface
#include sun
#ifdef WATER
#include waves
#endif
in vec3 vPos, vNormal;
in vec2 vUv;
in vec4 vColor, vMat, vExt;
out vec4 color;
uniform float wet, polish, pool;        // puddles; an even gloss; how far the ring light reaches
uniform int markCount;
uniform vec4 marks[4], markColors[4];   // square?, radius, width; colour
#if TIER > 0
uniform int contactCount;
uniform vec4 contacts[12];     // x, z, radius, strength
uniform sampler2D lightMap;    // of lamps that never change, and of the sun
uniform vec3 mapView;          // of the place in it: metres to shares, with the side that is seen; how much of their light the lamps give now
#endif
#if TIER > 1
uniform sampler2D mirror;
uniform vec2 texel;
#endif

// Distance from the middle: round, or the ring's square with soft corners.
float fromMiddle(vec2 p, float square)
{
    vec2 corner = max(abs(p) - 3.0, 0.0);
    return mix(length(p * vec2(1.0, 1.25)), 3.0 + length(corner), square);
}

void main()
{
    vec3 toEye = eye - vPos;
    float distance = length(toEye);
    vec3 v = toEye / distance;
    int kind = int(vExt.x * 255.0 + 0.5);
    float size = vExt.w * vExt.w * 16.0;
    vec2 p = vPos.xz;
#ifdef WATER
    vec2 waves = wavesAt(p);
    p += waves * water.x;                               // the ground shifts under them
#endif
    vec4 d = texture(detail, p * 0.23), e = texture(detail, grain(kind, p, size));
    vec3 base = surface(kind, vColor.rgb, vMat.rgb * vMat.rgb, p, size, d, e);
    base *= 0.75 + 0.35 * e.g;

    float worn = smoothstep(0.25, 0.55, e.g * 0.6 + d.g * 0.5);
    for (int i = 0; i < markCount; i++)
    {
        float off = abs(fromMiddle(p, marks[i].x) - marks[i].y), soft = 0.004 + distance * 0.0012;
        base = mix(base, markColors[i].rgb, (1.0 - smoothstep(marks[i].z * 0.5 - soft, marks[i].z * 0.5 + soft, off)) * worn * 0.8);
    }

    vec3 n = vec3(0.0, 1.0, 0.0);
    float ringLight = mix(1.0, exp(-dot(vPos.xz, vPos.xz) * 0.045), pool);
#if TIER == 0
    float sun = sunAt(vPos, n);
    vec3 lamps = lampsAt(vPos, n);
#else
    vec4 still = texture(lightMap, vPos.xz * mapView.xy + 0.5);
    float sun = still.a;
    vec3 lamps = still.rgb * still.rgb * 4.0 * mapView.z + lampsAt(vPos, n);
#endif
    vec3 direct = base * (keyColor * keyDir.y * ringLight * (0.6 + 0.4 * sun) + sceneColor * max(sceneDir.y, 0.0) * sun);
    vec3 around = base * (envAt(n, 5.0) * (0.1 + 0.3 * ringLight) + lamps);
#if TIER == 0
    const vec3 L = vec3(0.3, 0.59, 0.11);
    color = vec4(sqrt((direct + around) * 0.25), dot(direct, L) / max(dot(direct + around, L), 0.001));
#else
    float shade = 1.0;
    for (int i = 0; i < contactCount; i++)
    {
        vec2 o = (vPos.xz - contacts[i].xy) / contacts[i].z;
        shade *= 1.0 - contacts[i].w * exp(-dot(o, o) * 2.2);
    }
    direct *= cloudsAt(vPos);
#ifdef WATER
    direct *= 0.75 + 1.5 * netAt(p);
#endif
    vec3 light = (direct * shadowAt(vPos, n) + around) * shade;

#ifdef WATER
    n = normalize(vec3(waves.x * 0.05, 1.0, waves.y * 0.05));
    float mirrored = 0.03 + 0.97 * pow(1.0 - clamp(dot(n, v), 0.0, 1.0), 4.0);
#if TIER == 1
    vec3 m = envAt(reflect(-v, n), 2.0);
#else
    vec3 m = texture(mirror, gl_FragCoord.xy * texel + waves * vec2(0.010, 0.030)).rgb;
#endif
    light = mix(light, m, mirrored);
#else
    float puddle = smoothstep(0.74 - wet * 0.55, 0.94 - wet * 0.55, d.r * 0.8 + d.b * 0.25);
    float fres = 0.04 + 0.96 * pow(1.0 - clamp(v.y, 0.0, 1.0), 5.0);
    vec2 ripple = (vec2(e.r, e.a) - 0.5) * mix(mix(0.030, 0.006, puddle), 0.001, min(polish * 3.0, 1.0));
#if TIER == 1
    vec3 m = envAt(reflect(-v, normalize(vec3(ripple.x, 1.0, ripple.y))), 3.0);
#else
    vec3 m = texture(mirror, gl_FragCoord.xy * texel + ripple).rgb;
#endif
    light += m * max(mix(0.22, 0.95, puddle) * min(wet * 2.0, 1.0), polish) * (0.25 + fres) * (0.4 + 0.6 * shade);
#endif
    color = finish(light, distance);
#endif
}
