namespace Clankdown.Rules;

/// <summary>
/// The AI settings of a works' rivals (their mind): the odds of their choices in per cent, and for how many seconds they hold them.
/// In the file, values are identified by their line; MindFiles.cs of tools/Tables writes it.
/// </summary>
public sealed class NewAISettings
{
    public const int MAX_SMART_LEVEL = 5;

    const int Lines = 200;

    /// <summary>The table that it was read from; without such a file the robot only stands there.</summary>
    public GameTable? aiDataFile;

    /// <summary>How long it hesitates before a free choice. It reacts to events at once.</summary>
    public float AIUpdateStepSecs = 0.2f;

    public (float Min, float Max) BlockHoldMinMax = (0.6f, 1);
    public (float Min, float Max) IdleHoldMinMax = (0.5f, 3);

    // the rows of these tables are for smart levels

    /// <summary>The next choice, by situation.</summary>
    public readonly float[][] AggressiveProbabilities = Table(rows: 14 * MAX_SMART_LEVEL, columns: (int)eMajorChoice.MaxChoices);

    /// <summary>The last move of a combo: first of light ones, then of heavy ones.</summary>
    public readonly float[][] AttackChoicesLP_HP_HPFar = Table(rows: 2 * MAX_SMART_LEVEL, columns: 7);

    /// <summary>The last move of the combo after a countered blow.</summary>
    public readonly float[][] CounterBlockAttackChoices = Table(rows: MAX_SMART_LEVEL, columns: 7);

    /// <summary>What it does when it is free again.</summary>
    public readonly float[][] InstantAttackChoices = Table(rows: MAX_SMART_LEVEL, columns: 4);

    /// <summary>How often it breaks off a combo on a guard, for a special or to meet the answer with its shield.</summary>
    public float BreaksOff;

    /// <summary>After so many combos without a pause it covers up each time.</summary>
    public float Forgives = 5;

    public static NewAISettings Load(string path)
    {
        NewAISettings settings = new() { aiDataFile = GameTable.Open(path) };
        settings.Parse();
        return settings;
    }

    /// <summary>Parses all values again.</summary>
    public void Parse()
    {
        if (aiDataFile is not { Lines.Length: > 0 } file)
            return;

        if (file.Lines.Length < Lines)
            Log.Error($"{file.Path}:{file.Lines.Length}: the file ends here, it needs {Lines} lines");

        Read(1, AggressiveProbabilities);
        AIUpdateStepSecs = Number(144, AIUpdateStepSecs);
        BlockHoldMinMax = Span(146, BlockHoldMinMax);
        IdleHoldMinMax = Span(147, IdleHoldMinMax);
        Read(150, AttackChoicesLP_HP_HPFar);
        Read(160, CounterBlockAttackChoices);
        Read(195, InstantAttackChoices);
        BreaksOff = Number(201, BreaksOff);
        Forgives = Number(202, Forgives);

        void Read(int line, float[][] table)
        {
            foreach (float[] weights in table)
                if (Line(line++) is { } row)
                    for (int i = 0; i < Math.Min(weights.Length, row.Count); i++)
                        row.Float(i, "the weight", out weights[i]);
        }

        float Number(int line, float usual) => Line(line) is { } row && row.Float(0, "the number", out float number) ? number : usual;

        (float, float) Span(int line, (float, float) usual) =>
            Line(line) is { } row && row.Float(0, "the least", out float least) & row.Float(1, "the most", out float most) ? (least, most) : usual;

        TableRow? Line(int number) => number <= file.Lines.Length ? file.Line(number - 1) : null;
    }

    static float[][] Table(int rows, int columns) => [.. Enumerable.Range(0, rows).Select(_ => new float[columns])];
}
