namespace Clankdown.Game;

/// <summary>A card for points or energy.</summary>
static class PointsCard
{
    public const string Gold = "goldpoints_reward_01", Digi = "digipoints_reward", Energy = "batterydailyreward";

    /// <summary>Energy, digi points, or else gold points.</summary>
    public static Node? Make(eRewardTypes kind, int amount, Node? parent = null) => kind switch
    {
        eRewardTypes.EnergyCard => Make(Energy, Currency.Energy(amount), parent),
        eRewardTypes.DigiPoint => Make(Digi, Currency.DigiPoints(amount), parent),
        _ => Make(Gold, Currency.Gold(amount), parent),
    };

    public static Node? Make(string picture, string amount, Node? parent = null)
    {
        Node? card = Content.Make("screens/parts/EnegyCardPopUp", parent);
        card?.Find<Sprite>("enengy_icon").Name = picture;
        card?.Find<Label>("enegy_value").Text = amount;
        return card;
    }
}
