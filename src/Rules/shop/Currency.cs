namespace Clankdown.Rules;

/// <summary>Formats all amounts of virtual currencies: behind the currency's sign in the game's typeface, and in its colour.</summary>
public static class Currency
{
    public const string EnergySign = "^";
    public const string GoldColour = "[ffcc00]";

    const string GoldSign = "$", DigiPointsSign = "<";

    /// <summary>Points or energy.</summary>
    public static string Of(eRewardTypes kind, long amount) => kind switch
    {
        eRewardTypes.EnergyCard => Energy(amount),
        eRewardTypes.DigiPoint => DigiPoints(amount),
        _ => Gold(amount),
    };

    /// <summary>A price in gold or digi points.</summary>
    public static string Of(ePurchaseType currency, long amount) => currency == ePurchaseType.GOLD_POINTS ? Gold(amount) : DigiPoints(amount);

    public static string Gold(long amount) => Gold(Texts.Number(amount));
    public static string Gold(string amount) => $"{GoldSign} {GoldColour}{amount}[-]";
    public static string DigiPoints(long amount) => $"{DigiPointsSign} [ffffff]{Texts.Number(amount)}[-]";
    public static string Energy(long amount) => $"{EnergySign}[24b7ea]{Texts.Number(amount)}[-]";

    // in the label's own colour: yellow cannot be read on an amber button
    public static string PlainGold(long amount) => $"{GoldSign} {Texts.Number(amount)}";
    public static string PlainDigiPoints(long amount) => $"{DigiPointsSign} {Texts.Number(amount)}";
    public static string PlainEnergy(long amount) => $"{EnergySign} {Texts.Number(amount)}";
}
