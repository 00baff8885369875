namespace Clankdown.Game;

/// <summary>The player's team before a fight, each robot with the support cards behind it.</summary>
public sealed class PlayerGridManager : Component
{
    const int OverLessons = 380;
    const float BeatSeconds = 0.3f;

    Grid Row => field ??= Node.Find<Grid>("PlayerGrid");

    /// <summary>The cards, in the team's order.</summary>
    public List<RobotCardHandler> PlayerRobotHandlers { get; } = [];

    public List<PrefightSupportCardHandler> SupportCards { get; } = [];

    static List<PlayerRobotCardInfo> Team => Garage.Instance.Team;

    /// <summary>The robot that the tutorial promotes.</summary>
    static int Promoted
    {
        get
        {
            int withSpareCard = Team.FindIndex(robot => robot.ExtraCards > 0);
            return withSpareCard >= 0 ? withSpareCard : Team.FindIndex(robot => robot.RobotCardType == eRobotCardTypes.bronze);
        }
    }

    public void InitData()
    {
        ResetScreen();
        foreach (PlayerRobotCardInfo robot in Team)
        {
            Node slot = new("slot", Row.Node);
            if (CardMaker.OwnRobotCard(robot.m_eRobotName, slot, eCardType.PREFIGHT_PLAYER) is { } card)
                PlayerRobotHandlers.Add(card);
            if (CardMaker.PrefightSupportCard(CreatePrefightSupportCardInfo(robot), slot, eCardType.Basic) is { } support)
                SupportCards.Add(support);
        }
        Row.Reposition();
    }

    public void ResetScreen()
    {
        PlayerRobotHandlers.Clear();
        SupportCards.Clear();
        Row.Node.Clear();
    }

    /// <summary>The tutorial points at the robots that can be promoted: they stand in front of its dimmed page, and one pulses.</summary>
    public void AnimateCardFtueRankUp()
    {
        int promoted = Promoted;
        foreach ((int place, PlayerRobotCardInfo robot) in Team.Index())
            if (robot.ExtraCards > 0 || place == promoted)
                Row.Node.Children[place].GetOrAdd<Panel>().Depth = OverLessons;
        if (promoted >= 0)
            Row.Node.Children[promoted].Pulse(0.9f, 1, BeatSeconds);
    }

    static StructPrefightSupportCard CreatePrefightSupportCardInfo(PlayerRobotCardInfo robot) => new()
    {
        cardType = robot.RobotCardType,
        isHealthCardAvailable = robot.isPlayerHaveThisTypeOfCard(eSupportCardType.Health),
        isDamageCardAvailable = robot.isPlayerHaveThisTypeOfCard(eSupportCardType.Damage),
        isBatteryCardAvailable = robot.isPlayerHaveThisTypeOfCard(eSupportCardType.Battery_Regeneration),
        isHealthCardBoosted = robot.isThisCardBoosted(eSupportCardType.Health),
        isDamageCardBoosted = robot.isThisCardBoosted(eSupportCardType.Damage),
        isBatteryCardBoosted = robot.isThisCardBoosted(eSupportCardType.Battery_Regeneration),
    };
}
