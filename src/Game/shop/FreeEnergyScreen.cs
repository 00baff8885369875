using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>Ways to get energy units for free.</summary>
public sealed class FreeEnergyScreen : FreeOffersScreen
{
    const string Received = "received_battery_text";

    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Options;

    protected override string Template => "screens/parts/Shop/EnergyShopItem";

    protected override IEnumerable<ShopItemData> Offers => ShopData.Instance.m_FreeEnergyDataList;

    protected override eRewardTypes Kind => eRewardTypes.EnergyCard;

    protected override string Placement => Reels.Energy;

    protected override string[] Pages => [nameof(eFreeEnergy.free_energy_qn_forum), Like];

    protected override string Like => nameof(eFreeEnergy.free_energy_qn_fb_like);

    protected override string Thanks => Received;

    public override void ShowScreen()
    {
        base.ShowScreen();
        ShowEnergy();
    }

    /// <summary>Adds the energy for a reel, which may also have been started by the free card in the shop.</summary>
    public static void TakeEnergy(int amount) =>
        PayForReel(amount, eRewardTypes.EnergyCard, Received, nameof(eFreeEnergy.free_energy_video_play));

    protected override string InCurrency(int amount) => Currency.Energy(amount);

    protected override void PayForReel(int amount) => TakeEnergy(amount);

    protected override void OnEnable()
    {
        base.OnEnable();
        Hear(Wallet.Recharged, (_, _) => ShowEnergy());
    }

    void ShowEnergy() => m_Bottom.Search<Label>("energy_value").Text = Currency.Energy(Wallet.Instance.EnergyUnits);
}
