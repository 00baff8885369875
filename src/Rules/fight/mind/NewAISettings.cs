namespace Clankdown.Rules;

/// <summary>The AI settings of a works' rivals (their mind): a row of minds.csv, and the odds of mind_choices.csv.</summary>
public sealed class NewAISettings
{
    public const int MAX_SMART_LEVEL = 5;

    /// <summary>So many lines of the file are found by their number, counted from 1. Behind them stand the columns of minds.csv, each with its name; older files lack these.</summary>
    public const int NumberedLines = 200;

    public const int IdleLine = 147;        // idle_min and idle_max; older files have them, too

    /// <summary>The table that it was read from; without such a file the robot only stands there.</summary>
    public GameTable? aiDataFile;

    /// <summary>For how long it stands idle, to rest or because it has chosen to wait.</summary>
    public (float Min, float Max) IdleSeconds;

    /// <summary>How often it breaks off a combo on a guard, in per cent.</summary>
    public float BreaksOff;

    /// <summary>After so many combos without a pause it covers up each time.</summary>
    public float Forgives = float.PositiveInfinity;

    /// <summary>The numbers of each numbered line.</summary>
    public readonly float[][] Lines = [.. Enumerable.Range(0, NumberedLines + 1).Select(line => new float[NumbersIn(line)])];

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
    /// <param name="ease">See <see cref="Memory.Ease"/>.</param>
    /// <param name="hasSpecial">Whether its meter holds a special. This only matters for its next act.</param>
    public float[] Odds(Situation situation, int ease, bool hasSpecial) => Lines[LineOf(situation, hasSpecial) + ease];

    /// <summary>The line with the odds for an ease of 0. Those for 1 to 4 follow.</summary>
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

    /// <summary>When it may cover up, it has four answers to choose from. These lines are the last ones.</summary>
    static int NumbersIn(int line) => line < LineOf(Situation.MayCoverUp) ? (int)eMajorChoice.MaxChoices : 4;

    /// <summary>Parses all values again.</summary>
    public void Parse()
    {
        if (aiDataFile is not { Lines.Length: > 0 } file)
            return;

        if (file.Lines.Length < NumberedLines)
            Log.Error($"{file.Path}:{file.Lines.Length}: the file ends here, it needs {NumberedLines} lines");

        for (int line = 1; line <= Math.Min(file.Lines.Length, NumberedLines); line++)
        {
            TableRow row = file.Line(line - 1);
            for (int i = 0; i < Math.Min(Lines[line].Length, row.Count); i++)
                row.Float(i, "the weight", out Lines[line][i]);
        }
        IdleSeconds = (Lines[IdleLine][0], Lines[IdleLine][1]);
        BreaksOff = Column("breaks_off") ?? BreaksOff;
        Forgives = Column("forgives") ?? Forgives;

        float? Column(string name)
        {
            TableRow? column = file.RowsFrom(NumberedLines).FirstOrDefault(row => row[0] == name);
            return column != null && column.Float(1, name, out float number) ? number : null;
        }
    }
}
