namespace Clankdown.Game;

/// <summary>Shows under a robot which support cards help it.</summary>
public sealed partial class PrefightSupportCardHandler : Component
{
    public void SetCard(Node card, StructPrefightSupportCard info, eCardType cardType) { }

    /// <summary>The signs of the rival's support cards beat, or the values of those that count twice.</summary>
    public void AnimatePowerCardSymbolforOpponent() { }
    public void AnimateBoostPowerTextforOpponent() { }
}
