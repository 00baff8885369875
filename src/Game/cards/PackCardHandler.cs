/*
 * Shows a pack with its price and picture, and keeps a promotional one up to date. SetCard chooses
 * between two sprites, one for crates and one for other packs. OnLateStep then follows the state
 * of PromotionalDeals, and removes the card once the offer is no longer shown.
 */
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>A pack's card. That of a promotion shows a countdown and disappears with it.</summary>
public sealed class PackCardHandler : PricedCard
{
    const string NoPicture = "game_modifire";

    public Sprite cardImg => Node.Find<Sprite>("card");
    public Sprite gachaCardImg => Node.Find<Sprite>("gacha_card");
    public Label pack_name => Node.Find<Label>("pack_name");
    public Label time_countdown => Node.Find<Label>("time_countdown");
    public Node timer_bg => Node["timer_bg"];
    public bool isPromotionalPack;

    public void SetCard(ePackCardID pack, CardPrice? price, bool isPromotional)
    {
        isPromotionalPack = isPromotional;
        Log.Debug($"packID>>{pack}");
        ShowPrice(price);
        timer_bg.On = isPromotional;
        // A pack without shop data keeps the template's picture and name; its price and timer are
        // already set by now.
        if (ShopData.Find(pack) is not { } item)
            return;

        if (GachaSystem.IsCrate(pack))
            ShowPicture(item, used: gachaCardImg, unused: cardImg);
        else
            ShowPicture(item, used: cardImg, unused: gachaCardImg);
        pack_name.Term = item.m_ItemName;
    }

    protected override void OnLateStep()
    {
        if (!isPromotionalPack)
            return;

        // The mode is read again after EndOffer, so a card whose offer has just ended need not
        // show another countdown.
        PromotionalDeals deals = PromotionalDeals.Instance;
        if (deals.eCurrentMode == PromotionalDeals.ePROMO_MODE.SHOW_MODE && deals.isOfferExpired())
            deals.EndOffer();
        if (deals.eCurrentMode == PromotionalDeals.ePROMO_MODE.SHOW_MODE)
            time_countdown.Text = TimeLeft.Say(deals.TimeLeft);
        else if (Node.Parent?.Get<Grid>() is { } grid)
        {
            // The grid was fetched before the card is destroyed, and is laid out again to close
            // the gap.
            Node.Destroy();
            grid.Reposition();
        }
    }

    static void ShowPicture(ShopItemData item, Sprite used, Sprite unused)
    {
        unused.Node.On = false;
        used.Node.On = true;
        used.Name = Sprite.Exists(item.m_ItemName) ? item.m_ItemName : NoPicture;
    }
}
