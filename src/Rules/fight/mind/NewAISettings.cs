namespace Clankdown.Rules;

/// <summary>
/// The AI settings of a tier's robots (their mind): how likely each choice is, and how long they hold it.
/// Every weight is in per cent. The lines of the file are identified by their position; MindFiles.cs of tools/Tables writes them in the same order.
/// </summary>
public sealed class NewAISettings
{
    public const int MAX_MAJOR_PROBABLE_CHOICE = 70;
    public const int MAX_MAJOR_CHOICE = 7;
    public const int MAX_SMART_LEVEL = 5;
    public const int MAX_LP_ATTACK_PROBABLE_CHOICE = 10;
    public const int MAX_ATTACT_MOVES = 7;
    public const int MAX_BLOCK_PROBABLE_CHOICE = 5;
    public const int MAX_COUNTER_BLOCK_MOVES = 7;
    public const int MAX_SP_MOVES = 3;
    public const int MAX_ATTACK_HIT_PROBABLE_CHOICE = 5;
    public const int MAX_INSTANT_ATTACK_MOVES = 4;
    public const int MAX_SP_BLOCK_CHOICES = 5;

    const int MeterLevels = 3;
    const int Lines = 200;
    const float Hundredth = 0.01f;
    const float Whole = 100;

    /// <summary>The table that it was read from; without such a file the robot strikes one light blow after the other.</summary>
    public GameTable? aiDataFile;

    // the file has them, but no decision uses them
    public float MinRange = 1.5f, RangeMid = 2, RangeFar = 2.5f, MoveAwayRangePercent = 300;
    public (float Min, float Max) ExecutionDelay = (0.02f, 0.05f), MoveAwayHoldMinMax = (0.5f, 0.7f);

    /// <summary>For how many seconds it hesitates before a free choice. It reacts to events at once.</summary>
    public float AIUpdateStepSecs = 0.2f;

    public (float Min, float Max) BlockHoldMinMax = (0.6f, 1);
    public (float Min, float Max) IdleHoldMinMax = (0.5f, 3);

    /// <summary>The next choice, by situation and smart level.</summary>
    public readonly float[][] AggressiveProbabilities = Table(MAX_MAJOR_PROBABLE_CHOICE, MAX_MAJOR_CHOICE);

    public readonly float[][] DefensiveProbabilities = Table(MAX_MAJOR_PROBABLE_CHOICE, MAX_MAJOR_CHOICE);

    /// <summary>The last move of a combo: light ones by smart level, then heavy ones.</summary>
    public readonly float[][] AttackChoicesLP_HP_HPFar = Table(MAX_LP_ATTACK_PROBABLE_CHOICE, MAX_ATTACT_MOVES);

    /// <summary>The last move of the combo after a countered blow.</summary>
    public readonly float[][] CounterBlockAttackChoices = Table(MAX_BLOCK_PROBABLE_CHOICE, MAX_COUNTER_BLOCK_MOVES);

    /// <summary>Which special a robot uses that was tagged in for it, by the meter's level and the smart level.</summary>
    public readonly float[][] SpecialsAfterTag = Table(MeterLevels * MAX_SMART_LEVEL, MAX_SP_MOVES);

    /// <summary>Which special it uses at all other times.</summary>
    public readonly float[][] SpecialsOtherwise = Table(MeterLevels * MAX_SMART_LEVEL, MAX_SP_MOVES);

    /// <summary>What it does when it is free again.</summary>
    public readonly float[][] InstantAttackChoices = Table(MAX_ATTACK_HIT_PROBABLE_CHOICE, MAX_INSTANT_ATTACK_MOVES);

    /// <summary>After so many combos in a row that begin as foreseen, the next one meets a shield.</summary>
    public float CombosUntilKnown = 12;

    /// <summary>How often it breaks off a combo on a guard, for a special or to meet the answer with its shield.</summary>
    public float BreaksOff;

    /// <summary>After so many combos without a pause it draws its answer twice, and takes the safer one.</summary>
    public float Forgives = 3;

    /// <summary>How well a special is guarded.</summary>
    public readonly float[][] SpecialBlockChoices = Table(1, MAX_SP_BLOCK_CHOICES);

    public static NewAISettings Load(string path) => new() { aiDataFile = GameTable.Open(path) };

    /// <summary>Parses all values again, for a robot of this reach.</summary>
    public void Parse(RobotHitReachType reach)
    {
        if (aiDataFile is not { Lines.Length: > 0 })
            return;

        if (aiDataFile.Lines.Length < Lines)
            Log.Error($"{aiDataFile.Path}:{aiDataFile.Lines.Length}: the file ends here, it needs {Lines} lines");

        int line = 0;
        Read(AggressiveProbabilities, isWhole: true);
        Read(DefensiveProbabilities, isWhole: true);
        MinRange = Number(MinRange / Hundredth) * Hundredth;
        RangeMid = Number(RangeMid / Hundredth) * Hundredth;
        RangeFar = Number(RangeFar / Hundredth) * Hundredth;
        AIUpdateStepSecs = Number(AIUpdateStepSecs);
        ExecutionDelay = Span(ExecutionDelay);
        BlockHoldMinMax = Span(BlockHoldMinMax);
        IdleHoldMinMax = Span(IdleHoldMinMax);
        MoveAwayHoldMinMax = Span(MoveAwayHoldMinMax);
        MoveAwayRangePercent = Number(MoveAwayRangePercent / Hundredth) * Hundredth;
        Read(AttackChoicesLP_HP_HPFar);
        Read(CounterBlockAttackChoices);
        Read(SpecialsAfterTag);
        Read(SpecialsOtherwise);
        Read(InstantAttackChoices);
        Read(SpecialBlockChoices);
        CombosUntilKnown = Number(CombosUntilKnown);
        BreaksOff = Number(BreaksOff);
        Forgives = Math.Max(1, Number(Forgives));

        RangeMid += FrameData.Gain(reach);
        RangeFar += FrameData.Gain(reach);

        void Read(float[][] table, bool isWhole = false)
        {
            foreach (float[] weights in table)
                if (Next() is { } row)
                {
                    bool isGood = true;
                    for (int i = 0; i < Math.Min(weights.Length, row.Count); i++)
                        isGood &= row.Float(i, "the weight", out weights[i]);
                    if (isWhole && isGood && weights.Sum() < Whole)
                        row.Fail("the weights", $"do not make {Whole}");
                }
        }

        float Number(float usual) => Next() is { } row && row.Float(0, "the number", out float number) ? number : usual;

        (float, float) Span((float, float) usual) =>
            Next() is { } row && row.Float(0, "the least", out float least) & row.Float(1, "the most", out float most) ? (least, most) : usual;

        TableRow? Next() => line < aiDataFile.Lines.Length ? aiDataFile.Line(line++) : null;
    }

    static float[][] Table(int rows, int columns) => [.. Enumerable.Range(0, rows).Select(_ => new float[columns])];
}
