/*
 * Fills a buff's card from its BuffInfo, with the price handled by PricedCard. SetCard sets up the
 * whole card, and ShowCount can then change the number alone.
 */
namespace Clankdown.Game;

/// <summary>A buff's card: what it does, and how many the player holds or what it costs.</summary>
public sealed class BuffCardHandler : PricedCard
{
    const float PulseSeconds = 0.5f, PulseTo = 0.8f;

    public eBuffs m_eBuffType = eBuffs.NONE;
    public Sprite buff_icon => Node.Find<Sprite>("buff_icon");
    public Sprite card_frame => Node.Find<Sprite>("card_frame");
    public Sprite tag_bg => Node.Find<Sprite>("tag_bg");
    public Label buff_title => Node.Find<Label>("buff_title");
    public Label buff_desc => Node.Find<Label>("buff_desc");
    public Label tag_lable => Node.Find<Label>("tag_lable");
    public Label buff_count => Node.Find<Label>("buff_count");
    public Node buff_time => Node["buff_time"];

    public void SetCard(BuffInfo info, CardPrice? price, bool hasCount)
    {
        m_eBuffType = info.m_eBuffType;
        ShowPrice(price);
        if (m_eBuffType == eBuffs.FREE_BUFF)
            price_value?.Node.Pulse(PulseTo, PulseSeconds);

        card_frame.Color = info.Colour.Color;
        // The picture's name is the enum name in lower case: FREE_BUFF gives "free_buff".
        buff_icon.Name = $"{m_eBuffType}".ToLowerInvariant();
        buff_time.On = info.isThisTimeBase;
        buff_title.Term = m_eBuffType + "_title";
        buff_desc.Term = info.Term;

        // The tag marks buffs that the shop does not sell, whatever price was passed in.
        tag_bg.Node.On = !BuffSystem.IsForSale(m_eBuffType);
        tag_lable.Term = "exclusive_text";

        buff_count.Node.On = hasCount;
        // Written even while the label is hidden. It starts with the player's copies, until a
        // later ShowCount replaces them.
        ShowCount(m_eBuffType.Copies);
    }

    /// <summary>Shows how many are left for this fight.</summary>
    public void ShowCount(int left) => buff_count.Text = $"x{left}";
}
