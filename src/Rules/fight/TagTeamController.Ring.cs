using System.Numerics;

namespace Clankdown.Rules;

/// <content>Puts two robots into the ring.</content>
public sealed partial class TagTeamController
{
    /// <summary>Builds both teams in the loaded arena, and puts the first two robots into the ring. Null if nobody is there to fight.</summary>
    public static TagTeamController? Begin(ChosenFight terms, FightView view)
    {
        if (terms.Players.Count == 0 || terms.Rivals.Count == 0)
            return null;

        TagTeamController fight = new(terms, view);
        fight.InitTeam(fight.PutOneToSleep() == 0 ? 1 : 0, 0);
        return fight;
    }

    /// <summary>Puts the first two robots into the ring.</summary>
    public void InitTeam(int player, int opponent)
    {
        (Players.Current, Opponents.Current) = (player, opponent);
        (RobotData own, RobotData rival) = (Players.InRing, Opponents.InRing);
        own.m_goParent.On = rival.m_goParent.On = true;
        Link();
        View.Enter(own, rival);

        Skills.Tell(new(FightMoment.Start));
        BoostPower();
        PlaceInRing(own, rival);
        View.Cut();
        Reporter.Start();
    }

    /// <summary>Applies the special rule by which one robot of the player sleeps. Returns which; -1: none.</summary>
    int PutOneToSleep()
    {
        const int Percent = 100;
        List<RobotData> team = Players.Robots;
        if (team.Count < 2 || !Terms.HasSleeper)
            return -1;

        int asleep = Math.Clamp((Weights.Draw() - 1) / (Percent / team.Count), 0, team.Count - 1);
        team[asleep].m_acRobot.m_objHealthSystem.SetInitialHealth(0);
        return asleep;
    }

    /// <summary>Puts both robots on their feet, close enough to reach each other.</summary>
    static void PlaceInRing(RobotData own, RobotData rival)
    {
        Vector3 place = own.m_goRobot.World + own.m_goRobot.Forward * own.m_acRobot.Marks.SafeDistance;
        rival.m_goRobot.World = place with { Y = rival.m_acRobot.Marks.Home.Y };
        own.m_acRobot.Footwork.Stand();
        rival.m_acRobot.Footwork.Stand();
    }

    /// <summary>Prepares the two robots in the ring for each other.</summary>
    void Link()
    {
        (RobotData player, RobotData opponent) = (Players.InRing, Opponents.InRing);
        Face(player, opponent);
        Face(opponent, player);
        player.m_acRobot.observer = opponent.m_acRobot.observer = opponent.m_acRobot.m_objAIComponent;
        Reporter.Meet();

        void Face(RobotData own, RobotData rival)
        {
            own.m_acRobot.PrepareFor(rival.m_objRobotConfig);
            own.ClipOrders.PrepareFor(rival.m_objRobotConfig);
            View.Face(own);
        }
    }

    /// <summary>Applies the extra power that an advert has given for one fight.</summary>
    void BoostPower()
    {
        float factor = ChosenFight.PowerOfReel;
        if (factor <= 0)
            return;

        foreach (RobotData robot in Players.Robots)
            robot.m_acRobot.m_objHealthSystem.SetInitialPower(robot.m_acRobot.m_objHealthSystem.m_objAPS.Power * factor);
        ChosenFight.PowerOfReel = 0;
    }
}
