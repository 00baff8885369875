/*
 * Builds a card from a picture and an amount as text; the first overload derives both from the
 * reward's kind and passes them to the second.
 */
namespace Clankdown.Game;

/// <summary>A card for points or energy.</summary>
static class PointsCard
{
    public static Node Make(eRewardTypes kind, int amount, Node? parent = null) => Make(PictureOf(kind), Currency.Of(kind, amount), parent);

    public static Node Make(string picture, string amount, Node? parent = null)
    {
        Node card = Content.MakePart("screens/parts/EnegyCardPopUp", parent);
        card.Find<Sprite>("enengy_icon").Name = picture;
        card.Find<Label>("enegy_value").Text = amount;
        return card;
    }

    /// <summary>
    /// Every kind other than energy and digi points gets the gold picture, so a new kind needs its
    /// own case.
    /// </summary>
    public static string PictureOf(eRewardTypes kind) => kind switch
    {
        eRewardTypes.EnergyCard => "batterydailyreward",
        eRewardTypes.DigiPoint => "digipoints_reward",
        _ => "goldpoints_reward_01",
    };
}
