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

    public bool HasWater => Water > 0;

    internal static Surroundings Of(SceneParts scene)
    {
        Node? place = scene.Place?.Node;
        return new()
        {
            Mirror = scene.Surface is { Enabled: true } mirror ? mirror : null,
            Water = scene.Surface?.Height ?? 0,
            Caustics = scene.Surface?.m_fCausticsRadius ?? 0,
            Clouds = scene.Clouds?.Shadow,
            Cell = place?.Get<uvScroll>()?.Cell ?? default,
            Irradiance = place?.Get<IrradianceEnvMap>()?.Sums,
            Belt = place?.Get<ShaderTime>()?.Share ?? 0,
        };
    }
}
