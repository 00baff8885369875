using static Clankdown.Rules.Globals;

namespace Clankdown.Rules;

/// <summary>Formats all amounts of virtual currencies: behind the currency's symbol, and in its colour.</summary>
static class Currency
{
    public static string Gold(long amount) => $"{sym_gold_coin}{gold_color}{Texts.Number(amount)}[-]";
    public static string DigiPoints(long amount) => $"{sym_silver_coin}{silver_color}{Texts.Number(amount)}[-]";
    public static string Energy(long amount) => $"{sym_energy}{energy_color}{Texts.Number(amount)}[-]";

    // in the label's own colour: yellow cannot be read on an amber button
    public static string PlainGold(long amount) => $"{sym_gold_coin} {Texts.Number(amount)}";
    public static string PlainDigiPoints(long amount) => $"{sym_silver_coin} {Texts.Number(amount)}";
    public static string PlainEnergy(long amount) => $"{sym_energy} {Texts.Number(amount)}";
}
