using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>A card that can have a price. Robots, support cards and packs show prices, discounts and news in the same way.</summary>
public abstract class PricedCard : Component
{
    public Label? price_value, quantity_value, off_price_value, batch_value;
    public Node? off_price_bg, off_batch_bg, owned_mark;

    /// <summary>The player has one of these already.</summary>
    protected virtual bool IsOwned => false;

    public static string Discount(int percent) => Texts.Say($"sale_badge_text|{percent}");

    /// <summary>Shows a tick on cards that the player has.</summary>
    public void MarkIfOwned() => owned_mark?.On = IsOwned;

    protected static void Hide(params ReadOnlySpan<Component?> parts)
    {
        foreach (Component? part in parts)
            part?.Node.On = false;
    }

    protected static void Show(Label? label, string text)
    {
        if (label == null)
            return;

        label.Node.On = true;
        label.Text = text;
    }

    protected override void OnCreate()
    {
        price_value = Node.Part<Label>("price_value");
        quantity_value = Node.Part<Label>("quantity_value");
        off_price_value = Node.Part<Label>("off_price_value");
        batch_value = Node.Part<Label>("batch_value");
        off_price_bg = Node.Search("off_price_bg");
        off_batch_bg = Node.Search("off_batch_bg");
        owned_mark = Node.Search("owned_mark");
    }

    /// <summary>A card begins without any price; its layout then shows what it needs.</summary>
    protected void HidePrice()
    {
        Hide(price_value, quantity_value, off_price_value);
        off_price_bg?.On = false;
        off_batch_bg?.On = false;
        owned_mark?.On = false;
    }

    protected void ShowPrice(ShopItemData item)
    {
        switch (item.m_ePurchaseType)
        {
            case ePurchaseType.GOLD_POINTS:
                Show(price_value, Currency.Gold(item.GoldPrice));
                ShowDiscount(item.GoldDiscount);
                break;
            case ePurchaseType.DIGI_POINTS:
                Show(price_value, Currency.DigiPoints(item.DigiPrice));
                ShowDiscount(item.DigiDiscount);
                break;
        }
    }

    void ShowDiscount(int percent)
    {
        off_batch_bg?.On = percent > 0;
        if (percent > 0)
            Show(batch_value, Discount(percent));
    }

    /// <summary>The price at which the shop buys a card, and how many spare ones there are to sell.</summary>
    protected void ShowSale(ShopItemData? item, int copies)
    {
        const int FewestToCount = 3;                       // one in use, and at least two to sell
        Show(price_value, Currency.PlainDigiPoints(item?.SellPrice ?? 0));
        if (copies >= FewestToCount)
            Show(quantity_value, $"X {copies - 1}");
    }
}

/// <summary>Finds the parts of a card by name; some templates lack a few.</summary>
static class CardParts
{
    public static T? Part<T>(this Node? card, string name) where T : class => card?.Search(name)?.Get<T>();
}
