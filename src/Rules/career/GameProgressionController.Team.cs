namespace Clankdown.Game;

/// <content>The player's robots, team, support cards and synergies.</content>
public sealed partial class GameProgressionController
{
    const int BatteryFullNotification = 54321;
    const string BatteryFullPayload = "battery,0,0,0,0";

    public Dictionary<eRobotCardName, PlayerRobotCardInfo> OwnedRobotCardInfoList => m_objPlayerRobotCardInfoList;
    public List<eRobotCardName> OwnedRobotCardNameList => PlayerGameData.Instance.OwnedRobotCardNameList;
    public List<eSupportCardID> OwnSupportCardNameList => PlayerGameData.Instance.OwnSupportCardNameList;

    /// <summary>Support cards chosen for the coming fight; they count twice.</summary>
    public List<eSupportCardID> BoostSupportCardNameList { get => m_eBoostSupportCardNameList; set => m_eBoostSupportCardNameList = value; }

    public PlayerRobotCardInfo? GetOwnedRobotCardInfo(eRobotCardName robot) => m_objPlayerRobotCardInfoList.GetValueOrDefault(robot);
    public eRobotCardName GetownedRobortCardList(int index) => OwnedRobotCardNameList[index];
    public bool DoesPlayerOwnedXTypeRobot(eRobotCardTypes type) => m_objPlayerRobotCardInfoList.Values.Any(card => card.m_eRobotCardType == type);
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

    /// <summary>Of the cards chosen for the coming fight only those stay that help the team, each once for every robot that it helps.</summary>
    public void DropUselessBoosts()
    {
        m_eBoostSupportCardNameList = [.. m_eBoostSupportCardNameList.Distinct().SelectMany(id => Enumerable.Repeat(id, TimesUseful(id)))];

        int TimesUseful(eSupportCardID id) => SupportCardInfo.Instance.GetSupportCardDetail(id) switch
        {
            null => 0,
            { m_eSupportCardInfluenceType: eSupportCardInfluenceType.All_Robots } => 1,
            var card => m_objCurrentPlayerRobotCardInfoList.Sum(robot => card.TimesFor(robot.m_eRobotName)),
        };
    }

    public void PopulateRobotCardNameList() { }

    public ePassiveSkills GetCurrentPlayerSynergy() => SynergyOf(m_objCurrentPlayerRobotCardInfoList);
    public ePassiveSkills GetCurrentOpponentSynergy() => SynergyOf(GetOpponetRobotList(CurrentFightNumber)?.m_objOpponentRobotTeamList ?? []);
    public ePassiveSkills GetChallengeCurrentOpponentSynergy() => SynergyOf(GetChallengeOpponentList(Categories.Instance.m_iCurrentSelectedFight).m_objOpponentRobotTeamList);

    /// <summary>Takes a fight's cost from the battery of each robot of the team, and lets the player know when the emptiest is full again.</summary>
    public bool ConsumeEnergyForFight(int cost)
    {
        using IDisposable one = Prefs.Together();
        foreach (PlayerRobotCardInfo robot in m_objCurrentPlayerRobotCardInfoList)
            robot.m_Energy.ConsumeBatteryLevelByValue(cost, false);

        QNPushNotification.CancelLocalNotification(BatteryFullNotification);
        if (Globals.bEnergyFullPush && m_objCurrentPlayerRobotCardInfoList.MinBy(robot => robot.m_Energy.Level) is { } emptiest)
            QNPushNotification.ScheduleLocalNotification(
                new PushNotificationData { pnid = BatteryFullNotification, message = Texts.Of("local_notification_energy_full"), pushData = BatteryFullPayload },
                emptiest.m_Energy.GiveFullBatteryWaitSecs() * 1000L);
        return true;
    }

    void LoadOwnedCards()
    {
        foreach (eRobotCardName robot in OwnedRobotCardNameList)
        {
            PlayerRobotCardInfo card = m_objPlayerRobotCardInfoList[robot] = new PlayerRobotCardInfo(robot.ToString());
            ShortenFillingTime(card);
        }

        m_objCurrentPlayerRobotCardInfoList.Clear();
        eRobotCardName[] team = PlayerGameData.Instance.m_PlayerRobotTeam;
        for (int place = 0; place < team.Length; place++)
        {
            if (GetOwnedRobotCardInfo(team[place]) == null)
                FillPlace(team, place);
            if (GetOwnedRobotCardInfo(team[place]) is { } robot)
                m_objCurrentPlayerRobotCardInfoList.Add(robot);
        }
    }

    /// <summary>Armour and power are saved with what support cards have added; a battery's time is not, so that it can be balanced anew.</summary>
    void ShortenFillingTime(PlayerRobotCardInfo robot)
    {
        foreach (eSupportCardID id in OwnSupportCardNameList)
            if (SupportCardInfo.Instance.GetSupportCardDetail(id) is { m_eSupportCardType: eSupportCardType.Battery_Regeneration } help && help.AppliesTo(robot.m_eRobotName))
                robot.UpdateRobotStats(help);
    }

    void FillPlace(eRobotCardName[] team, int place)
    {
        eRobotCardName free = OwnedRobotCardNameList.Find(robot => !team.Contains(robot));
        Log.Error($"PlayerGameData: {team[place]} is in the team but not owned; {free} takes its place");
        team[place] = free;
    }

    static ePassiveSkills SynergyOf(IEnumerable<RobotCardInfo> team) =>
        PassiveSkills.Instance.GetMatchingSkills(PassiveSkills.AppliedOn.Player_Team, [.. team.Select(card => card.m_eRobotName)]) is [var first, ..]
            ? first : ePassiveSkills.None;
}
