using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>What the components of a scene make of its place, beyond what its recipe says.</summary>
/// <param name="Mirror">Rules how the floor mirrors; null: it does not.</param>
/// <param name="Water">How high water stands on the floor, in metres.</param>
/// <param name="Caustics">How wide its net of light is meshed.</param>
public sealed record Surroundings(RealtimeReflections? Mirror = null, float Water = 0, float Caustics = 1)
{
    public bool HasWater => Water > 0;

    internal static Surroundings Of(SceneParts scene)
    {
        Dictionary<string, System.Numerics.Vector4> told = Material.Global.Values;
        return new(scene.Mirror, told.GetValueOrDefault(RealtimeReflections.Height).X, told.GetValueOrDefault(RealtimeReflections.Caustics).X);
    }
}
