using System.Numerics;

namespace Clankdown.Rules;

/// <content>Puts two robots into the ring.</content>
public sealed partial class TagTeamController
{
    /// <summary>Puts the first two robots into the ring.</summary>
    public void InitTeam(int player, int opponent)
    {
        FightRewardSystem.Instance.m_eCurrentRewardType = eFightRewardCatagery.None;
        (Players.Current, Opponents.Current) = (player, opponent);
        (RobotData own, RobotData rival) = (Players.InRing, Opponents.InRing);
        own.m_goParent.On = rival.m_goParent.On = true;
        Link();
        View.Enter(own, rival);

        Skills.Tell(new(FightMoment.Start));
        BoostPower();
        PlaceInRing(own, rival, m_autoAlignManager.m_minDistanceFactor);
        View.Cut();
        if (ThisFight.CountsForTasks)
            QuestSystem.Prepare(Reporter.Report());
    }

    /// <summary>Puts both robots on their feet, close enough to reach each other.</summary>
    static void PlaceInRing(RobotData own, RobotData rival, float distance)
    {
        Vector3 place = own.m_goRobot.World + own.m_goRobot.Forward * distance;
        rival.m_goRobot.World = place with { Y = rival.m_acRobot.Marks.Home.Y };
        own.m_acRobot.Footwork.Stand(own.m_objRobotInfo.m_eRobotName);
        rival.m_acRobot.Footwork.Stand(rival.m_objRobotInfo.m_eRobotName);
    }

    /// <summary>Prepares the two robots in the ring for each other.</summary>
    void Link()
    {
        (RobotData player, RobotData opponent) = (Players.InRing, Opponents.InRing);
        Face(player, opponent);
        Face(opponent, player);
        player.m_acRobot.observer = opponent.m_acRobot.observer = opponent.m_acRobot.m_objAIComponent;
        Reporter.Meet();
        float widths = player.m_objRobotInfo.m_fOuterRadious + opponent.m_objRobotInfo.m_fOuterRadious;
        m_autoAlignManager.m_minDistanceFactor = GameCalculation.Instance.distanceBetweenRobots + widths;

        void Face(RobotData own, RobotData rival)
        {
            own.m_objRobotConfig.LoadUniqueReactionInfo(rival.m_objRobotConfig);
            own.m_acRobot.UniqueReactionInfoLoader(rival.m_objRobotConfig);
            own.ClipOrders.UniqueReactionAnimationEventLoader();
            own.ClipOrders.CreateAnimationEventCommonMoves();
            own.ClipOrders.CreateAnimationEventsUniqueMoves();
            View.Face(own);
        }
    }

    /// <summary>Applies the extra power that an advert has given for one fight.</summary>
    void BoostPower()
    {
        float factor = ThisFight.PlayerPower ?? Preparation.Instance.PowerOfReel;
        if (factor <= 0)
            return;

        foreach (RobotData robot in Players.Robots)
            robot.m_acRobot.m_objHealthSystem.SetInitialPower(robot.m_acRobot.m_objHealthSystem.m_objAPS.Power * factor);
        Preparation.Instance.PowerOfReel = 0;
    }
}
