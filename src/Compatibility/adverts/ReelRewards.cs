/*
 * Finds the reward that a player may earn with a reel, and carries it through the offer before a
 * fight. The single AdmonetizationRewardSystem reads two tables when it is made; a lookup takes
 * the first fitting row of the player's list, draws its card if none is named, and keeps it in
 * m_activeReward. PrefightReel turns a prize into words and a card and handles the answer to the
 * offer. ProcessReward pays: multipliers go to ChosenFight, anything else is given as a gift.
 */
namespace Clankdown.Compatibility;

/// <summary>
/// Rewards for reels, offered to players who are stuck, by their place in the career. There is one list for paying players, and one for all others.
/// </summary>
public sealed class AdmonetizationRewardSystem
{
    /// <summary>
    /// Index 0 is for players who have spent nothing, index 1 for paying ones, as List returns it.
    /// Rows keep the order of their file, and the first fit wins, so special rows must stand before
    /// general ones.
    /// </summary>
    public readonly List<AdmonetizationRewardStructure>[] m_AdMonetizationRewardList = [[], []];

    /// <summary>The tier from which each offer has a button.</summary>
    public readonly eTiers[] m_ButtonApperanceData = new eTiers[2];

    /// <summary>The reward that was found last.</summary>
    public AdmonetizationRewardStructure? m_activeReward;

    /// <summary>
    /// The tables are read here, so the first use of Instance loads them; Init only forces that to
    /// happen early.
    /// </summary>
    AdmonetizationRewardSystem() => ReadData();

    public static AdmonetizationRewardSystem Instance => Single<AdmonetizationRewardSystem>.It ??= new();

    /// <summary>
    /// Worked out at each call, so a player's first purchase switches to the other list at once.
    /// </summary>
    internal int List => IsPaidUser() ? 1 : 0;

    public static void Init() => _ = Instance;

    public bool IsPaidUser() => Globals.UserSpentValue > 0;

    /// <summary>The first row that fits the place and does not ask for more lost fights.</summary>
    public AdmonetizationRewardStructure? CheckAdmonetisationRewardAvailablity(int tier, int ladder, int fight, int attempt) =>
        m_AdMonetizationRewardList[List].Find(row => row.m_Attempts <= attempt && Fits(row, tier, ladder, fight));

    /// <summary>The same, with its card drawn.</summary>
    public AdmonetizationRewardStructure? IsAdmonetisationRewardAvailablity(int tier, int ladder, int fight, int attempt)
    {
        // When nothing fits, m_activeReward keeps the reward found earlier. Only the returned null
        // tells that there is no offer now.
        if (CheckAdmonetisationRewardAvailablity(tier, ladder, fight, attempt) is not { } reward)
            return null;

        // This changes the row in the list, not a copy. A card once drawn therefore stays with its
        // row, and later lookups offer the same one until ReadData reads the file again.
        updateRewardData(reward);
        return m_activeReward = reward;
    }

    /// <summary>Draws the card of a row that only names its kind.</summary>
    public static void updateRewardData(AdmonetizationRewardStructure reward)
    {
        Random chance = App.Current.Random;
        if (reward is { m_eRewardType: eRewardTypes.RobotCard, m_eRobotCardName: eRobotCardName.none })
        {
            reward.m_eRobotCardName = reward.DrawRobot(chance);
        }
        else if (reward is { m_eRewardType: eRewardTypes.SupportCard, m_eSupportCardName: eSupportCardID.None })
        {
            // The robot must be drawn first, because the next line chooses a support card for the
            // robot stored here.
            reward.m_eRobotCardName = CardChoice.Robot(chance, reward.RobotsWithCards, reward.m_eRobotStatus, mustBe: reward.m_NeedToChkAllRobots);
            reward.m_eSupportCardName = CardChoice.SupportCard(reward.m_eRobotCardName, reward.m_eSupportCardType);
        }
    }

