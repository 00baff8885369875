using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>
/// Gets a place of the menu ready, a part with each picture: all at once would be a pause between two pages. What lies behind the menus stays meanwhile.
/// </summary>
sealed class PlaceByParts(LiveScene scene)
{
    (Arena Place, Renderer By, IEnumerator<object?> Parts)? _place;
    View _awaited;                          // what the camera sees by now

    /// <summary>Begins anew with the next place, also if that is the same: it may be looked at from elsewhere.</summary>
    public void Forget() => _place = null;

    /// <summary>Whether the place can be drawn now; else makes the next part ready.</summary>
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
