namespace Clankdown.Game;

/// <summary>A card that can have a price. Robots, support cards, buffs and packs show prices and discounts in the same way.</summary>
public abstract class PricedCard : Component
{
    // a kind of card that never shows one of these has no place for it
    public Label? price_value => Node.Search("price_value")?.Get<Label>();
    public Label? quantity_value => Node.Search("quantity_value")?.Get<Label>();
    public Label? off_price_value => Node.Search("off_price_value")?.Get<Label>();
    public Label? batch_value => Node.Search("batch_value")?.Get<Label>();
    public Node? off_price_bg => Node.Search("off_price_bg");
    public Node? owned_mark => Node.Search("owned_mark");

    /// <summary>The player has one of these already.</summary>
    protected virtual bool IsOwned => false;

    /// <summary>Shows a tick on cards that the player has.</summary>
    public void MarkIfOwned() => owned_mark?.On = IsOwned;

    /// <summary>Shows the text, or hides the label if there is none.</summary>
    protected static void Show(Label? label, string? text)
    {
        label?.Node.On = text != null;
        if (text != null)
            label?.Text = text;
    }

    internal void ShowPrice(CardPrice? price)
    {
        owned_mark?.On = false;
        Show(price_value, price?.Text);
        Show(quantity_value, price is { Copies: > 1 } ? $"X {price.Copies}" : null);
        batch_value?.ShowDiscount(price?.Discount ?? 0);
    }
}

/// <summary>The price on a card.</summary>
/// <param name="Discount">In per cent.</param>
/// <param name="Copies">How many can be sold at this price.</param>
public sealed record CardPrice(string Text, int Discount = 0, int Copies = 1)
{
    public static CardPrice Free => new(Texts.Capitals("free_text"));

    /// <summary>What the shop asks for an item; null if it is not for sale.</summary>
    public static CardPrice? ToBuy(ShopData.ShopItemData? item) => item switch
    {
        { m_ePurchaseType: ePurchaseType.GOLD_POINTS } gold => new(Currency.Gold(gold.GoldPrice), gold.GoldDiscount),
        { m_ePurchaseType: ePurchaseType.DIGI_POINTS } digi => new(Currency.DigiPoints(digi.DigiPrice), digi.DigiDiscount),
        _ => null,
    };

    /// <summary>What a buff costs in gold and in digi points; null if it is not for sale.</summary>
    public static CardPrice? ToBuy(eBuffs buff)
    {
        if (!BuffSystem.IsForSale(buff) || ShopData.Find(buff) is not { } item)
            return null;
        if (buff == eBuffs.FREE_BUFF)
            return new($"{Currency.GoldColour}{Texts.Capitals("free_text")}[-]");

        string digi = item.DigiPrice > 0 ? "   " + Currency.DigiPoints(item.DigiPrice) : "";
        return new(Currency.Gold(item.GoldPrice) + digi, item.GoldDiscount);
    }

    /// <summary>What the shop pays for a card. The player keeps one of the copies.</summary>
    public static CardPrice ToSell(ShopData.ShopItemData? item, int copies) =>
        new(Currency.PlainDigiPoints(item?.SellPrice ?? 0), Copies: copies - 1);
}
