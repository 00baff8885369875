namespace Clankdown.Rules;

/// <summary>
/// Creates an exhibition for every day, pays for it, and sells another one on the same day. The menu creates the next one:
/// during a fight nothing new may begin.
/// </summary>
public sealed class DailyExhibitionSystem : Component
{
    const string TimerKey = "DE_TimerId", PlayedKey = "DE_Played", CoolDownKey = "DE_CoolDownCount";
    const int Percent = 100;
    const long None = -1;

    static readonly int[] UsualRewards = [500, 1000, 1500, 2000];

    /// <summary>The price in gold points of another one on the same day, in the first works. Each costs more than the one before, until the next launch.</summary>
    public int preponeCost;

    /// <summary>Exhibitions until a borrowed robot may be offered again (a cooldown).</summary>
    public int coolDownCount;

    /// <summary>How often that happens, and then not for so many exhibitions.</summary>
    public int OfferPercent, FightsBetweenOffers;

    /// <summary>The robots that were shown recently.</summary>
    public List<eRobotCardName> playedRobotList = [];

    public Exhibition? currentExhibition;

    /// <summary>Whether a reel has paid for the next one.</summary>
    public bool IsNextFree;

    /// <summary>The day of the last exhibition, and the day when the game last looked at it.</summary>
    long _timerId = None, _today = None;
    List<int> _rewards = [];
    float _level, _growth, _growthOfWorks;
    eTiers _difficulty;
    int _robotsUntilReset;

    public static DailyExhibitionSystem instance => One<DailyExhibitionSystem>("DailyExhibitionSystem");

    /// <summary>The price in gold points of the next one, at the player's place in the career.</summary>
    public int PreponePrice => (int)(Worth * preponeCost);

    /// <summary>Reward and price grow with the wages of the career.</summary>
    float Worth => 1 + _growthOfWorks * Career.Reached.Works;

    static Wallet Purse => Wallet.Instance;

    /// <summary>How many reels bring the next one forward; null: they cannot.</summary>
    public static int? ReelsBeforeFree =>
        GameVariables.Get("daily_exhibition_free_button")?.Trim() == "1"
        && int.TryParse(GameVariables.Get("watch_counter"), out int count) ? count : null;

    /// <summary>Reels that were seen for it so far.</summary>
    public static int ReelsSeen { get => Prefs.GetInt("Watch_Counter"); set => Prefs.Set("Watch_Counter", value); }

    /// <summary>Creates one for today. Without two robots for it the old one stays.</summary>
    public void SetupExhibition(Exhibition.ExhibitionState state)
    {
        if (playedRobotList.Count >= _robotsUntilReset)
            playedRobotList.Clear();
        int reward = (int)(Worth * _rewards[App.Current.Random.Next(_rewards.Count)]);
        if (Candidates().Take(2).ToArray() is not [var player, var opponent])
            return;

        _timerId = GameDate.Day;
        playedRobotList = [.. playedRobotList.Append(player).Append(opponent).Distinct()];
        SaveToPrefs();
        eArena arena = Arenas.All[App.Current.Random.Next(Arenas.All.Length)];
        currentExhibition = new Exhibition(_timerId, state, player, opponent, _level, _difficulty, reward, arena);
        currentExhibition.SaveToPrefs();
        Exhibition.Changed.Send(currentExhibition);
    }

    /// <summary>Prepares the next exhibition: the first of a day can be fought at once, any other has to be brought forward.</summary>
    public void SetupNext() =>
        SetupExhibition(_timerId != GameDate.Day ? Exhibition.ExhibitionState.Fight : Exhibition.ExhibitionState.ReadyForPrepone);

    /// <summary>Pays for a fight that was fought.</summary>
    public bool ClaimReward()
    {
        if (currentExhibition is not { IsWaitingForClaim: true, Reward: > 0 } fought)
            return false;

        using (Prefs.Together())
        {
            new Gift(eRewardTypes.DigiPoint, Amount: fought.Reward).Give(eProcessType.FREE);
            fought.State = Exhibition.ExhibitionState.Completed;
        }
        Exhibition.Paid.Send(fought);
        return true;
    }

    /// <summary>Unlocks the day's next one early: for gold, or for the reels that were seen, which are used up then.</summary>
    public bool PreponeExhibition()
    {
        bool isFree = IsNextFree;
        bool canPay = PreponePrice > 0 && PreponePrice <= Purse.GoldPoint;
        if (currentExhibition is not { IsInPrepone: true } next || !isFree && !canPay)
            return false;

        using (Prefs.Together())
        {
            if (isFree)
                (IsNextFree, ReelsSeen) = (false, 0);
            else
                Purse.DecreaseCoinsByValue(PreponePrice, ePurchaseType.GOLD_POINTS, eProcessType.SPENDED);
            next.State = Exhibition.ExhibitionState.Fight;
        }
        if (!isFree)
            preponeCost += (int)(_growth * preponeCost);
        return true;
    }

    /// <summary>Sometimes offers the borrowed robot after an exhibition, unless it is a prize.</summary>
    public bool IsSpecialDiscountAvailable()
    {
        bool isPrize = currentExhibition?.playerCardInfo is { } borrowed && !RobotVisibility.IsSold(borrowed.m_eRobotName);
        coolDownCount--;
        if (coolDownCount >= 0 || isPrize || App.Current.Random.Unit() > OfferPercent / (float)Percent)
            return false;

        coolDownCount = FightsBetweenOffers;
        return true;
    }

