using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>The light of an arena from one hour of the day on: on the fighters, on the place, in sky and fog, and what comes with it.</summary>
/// <param name="Hour">Some belong to no day: see <see cref="LightHour"/>.</param>
public sealed record LightKey(float Hour)
{
    /// <summary>The switch by which the game turns on everything that glows.</summary>
    public const string Emissive = "EMISSIVE";

    /// <summary>The baked light map of everything that never changes.</summary>
    public const string Map = "_LightMap";

    /// <summary>How bright red, green and blue look to the eye.</summary>
    static readonly Vector3 Luminance = new(0.22f, 0.707f, 0.071f);

    // On the fighters: the main light, two lights from behind, and the tint of what their metal mirrors.
    public Vector3 KeyDirection { get; private set; } = Vector3.Normalize(new(-0.34f, 0.80f, 0.78f));
    public Vector3 KeyColor { get; private set; } = new Vector3(1, 0.91f, 0.78f) * 2.6f;
    public Vector3 RimLeft { get; private set; } = new Vector3(0.30f, 0.72f, 1) * 3.6f;
    public Vector3 RimRight { get; private set; } = new Vector3(1, 0.48f, 0.20f) * 3.4f;
    public Vector3 MirroredAbove { get; private set; } = Vector3.One;
    public Vector3 MirroredBelow { get; private set; } = Vector3.One;

    // On the place: one distant light, and light from all sides.
    public Vector3 SceneDirection { get; private set; } = Vector3.UnitY;
    public Vector3 SceneColor { get; private set; }
    public Vector3 SceneAbove { get; private set; }
    public Vector3 SceneBelow { get; private set; }

    public Vector3 Horizon { get; private set; }
    public Vector3 Zenith { get; private set; }
    public Vector3 SunDirection { get; private set; } = Vector3.UnitY;
    public Vector3 SunColor { get; private set; }
    public float SunSize { get; private set; }          // degrees
    public float Rays { get; private set; }             // strength of the sun's light shafts (god rays)
    public Vector3 CloudColor { get; private set; }
    public float Clouds { get; private set; }
    public float Stars { get; private set; }
    public float Lightning { get; private set; }        // seconds from one to the next
    public Vector3 Haze { get; private set; }
    public Vector2 HazeRange { get; private set; } = new(14, 60);       // metres
    public float Exposure { get; private set; } = 1.12f;

    // What changes with the light: lamps, lit windows, puddles, rain. 1 is as the arena itself describes them.
    public Vector3 Lamps { get => AreLampsOn ? field : default; private set; } = Vector3.One;
    public float Windows { get => AreLampsOn ? field : 0; private set; } = 1;
    public bool AreLampsOn { get; private set; } = true;

    /// <summary>Whether the floor has a baked light map, with the steady lamps and the arena's own shadows.</summary>
    public bool HasMap { get; private set; } = true;
    public float Wet { get; private set; }
    internal Weather? Weather { get; private set; }

    /// <summary>Objects that are only there in this light: the moving parts with these names after "only".</summary>
    internal IReadOnlyList<string> Things { get; private set; } = [];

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

    /// <summary>Reads a line about the light; returns false for any other.</summary>
    public bool Take(Line line)
    {
        switch (line.Verb)
        {
            case "key":                                 // key x y z COLOUR strength
                KeyDirection = Direction(line);
                KeyColor = line.Light(3) * line.Number(4);
                return true;
            case "rims":                                // rims LEFT strength RIGHT strength
                RimLeft = line.Light(0) * line.Number(1);
                RimRight = line.Light(2) * line.Number(3);
                return true;
            case "mirrored":                            // mirrored ABOVE BELOW strength
                MirroredAbove = line.Light(0) * line.Number(2);
                MirroredBelow = line.Light(1) * line.Number(2);
                return true;
            case "scene":                               // scene x y z COLOUR strength ABOVE BELOW strength
                SceneDirection = Direction(line);
                SceneColor = line.Light(3) * line.Number(4);
                SceneAbove = line.Light(5) * line.Number(7);
                SceneBelow = line.Light(6) * line.Number(7);
                return true;
            case "sun":                                 // sun x y z COLOUR strength size
                SunDirection = Direction(line);
                SunColor = line.Light(3) * line.Number(4);
                SunSize = line.Number(5);
                return true;
            case "rays":
                Rays = line.Number(0);
                return true;
            case "sky":
                (Horizon, Zenith) = (line.Light(0), line.Light(1));
                return true;
            case "clouds":
                (CloudColor, Clouds) = (line.Light(0), line.Number(1));
                return true;
            case "stars":
                Stars = line.Number(0);
                return true;
            case "lightning":
                Lightning = line.Number(0);
                return true;
            case "haze":
                (Haze, HazeRange) = (line.Light(0), new Vector2(line.Number(1), line.Number(2)));
                return true;
            case "exposure":
                Exposure = line.Number(0);
                return true;
            case "lamps" when line.Word(0) == "off":
                AreLampsOn = false;
                return true;
            case "lamps":                               // lamps off | COLOUR strength [lit n]       tint of everything that glows; how many windows are lit
                AreLampsOn = true;
                Lamps = line.Light(0) * line.Number(1);
                Windows = line.Number("lit", 1);
                return true;
            case "wet":
                Wet = line.Number(0);
                return true;
            case "weather":                             // written like "air"; a single 0 ends it
                Weather = line.Count(0) > 0 ? new Weather(line, seed: 0) : null;
                return true;
            case "things":                              // things NAME ...
                Things = line.Words();
                return true;
            default:
                return false;
        }
    }

    /// <summary>The same light with the game's own values for sky, sun, clouds, fog and lamps.</summary>
    public LightKey Told(Material told)
    {
        Dictionary<string, Vector4> values = told.Values;
        Vector3 Color(string name, Vector3 usual) => values.TryGetValue(name, out Vector4 told) ? told.AsVector3() : usual;
        float Number(string name, float usual) => values.TryGetValue(name, out Vector4 told) ? told.X : usual;
        return this with
        {
            KeyColor = Saturated(Color("_DirectLightColorization", KeyColor), Number("_DirectLightSaturation", 1)) * Number("_DirectLightInfluence", 1),
            MirroredAbove = Saturated(Color("_IndirectLightColorization", MirroredAbove),
                Number("_IndirectLightSaturation", 1)) * Number("_IndirectLightInfluence", 1),
            SceneAbove = Color("_AmbientColor", SceneAbove),
            Horizon = Color("_HorizonColor", Horizon),
            Zenith = Color("_ZenithColor", Zenith),
            SunColor = Color("_SunColor", SunColor) * Number("_SunColorInfluence", 1),
            CloudColor = Color("_CloudColor", CloudColor),
            Clouds = Number("_CloudAlphaMultiplier", Clouds),
            Haze = Color("FogColor", Haze),
            AreLampsOn = told.Keywords.Contains(Emissive),
            HasMap = told.Pictures.ContainsKey(Map),
            HazeRange = new Vector2(Number("FogStart", HazeRange.X), Number("FogEnd", HazeRange.Y)),
        };
    }

    public static float GetPixelLuminance(Vector3 light) => Vector3.Dot(light, Luminance);

    /// <param name="share">Saturation. 0: grey; 1: unchanged.</param>
    static Vector3 Saturated(Vector3 light, float share) => Vector3.Lerp(new(GetPixelLuminance(light)), light, share);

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
