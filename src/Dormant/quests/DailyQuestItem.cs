namespace Clankdown.Game;

/// <summary>The exhibition of the day as a row among the tasks. The list has none of these: a tile of the menu shows it.</summary>
public sealed class DailyQuestItem : Component
{
    const string Amber = "[FFC441]";

    static DailyExhibitionSystem Exhibitions => DailyExhibitionSystem.instance;

    /// <summary>Shows the exhibition as it stands.</summary>
    public void UpdateDailyExhibitionQuest()
    {
        string title = Texts.Of("daily_exhibition");
        if (Exhibitions.currentExhibition is not { } fight || ServerTimer.Instance.bError)
            SetQuestNoInternetConnection(title, Texts.Of("no_internet_daily_exhibition"));
        else if (ServerTimer.Instance.TimeRemaining < 0)
            SetQuestInternetSearching(title, Texts.Of("verifying_description_text"));
        else if (fight.IsWaitingForClaim)
            SetQuestClaim(title, Texts.Of("claim_reward_exhibition"));
        else if (fight.IsInPrepone)
            SetQuestDailyExhibitionForceFight(title, Texts.Of("prepone_fight_text"));
        else
            SetQuestDailyExhibition(title, Texts.Say($"fight_player_opp_text|{Texts.Of(fight.player + "_name")}|{Texts.Of(fight.opponent + "_name")}"));
    }

    public void SetQuestNoInternetConnection(string title, string description) => Show(title, description);
    public void SetQuestInternetSearching(string title, string description) => Show(title, description);
    public void SetQuestDailyExhibition(string title, string description) => Show(title, description);
    public void SetQuestDailyExhibitionForceFight(string title, string description) => Show(title, description, "SkipButton");
    public void SetQuestClaim(string title, string description) => Show(title, description, "ClaimButton");

    protected override void OnStep() => Node.Search<Label>("ProgressText").Text = ServerTimer.Instance.TimeReminingStr;

    [Press("ClaimButton")] static void Collect() => Exhibitions.ClaimReward();

    [Press("SkipButton")] static void HurryOn() => Exhibitions.PreponeExhibition();

    /// <param name="button">What can be done about it now.</param>
    void Show(string title, string description, string? button = null)
    {
        Node.Search<Label>("MainDescription").Text = $"{Amber}{title}[-] {description}";
        foreach (string known in (string[])["SkipButton", "ClaimButton", "CompleteQuestButton"])
            Node.Search(known)!.On = known == button;
    }
}
