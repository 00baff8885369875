using Clankdown.Art;
using Clankdown.Engine;

namespace Clankdown.Desktop.Picture;

/// <summary>Makes the next fight ready in small steps, one a picture, while menus and the loading picture move.</summary>
sealed class Preparation(ContentFolder content, Gpu gpu, Quality quality, Shelf<Arena> arenas, Shelf<Robot> robots, FightEffects effects)
{
    const int FirstPictures = 60;       // the menu comes first

    IEnumerator<object?>? _steps;
    int _pictures;

    public void Step(Func<Renderer> renderer)
    {
        if (_pictures++ < FirstPictures)
            return;
        _steps ??= Steps(renderer).GetEnumerator();
        if (!_steps.MoveNext())
            _steps = Waiting().GetEnumerator();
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
        while (NextFight.Place(content) is not { } place || (arena = arenas.Take(place)) == null)
            yield return null;
        foreach (Mesh mesh in arena.Meshes)
            yield return gpu.Upload(mesh);
        List<Fighter> fighters = [];
        foreach (string name in NextFight.Robots(content))
        {
            Robot? robot;
            while ((robot = robots.Take(name)) == null)
                yield return null;
            fighters.Add(new Fighter(robot, Moves.Of(content, name)["stance"], Post.InLine(0, facesLeft: false)));
            break;
        }
        while (renderer().Rehearse(arena, fighters, effects))
            yield return null;
    }

    /// <summary>Reads whatever fight is chosen next.</summary>
    IEnumerable<object?> Waiting()
    {
        while (true)
        {
            if (NextFight.Place(content) is { } place && arenas.Take(place) is { } arena)
                foreach (Mesh mesh in arena.Meshes)
                    if (gpu.Upload(mesh))
                        yield return null;
            foreach (string name in NextFight.Robots(content).ToArray())
                if (robots.Take(name) is { } robot)
                    foreach (Mesh mesh in robot.MeshesFor(quality == Quality.Low ? Detail.Bevelled : Detail.Worn))
                        if (gpu.Upload(mesh))
                            yield return null;
            yield return null;
        }
    }
}
