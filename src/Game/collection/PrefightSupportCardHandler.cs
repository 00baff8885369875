namespace Clankdown.Game;

/// <summary>Shows under a robot which support cards help it.</summary>
public sealed partial class PrefightSupportCardHandler : Component
{
    public void SetCard(Node card, StructPrefightSupportCard info, eCardType cardType) { }
}
