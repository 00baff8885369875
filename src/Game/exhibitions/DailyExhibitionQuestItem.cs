using System.Numerics;

namespace Clankdown.Game;

/// <summary>The tile of the daily exhibition: who fights whom, and the one thing that the player can do now.</summary>
public sealed class DailyExhibitionQuestItem : Component
{
    const string Portraits = "RobotCardsBig/";

    /// <summary>The position of the text, depending on what is beside it.</summary>
    static readonly Vector3 BelowReward = new(0, -121, 0), AboveButton = new(0, -101, 0);

    int _shownSecond = -1;
    bool _isOverlayOpen;

    MainMenuContoller Menu => Node.Enclosing<MainMenuContoller>();
    static DailyExhibitionSystem Exhibitions => DailyExhibitionSystem.instance;
    static Exhibition? Current => Exhibitions.currentExhibition;

    /// <summary>Shows the current state of the exhibition.</summary>
    public void UpdateDailyExhibitionQuest()
    {
        _isOverlayOpen = false;
        if (Current is not { IsOver: false } current)
            return;

        ShowVsObject(current.player, current.opponent);
        if (current.IsInPrepone)
            ShowWait(isOverlayOpen: false);
        else if (current.IsWaitingForClaim)
            Show(View.Claim, "claim_reward_exhibition");
        else
            Show(View.Fight, $"fight_player_opp_text|{current.player.Name}|{current.opponent.Name}");
    }

    /// <summary>Closes the offer to pay instead of waiting; null if it is not open.</summary>
    public Action? CloseOffer => _isOverlayOpen ? OverlayCloseBtnPressed : null;

    protected override void OnEnable() => Hear(Exhibition.Changed, _ => UpdateDailyExhibitionQuest());

    protected override void OnStep()
    {
        TimeSpan left = GameDate.LeftOfDay;
        if (_shownSecond == left.Seconds)
            return;

        _shownSecond = left.Seconds;
        string time = TimeLeft.Say(left);
        Write("TimerText", time);
        Write("OverlayTimerText", $"{Texts.Of("next_fight_in")} {time}");
    }

    void ShowVsObject(eRobotCardName player, eRobotCardName opponent)
    {
        Node.Find<Sprite>("VsPlayerRobot").Name = Portraits + player;
        Node.Find<Sprite>("VsOpponentRobot").Name = Portraits + opponent;
        Write("PlayerName", player.Name.ToUpperInvariant());
        Write("OppName", opponent.Name.ToUpperInvariant());
    }

    /// <summary>Shows the day's next exhibition.</summary>
    /// <param name="isOverlayOpen">Whether the offer to bring it forward is open.</param>
    void ShowWait(bool isOverlayOpen)
    {
        _isOverlayOpen = isOverlayOpen;
        Show(View.Prepone, "prepone_fight_text");
    }

    /// <param name="description">A text key, with the values to fill in.</param>
    void Show(View view, string description)
    {
        Switch("QuestVsBg", view != View.Claim);
        Switch("Names", view == View.Fight);
        Switch("QuestRewardBg", view == View.Claim);
        Switch("ClaimButton", view == View.Claim);
        Switch("RewardText", view != View.Claim);
        Switch("NextFightText", view != View.Fight);
        Switch("MainDescription", !_isOverlayOpen);
        Switch("Overlaybg", view == View.Prepone && _isOverlayOpen);
        Write("MainDescription", Texts.Say(description));
        Node["MainDescription"].Position = view == View.Claim ? AboveButton : BelowReward;
        int pay = Current!.Reward;
        string reward = Texts.Of("reward_text");
        foreach (string label in (string[])["RewardText", "OverlayReward"])
            Write(label, Texts.Say($"ui_labelled|{reward}|{Currency.PlainDigiPoints(pay)}"));
        Write("QuestRewardHeading", Texts.Say($"ui_labelled|[FFC441]{reward}|[-]{Currency.DigiPoints(pay)}"));
        Write("QuestRewardName", $"[FFC441]{Texts.Of("digipoint_text")}[-]");
        string price = Exhibitions.IsNextFree ? Texts.Of("free_text") : Currency.PlainGold(Exhibitions.PreponePrice);
        Write("FightBtnText", Wording.Labelled("fight_text", price));
        ShowReels();
    }


    void Switch(string part, bool isShown) => Node[part].On = isShown;

    void Write(string label, string text) => Node.Find<Label>(label).Text = text;


    // the tile's buttons: fight, bring forward, collect

    /// <summary>Pressing anywhere on the tile does what its button says.</summary>
    [Press("MainButton")]
    void MainButtonPressed()
    {
        if (Node["ClaimButton"].On)
            ClaimButtonPressed();
        else if (Current is { IsInPrepone: true })
            ShowWait(isOverlayOpen: true);
        else
            StartFight();
    }

    [Press("PaidFightButton")]
    void PaidFightButtonPressed()
    {
        int price = Exhibitions.IsNextFree ? 0 : Exhibitions.PreponePrice;       // read now, because it rises with each purchase
        if (!Exhibitions.PreponeExhibition())
        {
            Payment.TellShortage(ePurchaseType.GOLD_POINTS);
            return;
        }
        if (price > 0)
            Statistics.NoteSpent("DE_Instant_Access", ePurchaseType.GOLD_POINTS, price, Current!.player, Current.opponent);
        StartFight();
    }

    [Press("WatchAdButton")] void WatchAdButtonPressed() => Reels.Play(Reels.Exhibition, OnReelSeen);

    /// <summary>Counts a reel that was watched to its end. The last one starts the fight.</summary>
    void OnReelSeen(int amount)
    {
        if (Exhibitions.TakeReel())
            StartFight();
        else
            ShowReels();
    }

    /// <summary>Pays the reward. Only then the borrowed robot is sometimes offered: its price would lie over this button.</summary>
    [Press("ClaimButton")]
    void ClaimButtonPressed()
    {
        if (Current is not { IsWaitingForClaim: true } fought)
            return;

        bool isOffered = Exhibitions.IsSpecialDiscountAvailable();
        if (Exhibitions.ClaimReward())
            Menu.Bar.Collect(Node["DigiCoins"], fought.Reward);
        if (isOffered && ShopData.Find(fought.player) is { } robot)
            InAppPurchase.OfferGuest(robot);
    }

    [Press("OverlayCloseBtn")] void OverlayCloseBtnPressed() => ShowWait(isOverlayOpen: false);

    void ShowReels()
    {
        bool hasMoreToday = Reels.AreOffered(Reels.Exhibition);
        Node["WatchAdButton"].Own<Button>().Enabled = hasMoreToday;
        string seen = $"[FFC441]{DailyExhibitionSystem.ReelsSeen}/{Balance.ExhibitionReels}[FFFFFF]";
        Write("WatchDescription", Texts.Say(hasMoreToday ? $"watch_description_text|{seen}" : "ui_reels_tomorrow"));
    }

    void StartFight()
    {
        if (Current is not { IsActive: true } fight)
            return;

        Explained.Exhibitions = true;
        Menu.Node.Own<WayToFight>().Begin(new ExhibitionFight(fight, isFromCareer: false));
    }

    /// <summary>The layouts of the tile.</summary>
    enum View
    {
        Prepone,
        Fight,
        Claim,
    }
}
