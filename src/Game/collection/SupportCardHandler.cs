namespace Clankdown.Game;

/// <summary>A support card on the screen.</summary>
public sealed partial class SupportCardHandler : Component
{
    public void SetCard(Node card, StructSupportCard info, eCardType cardType) { }
    public void SetCardIcon(Node card, StructSupportCard info, eCardType cardType) { }
}
