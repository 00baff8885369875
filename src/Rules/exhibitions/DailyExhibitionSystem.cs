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

    /// <summary>The price in gold points of another one on the same day, in the first works. Each costs more than the one before, until the next launch.</summary>
    public int preponeCost = Balance.ExhibitionPrice;

    /// <summary>Exhibitions until a borrowed robot may be offered again (a cooldown).</summary>
    public int coolDownCount;

    /// <summary>The robots that were shown recently.</summary>
    public List<eRobotCardName> playedRobotList = [];

    public Exhibition? currentExhibition;

    /// <summary>Whether a reel has paid for the next one.</summary>
    public bool IsNextFree;

    /// <summary>The day of the last exhibition, and the day when the game last looked at it.</summary>
    long _timerId = None, _today = None;

    public static DailyExhibitionSystem instance => One<DailyExhibitionSystem>("DailyExhibitionSystem");

    /// <summary>The price in gold points of the next one, at the player's place in the career.</summary>
    public int PreponePrice => (int)(Worth * preponeCost);

    /// <summary>Reward and price grow with the wages of the career.</summary>
    float Worth => 1 + Balance.ExhibitionWorksGrowth * Career.Reached.Works;

    /// <summary>Reels that were seen for it so far.</summary>
    public static int ReelsSeen { get => Prefs.GetInt("Watch_Counter"); set => Prefs.Set("Watch_Counter", value); }

    /// <summary>Creates one for today. Without two robots for it the old one stays.</summary>
    public void SetupExhibition(Exhibition.ExhibitionState state)
    {
        if (playedRobotList.Count >= 2 * Balance.ExhibitionRepeat)
            playedRobotList.Clear();
        int[] coins = Balance.ExhibitionCoins;
        int reward = (int)(Worth * coins[App.Current.Random.Next(coins.Length)]);
        if (Candidates().Take(2).ToArray() is not [var player, var opponent])
            return;

        _timerId = GameDate.Day;
        playedRobotList = [.. playedRobotList.Append(player).Append(opponent).Distinct()];
        SaveToPrefs();
        eArena arena = Arenas.All[App.Current.Random.Next(Arenas.All.Length)];
        currentExhibition = new Exhibition(_timerId, state, player, opponent, reward, arena);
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

        new Gift(eRewardTypes.DigiPoint, Amount: fought.Reward).Give(eProcessType.FREE);
        fought.State = Exhibition.ExhibitionState.Completed;
        Exhibition.Paid.Send(fought);
        return true;
    }

    /// <summary>Unlocks the day's next one early: for gold, or for the reels that were seen, which are used up then.</summary>
    public bool PreponeExhibition()
    {
        bool isFree = IsNextFree;
        if (currentExhibition is not { IsInPrepone: true } next)
            return false;

        if (isFree)
            (IsNextFree, ReelsSeen) = (false, 0);
        else if (!Saved.Wallet.TryPay(ePurchaseType.GOLD_POINTS, PreponePrice))
            return false;
        next.State = Exhibition.ExhibitionState.Fight;
        if (!isFree)
            preponeCost += (int)(Balance.ExhibitionPriceGrowth * preponeCost);
        return true;
    }

    /// <summary>Sometimes offers the borrowed robot after an exhibition, unless it is a prize.</summary>
    public bool IsSpecialDiscountAvailable()
    {
        bool isPrize = currentExhibition is { } today && !RobotVisibility.IsSold(today.player);
        coolDownCount--;
        if (coolDownCount >= 0 || isPrize || App.Current.Random.Unit() > Balance.GuestOfferChance / (float)Percent)
            return false;

        coolDownCount = Balance.GuestOfferPause;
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
        ReelsSeen++;
        if (ReelsSeen < Balance.ExhibitionReels)
            return false;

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
        playedRobotList = [.. Prefs.GetText(PlayedKey).Split(',').Select(SavedRecord.Member<eRobotCardName>).OfType<eRobotCardName>()];
    }

    void SaveToPrefs()
    {
        Prefs.Set(TimerKey, _timerId);
        Prefs.Set(CoolDownKey, coolDownCount);
        Prefs.Set(PlayedKey, string.Join(',', playedRobotList));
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
            foreach (eRobotCardName robot in missing.Where(robot => ShopData.Find(robot) is { IsOnSale: true, IsDiscounted: true }).Concat(missing))
                yield return robot;
        }
        foreach (eRobotCardName robot in free.SelectMany(robots => robots))
            yield return robot;

        bool IsFree(eRobotCardName robot) => !playedRobotList.Contains(robot) && ShopData.Find(robot) is { IsOnSale: true };
    }
}
