namespace Clankdown.Rules;

/// <summary>The AI settings of a works' rivals (their mind): a row of minds.csv, which explains them. Odds are in per cent.</summary>
public sealed class NewAISettings
{
    /// <summary>For how long it rests before a combo.</summary>
    public (float Min, float Max) IdleSeconds;

    /// <summary>How many blows its combos have.</summary>
    public (int Min, int Max) Blows = (1, 1);

    /// <summary>While it has less health left than the player's robot, these odds go from the second to the first.</summary>
    public (float Hard, float Easy) CoverUp;

    public float Heavy, StrikeBack;

    /// <summary>After so many combos without a pause of the player, it always covers up and strikes back.</summary>
    public float Patience = float.PositiveInfinity;

    /// <param name="mind">Its name in the table.</param>
    public static NewAISettings Load(string mind)
    {
        NewAISettings settings = new();
        if (Table.Rows("minds").FirstOrDefault(row => row["mind"] == mind) is not { } row)
        {
            Log.Error($"content/tables/minds.csv: the row \"{mind}\" is missing, and these rivals hardly fight");
            return settings;
        }

        row.Float("rest_min", out settings.IdleSeconds.Min);
        row.Float("rest_max", out settings.IdleSeconds.Max);
        row.Int("blows_min", out settings.Blows.Min, most: 4);
        row.Int("blows_max", out settings.Blows.Max, most: 4);
        row.Percent("heavy", out settings.Heavy);
        row.Percent("cover_hard", out settings.CoverUp.Hard);
        row.Percent("cover_easy", out settings.CoverUp.Easy);
        row.Percent("strike_back", out settings.StrikeBack);
        row.Positive("patience", out settings.Patience);
        return settings;
    }
}
