namespace Clankdown.Game;

/// <summary>All synergies of one robot. A missing partner is one press away.</summary>
public sealed class OwnRobotSynergyScreen : BaseScreen
{
    internal eRobotCardName robotCardName = eRobotCardName.none;

    SynergyList Synergies => field ??= new SynergyList(Node);
    Node Nothing => field ??= Node["Center/no_own_synergy_msg"];

    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Options | MenuParts.Quests;

    public static void Open(eRobotCardName robot) => MainMenuContoller.Instance?.PushScreen(MenuScreenNames.OWN_ROBOT_SYNERGY_SCREEN, robot);

    /// <param name="obj">The robot to show. Coming back shows the last one again.</param>
    public override void ShowScreen(object? obj)
    {
        base.ShowScreen(obj);
        if (m_MainMenuController.ScreenAppearedThrough == ScreenAppear.THROUGH_PUSH)
            SetParam(obj);
        AchievementReports.TellSeen(Total.SynergiesSeen);
        LoadItems();
        SynergyList.Introduce();
    }

    public override void HideScreen()
    {
        Synergies.Clear();
        base.HideScreen();
    }

    public void SetParam(object? obj)
    {
        if (obj is eRobotCardName robot)
            robotCardName = Garage.Instance.Find(robot) == null ? eRobotCardName.none : robot;
    }

    void LoadItems()
    {
        List<ePassiveSkills> synergies = [.. PassiveSkills.Instance.GetMatchingTeamSkills(robotCardName)];
        Nothing.On = synergies.Count == 0;
        Synergies.Fill(synergies, robotCardName, OnRobotClick);
    }

    void OnRobotClick(eRobotCardName robot)
    {
        if (!PlayerGameData.Instance.Owns(robot))
            ShowCaseScreen.Open(robot);
    }
}
