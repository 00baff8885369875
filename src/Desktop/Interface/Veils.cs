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

    /// <summary>Where robots can be seen: lower left and upper right corner, in the interface's units.</summary>
    public IReadOnlyList<(Vector2 Low, Vector2 High)> Bodies { get; set; } = [];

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

        Vector2 low = new(panel.Node.World.X + covered.X, panel.Node.World.Y + covered.Y), size = new(covered.Z, covered.W);
        float wanted = 1, now = _opacities.GetValueOrDefault(panel, 1);
        foreach (var (bodyLow, bodyHigh) in Bodies)
        {
            Vector2 hidden = Vector2.Max(Vector2.Min(bodyHigh, low + size) - Vector2.Max(bodyLow, low), Vector2.Zero);
            Vector2 body = bodyHigh - bodyLow;
            if (Area(hidden) > (body.X > body.Y ? Lying : Standing) * MathF.Min(Area(size), Area(body)))
                wanted = panel.Thin;
        }
        now += Math.Clamp(wanted - now, -Changes * _seconds, Changes * _seconds);
        _opacities[panel] = now;
        return now;
    }

    static float Area(Vector2 size) => size.X * size.Y;
}
