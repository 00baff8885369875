using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>
/// Uploads the arena behind a menu to the graphics card, one part per frame, so that there is no pause between two pages.
/// </summary>
sealed class PlaceByParts(LiveScene scene)
{
    (Arena Place, Renderer By, IEnumerator<object?> Parts)? _place;
    View _awaited;                          // the camera's latest view

    /// <summary>Starts again with the next arena, even if it is the same one, as the camera may have moved.</summary>
    public void Forget() => _place = null;

    /// <summary>Prepares the next part; true if all are done and the arena can be drawn.</summary>
    public bool IsReady(Renderer renderer, View view, Arena arena, LightKey light)
    {
        if (_place is not { } known || known.Place != arena || known.By != renderer)
            _place = known = (arena, renderer, Parts(renderer, view, arena, light).GetEnumerator());
        _awaited = view;
        return !known.Parts.MoveNext();
    }

    IEnumerable<object?> Parts(Renderer renderer, View view, Arena arena, LightKey light)
    {
        foreach (object? part in renderer.Rehearse(view, arena, light, [], scene.Effects))
            yield return part;
        while (!scene.HasAllRobots)         // the arena appears together with its robots
            yield return null;
        if (scene.Fighters.Count > 0)
            foreach (object? part in renderer.Rehearse(_awaited, arena, light, scene.Fighters, scene.Effects))
                yield return part;
        if (_awaited == view)
            yield break;
        renderer.PreparePlace(_awaited, arena, light, scene.Effects);       // the camera has moved meanwhile
        yield return null;
    }
}
