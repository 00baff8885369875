using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine;

/// <summary>The sound or song that a name stands for.</summary>
/// <param name="Length">In seconds; of one round for a loop.</param>
public sealed record SoundSource(string Path, float Length, bool Loops, float Level = 1)
{
    const float SongTail = 3;

    public Recipe? Recipe { get; private init; }

    public Song? Song { get; private init; }

    /// <summary>Length of a sound in seconds, calculated from its recipe without making it.</summary>
    public static float LengthOf(Recipe recipe) => LengthOf(Cookbook.Shipped, recipe);

    /// <summary>A <see cref="ContentError"/> says why it cannot be played.</summary>
    internal static SoundSource Of(Cookbook book, Recipe recipe, string path)
    {
        if (recipe.Unused is { } unused)
            throw new ContentError(recipe.Where, $"no line works with the number \"{unused}\"");

        return new(path, LengthOf(book, recipe), recipe.Loops) { Recipe = recipe };
    }

    static float LengthOf(Cookbook book, Recipe recipe) => new Patch(book, recipe, recipe.Numbers).Seconds;

    internal static SoundSource Of(Song song) =>
        new($"{SongBook.Folder}/{song.Name}", song.Seconds + SongTail, song.Loops, song.Level) { Song = song };
}
