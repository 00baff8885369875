using System.Numerics;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>What the components of a scene change in its arena.</summary>
public sealed record Surroundings
{
    /// <summary>The floor's reflection; null: none.</summary>
    public RealtimeReflections? Mirror { get; init; }

    /// <summary>The water level on the floor, in metres. <see cref="Caustics"/> is the size of the light's pattern under water.</summary>
    public float Water { get; init; }

    public float Caustics { get; init; } = 1;

    /// <summary>Projects the shadows of clouds; null: there are none.</summary>
    public Matrix4x4? Clouds { get; init; }

    /// <summary>Which page running signs show, as texture coordinates.</summary>
    public Vector2 Cell { get; init; }

    /// <summary>How far belts have run, as a share of their pattern.</summary>
    public float Belt { get; init; }

    /// <summary>Ambient light on the robots; null: an even sky and ground.</summary>
    public Vector4[]? Irradiance { get; init; }

    /// <summary>The share of light that the whole place loses for a moment: red, green and blue.</summary>
    public Vector3 Dimmed { get; init; }

    public bool HasWater => Water > 0;

    internal static Surroundings Of(SceneParts scene)
    {
        Dictionary<string, Vector4> all = Material.Global.Values, place = scene.Place?.Material.Values ?? all;
        return new()
        {
            Mirror = scene.Mirror,
            Water = all.GetValueOrDefault(RealtimeReflections.Height).X,
            Caustics = all.GetValueOrDefault(RealtimeReflections.Caustics).X,
            Clouds = CloudShadows.Shadow,
            Dimmed = all.GetValueOrDefault(LightSettingLoader.Dimmed).AsVector3(),
            Cell = new(place.GetValueOrDefault(uvScroll.X).X, place.GetValueOrDefault(uvScroll.Y).X),
            Irradiance = place.ContainsKey(IrradianceEnvMap.Names[0]) ? [.. IrradianceEnvMap.Names.Select(name => place[name])] : null,
            Belt = place.GetValueOrDefault(ShaderTime.Name).X,
        };
    }
}
