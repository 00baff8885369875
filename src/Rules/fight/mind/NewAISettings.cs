namespace Clankdown.Rules;

/// <summary>The AI settings of a works' rivals (their mind): a row of minds.csv, and the odds of mind_choices.csv.</summary>
public sealed class NewAISettings
{
    public const int MAX_SMART_LEVEL = 5;

    // on which line of the file a value is, counted from 1. MindFiles.cs of tools/Tables writes it there
    public const int IdlesForLine = 147, BreaksOffLine = 201, ForgivesLine = 202;
    const int LinesOfOldFiles = 200;    // they lack the last two values

    /// <summary>The table that it was read from; without such a file the robot only stands there.</summary>
    public GameTable? aiDataFile;

    /// <summary>For how long it stands idle, to rest or because it has chosen to wait.</summary>
    public (float Min, float Max) IdleSeconds;

    /// <summary>How often it breaks off a combo on a guard, in per cent.</summary>
    public float BreaksOff;

    /// <summary>After so many combos without a pause it covers up each time.</summary>
    public float Forgives = float.PositiveInfinity;

    /// <summary>The numbers of each line of the file.</summary>
    public readonly float[][] Lines = [.. Enumerable.Range(0, ForgivesLine + 1).Select(line => new float[line < LineOf(Situation.MayCoverUp) ? (int)eMajorChoice.MaxChoices : 4])];

    /// <param name="mind">Its row in minds.csv.</param>
    public static NewAISettings Load(string mind)
    {
        NewAISettings settings = new() { aiDataFile = GameTable.Open($"AIConfig/{mind}.txt") };
        settings.Parse();
        return settings;
    }

    /// <summary>
    /// The odds of each choice. To choose its next act they are in the order of <see cref="eMajorChoice"/>, for a combo they are those of its last blow, from LP1 to HP3,
    /// and when it may cover up those of a shield, a guard, a special and nothing.
    /// </summary>
    /// <param name="ease">How easy the rival is to beat, from 0 to 4.</param>
    /// <param name="hasSpecial">Whether its meter holds a special. This only matters for its next act.</param>
    public float[] Odds(Situation situation, int ease, bool hasSpecial) => Lines[LineOf(situation, hasSpecial) + ease];

    /// <summary>The line with the odds of a rival that is losing. On the next four it is easier and easier to beat.</summary>
    public static int LineOf(Situation situation, bool hasSpecial = false) => situation switch
    {
        Situation.PlayerStrikes => hasSpecial ? 46 : 11,
        Situation.PlayerGuards => hasSpecial ? 61 : 26,
        Situation.PlayerWaits => hasSpecial ? 66 : 31,
        Situation.LightCombo => 150,
        Situation.HeavyCombo => 155,
        Situation.CounterCombo => 160,
        _ => 195,       // MayCoverUp
    };

    /// <summary>Parses all values again.</summary>
    public void Parse()
    {
        if (aiDataFile is not { Lines.Length: > 0 } file)
            return;

        if (file.Lines.Length < LinesOfOldFiles)
            Log.Error($"{file.Path}:{file.Lines.Length}: the file ends here, it needs {LinesOfOldFiles} lines");

        bool isOld = file.Lines.Length < ForgivesLine;
        for (int line = 1; line <= Math.Min(file.Lines.Length, isOld ? LinesOfOldFiles : ForgivesLine); line++)
        {
            TableRow row = file.Line(line - 1);
            for (int i = 0; i < Math.Min(Lines[line].Length, row.Count); i++)
                row.Float(i, "the weight", out Lines[line][i]);
        }
        IdleSeconds = (Lines[IdlesForLine][0], Lines[IdlesForLine][1]);
        if (!isOld)
            (BreaksOff, Forgives) = (Lines[BreaksOffLine][0], Lines[ForgivesLine][0]);
    }
}
