using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Desktop.Picture;

/// <summary>Warm-up of the renderer: prepares the next scene in small steps, one per frame (time slicing), while menus and the loading screen are shown.</summary>
sealed class RendererWarmUp(ContentFolder content, Gpu gpu, Quality quality, Places places, LruCache<Robot> robots, FightEffects effects)
{
    const string Showroom = "common_showcase";

    IEnumerator<object?>? _steps;
    Func<Renderer> _renderer = null!;   // for the current size of the window
    string? _place;

    /// <summary>Whether an arena can be drawn now without a pause.</summary>
    public bool IsReady { get; private set; }

    /// <summary>The arena behind the menu, if the graphics card has never drawn the game: then most shaders are compiled during the title.</summary>
    static string? FirstPlace => Material.Global.Keywords.Contains(WarmUp.Wanted) ? Arenas.Now : null;

    /// <summary>Null if it is not chosen yet, or still being loaded.</summary>
    Arena? PlaceOfNextFight => FightPictures.Place(content) is { } place ? places.Take(place) : null;

    /// <param name="place">The arena that will be shown first, if it is known.</param>
    public void Step(Func<Renderer> renderer, string? place)
    {
        (_renderer, _place) = (renderer, place);
        _steps ??= Steps().GetEnumerator();
        _steps.MoveNext();
    }

    IEnumerable<object?> Steps()
    {
        foreach (MadeTexture texture in gpu.Textures)
        {
            while (!texture.Begin().IsCompleted)
                yield return null;
            yield return texture.Id;
        }
        foreach (object program in Renderer.Compile(gpu, quality))
            yield return program;
        yield return _renderer();

        Arena? arena = FirstArena();
        while (arena == null)
        {
            yield return null;
            arena = FirstArena();
        }
        foreach (Mesh mesh in arena.Meshes)
            yield return gpu.Upload(mesh);
        foreach (object? part in Rehearse(arena, []))
            yield return part;
        IsReady = true;

        Renderer last = _renderer();
        bool isRehearsed = false;
        while (true)
        {
            if (last != _renderer())        // fights are drawn in another size
            {
                last = _renderer();
                yield return null;
            }
            foreach (Mesh mesh in MeshesOfNextFight())
                if (gpu.Upload(mesh))
                    yield return null;
            while (PlaceOfNextFight is { } ring && (PrepareFloor(ring) || PrepareOpening(ring)))
                yield return null;
            if (!isRehearsed && AnyFighter() is { } fighter)
            {
                foreach (object? part in Rehearse(arena, [fighter]))
                    yield return part;
                new FightEffects(EffectBook.Of(content)).Play(Showroom, Spot.Under(fighter), fighter);      // loads the showroom's effects
                isRehearsed = true;
            }
            yield return null;
        }
    }

    /// <summary>Null if it is not known yet, or still being loaded.</summary>
    Arena? FirstArena()
    {
        string? place = _place ?? FightPictures.Place(content) ?? FirstPlace;
        return place == null ? null : places.Take(place);
    }

    /// <summary>The meshes of the arena and the robots that are loaded by now.</summary>
    IEnumerable<Mesh> MeshesOfNextFight()
    {
        IEnumerable<Robot> fighters = FightPictures.Robots(content).ToArray().Select(robots.Take).OfType<Robot>();
        return (PlaceOfNextFight?.Meshes ?? []).Concat(fighters.SelectMany(robot => robot.MeshesFor(Renderer.DetailOf(quality))));
    }

    bool PrepareFloor(Arena ring) => _renderer().PrepareFloor(EmptyRing(ring, Viewpoint.Fight));

    /// <summary>Draws what is behind the ring in the fight's first frame; false if that is done, or if the robots are unknown.</summary>
    bool PrepareOpening(Arena ring)
    {
        if (FightPictures.Pair(content) is not { } pair || robots.Take(pair.Rival) is not { } rival)
            return false;
        return _renderer().PreparePlace(EmptyRing(ring, Opening.First(rival)));
    }

    /// <summary>The arena as the next fight begins in it, without robots.</summary>
    Frame EmptyRing(Arena ring, Viewpoint camera) => new(camera.View(_renderer().Aspect), ring, LightSettingLoader.OfFight(SceneChange.Scene), [], effects);

    Fighter? AnyFighter()
    {
        foreach (string name in FightPictures.Robots(content))
            if (robots.Take(name) is { } robot)
                return new(robot, Moves.Of(content, name)["stance"], Post.InLine(0, facesLeft: false));
        return null;
    }

    /// <summary>Draws invisible frames. Stops when the window's size changes, as that replaces the renderer.</summary>
    IEnumerable<object?> Rehearse(Arena arena, IReadOnlyList<Fighter> fighters)
    {
        Renderer first = _renderer();
        Frame frame = new(Viewpoint.Fight.View(first.Aspect), arena, arena.Light(0), fighters, effects);
        foreach (object? part in first.Rehearse(frame))
        {
            yield return part;
            if (_renderer() != first)
                yield break;
        }
    }
}