    /// <summary>
    /// A multiplier is only noted in ChosenFight, while other types are given at once. The gift and
    /// the save both run inside one Prefs.Together scope, which ends when the method returns.
    /// </summary>
    public static void ProcessReward(AdmonetizationRewardStructure reward)
    {
        using IDisposable one = Prefs.Together();
        if (reward.m_eRewardType == eRewardTypes.CoinMultiplier)
            ChosenFight.CoinsOfReel = reward.m_fCoinMultiplier;
        else if (reward.m_eRewardType == eRewardTypes.DamageMultiplier)
            ChosenFight.PowerOfReel = reward.m_fDamageMultiplier;
        else
            reward.Gift.Give(eProcessType.GRINDED);
        PlayerGameData.Instance.SaveToPrefs();
    }

    /// <summary>A row for any place fits all. One for a certain ladder of any tier fits only with its fight: a ladder alone says nothing.</summary>
    static bool Fits(AdmonetizationRewardStructure row, int tier, int ladder, int fight)
    {
        bool isAnyTier = row.m_eTierNumber == eTiers.ANY_TIER, isAnyLadder = row.m_eLadderNumber == eLadders.ANY_LADDER,
            isAnyFight = row.m_eFightNumber == eFightNumber.ANY_FIGHT;
        bool isLadderAlone = isAnyTier && !isAnyLadder && isAnyFight;
        // Example: a row for any tier, ladder 2 and any fight is refused everywhere. With fight 3
        // it fits ladder 2, fight 3 of each tier. With tier 1 instead of any tier, it fits each
        // fight of ladder 2 there.
        return !isLadderAlone && (isAnyTier || (int)row.m_eTierNumber == tier)
            && (isAnyLadder || (int)row.m_eLadderNumber == ladder) && (isAnyFight || (int)row.m_eFightNumber == fight);
    }

    /// <summary>
    /// ButtonRow marks the row that sets a button's tier instead of a reward. None in the value
    /// column means that no card is named, so it is drawn later.
    /// </summary>
    const string Folder = "Admonetization/", ButtonRow = "WATCH_VIDEO_TIER", None = "None";

    /// <summary>
    /// The position is the index of the list that the file fills, so the order must agree with
    /// List.
    /// </summary>
    static readonly string[] Files = ["AdMonetizationGrindData.txt", "AdMonetizationPaidData.txt"];

    public void ReadData()
    {
        for (int list = 0; list < Files.Length; list++)
            ReadData(Folder + Files[list], list);
    }

    public void ReadData(string file, int list)
    {
        // Emptied first, so that reading again replaces the rows instead of doubling them. This
        // also forgets cards that were drawn into the old rows.
        m_AdMonetizationRewardList[list].Clear();
        // A row that cannot be read is left out, and the rest of the table still loads.
        foreach (TableRow row in GameTable.Open(file).Rows(untilEnd: true))
            if (row[0].Contains(ButtonRow, StringComparison.Ordinal))
                row.Enum(1, "tier", out m_ButtonApperanceData[list]);
            else if (Read(row) is { } reward)
                m_AdMonetizationRewardList[list].Add(reward);
    }

    static AdmonetizationRewardStructure? Read(TableRow row)
    {
        AdmonetizationRewardStructure reward = new() { m_ScreenNames = row[1] };
        // The single & reads each of these columns even after one has failed. ReadValue is reached
        // only if all of them are good.
        bool isGood = row.Enum(0, "reward", out reward.m_eFightRewardID) & row.Int(2, "lost fights", out reward.m_Attempts)
            & row.Enum(3, "tier", out reward.m_eTierNumber) & row.Enum(4, "ladder", out reward.m_eLadderNumber)
            & row.Enum(5, "fight", out reward.m_eFightNumber) & row.Enum(6, "type", out reward.m_eRewardType);
        return isGood && ReadValue(row, reward) ? reward : null;
    }

