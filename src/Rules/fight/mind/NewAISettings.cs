namespace Clankdown.Rules;

/// <summary>The AI settings of a works' rivals (their mind): a row of minds.csv, and its odds in mind_choices.csv.</summary>
public sealed class NewAISettings
{
    /// <summary>For how long it rests or waits.</summary>
    public (float Min, float Max) IdleSeconds;

    /// <summary>How often it chooses a special that is ready.</summary>
    public float SpecialPercent;

    /// <summary>How often it breaks off a combo on a guard.</summary>
    public float BreakOffPercent;

    /// <summary>After so many combos without a pause of the player, it always covers up.</summary>
    public float Patience = float.PositiveInfinity;

    /// <summary>Its choices in all situations.</summary>
    public List<Odds> Choices = [];

    /// <param name="mind">Its name in the tables.</param>
    public static NewAISettings Load(string mind)
    {
        NewAISettings settings = new();
        foreach (Row row in RowsOf("minds"))
        {
            row.Float("idle_min", out settings.IdleSeconds.Min);
            row.Float("idle_max", out settings.IdleSeconds.Max);
            row.Float("special_percent", out settings.SpecialPercent);
            row.Float("break_off_percent", out settings.BreakOffPercent);
            row.Float("patience", out settings.Patience);
        }
        foreach (Row row in RowsOf("mind_choices"))
            if (row.Enum("when", out Situation when) & row.Enum("choice", out Choice choice)
                & row.Float("hard", out float hard) & row.Float("easy", out float easy, otherwise: hard))
                settings.Choices.Add(new(when, choice, hard, easy));
        return settings;

        IEnumerable<Row> RowsOf(string table) => (Content.Load<DataFile>("tables/" + table)?.Rows ?? []).Where(row => row["mind"] == mind);
    }

    /// <summary>A weighted random choice.</summary>
    /// <param name="easy">From 0, for the odds of the column `hard`, to 1, for those of `easy`.</param>
    public Choice Pick(Situation situation, float easy)
    {
        Choice choice = default;
        float roll = FightChance.Percent();
        foreach (Odds odds in Choices)
        {
            if (odds.When != situation)
                continue;

            choice = odds.Choice;
            roll -= float.Lerp(odds.Hard, odds.Easy, easy);
            if (roll < 0)
                break;
        }
        return choice;
    }

    /// <summary>How likely a rival chooses something, in per cent: a row of mind_choices.csv.</summary>
    public readonly record struct Odds(Situation When, Choice Choice, float Hard, float Easy);
}
