namespace Clankdown.Game;

/// <summary>Keeps the label beside it up to date with the player's points or energy. In a layout: <c>&lt;MoneyLabel of="GoldPoint"/&gt;</c>.</summary>
public sealed class MoneyLabel : Component
{
    public eRewardTypes of { get; set; }

    int Balance => of switch
    {
        eRewardTypes.EnergyCard => Saved.Wallet.EnergyUnits,
        eRewardTypes.DigiPoint => Saved.Wallet.DigiPoint,
        _ => Saved.Wallet.GoldPoint,
    };

    protected override void OnEnable()
    {
        Hear(Wallet.Earned, (_, _, _) => Show());
        Hear(Wallet.Spent, (_, _, _) => Show());
        Hear(Wallet.Recharged, (_, _) => Show());
        Hear(Texts.Changed, Show);
        Show();
    }

    void Show() => Node.Own<Label>().Text = Currency.Of(of, Balance);
}
