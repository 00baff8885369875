using System.Numerics;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>What the components of a scene make of its place, beyond what its recipe says.</summary>
public sealed record Surroundings
{
    /// <summary>Rules how the floor mirrors; null: it does not.</summary>
    public RealtimeReflections? Mirror { get; init; }

    /// <summary>How high water stands on the floor, and how wide its net of light is meshed, in metres.</summary>
    public float Water { get; init; }

    public float Caustics { get; init; } = 1;

    /// <summary>How the projector of the clouds' shadows sees the place; null: there are none.</summary>
    public Matrix4x4? Clouds { get; init; }

    /// <summary>Which picture of a sheet running signs show.</summary>
    public Vector2 Cell { get; init; }

    /// <summary>How far belts have run, as a share of their pattern.</summary>
    public float Belt { get; init; }

    /// <summary>Light from all sides, as the surfaces of robots gather it; null: an even sky and ground.</summary>
    public Vector4[]? Irradiance { get; init; }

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
            Cell = new(place.GetValueOrDefault(uvScroll.X).X, place.GetValueOrDefault(uvScroll.Y).X),
            Irradiance = place.ContainsKey(IrradianceEnvMap.Names[0]) ? [.. IrradianceEnvMap.Names.Select(name => place[name])] : null,
            Belt = place.GetValueOrDefault(ShaderTime.Usual).X,
        };
    }
}
