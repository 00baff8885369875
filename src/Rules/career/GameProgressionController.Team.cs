namespace Clankdown.Game;

/// <content>The player's team before a fight: its support cards, synergies and batteries.</content>
public sealed partial class GameProgressionController
{
    const int BatteryFullNotification = 54321;
    const string BatteryFullPayload = "battery,0,0,0,0";

    public bool DoesPlayerOwnedXTypeRobot(eRobotCardTypes type) => m_objPlayerRobotCardInfoList.Values.Any(card => card.RobotCardType == type);
    public bool IsThisCardBoosted(eSupportCardID id) => m_eBoostSupportCardNameList.Contains(id);

    /// <summary>The player's support cards made for a robot.</summary>
    public List<StructSupportCard>? GetPlayerSupportCardList(eRobotCardName robot)
    {
        if (GetOwnedRobotCardInfo(robot) == null || OwnSupportCardNameList.Count == 0)
            return null;

        List<StructSupportCard> cards = [];
        foreach (eSupportCardID id in OwnSupportCardNameList)
            if (SupportCardInfo.Instance.GetSupportCardDetail(id) is { m_eSupportCardInfluenceType: eSupportCardInfluenceType.Catagery_Robots } card)
                cards.AddRange(Enumerable.Repeat(card, card.TimesFor(robot)));
        return cards;
    }

    /// <summary>What the player's support cards of a kind add, chosen ones twice.</summary>
    public float GetGainPercenrtage(eSupportCardType type)
    {
        float sum = 0;
        foreach (eSupportCardID id in OwnSupportCardNameList)
            if (SupportCardInfo.Instance.GetSupportCardDetail(id) is { } card && card.m_eSupportCardType == type)
                sum += card.m_fPercentage * (IsThisCardBoosted(id) ? 2 : 1);
        return sum;
    }

    /// <summary>Keeps, of the cards chosen for the coming fight, those that help the team, each once for every robot that it helps.</summary>
    public void UpdateBoostList()
    {
        m_eBoostSupportCardNameList = [.. m_eBoostSupportCardNameList.Distinct().SelectMany(id => Enumerable.Repeat(id, TimesUseful(id)))];

        int TimesUseful(eSupportCardID id) => SupportCardInfo.Instance.GetSupportCardDetail(id) switch
        {
            null => 0,
            { m_eSupportCardInfluenceType: eSupportCardInfluenceType.All_Robots } => 1,
            var card => m_objCurrentPlayerRobotCardInfoList.Sum(robot => card.TimesFor(robot.m_eRobotName)),
        };
    }

    public ePassiveSkills GetCurrentPlayerSynergy() => SynergyOf(m_objCurrentPlayerRobotCardInfoList);
    public ePassiveSkills GetCurrentOpponentSynergy() => SynergyOf(GetOpponetRobotList(CurrentFightNumber)?.m_objOpponentRobotTeamList ?? []);

    /// <summary>Takes a fight's cost from the battery of each robot of the team, and lets the player know when the emptiest is full again.</summary>
    public bool ConsumeEnergyForFight(int cost)
    {
        using IDisposable one = Prefs.Together();
        foreach (PlayerRobotCardInfo robot in m_objCurrentPlayerRobotCardInfoList)
            robot.Energy.ConsumeBatteryLevelByValue(cost, false);

        QNPushNotification.CancelLocalNotification(BatteryFullNotification);
        if (Globals.bEnergyFullPush && m_objCurrentPlayerRobotCardInfoList.MinBy(robot => robot.Energy.Level) is { } emptiest)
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
