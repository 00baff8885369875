namespace Clankdown.Game;

/// <summary>The career: the player's robots and team, the ladder and fight being played, and the rivals in it.</summary>
public sealed partial class GameProgressionController
{
    const string RobotsPath = "robot_info/robot_basic_info.txt";
    const string PacksPath = "gacha_system/PreDefinePackData.txt";

    public Dictionary<eRobotCardName, PlayerRobotCardInfo> m_objPlayerRobotCardInfoList = [];
    public List<StructOpponentTeam> m_objCurrentLadderOpponentTeamList = [];
    public Dictionary<eRobotCardName, StructRobotBasicInfo> m_objRobotBasicInfoList = [];
    public List<ACHIEVEMENTS> m_InGameAchieventsAccomplished = [];
    public List<eSupportCardID> m_eBoostSupportCardNameList = [];
    public Dictionary<ePackCardID, StructPackInfo>? m_objPackBasicInfoList;
    public int m_iNoOfLadderInCurrentTier;
    public int m_iNoOfFightsInCurrentLadder;
    public int m_iNoOfOpponentInCurrentFight;
    public StructLadderInfo? m_objCurrentLaderData;
    public StructFightInfo? m_objCurrentFightData;
    public List<PlayerRobotCardInfo> m_objCurrentPlayerRobotCardInfoList = [];
    public List<RobotCardInfo> m_objCurrentOpponentRobotCardInfiList = [];
    public bool m_bCurrentLadderCompleted;

    /// <summary>The tier that the player looks at: at first the one being played.</summary>
    public int m_TempSelectedTier;

    /// <summary>Number of ladders by tier.</summary>
    public int[] TierInfo = new int[Globals.MAX_TIERS];

    GameProgressionController()
    {
        ReadRobotBasicInfo();
    }

    public static GameProgressionController Instance => Single<GameProgressionController>.It ??= new();

    /// <summary>Loads the player's robots and team; the saved game must be there.</summary>
    public static void Init()
    {
        if (Single<GameProgressionController>.It != null)
            return;

        FightRewardSystem.Init();
        Instance.ReadNoOFLaddersInTiers();
        Instance.LoadOwnedCards();
        Instance.m_TempSelectedTier = Instance.CurrentTierNumber;
        PurchaseData.Init();
    }

    public static void ClearInstance() => Single<GameProgressionController>.It = null;

    /// <summary>The music of menu and fight.</summary>
    public Music m_controller => Sounds.Music;

    /// <summary>Each piece of music follows the last by itself.</summary>
    public void SongEnded(string newSongName) { }
    public void CurrentMusicEnded(string clipName) { }

    public int CurrentTierNumber => PlayerGameData.Instance.m_PlayingTier;
    public int CurrentLadderNumber => PlayerGameData.Instance.m_PlayingLadder;
    public int CurrentFightNumber => PlayerGameData.Instance.m_CurrentFight;

    /// <summary>Where the player stands, as counted events name it: "T0C1F2".</summary>
    public string Place => $"T{CurrentTierNumber}C{CurrentLadderNumber}F{CurrentFightNumber}";

    public int NoOfLadderInCurrentTier { get => m_iNoOfLadderInCurrentTier; set => m_iNoOfLadderInCurrentTier = value; }
    public int NoOfFightsInCurrentLadder { get => m_iNoOfFightsInCurrentLadder; set => m_iNoOfFightsInCurrentLadder = value; }
    public int NoOfOpponentInCurrentFight { get => m_iNoOfOpponentInCurrentFight; set => m_iNoOfOpponentInCurrentFight = value; }

    public void LoadTierData(int tier)
    {
        if (tier == (int)TierDataLoader.Instance.CurrentTierInfo.m_eTierNumber)
            return;

        TierDataLoader.Instance.LoadLadderData(tier);
        m_iNoOfLadderInCurrentTier = GetCurrentTierData().m_iNoOfLadders;
        QuestSystem.Instance.ActivateSection(tier, true);
    }