    /// <summary>The day may have ended during the fight.</summary>
    public void CheckForInTransistExpiry()
    {
        if (currentExhibition is { } last && last.TimerId != GameDate.Day)
            Retire(last);
    }

    protected override void OnCreate()
    {
        ReadVariables();
        LoadFromPrefs();
        currentExhibition = Exhibition.GetExhibition(_timerId);
        currentExhibition?.SetExhibitionCancel();       // the game was closed in the middle of it
    }

    /// <summary>Looks at the exhibition again when another day has begun, and when the game starts. A running fight is left alone.</summary>
    protected override void OnStep()
    {
        if (_today == GameDate.Day)
            return;

        _today = GameDate.Day;
        if (currentExhibition is not { } last)
            SetupNext();
        else if (last.TimerId != _today && !last.IsInTransit)
            Retire(last);
    }

    /// <summary>A reel was seen to its end. True if that has brought the next exhibition forward.</summary>
    public bool TakeReel()
    {
        if (ReelsSeen < ReelsBeforeFree)
        {
            ReelsSeen++;
            return false;
        }
        IsNextFree = true;
        return PreponeExhibition();
    }

    /// <summary>Pays what was earned and ends the rest.</summary>
    void Retire(Exhibition last)
    {
        if (last.IsWaitingForClaim)
            ClaimReward();
        else
            last.State = Exhibition.ExhibitionState.Completed;
    }

    void LoadFromPrefs()
    {
        _timerId = Prefs.GetLong(TimerKey, None);
        coolDownCount = Prefs.GetInt(CoolDownKey);
        if (SavedRecord.Open(PlayedKey, ",", least: 1) is not { } played)
            return;

        List<eRobotCardName> robots = [.. Enumerable.Range(0, played.Count).Select(played.Enum<eRobotCardName>)];
        if (played.IsGood())
            playedRobotList = robots;
    }

    void SaveToPrefs()
    {
        using IDisposable one = Prefs.Together();
        Prefs.Set(TimerKey, _timerId);
        Prefs.Set(CoolDownKey, coolDownCount);
        Prefs.Set(PlayedKey, string.Join(',', playedRobotList.Select(robot => (int)robot)));
    }

    /// <summary>Game variables can tune it; invalid values are ignored.</summary>
    void ReadVariables()
    {
        const float UsualLevel = 0.7f, UsualGrowth = 0.2f;
        const int UsualCost = 5, UsualLimit = 12, RobotsOfFight = 2, UsualOffers = 50, UsualPause = 2;

        _rewards = [.. (GameVariables.Get("des_rewards") ?? "").Split('_').Select(Strings.ToInt).Where(reward => reward > 0)];
        if (_rewards.Count == 0)
            _rewards = [.. UsualRewards];
        _level = Tuned("des_level_percentage", UsualLevel, value => value is > 0 and <= 1);
        preponeCost = Tuned("des_prepone_cost", UsualCost, value => value > 0);
        _growth = Tuned("des_prepone_incr_percentage", UsualGrowth, value => value > 0);
        _growthOfWorks = Tuned("des_works_growth", 0f, value => value > 0);
        _robotsUntilReset = RobotsOfFight * Tuned("des_fights_reset_limit", UsualLimit, value => value > 0);
        OfferPercent = Tuned("exhi_offer_probability", UsualOffers, value => value >= 0);
        FightsBetweenOffers = Tuned("exhi_offer_fight_delay", UsualPause, value => value >= 0);
        _difficulty = Strings.FindMember<eTiers>(GameVariables.Get("des_difficulty_tier")) is { } tier and >= eTiers.Tier1 and <= eTiers.Tier9 ? tier : eTiers.Tier5;

        static T Tuned<T>(string variable, T usual, Predicate<T> isValid) where T : struct, IParsable<T> =>
            T.TryParse(GameVariables.Get(variable)?.Trim(), null, out T value) && isValid(value) ? value : usual;
    }

    /// <summary>
    /// The best robots that the player does not have, first those that are on offer; then the best of all. Robots shown recently are left out.
    /// Whoever is alone in such a group comes again in the next: then it fights another one of its kind.
    /// </summary>
    IEnumerable<eRobotCardName> Candidates()
    {
        List<eRobotCardName>[] free =
            [.. new[] { eRobotCardTypes.gold, eRobotCardTypes.silver, eRobotCardTypes.bronze }.Select(grade => RobotCatalogue.Instance.Of(grade).FindAll(IsFree))];
        foreach (List<eRobotCardName> robots in free)
        {
            List<eRobotCardName> missing = robots.FindAll(robot => !robot.IsOwned);
            foreach (eRobotCardName robot in missing.Where(robot => ShopData.Instance.IsItemDiscounted($"{robot}")).Concat(missing))
                yield return robot;
        }
        foreach (eRobotCardName robot in free.SelectMany(robots => robots))
            yield return robot;

        bool IsFree(eRobotCardName robot) => !playedRobotList.Contains(robot) && ShopData.Instance.IsReadyForSale($"{robot}");
    }
}
