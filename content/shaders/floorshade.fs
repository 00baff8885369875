// Where the fighters keep the key light off the floor, as seen from that light: soft edges for the price of a small picture.
in vec2 uv;
out vec4 color;
uniform sampler2D shadowMap;
uniform vec3 floorDepth;        // in the corner of the map, and how it grows to the right and up
uniform float shadowTexel;

void main()
{
    float depth = dot(floorDepth, vec3(1.0, uv)) - 0.003;
    vec4 o = vec4(0.5, 0.5, -0.5, 0.5) * shadowTexel;
    float lit = step(depth, texture(shadowMap, uv + o.xy).r) + step(depth, texture(shadowMap, uv - o.xy).r)
        + step(depth, texture(shadowMap, uv + o.zw).r) + step(depth, texture(shadowMap, uv - o.zw).r);
    vec2 edge = abs(uv - 0.5);
    color = vec4((1.0 - lit * 0.25) * step(max(edge.x, edge.y), 0.495));
}
