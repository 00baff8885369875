namespace Clankdown.Game;

/// <summary>Starts the parts of the game, handles events in every scene, and lives as long as the game.</summary>
public sealed class GameInitializer : Component
{
    const float QuestToastSeconds = 1, LateToastSeconds = 3;

    /// <summary>The parts of the game, which start with the first menu: each depends on those before it.</summary>
    static readonly Action[] Parts =
    [
        PassiveSkills.Init, PlayerGameData.Init, Career.Resume, FightRewardSystem.Init,
        Garage.Init, Categories.Init,
        BuffSystem.Init, SupportCardInfo.Init, GachaSystem.Init, SmartSystem.Init, AchievementsController.Init,
        () => ShopData.Init(), QuestSystem.Init, DailyExhibitionSystem.Init, PromotionalDeals.Init,
    ];

    bool _hadNotch;

    public static GameInitializer Instance => One<GameInitializer>(nameof(GameInitializer));

    /// <summary>Starts all parts that do not run yet.</summary>
    public static void Initialize()
    {
        ref int started = ref App.State<Progress>().Started;
        while (started < Parts.Length)
            Parts[started++]();
    }

    protected override void OnEnable()
    {
        Hear(() => ref Quest.Changed, TellQuestDone);
        Hear(() => ref QuestSystem.PaidLate, TellLatePay);
    }

    protected override void OnStart()
    {
        _hadNotch = BaseScreen.HasNotch;
        One<QNPushNotification>(nameof(QNPushNotification));
        NativeIndicator.Instance.Create();
    }

    /// <summary>Adapts all screens when the player has changed the shape of the window.</summary>
    protected override void OnStep()
    {
        if (BaseScreen.HasNotch == _hadNotch)
            return;

        _hadNotch = BaseScreen.HasNotch;
        foreach (BaseScreen screen in App.Current.Top.All<BaseScreen>(off: true))
            screen.UpdateforIphoneX();
        FtueController.Instance.m_FtueMenu?.UpdateIphoneX();
        FtueIngame.InScene?.UpdateIphoneX();
    }

    static void TellQuestDone(Quest quest)
    {
        if (!quest.IsWaitingForClaim)
            return;

        bool isFight = TagTeamController.Instance_TagteamController != null;
        string? page = MainMenuContoller.Instance?.CurrentScreenName;
        bool isTold = isFight ? !ChosenFight.Now.IsFirst : page is not (null or MenuScreenNames.TIER_SELECTION_SCREEN);
        if (isTold)
            DropDownNotification.Instance.Play(new("quest_notification2", QuestToastSeconds, QuestToastSeconds) { Icon = "trophy" });
    }

    /// <summary>"Quests: 300, Dent"</summary>
    static void TellLatePay(List<Quest> quests)
    {
        string rewards = string.Join(", ", quests.Select(quest => quest.Terms.Reward).OfType<Gift>().Select(QuestReward.NameOf));
        DropDownNotification.Instance.Play(new(Texts.Say($"ui_labelled|{Texts.Of("ui_mode_quests")}|{rewards}"), QuestToastSeconds, LateToastSeconds) { Icon = "trophy" });
    }

    sealed class Progress
    {
        public int Started;
    }
}
