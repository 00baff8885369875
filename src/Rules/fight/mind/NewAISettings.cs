namespace Clankdown.Rules;

/// <summary>The AI settings of a works' rivals (their mind): a row of minds.csv, and its odds in mind_choices.csv.</summary>
public sealed class NewAISettings
{
    /// <summary>For how long it rests or waits.</summary>
    public (float Min, float Max) IdleSeconds;

    /// <summary>How often it chooses a special that is ready, in per cent.</summary>
    public float Greed;

    /// <summary>How often it breaks off a combo on a guard, in per cent.</summary>
    public float BreaksOff;

    /// <summary>After so many combos without a pause it covers up each time.</summary>
    public float Forgives = float.PositiveInfinity;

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
            row.Float("greed", out settings.Greed);
            row.Float("breaks_off", out settings.BreaksOff);
            row.Float("forgives", out settings.Forgives);
        }
        foreach (Row row in RowsOf("mind_choices"))
            if (row.Enum("when", out Situation when) & row.Enum("choice", out Choice choice)
                & row.Float("hard", out float hard) & row.Float("easy", out float easy, otherwise: hard))
                settings.Choices.Add(new(when, choice, hard, easy));
        return settings;

        IEnumerable<Row> RowsOf(string table) => (Content.Load<DataFile>("tables/" + table)?.Rows ?? []).Where(row => row["mind"] == mind);
    }

    /// <summary>Chooses by chance.</summary>
    /// <param name="easy">From 0, for the odds of the column `hard`, to 1, for those of `easy`.</param>
    public Choice Draw(Situation situation, float easy)
    {
        Choice drawn = default;
        float left = FightChance.Percent();
        foreach (Odds odds in Choices)
            if (odds.When == situation && left >= 0)
            {
                drawn = odds.Choice;
                left -= float.Lerp(odds.Hard, odds.Easy, easy);
            }
        return drawn;
    }

    /// <summary>How likely a rival chooses something, in per cent: a row of mind_choices.csv.</summary>
    public readonly record struct Odds(Situation When, Choice Choice, float Hard, float Easy);
}
