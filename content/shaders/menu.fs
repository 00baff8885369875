// A blurred place behind the menus: dark enough to read on, darker towards the edges.
in vec2 uv;
out vec4 color;
uniform sampler2D source;
uniform vec4 window;            // the part of it that is seen: scale, shift
uniform vec3 tint;
uniform float seen;             // fades in from 0 to 1

void main()
{
    vec3 c = texture(source, uv * window.xy + window.zw).rgb;
    c *= c * 0.6 + 0.4;         // keeps lamps warm: a yellow that is only dimmed turns olive
    vec2 p = uv - 0.5;
    c *= tint * (1.0 - dot(p, p) * 1.1);
    c /= 1.0 + max(c.r, max(c.g, c.b)) * 0.8;      // no lamp outshines the words before it
    color = vec4(c * seen, 1.0);
}
