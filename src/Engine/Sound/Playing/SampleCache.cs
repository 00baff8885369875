using System.Collections.Concurrent;
using System.Security.Cryptography;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine.Playing;

/// <summary>
/// A cache of finished sounds. A worker makes each sound when it is first wanted and saves it in a folder, which is valid only for these recipes
/// and this synthesiser. In memory, the least recently used sounds are dropped first.
/// </summary>
public sealed class SampleCache
{
    const long MostMemory = 16 << 20;      // a fight of three minutes needs 14 MB
    const int FoldersKept = 3;   // an older version of the game may still be running

    readonly record struct Place(Task<Samples> Samples)
    {
        public long Asked { get; init; }
    }

    readonly Synth _synth = new(Cookbook.Shipped);
    readonly ConcurrentDictionary<Recipe, Place> _places = [];
    readonly string? _folder;
    long _asked;

    /// <param name="cache">The folder for the cache; null: nothing is kept on the disk.</param>
    public SampleCache(string? cache)
    {
        if (cache == null)
            return;

        string all = Path.Combine(cache, Cookbook.Folder);
        _folder = Path.Combine(all, Fingerprint());
        if (!Directory.Exists(all))
            return;
        var others = Directory.GetDirectories(all).Where(folder => folder != _folder).OrderByDescending(Directory.GetLastWriteTimeUtc);
        foreach (string old in others.Skip(FoldersKept - 1))
            ScratchFolder.Remove(old);
    }

    /// <summary>Null while they are being made, or if that failed.</summary>
    /// <param name="waits">Blocks until they are made.</param>
    internal Samples? Find(Recipe recipe, bool waits = false)
    {
        Task<Samples> samples = Ask(recipe);
        if (waits)
            Task.WhenAny(samples).Wait();
        return samples.IsCompletedSuccessfully ? samples.Result : null;
    }

    /// <summary>
    /// Makes these sounds one after the other. They are kept on the disk, not in memory: most are not heard today, and loading one takes
    /// less than a frame. One that fails does not stop the others.
    /// </summary>
    public Task Prepare(IEnumerable<Recipe> recipes) => Task.Run(async () =>
    {
        foreach (Recipe recipe in recipes)
        {
            await ((Task)Ask(recipe)).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            if (File.Exists(FileOf(recipe)))
                _places.TryRemove(recipe, out _);
        }
    });

    Task<Samples> Ask(Recipe recipe)
    {
        long now = Interlocked.Increment(ref _asked);
        return _places.AddOrUpdate(recipe, Begin, (_, place) => place with { Asked = now }).Samples;

        Place Begin(Recipe wanted) => new(Task.Run(() => Get(wanted))) { Asked = now };
    }

    string? FileOf(Recipe recipe) => _folder == null ? null : Path.Combine(_folder, recipe.Name);

    Samples Get(Recipe recipe)
    {
        MakeRoom();
        string? file = FileOf(recipe);
        if (file != null && CacheFile.Read(file) is { } bytes && Samples.Read(bytes) is { } kept)
            return kept;

        Samples made = Make(recipe);
        if (file != null)
            CacheFile.Write(file, made.Write());
        return made;
    }

    /// <summary>A sound that fails stays silent, and the log says so once.</summary>
    Samples Make(Recipe recipe)
    {
        try
        {
            return Samples.Make(_synth, recipe);
        }
        catch (Exception e)
        {
            Log.Error(e is ContentError ? e.Message : $"{recipe.Where}: {recipe.Name} cannot be made: {e}");
            throw;
        }
    }

    void MakeRoom()
    {
        long size = 0;
        KeyValuePair<Recipe, Place>[] all = _places.ToArray();      // a safe copy: a query on the dictionary fails when another thread adds to it
        foreach (var (recipe, place) in all.OrderByDescending(pair => pair.Value.Asked))
        {
            if (!place.Samples.IsCompletedSuccessfully)
                continue;
            size += place.Samples.Result.Size;
            if (size > MostMemory)
                _places.TryRemove(recipe, out _);
        }
    }

    /// <summary>A hash that changes with any recipe and with the program that reads them.</summary>
    static string Fingerprint()
    {
        using IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(typeof(Synth).Module.ModuleVersionId.ToByteArray());
        foreach (string name in ContentFolder.Shipped.List(Cookbook.Folder))
            hash.AppendData(ContentFolder.Shipped.Read(name + ".txt") ?? []);
        return Convert.ToHexString(hash.GetHashAndReset())[..16];
    }
}
