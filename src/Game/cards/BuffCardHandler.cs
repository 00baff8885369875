using System.Numerics;
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>A buff's card: what it does, and how many the player holds or what it costs.</summary>
public sealed class BuffCardHandler : Component
{
    const float PulseSeconds = 0.5f, PulseTo = 0.8f;

    public eBuffs m_eBuffType = eBuffs.NONE;
    public Sprite buff_icon => field ??= Node.Find<Sprite>("buff_icon");
    public Sprite card_frame => field ??= Node.Find<Sprite>("card_frame");
    public Sprite tag_bg => field ??= Node.Find<Sprite>("tag_bg");
    public Label buff_title => field ??= Node.Find<Label>("buff_title");
    public Label buff_desc => field ??= Node.Find<Label>("buff_desc");
    public Label tag_lable => field ??= Node.Find<Label>("tag_lable");
    public Label buff_count => field ??= Node.Find<Label>("buff_count");
    public Label batch_value => field ??= Node.Find<Label>("batch_value");

    /// <summary>A single price, or those in gold and in digi points.</summary>
    public Label price_0 => field ??= Node.Find<Label>("price_0");
    public Label price_1 => field ??= Node.Find<Label>("price_1");
    public Label price_2 => field ??= Node.Find<Label>("price_2");

    public Node buff_time => field ??= Node["buff_time"];

    public void SetCard(Buff info, bool hasPrice, bool hasCount)
    {
        m_eBuffType = info.m_eBuffType;
        ShopItemData? item = ShopData.Find(m_eBuffType);

        card_frame.Color = Rgb.TryRead(info.buffColor, out Rgb colour) ? colour.Color : Vector4.One;
        buff_icon.Name = $"{m_eBuffType}".ToLowerInvariant();
        buff_time.On = info.isThisTimeBase;
        buff_title.Term = m_eBuffType + "_title";
        buff_desc.Term = info.Term;

        tag_bg.Node.On = !BuffSystem.IsForSale(m_eBuffType);
        tag_lable.Term = "exclusive_text";

        buff_count.Node.On = hasCount;
        ShowCount(m_eBuffType.Copies);
        batch_value.ShowDiscount(hasPrice && item != null ? item.GoldDiscount : 0);

        price_0.Node.On = price_1.Node.On = price_2.Node.On = false;
        if (hasPrice && item != null && BuffSystem.IsForSale(m_eBuffType))
            ShowPrice(item);
    }

    /// <summary>Shows how many are left for this fight.</summary>
    public void ShowCount(int left) => buff_count.Text = $"x{left}";

    void ShowPrice(ShopItemData item)
    {
        if (m_eBuffType == eBuffs.FREE_BUFF)
        {
            Show(price_0, $"{Currency.GoldColour}{Texts.Capitals("free_text")}[-]");
            price_0.Node.Pulse(PulseTo, PulseSeconds);
        }
        else if (item.m_ePurchaseType == ePurchaseType.DIGI_POINTS)
        {
            Price price = Price.Of(item);
            Show(price_1, Currency.Gold(price.Gold.ToPay));
            Show(price_2, Currency.DigiPoints(price.Digi.ToPay));
        }
        else if (item.m_ePurchaseType == ePurchaseType.GOLD_POINTS)
        {
            Show(price_0, Currency.Gold(item.GoldPrice));
        }
    }

    static void Show(Label price, string text)
    {
        price.Node.On = true;
        price.Text = text;
    }
}