    static bool ReadValue(TableRow row, AdmonetizationRewardStructure reward)
    {
        const int Value = 7, Kind = 8, Status = 9, Grade = 10, Robots = 11;
        // Cards and buffs have no quantity in the table and count as one. For energy, digi and
        // gold points the value column is the quantity.
        if (reward.m_eRewardType is eRewardTypes.RobotCard or eRewardTypes.SupportCard or eRewardTypes.Buff)
            reward.m_iQuantity = 1;
        switch (reward.m_eRewardType)
        {
            // Must stand before the plain case of the same type, which would take each robot row.
            // Without a named robot, column 11 must hold "all" or a list of robots parted by
            // colons, else the row is refused.
            case eRewardTypes.RobotCard when row[Value] == None:
                reward.m_NeedToChkAllRobots = row[Robots] == "all";
                return reward.m_NeedToChkAllRobots || row.Enums(Robots, "robots", ':', out reward.m_RobotNameList!);
            case eRewardTypes.RobotCard:
                return row.Enum(Value, "robot", out reward.m_eRobotCardName);
            case eRewardTypes.SupportCard when row[Value] == None:
                // For support cards this flag comes from the grade column, not from the robots.
                // With "any" no grade is read; otherwise a bad grade refuses the row.
                reward.m_NeedToChkAllRobots = row[Grade] == "any";
                return row.Enum(Kind, "card", out reward.m_eSupportCardType) & row.Enum(Status, "status", out reward.m_eRobotStatus)
                    & (reward.m_NeedToChkAllRobots || row.Enum(Grade, "grade", out reward.m_eRobotCardTypes));
            case eRewardTypes.SupportCard:
                return row.Enum(Value, "support card", out reward.m_eSupportCardName);
            case eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint:
                return row.Int(Value, "quantity", out reward.m_iQuantity);
            case eRewardTypes.Buff:
                return row.Enum(Value, "buff", out reward.m_eBuffType);
            case eRewardTypes.CoinMultiplier:
                return row.Float(Value, "multiplier", out reward.m_fCoinMultiplier);
            case eRewardTypes.DamageMultiplier:
                return row.Float(Value, "multiplier", out reward.m_fDamageMultiplier);
            // Other types need no value, so a row with good common columns is accepted.
            default:
                return true;
        }
    }

    public void print(int list) => m_AdMonetizationRewardList[list].ForEach(row => row.PrintData());
    public void ReadProbabiltyRewardData() { }
    /// <summary>
    /// Compares exactly: a row for any tier, ladder or fight is found only by asking for that very
    /// value, and lost fights are not looked at. The list is new, but its rows are the stored ones.
    /// </summary>
    public List<AdmonetizationRewardStructure> GetRewardList(int tier, int ladder, int fight, int list) =>
        m_AdMonetizationRewardList[list].FindAll(row => ((int)row.m_eTierNumber, (int)row.m_eLadderNumber, (int)row.m_eFightNumber) == (tier, ladder, fight));
    public eRewardTypes m_eCurrentRewardType { get; set; }
    public eTiers GetButtonAppearnce() => m_ButtonApperanceData[List];
}

/// <summary>A reward for watching a reel.</summary>
public sealed class AdmonetizationRewardStructure : StructFightReward
{
    /// <summary>How often a player must have lost here to get it.</summary>
    public int m_Attempts;
    public string m_ScreenNames = "";
    /// <summary>
    /// Whole factors, not gains: 1.5 is shown as 50 percent more. Each is filled only for its own
    /// reward type.
    /// </summary>
    public float m_fCoinMultiplier, m_fDamageMultiplier;

    public override string ToString() =>
        $"m_eTierNumber {m_eTierNumber} m_eLadderNumber {m_eLadderNumber} m_eFightNumber {m_eFightNumber}  m_eRewardType {m_eRewardType} m_eRobotCardName {m_eRobotCardName} "
        + $"m_eSupportCardName {m_eSupportCardName} m_iQuantity {m_iQuantity} m_eBuffType {m_eBuffType}";
}

