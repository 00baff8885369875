namespace Clankdown.Engine.Synthesis;

/// <summary>A few notes that any tool can strike.</summary>
/// <param name="Notes">When, in beats, and at which factor of the tool's own pitch.</param>
sealed record Tune(IReadOnlyList<(float Beat, string Factor)> Notes)
{
    /// <summary>One note at the tool's own pitch.</summary>
    public static readonly Tune Single = new([(0, "1")]);

    /// <summary>tune NAME beat factor beat factor …</summary>
    public static Tune Read(TextLine line)
    {
        List<(float, string)> notes = [];
        for (int i = 2; i < line.Words.Length; i += 2)
            notes.Add((line.Number(i), line[i + 1]));
        return new(notes);
    }
}
