namespace Clankdown.Rules;

/// <summary>The player's robots, and those of them that are in the team.</summary>
public sealed class Garage
{
    /// <summary>Every team has so many robots, also that of the rivals.</summary>
    public const int TeamSize = 3;

    public Dictionary<eRobotCardName, PlayerRobotCardInfo> Robots = [];
    public List<PlayerRobotCardInfo> Team = [];

    public static Garage Instance => App.State<Garage>();

    public static void ClearInstance() => App.Forget<Garage>();

    static PlayerGameData Saved => PlayerGameData.Instance;

    public PlayerRobotCardInfo? Find(eRobotCardName robot) => Robots.GetValueOrDefault(robot);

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
        {
            PlayerRobotCardInfo card = Robots[robot] = new PlayerRobotCardInfo(robot.ToString());
            card.TakeBaseValues();
            ShortenFillingTime(card);
        }

        Team.Clear();
        eRobotCardName[] team = Saved.m_PlayerRobotTeam;
        for (int place = 0; place < team.Length; place++)
        {
            if (Find(team[place]) == null)
                FillPlace(team, place);
            if (Find(team[place]) is { } robot)
                Team.Add(robot);
        }
    }

    /// <summary>Makes these three the team.</summary>
    public void TakeTeam(IReadOnlyList<PlayerRobotCardInfo> robots)
    {
        Team.Clear();
        Team.AddRange(robots);
        for (int place = 0; place < robots.Count; place++)
            Saved.m_PlayerRobotTeam[place] = robots[place].m_eRobotName;
        Saved.ActivePlayerSynergy = PassiveSkills.Instance.SynergyOf(robots);
        Saved.SaveToPrefs();
    }

    /// <summary>Armour and power are saved with the bonus of support cards; a battery's time is not, so that it can be balanced later.</summary>
    static void ShortenFillingTime(PlayerRobotCardInfo robot)
    {
        foreach (StructSupportCard help in SupportCardInfo.Instance.OwnedFor(robot.m_eRobotName))
            if (help.m_eSupportCardType == eSupportCardType.Battery_Regeneration)
                robot.UpdateRobotStats(help);
    }

    static void FillPlace(eRobotCardName[] team, int place)
    {
        eRobotCardName free = Saved.OwnedRobotCardNameList.Find(robot => !team.Contains(robot));
        Log.Error($"PlayerGameData: {team[place]} is in the team but not owned; {free} takes its place");
        team[place] = free;
    }
}
