// Puts the picture of the place behind everything that is there already.
in vec2 uv;
out vec4 color;
uniform sampler2D source;
uniform vec2 texel;
uniform vec4 bodies[2];         // where robots are in the picture: middle, and one over half their width and height
uniform float level;            // 0: the camera looks up, and the open sky behind a robot would get a stain

void main()
{
    vec3 c = (texture(source, uv + texel * vec2(1.1, 0.35)).rgb + texture(source, uv + texel * vec2(-0.85, 0.75)).rgb + texture(source, uv + texel * vec2(-0.25, -1.1)).rgb) / 3.0;
    // Behind a robot the place is paler and a little darker, whatever the colours of both.
    float near = 0.0;
    for (int i = 0; i < 2; i++)
    {
        vec2 off = (uv - bodies[i].xy) * bodies[i].zw;
        near = max(near, 1.0 - dot(off, off));
    }
    near = smoothstep(0.0, 0.8, near) * level;
    c = mix(c, mix(vec3(dot(c, vec3(0.3, 0.59, 0.11))), c, 0.4) * 0.72, near);
    color = vec4(c, 1.0);
}
