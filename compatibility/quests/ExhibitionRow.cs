/*
 * Shows the current daily exhibition in the menu and lets the player start it, pay to have it
 * earlier or claim its reward. DailyQuestItem picks a state from DailyExhibitionSystem, writes
 * texts and buttons through Show, and keeps the action for its general button until that is
 * pressed. QuestExhibitionReward fills in a picture and two labels from the same exhibition.
 * Neither keeps the exhibition itself, so the update methods have to run again after a change;
 * OnStep renews only the countdown.
 */
namespace Clankdown.Compatibility;

/// <summary>The exhibition of the day as a row among the tasks. The list has none of these: a tile of the menu shows it.</summary>
public sealed class DailyQuestItem : Component
{
    /// <summary>
    /// What a press of the skip button does in the state shown last; null if that state offers
    /// nothing. Show replaces it each time, so no action of an earlier state is left behind.
    /// </summary>
    Action? _press;

    static DailyExhibitionSystem Exhibitions => DailyExhibitionSystem.instance;

    /// <summary>Shows the exhibition as it stands.</summary>
    public void UpdateDailyExhibitionQuest()
    {
        // Has to come before the checks below, so that they judge the next exhibition and not the
        // one that is over.
        if (Exhibitions.currentExhibition is { IsOver: true })
            Exhibitions.SetupNext();

        string title = Texts.Of("daily_exhibition");
        // The order decides: without an exhibition, or with one still in transit, there is only a
        // retry; then a waiting reward goes before a paid early fight, and a normal fight is what
        // remains.
        if (Exhibitions.currentExhibition is not { IsInTransit: false } fight)
            SetQuestNoInternetConnection(title, Texts.Of("no_internet_daily_exhibition"));
        else if (fight.IsWaitingForClaim)
            SetQuestClaim(title, Texts.Of("claim_reward_exhibition"));
        else if (fight.IsInPrepone)
            SetQuestDailyExhibitionForceFight(title, Texts.Of("prepone_fight_text"));
        else
            SetQuestDailyExhibition(title, Texts.Say($"fight_player_opp_text|{Texts.Of(fight.player + "_name")}|{Texts.Of(fight.opponent + "_name")}"));
        QuestMenuController.Instance?.UpdateDailyExhibitionRewardQuest();
    }

    public void SetQuestNoInternetConnection(string title, string description) => Show(title, description, Texts.Of("ui_retry"), Exhibitions.RetryConnection);
    public void SetQuestInternetSearching(string title, string description) => Show(title, description);
    public void SetQuestDailyExhibition(string title, string description) => Show(title, description, Texts.Of("fight_text"), FightButtonPressed);

    public void SetQuestDailyExhibitionForceFight(string title, string description) =>
        Show(title, description, $"{Texts.Of("fight_text")}: $ {Exhibitions.PreponePrice}", PaidFightButtonPressed);

    public void SetQuestClaim(string title, string description)
    {
        // Show switches the claim button off, so it can be switched on only afterwards.
        Show(title, description);
        Node["ClaimButton"].On = true;
    }

    public void OpenLessCoinsPanel() => Payment.TellShortage(ePurchaseType.GOLD_POINTS);

    public void CloseLessCoinsPanel() => PopUpController.Instance.ForceClose();

    protected override void OnStep() => Node.Find<Label>("ProgressText").Text = GameDate.LeftOfDay.ToString(@"hh\:mm\:ss");

    [Press("ClaimButton")] void ClaimButtonPressed() => Exhibitions.ClaimReward();

    [Press("SkipButton")] void Press() => _press?.Invoke();

    static void FightButtonPressed()
    {
        // Looked up at the time of the press, since the exhibition may have changed since the row
        // was drawn; one that is not active starts nothing.
        if (Exhibitions.currentExhibition is { IsActive: true } fight)
            MainMenuContoller.Instance?.Node.Own<WayToFight>().Begin(new ExhibitionFight(fight, isFromCareer: false));
    }

    void PaidFightButtonPressed()
    {
        // Only a successful prepone leads to the fight, which still has to pass the check for an
        // active exhibition. Otherwise the player hears a tap and is told of the shortage.
        if (Exhibitions.PreponeExhibition())
        {
            FightButtonPressed();
            return;
        }
        MenuSounds.Play(eSoundName.X5_sfx_button_tap);
        OpenLessCoinsPanel();
    }

    /// <param name="button">What can be done about it now; null: nothing.</param>
    void Show(string title, string description, string? button = null, Action? press = null)
    {
        Node.Find<Label>("MainDescription").Text = $"[FFC441]{title}[-] {description}";
        // Both are reset for every state; SetQuestClaim alone turns the claim button on again.
        Node["ClaimButton"].On = Node["CompleteQuestButton"].On = false;
        Node["SkipButton"].On = button != null;
        Node.Find<Label>("skipBtnText").Text = button ?? "";
        _press = press;
    }
}

/// <summary>The details below that row: both teams, and the reward for a win.</summary>
public sealed class QuestExhibitionReward : Component
{
    protected override void OnCreate() => Node["RewardClaimBg"].On = false;

    public void UpdateDailyExhibitionQuest()
    {
        // Without an exhibition the details shown before stay as they are.
        if (DailyExhibitionSystem.instance.currentExhibition is not { } fight)
            return;

        if (fight.IsWaitingForClaim)
            ShowRewardObject(fight.Reward);
        else
            ShowVsObject(fight.player, fight.opponent);
    }

    public void ShowVsObject(eRobotCardName player, eRobotCardName opponent)
    {
        // The picture is the opponent's card; the player's robot appears only by name, as the
        // heading.
        Show($"RobotCardsBig/{opponent}", Texts.Of($"{player}_name"), Texts.Of($"{opponent}_name"));
    }

    public void ShowRewardObject(int digiPoints) => Show("digipoints_reward", Texts.Of("reward_text"), $"< {digiPoints}");

    void Show(string picture, string heading, string name)
    {
        Node.Find<Sprite>("picture").Name = picture;
        (Node.Find<Label>("QuestRewardHeading").Text, Node.Find<Label>("QuestRewardName").Text) = (heading, name);
    }
}
