using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine.Playing;

/// <summary>Finished sounds, as 16-bit samples. Workers make them when they are first wanted; the least recently used ones are dropped.</summary>
public sealed class SampleCache
{
    const int MostSounds = 300;     // a fight needs about 200, with 40 MB

    readonly Synth _synth = new(Cookbook.Shipped);
    readonly OrderedDictionary<Recipe, Task<short[][]>> _sounds = [];       // the one wanted last is at the end

    /// <summary>All takes of a sound; null while they are being made.</summary>
    /// <param name="waits">Blocks until they are made.</param>
    internal short[][]? Find(Recipe recipe, bool waits = false)
    {
        Task<short[][]>? takes;
        lock (_sounds)
        {
            if (!_sounds.Remove(recipe, out takes))
                takes = Task.Run(() => Make(recipe));
            _sounds.Add(recipe, takes);
            if (_sounds.Count > MostSounds)
                _sounds.RemoveAt(0);
        }
        return waits || takes.IsCompleted ? takes.Result : null;
    }

    /// <summary>Makes these sounds one after the other.</summary>
    public Task Prepare(IEnumerable<Recipe> recipes) => Task.Run(() =>
    {
        foreach (Recipe recipe in recipes)
            Find(recipe, waits: true);
    });

    /// <summary>A sound that fails stays silent, and the log says so once.</summary>
    short[][] Make(Recipe recipe)
    {
        try
        {
            return [.. Enumerable.Range(0, recipe.Takes).Select(take => _synth.Make(recipe, take))];
        }
        catch (Exception e)
        {
            Log.Error($"{recipe.Where}: {recipe.Name} cannot be made: {e}");
            return [[]];
        }
    }
}
