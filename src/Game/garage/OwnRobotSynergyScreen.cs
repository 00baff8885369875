/*
 * Lists a robot's synergies as packs of cards, where pressing a partner the player lacks opens
 * ShowCaseScreen for it. ShowScreen does the work at each showing: it settles the robot, rebuilds
 * the grid and wires the cards to ShowMissing.
 */
namespace Clankdown.Game;

/// <summary>All synergies of one robot. A missing partner is one press away.</summary>
public sealed class OwnRobotSynergyScreen : BaseScreen<eRobotCardName>
{
    public eRobotCardName robotCardName = eRobotCardName.none;

    Grid Synergies => Node.Find<Grid>("synergy_grid");
    Node Nothing => Node["no_own_synergy_msg"];

    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Options | MenuParts.Quests;

    public static void Open(eRobotCardName robot) => MainMenuContoller.Open<OwnRobotSynergyScreen, eRobotCardName>(robot);

    protected override eRobotCardName Usual => robotCardName;

    public override void ShowScreen(eRobotCardName robot)
    {
        base.ShowScreen(robot);
        // A robot that is not owned is replaced by none, and the synergies below are taken from
        // the result.
        robotCardName = robot.IsOwned ? robot : eRobotCardName.none;
        AchievementReports.TellSeen(Total.SynergiesSeen);
        Synergies.Node.Clear();
        foreach (ePassiveSkills synergy in robotCardName.Synergies)
            if (CardMaker.SynergyPack(synergy, Synergies.Node, RobotFace.Partner, first: robotCardName) is { } pack)
                foreach (RobotCardHandler card in pack.Node.All<RobotCardHandler>())
                    card.Node.Get<Button>()?.Pressed = _ => ShowMissing(card.RobotName);
        Synergies.Reposition(toStart: true);
        // Counts the packs made, not the synergies, because a synergy may yield no pack.
        Nothing.On = Synergies.Node.Children.Count == 0;
    }

    static void ShowMissing(eRobotCardName robot)
    {
        // Owned partners also receive this handler, so the check makes their press do nothing.
        if (!robot.IsOwned)
            ShowCaseScreen.Open(robot);
    }
}
