// A blurred place behind the menus: dark enough to read on, darker towards the edges.
in vec2 uv;
out vec4 color;
uniform sampler2D source, before;
uniform vec4 window;            // the part of it that is seen: scale, shift
uniform vec3 tint;
uniform float seen;             // fades in from 0 to 1,
uniform float known;            // over the place before it, if there was one

vec3 look(sampler2D place)
{
    vec3 c = texture(place, uv * window.xy + window.zw).rgb;
    c *= c * 0.6 + 0.4;         // keeps lamps warm: a yellow that is only dimmed turns olive
    vec2 p = uv - 0.5;
    c *= tint * (1.0 - dot(p, p) * 1.1);
    return c / (1.0 + max(c.r, max(c.g, c.b)) * 0.8);       // no lamp outshines the words before it
}

void main()
{
    color = vec4(mix(look(before) * known, look(source), seen), 1.0);
}
