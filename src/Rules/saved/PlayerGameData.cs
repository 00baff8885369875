using System.Collections;

namespace Clankdown.Rules;

/// <summary>
/// The save game: the player's progress, possessions and team. Save migration: records of older versions are shorter,
/// and LoadFromPrefs gives the fields that they lack their first values.
/// </summary>
public sealed partial class PlayerGameData
{
    internal const string Key = "PlayerGameData";
    internal const int TeamField = 11, LitField = 13;
    const int Robots = (int)eRobotCardName.max;
    const int SupportCards = (int)eSupportCardID.MaxCards;
    const int Buffs = (int)eBuffs.MAX_BUFFS;
    const int FightRewards = 751;
    const int FieldsBeforeGrants = 14;
    const int FieldsBeforeBuffs = 15;

    /// <summary>The robots to start with; one of the first three is missing.</summary>
    public static readonly eRobotCardName[] robotAvaliableAtStart =
        [eRobotCardName.kawaii, eRobotCardName.hazmat, eRobotCardName.bubbles, eRobotCardName.ghostface];

    public Wallet m_Wallet;

    /// <summary>See <see cref="Career"/>.</summary>
    public CareerPlace Reached, Playing;

    /// <summary>The last works whose foreman is beaten, counted from 0.</summary>
    public int LastLit = -1;

    public eRobotCardName[] m_PlayerRobotTeam = new eRobotCardName[Garage.TeamSize];
    public byte[] m_robotCards = new byte[Robots];
    public byte[] m_supportCards = new byte[SupportCards];
    public byte[] m_buffCards = new byte[Buffs];
    public int m_noOfRobotCards;
    public TauntData m_TauntData;
    public SettingData m_SettingData;

    /// <summary>Whether there is a new one since the last visit to the shop: its support cards are for sale, too.</summary>
    public bool HasNewRobot;

    public BitArray m_freeCoin = new((int)eFreeCoins.max);
    public BitArray m_freeEnergy = new((int)eFreeEnergy.max);
    public BitArray m_FightRewards = new(FightRewards);

    public PlayerGameData()
    {
        using IDisposable one = Prefs.Together();
        Course.Now.Resume();
        m_Wallet = new Wallet();
        m_TauntData = new TauntData();
        m_SettingData = new SettingData();

        if (!LoadFromPrefs())
        {
            AllotRobot();
            SaveToPrefs();
        }
    }

    public static PlayerGameData Instance => App.State<PlayerGameData>();

    public static void Init() => _ = Instance;

    /// <summary>The team of a new player.</summary>
    public void AllotRobot()
    {
        m_PlayerRobotTeam = [.. FirstTeam.Drawn];
        foreach (eRobotCardName robot in m_PlayerRobotTeam)
            m_robotCards[(int)robot] = 1;
    }

    public bool LoadFromPrefs()
    {
        if (SavedRecord.Open(Key) is not { } record)
            return false;

        int reachedWorks = record.Int(0, 0, Career.Works), reachedLadder = record.Int(1, 0, Career.MaxLadders);
        int works = record.Int(2, 0, Career.Works), ladder = record.Int(3, 0, Career.MaxLadders);
        byte[] robots = record.Bytes(4, Robots), supportCards = record.Bytes(5, SupportCards);
        BitArray freeCoin = record.Bits(6, m_freeCoin.Length), freeEnergy = record.Bits(7, m_freeEnergy.Length);
        int fight = record.Int(8, 0);
        BitArray rewards = record.Bits(9, FightRewards);
        int reachedFight = record.Int(10, 0);
        eRobotCardName[] team = Team(record, TeamField);
        int lastLit = record.Int(LitField, -1, Career.Works);
        int grants = record.Count > FieldsBeforeGrants ? record.Int(14) : 0;
        byte[] buffs = record.Count > FieldsBeforeBuffs ? record.Bytes(15, Buffs) : new byte[Buffs];
        if (!record.IsGood())
            return false;

        Reached = new(reachedWorks, reachedLadder, reachedFight);
        Playing = new(works, ladder, fight);
        LastLit = lastLit;
        m_robotCards = robots;
        m_supportCards = supportCards;
        m_buffCards = buffs;
        m_freeCoin = freeCoin;
        m_freeEnergy = freeEnergy;
        m_FightRewards = rewards;
        m_PlayerRobotTeam = team;
        m_noOfRobotCards = grants;
        return true;
    }

    public void SaveToPrefs() => Prefs.Set(Key, ToString());

    public override string ToString() => string.Join(SavedRecord.Separator,
        Reached.Works, Reached.Ladder, Playing.Works, Playing.Ladder,
        Utility.ByteArrayToString(m_robotCards), Utility.ByteArrayToString(m_supportCards),
        Utility.BitArrayToString(m_freeCoin), Utility.BitArrayToString(m_freeEnergy),
        Playing.Fight, Utility.BitArrayToString(m_FightRewards), Reached.Fight,
        Utility.IntArrayToStringCommaSeparated(m_PlayerRobotTeam.Select(robot => (int)robot)),
        PassiveSkills.Instance.SynergyOf([.. m_PlayerRobotTeam]), LastLit, m_noOfRobotCards, Utility.ByteArrayToString(m_buffCards));

    static eRobotCardName[] Team(SavedRecord record, int field)
    {
        string[] robots = record[field].Split(',');
        eRobotCardName[] team = new eRobotCardName[Garage.TeamSize];
        for (int i = 0; i < team.Length; i++)
            if (i >= robots.Length || !Strings.TryParseMember(robots[i].Trim(), out team[i]))
                record.Fail(field, "is no team of three");
        return team;
    }
}
