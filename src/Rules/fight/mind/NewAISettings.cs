namespace Clankdown.Rules;

/// <summary>
/// The AI settings of a works' rivals (their mind): a row of minds.csv, and the odds of mind_choices.csv.
/// In its file, each value has its own line: MindFiles.cs of tools/Tables writes it there.
/// </summary>
public sealed class NewAISettings
{
    public const int MAX_SMART_LEVEL = 5;

    // the lines of the file, counted from 1; Situation has those of the odds
    public const int IdlesForLine = 147, BreaksOffLine = 201, ForgivesLine = 202;
    public const int WithSpecial = 35;  // so many lines further on are the odds with a special in the meter
    const int Lines = 200;              // of older files, which lack the last two values

    /// <summary>The table that it was read from; without such a file the robot only stands there.</summary>
    public GameTable? aiDataFile;

    /// <summary>For how long it stands idle, to rest or because it has chosen to wait.</summary>
    public (float Min, float Max) IdleSeconds;

    /// <summary>How often it breaks off a combo on a guard, in per cent.</summary>
    public float BreaksOff;

    /// <summary>After so many combos without a pause it covers up each time.</summary>
    public float Forgives = float.PositiveInfinity;

    /// <summary>The numbers of each line of the file.</summary>
    readonly float[][] _lines = [.. Enumerable.Range(0, ForgivesLine + 1).Select(line => new float[line < (int)Situation.FreeAgain ? (int)eMajorChoice.MaxChoices : 4])];

    /// <param name="mind">Its row in minds.csv.</param>
    public static NewAISettings Load(string mind)
    {
        NewAISettings settings = new() { aiDataFile = GameTable.Open($"AIConfig/{mind}.txt") };
        settings.Parse();
        return settings;
    }

    /// <summary>
    /// The odds of each choice. To choose its next act they are in the order of <see cref="eMajorChoice"/>, for a combo they are those of its last blow, from LP1 to HP3,
    /// and when it is free again those of a shield, a guard, a special and nothing.
    /// </summary>
    /// <param name="ease">How easy the rival is to beat, from 0 to 4.</param>
    /// <param name="hasSpecial">Whether its meter holds a special. This only matters for its next act.</param>
    public float[] Odds(Situation situation, int ease, bool hasSpecial) =>
        _lines[(int)situation + ease + (hasSpecial && situation <= Situation.Free ? WithSpecial : 0)];

    /// <summary>Parses all values again.</summary>
    public void Parse()
    {
        if (aiDataFile is not { Lines.Length: > 0 } file)
            return;

        if (file.Lines.Length < Lines)
            Log.Error($"{file.Path}:{file.Lines.Length}: the file ends here, it needs {Lines} lines");

        bool isOld = file.Lines.Length < ForgivesLine;
        for (int line = 1; line <= Math.Min(file.Lines.Length, isOld ? Lines : ForgivesLine); line++)
        {
            TableRow row = file.Line(line - 1);
            for (int i = 0; i < Math.Min(_lines[line].Length, row.Count); i++)
                row.Float(i, "the weight", out _lines[line][i]);
        }
        IdleSeconds = (_lines[IdlesForLine][0], _lines[IdlesForLine][1]);
        if (!isOld)
            (BreaksOff, Forgives) = (_lines[BreaksOffLine][0], _lines[ForgivesLine][0]);
    }
}
