namespace Clankdown.Game;

/// <summary>All synergies on sale. A press on a robot leads to its workbench, or to the showcase if the player lacks it.</summary>
public sealed class SynergyScreen : BaseScreen
{
    SynergyList Synergies => field ??= new SynergyList(Node);

    public override MenuParts Around => MenuParts.Usual | MenuParts.Quests;

    public override void ShowScreen()
    {
        base.ShowScreen();
        IEnumerable<ShopData.ShopItemData> sold = ShopData.Instance.Of(eProductCategory.SYNERGY_PACK).Where(pack => pack.IsOnSale);
        Synergies.Fill(sold.Select(pack => pack.Synergy), eRobotCardName.none, OnRobotClick);
    }

    void OnRobotClick(eRobotCardName robot)
    {
        if (!robot.IsOwned)
            ShowCaseScreen.Open(robot);
        else
            UpgradeCardScreen.Open(robot);
    }
}
