using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>
/// Loads a menu's place onto the graphics card, a part with each picture: all at once would be a pause between two pages.
/// </summary>
sealed class PlaceByParts(LiveScene scene)
{
    (Arena Place, Renderer By, IEnumerator<object?> Parts)? _place;
    View _awaited;                          // what the camera sees by now

    /// <summary>Starts again with the next place, even if that is the same: the camera may have moved.</summary>
    public void Forget() => _place = null;

    /// <summary>Whether the place can be drawn now; if not, prepares the next part.</summary>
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
        while (!scene.HasAllRobots)         // nobody comes to see an empty place
            yield return null;
        if (scene.Fighters.Count > 0)
            foreach (object? part in renderer.Rehearse(_awaited, arena, light, scene.Fighters, scene.Effects))
                yield return part;
        if (_awaited == view)
            yield break;
        renderer.PreparePlace(_awaited, arena, light, scene.Effects);       // the camera has flown on meanwhile
        yield return null;
    }
}
