using Clankdown.Art;
using Clankdown.Engine;

namespace Clankdown.Desktop.Picture;

/// <summary>Makes the next picture ready in small steps, one at a time, while menus and the loading picture move.</summary>
sealed class Preparation(ContentFolder content, Gpu gpu, Quality quality, Places places, Shelf<Robot> robots, FightEffects effects)
{
    IEnumerator<object?>? _steps;
    string? _place;

    /// <summary>A place can be drawn now without a pause.</summary>
    public bool IsReady { get; private set; }

    /// <param name="place">What is to be seen first, if it is known.</param>
    public void Step(Func<Renderer> renderer, string? place)
    {
        _place = place;
        _steps ??= Steps(renderer).GetEnumerator();
        _steps.MoveNext();
    }

    IEnumerable<object?> Steps(Func<Renderer> renderer)
    {
        foreach (MadeTexture texture in gpu.Textures)
        {
            while (!texture.Begin().IsCompleted)
                yield return null;
            yield return texture.Id;
        }
        foreach (object program in Renderer.Compile(gpu, quality))
            yield return program;
        yield return renderer();

        Arena? arena;
        while ((_place ?? NextFight.Place(content)) is not { } place || (arena = places.Take(place)) == null)
            yield return null;
        foreach (Mesh mesh in arena.Meshes)
            yield return gpu.Upload(mesh);
        foreach (object? part in renderer().Rehearse(arena, [], effects))
            yield return part;
        IsReady = true;

        for (bool rehearsed = false; ;)
        {
            if (NextFight.Place(content) is { } next && places.Take(next) is { } ring)
                foreach (Mesh mesh in ring.Meshes)
                    if (gpu.Upload(mesh))
                        yield return null;
            foreach (string name in NextFight.Robots(content).ToArray())
                if (robots.Take(name) is { } robot)
                {
                    foreach (Mesh mesh in robot.MeshesFor(quality == Quality.Low ? Detail.Bevelled : Detail.Worn))
                        if (gpu.Upload(mesh))
                            yield return null;
                    if (!rehearsed)
                        foreach (object? part in renderer().Rehearse(arena, [new Fighter(robot, Moves.Of(content, name)["stance"], Post.InLine(0, facesLeft: false))], effects))
                            yield return part;
                    rehearsed = true;
                }
            yield return null;
        }
    }
}
