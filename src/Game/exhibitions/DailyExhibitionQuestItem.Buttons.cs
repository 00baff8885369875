namespace Clankdown.Game;

/// <content>The tile's buttons: fight, bring forward, collect.</content>
public sealed partial class DailyExhibitionQuestItem
{
    static int? ReelsBeforeFree => DailyExhibitionSystem.ReelsBeforeFree;

    /// <summary>Pressing anywhere on the tile does what its button says.</summary>
    [Press("MainButton")]
    void MainButtonPressed()
    {
        if (Node["ClaimButton"].On)
            ClaimButtonPressed();
        else if (Current is { IsInPrepone: true })
            ShowWait(isOverlayOpen: true);
        else
            FightButtonPressed();
    }

    void FightButtonPressed()
    {
        if (Current is { IsActive: true })
            StartFight();
    }

    [Press("PaidFightButton")]
    void PaidFightButtonPressed()
    {
        int price = Exhibitions.PreponePrice;        // read now, because it rises with each purchase
        bool isFree = Exhibitions.IsNextFree;
        if (!Exhibitions.PreponeExhibition())
        {
            OpenLessCoinsPanel();
            return;
        }
        if (isFree)
            Exhibitions.ForgetReels();
        else
            Analytics.SendCoins("DE_Instant_Access", MoneyLine.Spent(Current!.player, Current.opponent), ePurchaseType.GOLD_POINTS, price);
        FightButtonPressed();
    }

    [Press("WatchAdButton")]
    void WatchAdButtonPressed() => Reels.Play(Reels.Exhibition, OnReelSeen);

    /// <summary>Counts a reel that was watched to its end. The last one starts the fight.</summary>
    void OnReelSeen(int amount)
    {
        if (ReelsBeforeFree == null)
            return;

        if (!Exhibitions.TakeReel())
        {
            ShowReels();
            return;
        }
        Exhibitions.ForgetReels();
        StartFight();
    }

    [Press("ClaimButton")]
    void ClaimButtonPressed()
    {
        int reward = Current?.Reward ?? 0;
        if (Exhibitions.ClaimReward())
            MainMenuContoller.Instance!.obj_UserDataScreen.Collect(Node["DigiCoins"], reward);
    }

    [Press("OverlayCloseBtn")]
    void OverlayCloseBtnPressed() => ShowWait(isOverlayOpen: false);

    [Press("LessCoins_Ok")]
    void CloseLessCoinsPanel() => Node.Search<TweenScale>("LessCoinsPanel").PlayReverse();

    void OpenLessCoinsPanel()
    {
        Write("LessCoinsText", Texts.Of("no_gold_msg"));
        Switch("LessCoinsPanel", true);
        Node.Search<TweenScale>("LessCoinsPanel").PlayForward();
    }

    void ShowReels()
    {
        Switch("WatchAdButton", ReelsBeforeFree != null && Reels.AreOffered(Reels.Exhibition));
        Switch("WatchDescription", Node["WatchAdButton"].On);
        if (ReelsBeforeFree is { } before)
            Write("WatchDescription", string.Format(Texts.Of("watch_description_text"), $"[FFC441]{DailyExhibitionSystem.ReelsSeen}/{before + 1}[FFFFFF]"));
    }

    internal static void StartFight()
    {
        if (Current is not { } fight)
            return;

        if (ExhibitionReminder.IsKnown)
            ExhibitionReminder.Set(GameDate.LeftOfDay);
        Analytics.Send("DE_Fight_Start", $"{fight.player};{fight.opponent}");
        fight.Choose();
        fight.SetExhibitionInTransist();        // before the ring is loaded, because the day may end meanwhile
        ExhibitionReminder.MakeKnown();
        MainMenuContoller menu = MainMenuContoller.Instance!;
        ChosenFight.Now.WayBack = menu.CurrentScreenName == MenuScreenNames.PREFIGHT_SCREEN ? MenuScreenNames.PREFIGHT_SCREEN : MenuScreenNames.LANDING_SCREEN;
        menu.NavigateToIngame();
    }
}
