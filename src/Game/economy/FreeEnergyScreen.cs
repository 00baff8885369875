namespace Clankdown.Game;

/// <summary>Energy units for nothing.</summary>
public sealed class FreeEnergyScreen : FreeOffersScreen
{
    protected override string Template => "Prefabs/Shop/EnergyShopItem";

    protected override IEnumerable<ShopData.ShopItemData> Offers => ShopData.Instance.m_FreeEnergyDataList;

    protected override string Placement => QNAdSupportManager.PLACEMENT_FREE_ENERGY;

    static Wallet Purse => PlayerGameData.Instance.m_Wallet;

    public override void ShowScreen(object? obj, int index, int subIndex)
    {
        base.ShowScreen(obj, index, subIndex);
        energyChanged(Purse.EnergyUnits);
    }

    /// <summary>Also the shop's free card brings energy.</summary>
    public static void TakeEnergy(AdRequestInfo reel) => Take(reel, eRewardTypes.EnergyCard, "received_battery_text", energy =>
    {
        Purse.IncreaseEnergyUnitsByValue(energy, eProcessType.FREE);
        QNPluginsManager.SendAnalyticsEvent("Free_Recharge", $"{MainMenuContoller.Instance?.GetPopScreen()};{eFreeEnergy.free_energy_video_play};{energy}");
    });

    protected override void Take(AdRequestInfo reel) => TakeEnergy(reel);

    protected override void OnEnable() => Wallet.energyCredited += energyChanged;
    protected override void OnDisable() => Wallet.energyCredited -= energyChanged;

    void energyChanged(int balance) => m_Bottom.Part<Label>("energy_value")!.Text = PricePanel.Energy(balance);
}
