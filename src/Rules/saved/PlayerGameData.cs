using System.Collections;

namespace Clankdown.Rules;

/// <summary>What the player has: cards, robots, the team and the place in the career. Money and settings have records of their own: see <see cref="Saved"/>.</summary>
public sealed class PlayerGameData
{
    /// <summary>Every team has so many robots, also that of the rivals.</summary>
    public const int TeamSize = 3;

    /// <summary>The highest number that a reward of fight_rewards.csv may have.</summary>
    public const int LastFightReward = 750;

    const string Key = "PlayerGameData", BoostsKey = "OverclockedCards";

    /// <summary>The robots to start with; one of the first three, at random, is missing.</summary>
    public static readonly eRobotCardName[] robotAvaliableAtStart =
        [eRobotCardName.kawaii, eRobotCardName.hazmat, eRobotCardName.bubbles, eRobotCardName.ghostface];

    // the place in the career: see the class of this name, which alone changes it
    public CareerPlace Reached, Playing;

    /// <summary>The last works whose foreman is beaten, counted from 0.</summary>
    public int LastWorksWon { get; set; } = -1;

    public eRobotCardName[] m_PlayerRobotTeam { get; internal set; } = [.. Enumerable.Repeat(eRobotCardName.none, TeamSize)];

    // how many of each card the player has, by its number
    public byte[] m_robotCards = new byte[(int)eRobotCardName.max];
    public byte[] m_supportCards = new byte[(int)eSupportCardID.MaxCards];
    public byte[] m_buffCards = new byte[(int)eBuffs.MAX_BUFFS];

    /// <summary>How often the player has received robot cards, for statistics.</summary>
    public int m_noOfRobotCards;

    /// <summary>Whether there is a new robot since the last visit to the shop: its support cards are for sale, too.</summary>
    public bool HasNewRobot;

    // what is paid only once, and has been paid
    public BitArray m_freeCoin = new((int)eFreeCoins.max);
    public BitArray m_freeEnergy = new((int)eFreeEnergy.max);
    public BitArray m_FightRewards = new(LastFightReward + 1);

    /// <summary>Support cards that count double, until the player takes them out.</summary>
    public List<eSupportCardID> Boosts { get; internal set; } = [.. Prefs.GetText(BoostsKey).Split(',').Select(card => Strings.FindMember<eSupportCardID>(card) ?? eSupportCardID.None)
        .Where(card => card != eSupportCardID.None)];

    public PlayerGameData()
    {
        LoadFromPrefs();
        if (OwnedRobotCardNameList.Count == 0)
        {
            AllotRobot();
            SaveToPrefs();
        }
        for (int place = 0; place < TeamSize; place++)
            if (CopiesOf(m_robotCards, (int)m_PlayerRobotTeam[place]) == 0)
                FillPlace(place);
    }

    // raised when the player has got the first card of a kind
    public static readonly Signal<eRobotCardName> NewRobot = new();
    public static readonly Signal<eSupportCardID> NewSupportCard = new();

    /// <summary>The player's robots, each with its level, specials and battery.</summary>
    public Dictionary<eRobotCardName, PlayerRobotCardInfo> Robots =>
        field ??= OwnedRobotCardNameList.ToDictionary(robot => robot, robot => new PlayerRobotCardInfo(robot));

    /// <summary>Those of the team, in their places.</summary>
    public List<PlayerRobotCardInfo> Team => [.. m_PlayerRobotTeam.Select(robot => Robots[robot])];

    /// <summary>The team of a new player.</summary>
    public void AllotRobot()
    {
        int away = FightChance.Random.Next(TeamSize);
        m_PlayerRobotTeam = [.. robotAvaliableAtStart.Where((_, index) => index != away)];
        foreach (eRobotCardName robot in m_PlayerRobotTeam)
            m_robotCards[(int)robot] = 1;
    }

    public bool LoadFromPrefs() => SavedRecord.Load(Key, Fields);
    public void SaveToPrefs() => SavedRecord.Save(Key, Fields);

    void Fields(SavedRecord saved)
    {
        Reached = Place("reached", Reached);
        Playing = Place("playing", Playing);
        LastWorksWon = saved.Int("lastWorksWon", LastWorksWon, -1, Career.WorksCount);
        string[] team = saved.Text("team", string.Join(',', m_PlayerRobotTeam)).Split(',');
        for (int place = 0; place < TeamSize; place++)
            m_PlayerRobotTeam[place] = SavedRecord.Member<eRobotCardName>(team.ElementAtOrDefault(place) ?? "") ?? eRobotCardName.none;
        m_robotCards = saved.Bytes("robots", m_robotCards);
        m_supportCards = saved.Bytes("supportCards", m_supportCards);
        m_buffCards = saved.Bytes("buffs", m_buffCards);
        m_noOfRobotCards = saved.Int("robotsReceived", m_noOfRobotCards);
        m_freeCoin = saved.Bits("freeCoins", m_freeCoin);
        m_freeEnergy = saved.Bits("freeEnergy", m_freeEnergy);
        m_FightRewards = saved.Bits("fightRewards", m_FightRewards);

        CareerPlace Place(string name, CareerPlace place) => new(
            saved.Int($"{name}Works", place.Works, 0, Career.WorksCount),
            saved.Int($"{name}Ladder", place.Ladder, 0, Career.MaxLadders),
            saved.Int($"{name}Fight", place.Fight, least: 0));
    }

