// Standing water: how its surface leans, and the bright net that it throws on the ground.
uniform vec2 water;            // how high it stands, how wide the net is meshed: metres

// Blurred readings: the texture's fine grain is no wave.
vec2 wavesAt(vec2 p)
{
    return textureLod(detail, p * 0.16 + time * vec2(0.012, 0.007), 2.0).rg + textureLod(detail, p.yx * 0.21 - time * vec2(0.009, 0.014), 2.0).gr - 1.0;
}

// Light gathers where two fields of waves are equally high.
float netAt(vec2 p)
{
    p *= 0.22 / water.y;
    float one = textureLod(detail, p + time * vec2(0.021, 0.013), 3.0).r, other = textureLod(detail, 0.4 - p.yx * 1.1 + time * vec2(0.017, -0.019), 3.0).r;
    float line = max(1.0 - 5.0 * abs(one - other), 0.0);
    return line * line * line;
}
