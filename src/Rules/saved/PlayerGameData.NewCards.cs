namespace Clankdown.Rules;

/// <content>Everything that changes with a new card: its count, the player's robots, synergies and achievements. All of it is saved together.</content>
public sealed partial class PlayerGameData
{
    public void IncreaseRobotCardByValue(eRobotCardName robot, int value)
    {
        using IDisposable one = Prefs.Together();
        bool isNew = GetRobotCardQuantity(robot) == 0;
        Add(m_robotCards, (int)robot, value);
        m_noOfRobotCards++;
        SaveToPrefs();
        if (!isNew)
            return;

        UpdateRobotStatsOnByuingFromStore(robot);
        StatsData.Instance.AchievementRobotPurchased();
        HasNewRobot = true;
        VisitorsBook.Share("unleash", "robot", $"{VisitorsBook.RobotPage}?name={robot}");
    }

    public void IncreaseSupportCardByValue(eSupportCardID card, int value)
    {
        using IDisposable one = Prefs.Together();
        bool isNew = GetSupportCardQuantity(card) == 0;
        Add(m_supportCards, (int)card, value);
        SaveToPrefs();
        if (!isNew)
            return;

        StatsData.Instance.AchievementPowerCardPurchased();
        UpdateRobotStatsOnBuyingSupportCard(card);
    }

    /// <summary>A new robot gets its card, with the bonus of all support cards that the player has for it.</summary>
    public void UpdateRobotStatsOnByuingFromStore(eRobotCardName robot)
    {
        if (Garage.Instance.Find(robot) != null)
            return;

        PlayerRobotCardInfo card = new(robot.ToString());
        foreach (StructSupportCard help in SupportCardInfo.Instance.OwnedFor(robot))
            card.UpdateRobotStats(help);
        card.SaveToPrefs();
        Garage.Instance.Robots[robot] = card;
    }

    /// <summary>A support card helps permanently from the day the player gets it.</summary>
    public void UpdateRobotStatsOnBuyingSupportCard(eSupportCardID id)
    {
        if (SupportCardInfo.Instance.GetSupportCardDetail(id) is not { } help)
            return;

        foreach ((eRobotCardName robot, PlayerRobotCardInfo card) in Garage.Instance.Robots)
            if (help.AppliesTo(robot))
            {
                card.UpdateRobotStats(help);
                card.SaveToPrefs();
            }
    }
}
