using static Clankdown.Game.PopUpController;

namespace Clankdown.Game;

/// <content>The buttons of an offer. At most one is highlighted: the best way to pay that the player can afford.</content>
public sealed partial class InAppPurchase
{
    /// <param name="Note">The text above the buttons.</param>
    sealed record Buttons(PopUpButton[] All, string? Note = null)
    {
        public static Buttons PayWith(ePurchaseType way) => new([new(Texts.Capitals("buy_text"), PaysWith: way)]);
    }

    /// <summary>The best way to pay: digi points are earned in every fight, gold points are rare, and a reel takes time.</summary>
    ePurchaseType Best =>
        Price.Digi.ToPay > 0 && Purse.DigiPoint >= Price.Digi.ToPay ? ePurchaseType.DIGI_POINTS
        : Price.Gold.ToPay > 0 && Purse.GoldPoint >= Price.Gold.ToPay ? ePurchaseType.GOLD_POINTS
        : ePurchaseType.FREE;

    /// <param name="isShort">Whether there is not enough gold. Then the first button offers to get more.</param>
    Buttons PayWithPoints(ePurchaseType[] ways, bool isShort) =>
        new([.. ways.Select((way, place) => PayWithPoints(way, isShort && place == 0))],
            isShort ? $"{Currency.GoldColour}{Missing(ways)}[-]" : null);

    /// <summary>Says that the player has too few gold points, and too few digi points if the item can also be paid with those.</summary>
    string Missing(ePurchaseType[] ways)
    {
        bool isDigiShort = ways.Contains(ePurchaseType.DIGI_POINTS) && Purse.DigiPoint < Price.Digi.ToPay;
        return Texts.Of("low_gold_coin_msg") + (isDigiShort ? $" {Texts.Of("ui_low_digi_too")}" : "");
    }

    PopUpButton PayWithPoints(ePurchaseType way, bool isShort)
    {
        string text = way == ePurchaseType.FREE ? "free_text" : isShort ? "add_text" : "buy_text";
        return new(Texts.Capitals(text), way == Best ? ButtonStates.HIGHLIGHTED : ButtonStates.NORMAL, way);
    }
}
