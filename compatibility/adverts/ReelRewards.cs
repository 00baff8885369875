namespace Clankdown.Compatibility;

/// <summary>
/// Rewards for reels, offered to players who are stuck, by their place in the career. There is one list for paying players, and one for all others.
/// </summary>
public sealed class AdmonetizationRewardSystem
{
    public readonly List<AdmonetizationRewardStructure>[] m_AdMonetizationRewardList = [[], []];

    /// <summary>The tier from which each offer has a button.</summary>
    public readonly eTiers[] m_ButtonApperanceData = new eTiers[2];

    /// <summary>The reward that was found last.</summary>
    public AdmonetizationRewardStructure? m_activeReward;

    public AdmonetizationRewardSystem() => ReadData();

    public static AdmonetizationRewardSystem Instance => App.State<AdmonetizationRewardSystem>();

    internal int List => IsPaidUser() ? 1 : 0;

    public static void Init() => _ = Instance;

    public bool IsPaidUser() => Globals.UserSpentValue > 0;

    /// <summary>The first row that fits the place and does not ask for more lost fights.</summary>
    public AdmonetizationRewardStructure? CheckAdmonetisationRewardAvailablity(int tier, int ladder, int fight, int attempt) =>
        m_AdMonetizationRewardList[List].Find(row => row.m_Attempts <= attempt && Fits(row, tier, ladder, fight));

    /// <summary>The same, with its card drawn.</summary>
    public AdmonetizationRewardStructure? IsAdmonetisationRewardAvailablity(int tier, int ladder, int fight, int attempt)
    {
        if (CheckAdmonetisationRewardAvailablity(tier, ladder, fight, attempt) is not { } reward)
            return null;

        updateRewardData(reward);
        return m_activeReward = reward;
    }

    /// <summary>Draws the card of a row that only names its kind.</summary>
    public static void updateRewardData(AdmonetizationRewardStructure reward) => reward.Draw(App.Current.Random);

    public static void ProcessReward(AdmonetizationRewardStructure reward)
    {
        if (reward.Gift.Kind == eRewardTypes.CoinMultiplier)
            ReelBoost.Instance.Coins = reward.m_fCoinMultiplier;
        else if (reward.Gift.Kind == eRewardTypes.DamageMultiplier)
            ReelBoost.Instance.Power = reward.m_fDamageMultiplier;
        else
            reward.Gift.Give(eProcessType.GRINDED);
        Saved.Game.SaveToPrefs();
    }

    /// <summary>A row for any place fits all. One for a certain ladder of any tier fits only with its fight: a ladder alone says nothing.</summary>
    static bool Fits(AdmonetizationRewardStructure row, int tier, int ladder, int fight)
    {
        bool isAnyTier = row.m_eTierNumber == eTiers.ANY_TIER, isAnyLadder = row.m_eLadderNumber == eLadders.ANY_LADDER,
            isAnyFight = row.m_eFightNumber == eFightNumber.ANY_FIGHT;
        bool isLadderAlone = isAnyTier && !isAnyLadder && isAnyFight;
        return !isLadderAlone && (isAnyTier || (int)row.m_eTierNumber == tier)
            && (isAnyLadder || (int)row.m_eLadderNumber == ladder) && (isAnyFight || (int)row.m_eFightNumber == fight);
    }

    const string Folder = "Admonetization/", ButtonRow = "WATCH_VIDEO_TIER";

    static readonly string[] Files = ["AdMonetizationGrindData.txt", "AdMonetizationPaidData.txt"];

    public void ReadData()
    {
        for (int list = 0; list < Files.Length; list++)
            ReadData(Folder + Files[list], list);
    }

    public void ReadData(string file, int list)
    {
        m_AdMonetizationRewardList[list].Clear();
        foreach (TableRow row in GameTable.Open(file).Rows(untilEnd: true))
            if (row[0].Contains(ButtonRow, StringComparison.Ordinal))
                row.Enum(1, "tier", out m_ButtonApperanceData[list]);
            else if (Read(row) is { } reward)
                m_AdMonetizationRewardList[list].Add(reward);
    }

    static AdmonetizationRewardStructure? Read(TableRow row)
    {
        AdmonetizationRewardStructure reward = new() { m_ScreenNames = row[1] };
        bool isGood = row.Enum(0, "reward", out eFightRewardID id) & row.Int(2, "lost fights", out reward.m_Attempts)
            & RewardFiles.ReadPlace(row, 3, out reward.Place) & row.Enum(6, "type", out eRewardTypes kind);
        reward.Number = (int)id;
        return isGood && ReadValue(row, kind, reward) ? reward : null;
    }

    static bool ReadValue(TableRow row, eRewardTypes kind, AdmonetizationRewardStructure reward)
    {
        const int Value = 7, Kind = 8, Status = 9, Grade = 10, Robots = 11;
        reward.Gift = new(kind);
        switch (kind)
        {
            case eRewardTypes.RobotCard when row[Value] == RewardFiles.Drawn:
                return RewardFiles.ReadRobots(row, Robots, reward);
            case eRewardTypes.SupportCard when row[Value] == RewardFiles.Drawn:
                return RewardFiles.ReadDraw(row, Status, Grade, reward) & row.Enum(Kind, "card", out reward.Support);
            case eRewardTypes.CoinMultiplier:
                return row.Float(Value, "multiplier", out reward.m_fCoinMultiplier);
            case eRewardTypes.DamageMultiplier:
                return row.Float(Value, "multiplier", out reward.m_fDamageMultiplier);
            default:
                return RewardFiles.ReadGift(row, Value, kind, out reward.Gift);
        }
    }

