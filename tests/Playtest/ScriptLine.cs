using System.Text.RegularExpressions;
using Clankdown.Engine;

namespace Clankdown.Playtest;

/// <summary>Parses a line of a script: words, and texts in single or double quotes. "#" begins a comment.</summary>
sealed partial class ScriptLine
{
    readonly Queue<string> _words;

    public ScriptLine(string text)
    {
        Text = text.Trim();
        _words = new(Word().Matches(Text).Select(m => m.Value).TakeWhile(word => word[0] != '#').Select(word => word[0] is '"' or '\'' ? word[1..^1] : word));
    }

    public string Text { get; }

    /// <summary>Whether no word is left.</summary>
    public bool IsEmpty => _words.Count == 0;

    /// <summary>The next word.</summary>
    /// <param name="what">What it means, for the error message if it is missing.</param>
    public string Next(string what) => _words.TryDequeue(out string? word) ? word : throw new Failure($"{what} is missing");

    public float Number(string what)
    {
        string word = Next(what);
        return Numeral.TryRead(word, out float number) ? number : throw new Failure($"{what}: \"{word}\" is not a number");
    }

    /// <summary>Takes the next word if it is a number.</summary>
    public float? TakeNumber()
    {
        if (!_words.TryPeek(out string? next) || !Numeral.TryRead(next, out float number))
            return null;

        _words.Dequeue();
        return number;
    }

    /// <summary>Takes the next word if it is this one.</summary>
    public bool Take(string word)
    {
        if (!_words.TryPeek(out string? next) || next != word)
            return false;

        _words.Dequeue();
        return true;
    }

    /// <summary>Takes all words that are left.</summary>
    public string[] Rest()
    {
        string[] rest = [.. _words];
        _words.Clear();
        return rest;
    }

    /// <summary>Fails if words are left that the command does not know.</summary>
    public void End()
    {
        if (_words.Count > 0)
            throw new Failure($"the command does not know \"{string.Join(' ', _words)}\"");
    }

    [GeneratedRegex("\"[^\"]*\"|'[^']*'|[^\\s\"']+")]
    private static partial Regex Word();
}
