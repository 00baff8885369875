namespace Clankdown.Rules;

/// <summary>The player's robots, those of them that are in the team, and the support cards that are overclocked for it.</summary>
public sealed class Garage
{
    /// <summary>Every team has so many robots, also that of the rivals.</summary>
    public const int TeamSize = 3;

    const string BoostsKey = "OverclockedCards";

    public Dictionary<eRobotCardName, PlayerRobotCardInfo> Robots = [];

    /// <summary>Support cards that count double, until the player takes them out.</summary>
    public List<eSupportCardID> Boosts = [.. Prefs.GetText(BoostsKey).Split(',').Select(card => Strings.FindMember<eSupportCardID>(card) ?? eSupportCardID.None)
        .Where(card => card != eSupportCardID.None)];

    public static Garage Instance => App.State<Garage>();

    /// <summary>The robots of the saved team, in their places.</summary>
    public List<PlayerRobotCardInfo> Team => [.. Saved.m_PlayerRobotTeam.Select(Find).OfType<PlayerRobotCardInfo>()];

    static PlayerGameData Saved => PlayerGameData.Instance;

    public PlayerRobotCardInfo? Find(eRobotCardName robot) => Robots.GetValueOrDefault(robot);

    /// <summary>How strong these robots would be together, with their synergy. Those that the player lacks count as new ones.</summary>
    public APS StrengthOf(List<eRobotCardName> team)
    {
        ePassiveSkills synergy = PassiveSkills.Instance.SynergyOf(team);
        List<APS> robots = team.ConvertAll(robot => PassiveSkills.Instance.WithSynergies(Alone(robot), synergy, ePassiveSkills.None));
        return new(robots.Sum(robot => robot.Armor), robots.Sum(robot => robot.Power));

        APS Alone(eRobotCardName robot) => Find(robot)?.CurrentAPS ?? new RobotCardInfo($"{robot}", loadDataFromFile: true).BaseAPS;
    }

    /// <summary>Loads the robots of the saved game.</summary>
    public static void Init()
    {
        if (App.Existing<Garage>() == null)
            Instance.Load();
    }

    /// <summary>Adds what the batteries have gained since the last call.</summary>
    public void ChargeBatteries()
    {
        foreach (PlayerRobotCardInfo robot in Robots.Values)
            robot.Energy.UpdateBatteryLevel();
    }

    void Load()
    {
        foreach (eRobotCardName robot in Saved.OwnedRobotCardNameList)
            Add(robot);

        eRobotCardName[] team = Saved.m_PlayerRobotTeam;
        for (int place = 0; place < team.Length; place++)
            if (Find(team[place]) == null)
                FillPlace(team, place);
    }

    /// <summary>Adds a robot as it was saved; a new one has level 1.</summary>
    public void Add(eRobotCardName robot)
    {
        if (Find(robot) == null)
            Robots[robot] = new($"{robot}");
    }

    /// <summary>Makes these three the team.</summary>
    public void TakeTeam(IReadOnlyList<PlayerRobotCardInfo> robots)
    {
        for (int place = 0; place < robots.Count; place++)
            Saved.m_PlayerRobotTeam[place] = robots[place].m_eRobotName;
        Saved.SaveToPrefs();
    }

    public void Overclock(IEnumerable<eSupportCardID> cards)
    {
        Boosts = [.. cards];
        Prefs.Set(BoostsKey, string.Join(',', Boosts));
    }

    /// <summary>Whether three support cards are overclocked, and each robot of the team has one made for it.</summary>
    public bool IsOverclocked =>
        Boosts.Count == TeamSize && Team.TrueForAll(robot => SupportCardInfo.Instance.IsPlayerHaveBoostedCard(robot.m_eRobotName));

    /// <summary>Keeps only those overclocked cards that help the team, each once for every robot that it helps.</summary>
    public void KeepUsefulBoosts()
    {
        Overclock(Boosts.Distinct().SelectMany(id => Enumerable.Repeat(id, TimesUseful(id))));

        int TimesUseful(eSupportCardID id) => SupportCardInfo.Instance.GetSupportCardDetail(id) switch
        {
            null => 0,
            { m_eSupportCardInfluenceType: eSupportCardInfluenceType.All_Robots } => 1,
            var card => Team.Sum(robot => card.TimesFor(robot.m_eRobotName)),
        };
    }

    static void FillPlace(eRobotCardName[] team, int place)
    {
        eRobotCardName free = Saved.OwnedRobotCardNameList.Find(robot => !team.Contains(robot));
        Log.Error($"PlayerGameData: {team[place]} is in the team but not owned; {free} takes its place");
        team[place] = free;
    }
}
