namespace Clankdown.Game;

/// <summary>A buff's card on the screen.</summary>
public sealed partial class BuffCardHandler : Component
{
    public eBuffs m_eBuffType = eBuffs.NONE;

    public void SetCard(Node card, Buff info, eCardType cardType) => m_eBuffType = info.m_eBuffType;

    /// <summary>Shows how many are left to be given out before this fight.</summary>
    public void RefreshQuantity() { }
}
