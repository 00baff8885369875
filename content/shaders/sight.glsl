// Eyes that get used to bright and dark places.
uniform sampler2D seen;         // how bright the last pictures were
uniform vec2 sight;             // brightness to come to rest at, what it takes for white; above 0: it gets used to places

// The factor by which they let in more light.
float adapted()
{
    return sight.x > 0.0 ? clamp(sight.x / max(texture(seen, vec2(0.5)).r, 0.05), 0.6, 1.7) / sight.y : 1.0;
}
