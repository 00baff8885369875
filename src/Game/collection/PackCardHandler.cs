namespace Clankdown.Game;

/// <summary>A pack's card on the screen.</summary>
public sealed partial class PackCardHandler : Component
{
    public void SetCard(Node card, ePackCardID pack, eCardType cardType, bool isPromotional) { }
}
