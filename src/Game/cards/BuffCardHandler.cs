using System.Numerics;
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>A buff's card: what it does, and how many the player holds or what it costs.</summary>
public sealed class BuffCardHandler : Component
{
    const float PulseSeconds = 0.5f, PulseTo = 0.8f;

    public eBuffs m_eBuffType = eBuffs.NONE;
    public Sprite? buff_icon, card_frame, tag_bg;
    public Label? buff_title, buff_desc, tag_lable, buff_count, batch_value;

    /// <summary>A single price, or those in gold and in digi points.</summary>
    public Label? price_0, price_1, price_2;

    public Node? buff_time, off_batch_bg;

    public void SetCard(Buff info, bool hasPrice, bool hasCount)
    {
        m_eBuffType = info.m_eBuffType;
        ShopItemData? item = ShopData.Instance.GetItemDataFromItemName($"{m_eBuffType}");

        card_frame?.Color = Rgb.TryRead(info.buffColor, out Rgb colour) ? colour.Color : Vector4.One;
        buff_icon?.Name = $"{m_eBuffType}".ToLowerInvariant();
        buff_time?.On = info.isThisTimeBase;
        buff_title?.Term = m_eBuffType + "_title";
        buff_desc?.Term = info.Term;

        tag_bg?.Node.On = !BuffCards.IsForSale(m_eBuffType);
        tag_lable?.Term = "exclusive_text";

        buff_count?.Node.On = hasCount;
        ShowCount(PlayerGameData.Instance.GetBuffCardQuantity(m_eBuffType));
        off_batch_bg?.On = hasPrice && item is { GoldDiscount: > 0 };
        batch_value?.Text = PricedCard.Discount(item?.GoldDiscount ?? 0);

        foreach (Label? price in (ReadOnlySpan<Label?>)[price_0, price_1, price_2])
            price?.Node.On = false;
        if (hasPrice && item != null && BuffCards.IsForSale(m_eBuffType))
            ShowPrice(item);
    }

    /// <summary>Shows how many are left for this fight.</summary>
    public void ShowCount(int left) => buff_count?.Text = $"x{left}";

    protected override void OnCreate()
    {
        buff_icon = Node.Part<Sprite>("buff_icon");
        card_frame = Node.Part<Sprite>("card_frame");
        tag_bg = Node.Part<Sprite>("tag_bg");
        buff_title = Node.Part<Label>("buff_title");
        buff_desc = Node.Part<Label>("buff_desc");
        buff_count = Node.Part<Label>("buff_count");
        price_0 = Node.Part<Label>("price_0");
        price_1 = Node.Part<Label>("price_1");
        price_2 = Node.Part<Label>("price_2");
        tag_lable = Node.Part<Label>("tag_lable");
        batch_value = Node.Part<Label>("batch_value");
        buff_time = Node.Search("buff_time");
        off_batch_bg = Node.Search("off_batch_bg");
    }

    void ShowPrice(ShopItemData item)
    {
        if (m_eBuffType == eBuffs.FREE_BUFF)
        {
            Show(price_0, $"{Currency.GoldColour}{Texts.Capitals("free_text")}[-]");
            price_0?.Node.Pulse(1, PulseTo, PulseSeconds);
        }
        else if (item.m_ePurchaseType == ePurchaseType.DIGI_POINTS)
        {
            Price price = Price.OfBuff(item);
            Show(price_1, Currency.Gold(price.Gold.ToPay));
            Show(price_2, Currency.DigiPoints(price.Digi.ToPay));
        }
        else if (item.m_ePurchaseType == ePurchaseType.GOLD_POINTS)
        {
            Show(price_0, Currency.Gold(item.GoldPrice));
        }
    }

    static void Show(Label? price, string text)
    {
        price?.Node.On = true;
        price?.Text = text;
    }
}
