// The floor in the low tier: floor.fs has drawn it once from above, in its light. Here come shadows, flashes, and a little gloss.
#include common
in vec3 vPos, vNormal;
in vec2 vUv;
in vec4 vColor, vMat, vExt;
out vec4 color;
uniform sampler2D lightMap;             // the floor from above
uniform vec3 mapView;                   // of the place in it: metres to shares, with the side that is seen
uniform float wet, polish;
uniform int contactCount;
uniform vec4 contacts[12];              // x, z, radius, strength
uniform int flashCount;
uniform vec4 flashPlaces[2], flashColors[2];

void main()
{
    vec3 toEye = eye - vPos;
    float distance = length(toEye);
    vec4 lit = texture(lightMap, vPos.xz * mapView.xy + 0.5);
    vec3 c = lit.rgb * lit.rgb * 4.0;
    c *= 1.0 - lit.a * (1.0 - shadowAt(vPos, vec3(0.0, 1.0, 0.0)));
    for (int i = 0; i < flashCount; i++)
    {
        vec3 to = flashPlaces[i].xyz - vPos;
        float near = max(1.0 - dot(to, to) / (flashPlaces[i].w * flashPlaces[i].w), 0.0);
        c += flashColors[i].rgb * near * near * (0.04 + 0.5 * c);
    }

    float near = 1.0;
    for (int i = 0; i < contactCount; i++)
    {
        vec2 o = (vPos.xz - contacts[i].xy) / contacts[i].z;
        float spot = max(1.0 - dot(o, o) * 0.6, 0.0);
        near *= 1.0 - contacts[i].w * spot * spot * spot;
    }
    c *= near;

    vec4 d = texture(detail, vPos.xz * 0.23);
    vec3 v = toEye / distance;
    float puddle = smoothstep(0.74 - wet * 0.55, 0.94 - wet * 0.55, d.r * 0.8 + d.b * 0.25), low = 1.0 - max(v.y, 0.0);
    c += envAt(reflect(-v, vec3((d.r - 0.5) * 0.1, 1.0, (d.a - 0.5) * 0.1)), 2.5) * max(mix(0.1, 0.4, puddle) * wet, polish * 0.3) * (0.24 + 0.96 * low * low * low * low * low) * near;
    color = finish(c, distance);
}
