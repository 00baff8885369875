using static Clankdown.Game.PopUpController;

namespace Clankdown.Game;

public sealed partial class InAppPurchase
{
    /// <summary>The buttons of an offer.</summary>
    /// <param name="Note">Told above them.</param>
    sealed record Buttons(PopUpButton[] All, string? Note = null)
    {
        public static Buttons PayWith(ePurchaseType way) => new([new(Texts.Capitals("buy_text"), PaysWith: way)]);

        /// <summary>The buttons for paying. Who is short of gold points is led to the shelf that sells them.</summary>
        public static Buttons PayWithPoints(IEnumerable<ePurchaseType> ways, bool isShort) =>
            new([.. ways.Select((way, place) => PayWithPoints(way, isFirst: place == 0, isShort))], isShort ? Texts.Of("low_gold_coin_msg") : null);

        static PopUpButton PayWithPoints(ePurchaseType way, bool isFirst, bool isShort) => way switch
        {
            ePurchaseType.FREE => new(Texts.Capitals("free_text"), ButtonStates.HIGHLIGHTED, way),
            _ when isFirst => new(Texts.Capitals(isShort ? "add_text" : "buy_text"), ButtonStates.HIGHLIGHTED, way),
            _ => new(Texts.Capitals("buy_text"), ButtonStates.NORMAL, way),
        };
    }
}
