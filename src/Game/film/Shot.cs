using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>One shot of a cutscene, from one camera cut to the next. The camera stands still, or moves slowly from one viewpoint to another.</summary>
/// <param name="Seconds">Infinite: until a key is pressed.</param>
/// <param name="Hour">The hour of its light; null: the current one.</param>
/// <param name="Begins">Called at the cut.</param>
public sealed record Shot(float Seconds, Viewpoint From, Viewpoint To, float? Hour = null, Action? Begins = null)
{
    /// <summary>A shot in which the camera slowly moves a little closer to its target.</summary>
    public static Shot Towards(Viewpoint view, float share, float seconds, float? hour = null, Action? begins = null) =>
        new(seconds, view, view with { Eye = Vector3.Lerp(view.Eye, view.Target, share) }, hour, begins);
}
