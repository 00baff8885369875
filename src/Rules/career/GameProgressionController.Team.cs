namespace Clankdown.Rules;

/// <content>The player's team before a fight: its support cards, synergies and batteries.</content>
public sealed partial class GameProgressionController
{
    const int BatteryFullNotification = 54321;
    const string BatteryFullPayload = "battery,0,0,0,0";

    public bool DoesPlayerOwnedXTypeRobot(eRobotCardTypes type) => Garage.Instance.Robots.Values.Any(card => card.RobotCardType == type);
    public bool IsThisCardBoosted(eSupportCardID id) => Preparation.Instance.Boosts.Contains(id);

    /// <summary>The player's support cards made for a robot.</summary>
    public List<StructSupportCard>? GetPlayerSupportCardList(eRobotCardName robot)
    {
        if (Garage.Instance.Find(robot) == null || PlayerGameData.Instance.OwnSupportCardNameList.Count == 0)
            return null;

        List<StructSupportCard> cards = [];
        foreach (eSupportCardID id in PlayerGameData.Instance.OwnSupportCardNameList)
            if (SupportCardInfo.Instance.GetSupportCardDetail(id) is { m_eSupportCardInfluenceType: eSupportCardInfluenceType.Catagery_Robots } card)
                cards.AddRange(Enumerable.Repeat(card, card.TimesFor(robot)));
        return cards;
    }

    /// <summary>The bonus of the player's support cards of a kind; chosen cards count double.</summary>
    public float GetGainPercenrtage(eSupportCardType type)
    {
        float sum = 0;
        foreach (eSupportCardID id in PlayerGameData.Instance.OwnSupportCardNameList)
            if (SupportCardInfo.Instance.GetSupportCardDetail(id) is { } card && card.m_eSupportCardType == type)
                sum += card.m_fPercentage * (IsThisCardBoosted(id) ? 2 : 1);
        return sum;
    }

    /// <summary>Of the cards chosen for the next fight, keeps those that help the team, each once for every robot that it helps.</summary>
    public void UpdateBoostList()
    {
        Preparation.Instance.Overclock(Preparation.Instance.Boosts.Distinct().SelectMany(id => Enumerable.Repeat(id, TimesUseful(id))));

        int TimesUseful(eSupportCardID id) => SupportCardInfo.Instance.GetSupportCardDetail(id) switch
        {
            null => 0,
            { m_eSupportCardInfluenceType: eSupportCardInfluenceType.All_Robots } => 1,
            var card => Garage.Instance.Team.Sum(robot => card.TimesFor(robot.m_eRobotName)),
        };
    }

    public ePassiveSkills GetCurrentPlayerSynergy() => SynergyOf(Garage.Instance.Team);
    public ePassiveSkills GetCurrentOpponentSynergy() => SynergyOf(NextFight.Now.Rivals);

    /// <summary>Drains each battery of the team by a fight's cost, and notifies the player when the emptiest one is full again.</summary>
    public bool ConsumeEnergyForFight(int cost)
    {
        using IDisposable one = Prefs.Together();
        foreach (PlayerRobotCardInfo robot in Garage.Instance.Team)
            robot.Energy.ConsumeBatteryLevelByValue(cost, showAnimation: false);

        QNPushNotification.CancelLocalNotification(BatteryFullNotification);
        if (GameVariables.IsOn("energy_full_push") && Garage.Instance.Team.MinBy(robot => robot.Energy.Level) is { } emptiest)
        {
            string text = Texts.Of("local_notification_energy_full");
            QNPushNotification.ScheduleLocalNotification(new() { pnid = BatteryFullNotification, message = text, pushData = BatteryFullPayload },
                emptiest.Energy.GiveFullBatteryWaitSecs() * 1000L);
        }
        return true;
    }

    internal static ePassiveSkills SynergyOf(IEnumerable<RobotCardInfo> team) =>
        PassiveSkills.Instance.GetMatchingSkills(PassiveSkills.AppliedOn.Player_Team, [.. team.Select(card => card.m_eRobotName)]) is [var first, ..]
            ? first : ePassiveSkills.None;
}
