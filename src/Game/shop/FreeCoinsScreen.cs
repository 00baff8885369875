using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>Ways to get gold points for free.</summary>
public sealed class FreeCoinsScreen : FreeOffersScreen
{
    const string Received = "received_gold_points_text";
    const int ReelsInProgramme = 3;

    public override MenuParts Around => MenuParts.Bar | MenuParts.WayBack | MenuParts.Notices;

    protected override string Template => "screens/parts/Shop/CoinsShopItem";

    protected override IEnumerable<ShopItemData> Offers => ShopData.Instance.m_FreeCoinsDataList;

    protected override eRewardTypes Kind => eRewardTypes.GoldPoint;

    protected override string Placement => Reels.Gold;

    protected override string[] Pages => [Like];

    protected override string Like => nameof(eFreeCoins.free_coin_x5_fb_like);

    protected override string Thanks => Received;

    /// <summary>Adds gold points for a whole programme of reels (the offerwall). Works on any screen.</summary>
    public static void TakeProgramme(int amount)
    {
        FreeOffers.Pay(eRewardTypes.GoldPoint, amount);
        ShopStatistics.NoteFreeOffer(eRewardTypes.GoldPoint, amount, "OFFERWALL");
        if (MainMenuContoller.Instance != null)
            Congratulate(Received, amount);
    }

    protected override string InCurrency(int amount) => Currency.Gold(amount);

    protected override bool IsOpen(ShopItemData offer) => IsProgramme(offer) ? Reels.AreOffered(Reels.GoldProgramme) : base.IsOpen(offer);

    protected override void Open(ShopItemData offer)
    {
        if (IsProgramme(offer))
            Reels.Play(Reels.GoldProgramme, TakeProgramme, ShowAgain, ReelsInProgramme);
        else
            base.Open(offer);
    }

    protected override void PayForReel(int amount) => PayForReel(amount, Kind, Received, nameof(eFreeCoins.free_coin_video_play));

    static bool IsProgramme(ShopItemData offer) => offer.m_ItemName == nameof(eFreeCoins.free_coin_offerwall);
}
