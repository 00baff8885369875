namespace Clankdown.Game;

/// <summary>Starts the parts of the game, and tells the player of tasks and money in every scene.</summary>
public sealed class GameInitializer
{
    public GameInitializer()
    {
        Quest.Changed.Listeners += TellQuestDone;
        QuestSystem.PaidLate.Listeners += TellLatePay;
        Wallet.Earned.Listeners += (_, _, _) => MenuSounds.Play(eSoundName.X5_sfx_coins_added);
        Wallet.Spent.Listeners += (_, _, _) => MenuSounds.Play(eSoundName.X5_sfx_coins_reduced);
        Course.Now.Resume();
        Career.Resume();
        DailyCalendar.PutRight(GameDate.Today);
        AchievementsController.Init();
        AchievementReports.Listen();
        _ = DailyExhibitionSystem.instance;         // creates the exhibition of the day
    }

    /// <summary>Called by each menu. The first time, it starts what has to run from then on; all else is made when it is first used.</summary>
    public static void Initialize() => App.State<GameInitializer>();

    static void TellQuestDone(Quest quest)
    {
        if (!quest.IsWaitingForClaim)
            return;

        bool isTold = Fights.Running is { } fight ? !fight.Chosen.IsFirstLesson : MainMenuContoller.Instance is { Page: not TierSelectScreen };
        if (isTold)
            DropDownNotification.Tell("quest_notification2", OpenQuests, icon: "trophy");
    }

    static void OpenQuests()
    {
        if (MenuRules.MayGoAnywhere)
            QuestMenuController.Instance?.OpenQuestPanel();
    }

    /// <summary>"Quests: 300, Dent"</summary>
    static void TellLatePay(List<Quest> quests)
    {
        if (TasksButton.Due == 0)
            DropDownNotification.Instance.Withdraw("quest_notification2");
        string rewards = string.Join(", ", quests.Select(quest => quest.Terms.Reward).OfType<Gift>().Select(gift => gift.Name));
        DropDownNotification.Tell(Wording.Labelled("ui_mode_quests", rewards), icon: "trophy");
    }
}