    public StructTierInfo GetCurrentTierData() => TierDataLoader.Instance.CurrentTierInfo;
    public StructLadderInfo GetLaddetData(int ladder) => TierDataLoader.Instance.GetLadderInfo(ladder);
    public StructLadderInfo GetCurrentLaddetData() => GetLaddetData(CurrentLadderNumber);
    public StructFightInfo GetCurrentFightData() => TierDataLoader.Instance.GetFightInfo(CurrentLadderNumber, CurrentFightNumber);

    /// <summary>The last fight of the tier's last ladder.</summary>
    public bool IsThisBossFight() =>
        GetCurrentTierData().m_iNoOfLadders == CurrentLadderNumber + 1 && GetCurrentLaddetData().m_iNoOfFights == CurrentFightNumber + 1;

    public void UpdateFightDataAtEnd(bool isPlayerWin)
    {
        if (isPlayerWin)
            m_bCurrentLadderCompleted = ++PlayerGameData.Instance.m_CurrentFight >= m_iNoOfFightsInCurrentLadder;
    }

    public StructRobotBasicInfo? GetRobotCardBasicInfo(eRobotCardName robot) => m_objRobotBasicInfoList.GetValueOrDefault(robot);

    /// <summary>The fixed contents of a pack that is not drawn.</summary>
    public StructPackInfo? GetPackCardBasicInfo(ePackCardID pack) => (m_objPackBasicInfoList ??= ReadPacks()).GetValueOrDefault(pack);

    public List<eRobotCardName> m_objAllRobotList => [.. m_objRobotBasicInfoList.Keys];

    /// <summary>Without the last foreman's own robot: nobody is to hear of it before it is beaten.</summary>
    public List<eRobotCardName> m_objGoldRobotList => [.. RobotsOf(eRobotCardTypes.gold).Where(robot => robot != eRobotCardName.tyrant)];
    public List<eRobotCardName> m_objSilverRobotList => RobotsOf(eRobotCardTypes.silver);
    public List<eRobotCardName> m_objBronzeRobotList => RobotsOf(eRobotCardTypes.bronze);

    List<eRobotCardName> RobotsOf(eRobotCardTypes type) =>
        [.. m_objRobotBasicInfoList.Values.Where(robot => robot.cardType == type).Select(robot => robot.robotName)];

    void ReadNoOFLaddersInTiers()
    {
        for (eTiers tier = eTiers.Tier1; tier < eTiers.MAX_TIERS; tier++)
            TierInfo[(int)tier] = TierDataLoader.ReadNoOfLadders(tier);
    }

    void ReadRobotBasicInfo()
    {
        foreach (TableRow row in GameTable.Open(RobotsPath).Rows())
            if (row.Count > 1 && row.Enum(0, "robot", out eRobotCardName robot) & row.Enum(3, "card type", out eRobotCardTypes type)
                & row.Float(4, "armour", out float health) & row.Float(5, "power", out float damage) & row.Int(6, "highest level", out int maxLevel))
                m_objRobotBasicInfoList[robot] = new StructRobotBasicInfo
                {
                    robotName = robot,
                    displayName = row[1],
                    cardType = type,
                    health = health,
                    damage = damage,
                    MaxLevel = maxLevel,
                };
    }

    static Dictionary<ePackCardID, StructPackInfo> ReadPacks()
    {
        const int FieldsOfItem = 3;
        Dictionary<ePackCardID, StructPackInfo> packs = [];
        foreach (TableRow row in GameTable.Open(PacksPath).Rows())
        {
            if (row.Count < 2 || !row.Enum(0, "pack", out ePackCardID id))
                continue;

            StructPackInfo pack = packs[id] = new StructPackInfo { packId = id };
            for (int i = 1; i + FieldsOfItem <= row.Count; i += FieldsOfItem)
                if (row.Enum(i, "category", out eProductCategory category) & row.Text(i + 1, "item", out string item) & row.Int(i + 2, "quantity", out int quantity))
                    pack.m_objPackContentsList.Add(new StructPackItem { categoryName = category, itemName = item, quantity = quantity });
        }
        return packs;
    }
}
