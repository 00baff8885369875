using static Clankdown.Game.PopUpController;

namespace Clankdown.Game;

public sealed partial class InAppPurchase
{
    /// <summary>The buttons of an offer: what each pays with, and what it says.</summary>
    /// <param name="Note">Told above the buttons.</param>
    sealed record Buttons(int[] PaysWith, string[] Captions, ButtonStates[] Looks, string? Note = null)
    {
        public ButtonMode Mode => PaysWith.Length switch
        {
            3 => ButtonMode.WITH_LEFT_RIGHT_FREE_BUTTON,
            2 => ButtonMode.WITH_LEFT_RIGHT_BUTTON,
            _ => ButtonMode.WITH_LEFT_BUTTON,
        };

        public static Buttons PayWith(ePurchaseType way) => new([(int)way], [Say("buy_text")], [ButtonStates.NORMAL]);

        public static Buttons PayWithGold(bool isShort) => PayWithPoints([ePurchaseType.GOLD_POINTS], isShort);

        /// <summary>Who is short of gold is led to the shelf that sells it.</summary>
        public static Buttons PayWithPoints(ePurchaseType[] ways, bool isShort) =>
            new([.. ways.Select(way => (int)way)], [Say(isShort ? "add_text" : "buy_text"), Say("buy_text")], [ButtonStates.HIGHLIGHTED, ButtonStates.NORMAL], isShort ? Texts.Of("low_gold_coin_msg") : null);

        public static string Say(string term) => Texts.Of(term).ToUpperInvariant();
    }
}
