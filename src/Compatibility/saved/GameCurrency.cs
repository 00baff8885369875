namespace Clankdown.Compatibility;

/// <summary>An amount, with the marks of an offer.</summary>
public sealed record GameCurrency(int Coins, int Cash, bool IsDiscounted = false, string Discount = "", bool IsHotSelling = false, bool IsNew = false)
{
    public GameCurrency Add(int coins, int cash) => this with { Coins = Coins + coins, Cash = Cash + cash };
    public GameCurrency Subtract(int coins, int cash) => Add(-coins, -cash);
}
