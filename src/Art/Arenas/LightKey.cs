using System.Numerics;

namespace Clankdown.Art;

/// <summary>The light of an arena from one hour of the day on: on the fighters, on the place, in sky and fog, and what comes with it.</summary>
/// <param name="Hour">Some belong to no day: see <see cref="LightHour"/>.</param>
public sealed record LightKey(float Hour)
{
    /// <summary>How bright red, green and blue look to the eye.</summary>
    static readonly Vector3 Luminance = new(0.22f, 0.707f, 0.071f);

    // On the fighters: the main light, two lights from behind, and the tint of what their metal mirrors.
    public Vector3 KeyDirection { get; init; } = Vector3.Normalize(new(-0.34f, 0.80f, 0.78f));
    public Vector3 KeyColor { get; init; } = new Vector3(1, 0.91f, 0.78f) * 2.6f;
    public Vector3 RimLeft { get; init; } = new Vector3(0.30f, 0.72f, 1) * 3.6f;
    public Vector3 RimRight { get; init; } = new Vector3(1, 0.48f, 0.20f) * 3.4f;
    public Vector3 MirroredAbove { get; init; } = Vector3.One;
    public Vector3 MirroredBelow { get; init; } = Vector3.One;

    // On the place: one distant light, and light from all sides.
    public Vector3 SceneDirection { get; init; } = Vector3.UnitY;
    public Vector3 SceneColor { get; init; }
    public Vector3 SceneAbove { get; init; }
    public Vector3 SceneBelow { get; init; }

    public Vector3 Horizon { get; init; }
    public Vector3 Zenith { get; init; }
    public Vector3 SunDirection { get; init; } = Vector3.UnitY;
    public Vector3 SunColor { get; init; }
    public float SunSize { get; init; }          // degrees
    public float Rays { get; init; }             // strength of the sun's light shafts (god rays)
    public Vector3 CloudColor { get; init; }
    public float Clouds { get; init; }
    public float Stars { get; init; }
    public float Lightning { get; init; }        // seconds from one to the next
    public Vector3 Haze { get; init; }
    public Vector2 HazeRange { get; init; } = new(14, 60);       // metres
    public float Exposure { get; init; } = 1.12f;

    // What changes with the light: lamps, lit windows, puddles, rain. 1 is as the arena itself describes them.
    public Vector3 Lamps { get => AreLampsOn ? field : default; init; } = Vector3.One;
    public float Windows { get => AreLampsOn ? field : 0; init; } = 1;
    public bool AreLampsOn { get; init; } = true;
    public float Wet { get; init; }
    internal Weather? Weather { get; init; }

    /// <summary>Objects that are only there in this light: the moving parts with these names after "only".</summary>
    internal IReadOnlyList<string> Things { get; init; } = [];

    /// <summary>The same light with the fighters lit by a single lamp above the ring.</summary>
    internal LightKey UnderLamp() => this with
    {
        KeyDirection = Vector3.Normalize(new(0.25f, 1, 0.8f)),
        KeyColor = new Vector3(1, 0.84f, 0.6f) * 4.6f,
        RimLeft = RimLeft * 0.6f,
        RimRight = RimRight * 0.6f,
        MirroredAbove = new Vector3(1, 0.84f, 0.6f) * 0.8f,
        MirroredBelow = MirroredBelow * 0.4f,
        SceneColor = SceneColor * 0.8f,
        SceneAbove = SceneAbove * 0.9f,
    };

    /// <summary>The light of an hour: the latest that has begun; before the first one, yesterday's last.</summary>
    /// <param name="lights">Sorted by their hours.</param>
    public static LightKey At(float hour, IReadOnlyList<LightKey> lights) => lights.LastOrDefault(light => light.Hour <= hour) ?? lights[^1];

    /// <summary>The same light with what a line of the recipe changes; null if the line is not about light.</summary>
    internal LightKey? With(Line line) => line.Verb switch
    {
        // key x y z COLOUR strength
        "key" => this with { KeyDirection = Direction(line), KeyColor = line.Light(3) * line.Number(4) },

        // rims LEFT strength RIGHT strength
        "rims" => this with { RimLeft = line.Light(0) * line.Number(1), RimRight = line.Light(2) * line.Number(3) },

        // mirrored ABOVE BELOW strength
        "mirrored" => this with { MirroredAbove = line.Light(0) * line.Number(2), MirroredBelow = line.Light(1) * line.Number(2) },

        // scene x y z COLOUR strength ABOVE BELOW strength
        "scene" => this with
        {
            SceneDirection = Direction(line),
            SceneColor = line.Light(3) * line.Number(4),
            SceneAbove = line.Light(5) * line.Number(7),
            SceneBelow = line.Light(6) * line.Number(7),
        },

        // sun x y z COLOUR strength size
        "sun" => this with { SunDirection = Direction(line), SunColor = line.Light(3) * line.Number(4), SunSize = line.Number(5) },
        "rays" => this with { Rays = line.Number(0) },
        "sky" => this with { Horizon = line.Light(0), Zenith = line.Light(1) },
        "clouds" => this with { CloudColor = line.Light(0), Clouds = line.Number(1) },
        "stars" => this with { Stars = line.Number(0) },
        "lightning" => this with { Lightning = line.Number(0) },
        "haze" => this with { Haze = line.Light(0), HazeRange = new(line.Number(1), line.Number(2)) },
        "exposure" => this with { Exposure = line.Number(0) },

        // lamps off | COLOUR strength [lit n]       tint of everything that glows; how many windows are lit
        "lamps" when line.Word(0) == "off" => this with { AreLampsOn = false },
        "lamps" => this with { AreLampsOn = true, Lamps = line.Light(0) * line.Number(1), Windows = line.Number("lit", 1) },
        "wet" => this with { Wet = line.Number(0) },

        // written like "air"; a single 0 ends it
        "weather" => this with { Weather = line.Count(0) > 0 ? new Weather(line, seed: 0) : null },

        // things NAME ...
        "things" => this with { Things = line.Words() },
        _ => null,
    };

    public static float GetPixelLuminance(Vector3 light) => Vector3.Dot(light, Luminance);

    static Vector3 Direction(Line line) => Vector3.Normalize(new(line.Number(0), line.Number(1), line.Number(2)));

    /// <summary>How much brighter lightning makes it at a moment: two short flashes, then a long pause.</summary>
    public float Flash(float time)
    {
        if (Lightning == 0)
            return 0;

        float t = time % Lightning;
        return MathF.Exp(-t * 9) + (t > 0.22f ? 0.6f * MathF.Exp(-(t - 0.22f) * 6) : 0);
    }

    /// <summary>The view of the sun, for the shadow map of the place: 64 metres wide, from the ring to the far background.</summary>
    public Matrix4x4 SceneView
    {
        get
        {
            const float Half = 32, Depth = 160;
            var middle = new Vector3(0, 2, -24);
            Vector3 up = MathF.Abs(SceneDirection.Y) > 0.95f ? Vector3.UnitZ : Vector3.UnitY;
            Matrix4x4 projection = new(
                1 / Half, 0, 0, 0,
                0, 1 / Half, 0, 0,
                0, 0, -2 / Depth, 0,
                0, 0, -1, 1);
            return Matrix4x4.CreateLookAt(middle + SceneDirection * (Depth / 2), middle, up) * projection;
        }
    }
}
