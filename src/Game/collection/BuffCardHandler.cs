namespace Clankdown.Game;

/// <summary>A buff's card on the screen.</summary>
public sealed partial class BuffCardHandler : Component
{
    public void SetCard(Node card, Buff info, eCardType cardType) { }
}
