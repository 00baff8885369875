using static Clankdown.Rules.Globals;

namespace Clankdown.Rules;

/// <summary>Formats amounts of each virtual currency: the currency symbol and its colour, without a thousands separator.</summary>
static class Currency
{
    public static string Gold(long amount) => $"{sym_gold_coin}{gold_color}{amount}[-]";
    public static string DigiPoints(long amount) => $"{sym_silver_coin}{silver_color}{amount}[-]";
    public static string Energy(long amount) => $"{sym_energy}{energy_color}{amount}[-]";
}
