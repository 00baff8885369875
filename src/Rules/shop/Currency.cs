using static Clankdown.Rules.Globals;

namespace Clankdown.Rules;

/// <summary>Formats all amounts of virtual currencies: behind the currency's symbol, and in its colour.</summary>
static class Currency
{
    public static string Gold(long amount) => $"{sym_gold_coin}{gold_color}{Digits(amount)}[-]";
    public static string DigiPoints(long amount) => $"{sym_silver_coin}{silver_color}{Digits(amount)}[-]";
    public static string Energy(long amount) => $"{sym_energy}{energy_color}{Digits(amount)}[-]";

    // in the label's own colour: yellow cannot be read on an amber button
    public static string PlainGold(long amount) => $"{sym_gold_coin} {Digits(amount)}";
    public static string PlainDigiPoints(long amount) => $"{sym_silver_coin} {Digits(amount)}";
    public static string PlainEnergy(long amount) => $"{sym_energy} {Digits(amount)}";

    /// <summary>Without a thousands separator.</summary>
    static string Digits(long amount) => amount.ToString(ci);
}