    public void print(int list) => m_AdMonetizationRewardList[list].ForEach(row => row.PrintData());
    public void ReadProbabiltyRewardData() { }
    public List<AdmonetizationRewardStructure> GetRewardList(int tier, int ladder, int fight, int list) =>
        m_AdMonetizationRewardList[list].FindAll(row => row.Place == new CareerPlace(tier, ladder, fight));
    public eRewardTypes m_eCurrentRewardType { get; set; }
    public eTiers GetButtonAppearnce() => m_ButtonApperanceData[List];
}

/// <summary>A reward for watching a reel.</summary>
public sealed class AdmonetizationRewardStructure : StructFightReward
{
    /// <summary>How often a player must have lost here to get it.</summary>
    public int m_Attempts;
    public string m_ScreenNames = "";
    public float m_fCoinMultiplier, m_fDamageMultiplier;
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
                QNAdSupportManager.ShowVideoRewardAd(QNAdSupportManager.PLACEMENT_PREFIGHT, _ => { });
                return;
            }
            page.GoToFight();
            if (AdmonetizationRewardSystem.Instance.m_activeReward is { } prize)
                QNPluginsManager.SendAnalyticsEvent("Watch_Ad",
                    $"Skip;Skip;Prefight_PopUp;{Career.Playing.Works};{Career.Playing.Ladder};{Career.Playing.Fight};{prize.Gift.Kind};{prize.Gift.Amount};;;Source");
        }

        /// <summary>The prize was shown: on into the fight.</summary>
        public void RewardedVideoSuccess(PopUpController.ButtonType pressed, int type)
        {
            PreFightScreen.m_GoToFight = true;
            page.GoToFight();
        }

        public static void RewardedVideoAdOpenedEvent() => Sounds.Music.Paused = true;
        public static void RewardedVideoAdClosedEvent() => Sounds.Music.Paused = false;

        public static string GetRewardText(AdmonetizationRewardStructure prize) => prize.Gift.Kind switch
        {
            eRewardTypes.CoinMultiplier => Texts.Say($"CoinsCard1_text|{Percent(prize.m_fCoinMultiplier)}"),
            eRewardTypes.DamageMultiplier => Texts.Say($"DamageCard_text|{Percent(prize.m_fDamageMultiplier)}"),
            _ => new CReward(eRewardConditions.NONE, "NA", prize.Gift).GetRewardName(),
        };

        public static Node? GetRewardGO(AdmonetizationRewardStructure prize) => prize.Gift.Kind switch
        {
            eRewardTypes.CoinMultiplier => MakeCard("digipoints_reward", $" [ffffff]{Percent(prize.m_fCoinMultiplier)} {Texts.Of("bonus_rw")}[-]"),
            eRewardTypes.DamageMultiplier => MakeCard("doubledamage", $" [ffffff]{Percent(prize.m_fDamageMultiplier)} {Texts.Of("extra_dmg")}[-]"),
            _ => prize.Gift.MakeCard(new Node("reward")),
        };
    }

    static Node MakeCard(string picture, string amount)
    {
        Node card = Content.MakePart("screens/parts/EnegyCardPopUp");
        card.Find<Sprite>("enengy_icon").Name = picture;
        card.Find<Label>("enegy_value").Text = amount;
        return card;
    }

    static string Percent(float multiplier) => Texts.Percent(MathF.Round((multiplier - 1) * 100));
}

/// <summary>What a reel has promised for the next fight, whichever that will be: factors for the power of the player's robots, and for the coins. 0: nothing.</summary>
sealed class ReelBoost
{
    public float Power, Coins;

    public ReelBoost()
    {
        SkillsInFight.Told.Listeners += (_, news) =>
        {
            if (news.At == RingMoment.Start && Power > 0)
                Strengthen(Fights.Running!.Players.Robots);
        };
        FightResult.Paid.Listeners += result =>
        {
            if (Coins > 0 && result.Fight.Chosen is not ChallengeFight)
                PayMore(result);
        };
    }

    public static ReelBoost Instance => App.State<ReelBoost>();

    void Strengthen(List<AnimationController> team)
    {
        foreach (RobotHealthSystem robot in team.Select(robot => robot.m_objHealthSystem))
            robot.SetInitialPower(Power * robot.m_objAPS.Power);
        Power = 0;
    }

    void PayMore(FightResult result)
    {
        int before = result.digiCoinsEarned + result.boostCoins;
        result.digiCoinsEarned = (int)(Coins * result.digiCoinsEarned);
        result.boostCoins = (int)(SupportCardInfo.BonusOf(eSupportCardType.coins) * result.digiCoinsEarned);
        new Gift(eRewardTypes.DigiPoint, Amount: result.digiCoinsEarned + result.boostCoins - before).Give(eProcessType.GRINDED);
        Coins = 0;
    }
}
