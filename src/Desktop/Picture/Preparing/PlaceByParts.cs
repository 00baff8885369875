using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>
/// Uploads the arena behind a menu to the graphics card, one part per frame, so that there is no pause between two pages.
/// </summary>
sealed class PlaceByParts(LiveScene scene)
{
    (Arena Place, Renderer By, IEnumerator<object?> Parts)? _place;
    Frame _awaited;                         // as the camera sees it now

    /// <summary>Starts again with the next arena, even if it is the same one, as the camera may have moved.</summary>
    public void Forget() => _place = null;

    /// <summary>Prepares the next part; true if all are done and the arena can be drawn.</summary>
    public bool IsReady(Renderer renderer, in Frame frame)
    {
        if (_place is not { } known || known.Place != frame.Arena || known.By != renderer)
            _place = known = (frame.Arena, renderer, Parts(renderer, frame).GetEnumerator());
        _awaited = frame;
        return !known.Parts.MoveNext();
    }

    IEnumerable<object?> Parts(Renderer renderer, Frame first)
    {
        foreach (object? part in renderer.Rehearse(first with { Fighters = [] }))
            yield return part;
        while (!scene.HasAllRobots)         // the arena appears together with its robots
            yield return null;
        if (_awaited.Fighters.Count > 0)
            foreach (object? part in renderer.Rehearse(_awaited))
                yield return part;
        if (_awaited.View == first.View)
            yield break;
        renderer.PreparePlace(_awaited);    // the camera has moved meanwhile
        yield return null;
    }
}
