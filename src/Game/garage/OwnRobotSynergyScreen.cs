namespace Clankdown.Game;

/// <summary>All synergies of one robot. A missing partner is one press away.</summary>
public sealed class OwnRobotSynergyScreen : BaseScreen<eRobotCardName>
{
    internal eRobotCardName robotCardName = eRobotCardName.none;

    SynergyList Synergies => field ??= new SynergyList(Node);
    Node Nothing => field ??= Node["Center/no_own_synergy_msg"];

    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Options | MenuParts.Quests;

    public static void Open(eRobotCardName robot) => MainMenuContoller.Open<OwnRobotSynergyScreen, eRobotCardName>(robot);

    protected override eRobotCardName Usual => robotCardName;

    public override void ShowScreen(eRobotCardName robot)
    {
        base.ShowScreen(robot);
        robotCardName = robot.IsOwned ? robot : eRobotCardName.none;
        AchievementReports.TellSeen(Total.SynergiesSeen);
        LoadItems();
    }

    void LoadItems()
    {
        List<ePassiveSkills> synergies = [.. robotCardName.Synergies];
        Nothing.On = synergies.Count == 0;
        Synergies.Fill(synergies, robotCardName, OnRobotClick);
    }

    void OnRobotClick(eRobotCardName robot)
    {
        if (!robot.IsOwned)
            ShowCaseScreen.Open(robot);
    }
}