    void FillPlace(int place)
    {
        eRobotCardName free = OwnedRobotCardNameList.Find(robot => !m_PlayerRobotTeam.Contains(robot));
        Log.Error($"PlayerGameData: {m_PlayerRobotTeam[place]} is in the team but not owned; {free} takes its place");
        m_PlayerRobotTeam[place] = free;
    }


    // the team

    /// <summary>Makes these three the team.</summary>
    public void TakeTeam(IReadOnlyList<PlayerRobotCardInfo> robots)
    {
        m_PlayerRobotTeam = [.. robots.Select(robot => robot.m_eRobotName)];
        SaveToPrefs();
    }

    /// <summary>Adds what the batteries have gained since the last call.</summary>
    public void ChargeBatteries()
    {
        foreach (PlayerRobotCardInfo robot in Robots.Values)
            robot.Energy.UpdateBatteryLevel();
    }

    /// <summary>Whether three support cards are overclocked, and each robot of the team has one made for it.</summary>
    public bool IsOverclocked =>
        Boosts.Count == TeamSize && Team.TrueForAll(robot => robot.SupportCards.Exists(card => card.IsOverclocked));

    public void Overclock(IEnumerable<eSupportCardID> cards)
    {
        Boosts = [.. cards];
        Prefs.Set(BoostsKey, string.Join(',', Boosts));
    }

    /// <summary>Keeps only those overclocked cards that help the team.</summary>
    public void KeepUsefulBoosts() => Overclock(Boosts.Where(id => id.Info is { } card && m_PlayerRobotTeam.Any(card.Helps)));


    // how many of each card the player has

    public void IncreaseBuffCardByValue(eBuffs buff, int value)
    {
        Add(m_buffCards, (int)buff, value);
        SaveToPrefs();
    }

    public void DecreaseRobotCardByValue(eRobotCardName robot, int value)
    {
        Add(m_robotCards, (int)robot, -value);
        SaveToPrefs();
    }

    public void DecreaseSupportCardByValue(eSupportCardID card, int value)
    {
        Add(m_supportCards, (int)card, -value);
        SaveToPrefs();
    }

    public void DecreaseBuffCardByValue(eBuffs buff, int value)
    {
        Add(m_buffCards, (int)buff, -value);
        SaveToPrefs();
    }

    internal static int CopiesOf(byte[] counts, int index) => (uint)index < counts.Length ? counts[index] : 0;

    static void Add(byte[] counts, int index, int value)
    {
        if ((uint)index < counts.Length)
            counts[index] = (byte)Math.Clamp(counts[index] + value, byte.MinValue, byte.MaxValue);
    }

    public void IncreaseRobotCardByValue(eRobotCardName robot, int value)
    {
        bool isNew = !robot.IsOwned;
        Add(m_robotCards, (int)robot, value);
        m_noOfRobotCards++;
        SaveToPrefs();
        if (!isNew)
            return;

        Robots[robot] = new(robot);
        HasNewRobot = true;
        NewRobot.Send(robot);
    }

    public void IncreaseSupportCardByValue(eSupportCardID card, int value)
    {
        bool isNew = !card.IsOwned;
        Add(m_supportCards, (int)card, value);
        SaveToPrefs();
        if (isNew)
            NewSupportCard.Send(card);
    }


    // one-time offers, rewards, and what the player owns

    public List<eRobotCardName> OwnedRobotCardNameList => [.. m_robotCards.Index().Where(card => card.Item > 0).Select(card => (eRobotCardName)card.Index)];
    public List<eSupportCardID> OwnSupportCardNameList => [.. m_supportCards.Index().Where(card => card.Item > 0).Select(card => (eSupportCardID)card.Index)];

    /// <summary>The synergies for which the player has all robots.</summary>
    public List<ePassiveSkills> OwnedSynergyList => PassiveSkills.Instance.SynergiesOf(OwnedRobotCardNameList).ConvertAll(info => info.skill);

    /// <summary>Robots, support cards and buffs, with all copies.</summary>
    public int CardCount => m_robotCards.Concat(m_supportCards).Concat(m_buffCards).Sum(copies => copies);

    public bool CheckIsRewardCollected(int id) => (uint)id < m_FightRewards.Length && m_FightRewards[id];

    public void SetFightRewardAsCollected(int id)
    {
        if ((uint)id >= m_FightRewards.Length)
            return;

        m_FightRewards[id] = true;
        SaveToPrefs();
    }
}
