using System.Text.RegularExpressions;
using Clankdown.Engine;

namespace Clankdown.Playtest;

/// <summary>A command with what follows it: words, or texts in quotes.</summary>
sealed partial class ScriptLine
{
    readonly Queue<string> _words;

    public ScriptLine(string text)
    {
        Text = text.Trim();
        _words = new(Word().Matches(Text).Select(m => m.Value).TakeWhile(word => word[0] != '#').Select(word => word.Trim('"')));
    }

    public string Text { get; }

    /// <summary>A line that says nothing: empty, or only a remark.</summary>
    public bool IsEmpty => _words.Count == 0;

    /// <summary>The next word; what it stands for is named if it is missing.</summary>
    public string Next(string what) => _words.TryDequeue(out string? word) ? word : throw new Failure($"{what} is missing");

    public float Number(string what) =>
        Next(what) is var word && Numeral.TryRead(word, out float number)
            ? number
            : throw new Failure($"{what}: \"{word}\" is not a number");

    /// <summary>Takes the next word if it is a number.</summary>
    public float? TakeNumber() => _words.TryPeek(out string? next) && Numeral.TryRead(next, out float number) && _words.TryDequeue(out _) ? number : null;

    /// <summary>Takes the next word if it is this one.</summary>
    public bool Take(string word) => _words.TryPeek(out string? next) && next == word && _words.TryDequeue(out _);

    /// <summary>Takes the next word if it names robots, with commas between them.</summary>
    public string[]? TakeRobots() =>
        _words.TryPeek(out string? next) && next.Split(',') is var robots
        && Array.TrueForAll(robots, robot => Enum.TryParse(robot, out Rules.eRobotCardName _)) && _words.TryDequeue(out _)
            ? robots : null;

    public void End()
    {
        if (_words.Count > 0)
            throw new Failure($"\"{string.Join(' ', _words)}\" has no meaning here");
    }

    [GeneratedRegex("\"[^\"]*\"|[^\\s\"]+")]
    private static partial Regex Word();
}
