using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>Fades parts of the interface that would hide a robot in the scene.</summary>
sealed class Veils
{
    const float Changes = 4;            // of the opacity, per second
    const float Standing = 0.33f, Lying = 0.1f;     // share of a robot's area that a panel may hide, or of the panel's if that is smaller

    readonly Dictionary<Panel, float> _opacities = [];
    double _drawn;
    float _seconds;

    /// <summary>Where robots can be seen, in the interface's units.</summary>
    public IReadOnlyList<Area> Bodies { get; set; } = [];

    public void NextFrame()
    {
        (_seconds, _drawn) = ((float)(Clock.Real.Now - _drawn), Clock.Real.Now);
        foreach (Panel gone in _opacities.Keys.Where(panel => !panel.Alive).ToArray())
            _opacities.Remove(gone);
    }

    /// <summary>The opacity of a panel.</summary>
    public float Of(Panel panel)
    {
        if (panel.Covers is not { Z: > 0 } covered)
            return 1;

        Vector2 corner = new(panel.Node.World.X + covered.X, panel.Node.World.Y + covered.Y);
        Area plate = new(corner, corner + new Vector2(covered.Z, covered.W));
        float wanted = 1, now = _opacities.GetValueOrDefault(panel, 1);
        foreach (Area body in Bodies)
        {
            float most = body.Size.X > body.Size.Y ? Lying : Standing;
            if (body.Within(plate).Surface > most * MathF.Min(plate.Surface, body.Surface))
                wanted = panel.Thin;
        }
        now += Math.Clamp(wanted - now, -Changes * _seconds, Changes * _seconds);
        _opacities[panel] = now;
        return now;
    }
}
