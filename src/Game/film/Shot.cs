using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>One picture of a film, from cut to cut. The camera stands, or goes slowly from one viewpoint to another.</summary>
/// <param name="Seconds">Infinite: until somebody goes on.</param>
/// <param name="Hour">In which light of the place; null: in the light of now.</param>
/// <param name="Begins">Called at the cut.</param>
public sealed record Shot(float Seconds, Viewpoint From, Viewpoint To, float? Hour = null, Action? Begins = null)
{
    /// <summary>The camera comes nearer by a share of its way: hardly anybody notices, and the picture is alive.</summary>
    public static Shot Towards(Viewpoint view, float share, float seconds, float? hour = null, Action? begins = null) =>
        new(seconds, view, view with { Eye = Vector3.Lerp(view.Eye, view.Target, share) }, hour, begins);
}