/// <summary>A prize for watching a reel before the fight: its words, its picture, and the answers to the offer. No layout makes it.</summary>
public static class PrefightReel
{
    extension(PreFightScreen page)
    {
        /// <summary>The player chose the reel.</summary>
        public static ref bool m_GoToFight => ref Attached.Value<bool>();

        /// <summary>The answer to the offer: right for the reel, else straight into the fight.</summary>
        public void WatchVideo(PopUpController.ButtonType pressed, int type)
        {
            PreFightScreen.m_GoToFight = pressed == PopUpController.ButtonType.RIGHT;
            if (PreFightScreen.m_GoToFight)
            {
                // The fight does not start here; RewardedVideoSuccess does that. The empty
                // callback keeps ShowVideoRewardAd from falling back to its logging one.
                QNAdSupportManager.ShowVideoRewardAd(QNAdSupportManager.PLACEMENT_PREFIGHT, _ => { });
                return;
            }
            page.GoToFight();
            PlayerGameData saved = PlayerGameData.Instance;
            // Only a declined offer gets here, and it is reported only if a reward had been found.
            if (AdmonetizationRewardSystem.Instance.m_activeReward is { } prize)
                QNPluginsManager.SendAnalyticsEvent("Watch_Ad",
                    $"Skip;Skip;Prefight_PopUp;{Career.Playing.Works};{Career.Playing.Ladder};{Career.Playing.Fight};{prize.m_eRewardType};{prize.m_iQuantity};;;Source");
        }

        /// <summary>The prize was shown: on into the fight.</summary>
        public void RewardedVideoSuccess(PopUpController.ButtonType pressed, int type)
        {
            // The arguments are ignored, so any button that closes the prize leads into the fight.
            PreFightScreen.m_GoToFight = true;
            page.GoToFight();
        }

        public static void RewardedVideoAdOpenedEvent() => Sounds.Music.Paused = true;
        public static void RewardedVideoAdClosedEvent() => Sounds.Music.Paused = false;

        public static string GetRewardText(AdmonetizationRewardStructure prize) => prize.m_eRewardType switch
        {
            eRewardTypes.CoinMultiplier => Texts.Say($"CoinsCard1_text|{Percent(prize.m_fCoinMultiplier)}"),
            eRewardTypes.DamageMultiplier => Texts.Say($"DamageCard_text|{Percent(prize.m_fDamageMultiplier)}"),
            _ => new CReward { m_eRewardType = prize.m_eRewardType, m_sRewardValue = ValueOf(prize) }.GetRewardName(),
        };

        public static Node? GetRewardGO(AdmonetizationRewardStructure prize) => prize.m_eRewardType switch
        {
            eRewardTypes.CoinMultiplier => PointsCard.Make(PointsCard.Digi, $" [ffffff]{Percent(prize.m_fCoinMultiplier)} {Texts.Of("bonus_rw")}[-]"),
            eRewardTypes.DamageMultiplier => PointsCard.Make("doubledamage", $" [ffffff]{Percent(prize.m_fDamageMultiplier)} {Texts.Of("extra_dmg")}[-]"),
            _ => prize.Gift.MakeCard(new Node("reward")),
        };
    }

    static string ValueOf(AdmonetizationRewardStructure prize) => prize.m_eRewardType switch
    {
        eRewardTypes.RobotCard => $"{prize.m_eRobotCardName}",
        eRewardTypes.SupportCard => $"{prize.m_eSupportCardName}",
        _ => $"{prize.m_eBuffType}",
    };

    /// <summary>
    /// Example: 1.25 gives (1.25 - 1) * 100 = 25. Rounding removes the small errors of float
    /// arithmetic; an exact half goes to the even number, so 1.125 gives 12.
    /// </summary>
    static string Percent(float multiplier) => Texts.Percent(MathF.Round((multiplier - 1) * 100));
}
