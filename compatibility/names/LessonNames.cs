using static Clankdown.Compatibility.FTUE_CHECKPOINT_ANIM_STATES;

namespace Clankdown.Compatibility;

/// <summary>Older names for the lessons.</summary>
public static class LessonNames
{
    extension(Globals)
    {
        public static bool m_IsFTUEActive { get => Globals.IsFTUEActive; set => Globals.IsFTUEActive = value; }
        public static bool IsFTUEActive
        {
            get => Course.IsActive;
            set => Course.Now.Lesson = !value ? Lesson.Over : Course.IsActive ? Course.Now.Lesson : Lesson.FirstFight;
        }
        public static void InitFtueVariable() => Course.Now.Resume();
        public static bool m_IsFirstFight
        {
            get => CurrentFight.Now.IsFirstLesson;
            set => Fights.Chosen = value
                ? new LessonFight(default, Saved.Game.Team, Career.Reached, Career.Handicap)
                : new CareerFight(Career.Playing, Saved.Game.Team, Career.Reached, Career.Handicap);
        }

        public static bool m_IsInboxFTUEActive { get => Explained.IsInboxNew; set => Explained.IsInboxNew = value; }
        public static bool IsInboxFTUEActive { get => Explained.IsInboxNew; set => Explained.IsInboxNew = value; }
        public static void InitInboxFtueVariable() => Explained.IsInboxNew = Explained.IsInboxNew;
        public static bool isInboxFtueShowPanel { get => Explained.IsInboxDue; set => Explained.IsInboxDue = value; }
        public static ref bool IsFreshGameInstall => ref Attached.Value(!Prefs.Has(OldTutorials.VersionKey));

        public static int FTUEFirstFightOver { get => GetOrCreate("FTUEFirstFightOver"); set => Prefs.Set("FTUEFirstFightOver", value); }
        public static int FTUESecondFightOver { get => GetOrCreate("FTUESecondFightOver"); set => Prefs.Set("FTUESecondFightOver", value); }
        public static int FTUEThirdFightOver { get => GetOrCreate("FTUEThirdFightOver"); set => Prefs.Set("FTUEThirdFightOver", value); }
        public static int DailyExhibitionFtueShown { get => Prefs.GetInt("DailyExhibitionFtueShown"); set => Prefs.Set("DailyExhibitionFtueShown", value); }
        public static int SecretToSynergyShown { get => Prefs.GetInt("SecretToSynergyShown"); set => Prefs.Set("SecretToSynergyShown", value); }
        public static int SecretToSupportCardShown { get => Prefs.GetInt("SecretToSupportCardShown"); set => Prefs.Set("SecretToSupportCardShown", value); }
        public static int SecretToBoostShown { get => Prefs.GetInt("SecretToBoostShown"); set => Prefs.Set("SecretToBoostShown", value); }
        public static int SynergyAlertShown { get => Explained.RivalsSynergy ? 1 : 0; set => Explained.RivalsSynergy = value != 0; }
        public static int SynergyAlertShown1 { get => Explained.TeamEditor ? 1 : 0; set => Explained.TeamEditor = value != 0; }
        public static int SynergyOPP_Player_AlertShown { get => Explained.BothSynergies ? 1 : 0; set => Explained.BothSynergies = value != 0; }
        public static int SupportAlertShown { get => Explained.RivalsSupport ? 1 : 0; set => Explained.RivalsSupport = value != 0; }
        public static int BoostAlertShown { get => Explained.RivalsOverclocking ? 1 : 0; set => Explained.RivalsOverclocking = value != 0; }
    }

    extension(FightResult)
    {
        public static bool IsMatchedReplayedInFTUE() => CurrentFight.Now is LessonFight { HasPaid: true };
        public static void FtueMatchedGridCoinsClaimed() => (CurrentFight.Now as LessonFight)?.HasPaid = true;
    }

    extension(FtueIngame it)
    {
        public void Show() => it.Node.On = true;
        public void Hide() => it.Node.On = false;
        public void ShowSkipButton() => it.Node["BottomRight/skip_btn"].On = true;
        public void HideSkipButton() => it.Node["BottomRight/skip_btn"].On = false;

        /// <summary>The last blow of a combo, from 0. Whoever sets it then calls one of the two below.</summary>
        public int currentIndex { get => Attached.Get(it, -1); set => Attached.Set(it, value); }
        public int previousIndex { get => Attached.Get(it, -1); set => Attached.Set(it, value); }
        public void UpdateHeavyCombo() => it.UpdateLightCombo();
        public void UpdateLightCombo()
        {
            if (it.currentIndex >= 0)
                it.Node.Own<FirstFight>().TickBlow(it.currentIndex);
            else
                it.Node.Own<FirstFight>().EndCombo();
            it.previousIndex = it.currentIndex;
        }
    }

    /// <summary>Called when a text that ends a task has gone.</summary>
    public static void PlayReversedFinished(this FtueIngame it) => it.CloseDialog();
    public static void CloseDialog(this FtueIngame it) => it.Node.Own<FirstFight>().BeginLesson();
    public static void SkipBtnPressed(this FtueIngame it) => it.Node.Own<FirstFight>().Skip();

    /// <summary>Hides a light on the special meter. The game's own lessons have none.</summary>
    public static void CloseSp2BtnAnim(this FtueIngame it, int section) => it.Node.Search("FillSecond")?.Search($"foreground{section + 1}")?.On = false;
    public static void CloseSp3BtnAnim(this FtueIngame it, int section) => it.Node.Search("FillThird")?.Search($"foreground{section + 1}")?.On = false;

    /// <summary>What the nodes of a lesson were called.</summary>
    static readonly Dictionary<FTUE_CHECKPOINT_ANIM_STATES, (Lesson Lesson, string Part)> Parts = new()
    {
        [CHECKPOINT_ANIM_STATES_0_1_1] = (Lesson.FirstFight, FtueMenu.Line),
        [CHECKPOINT_ANIM_STATES_0_1_2] = (Lesson.FirstFight, FtueMenu.Control),
        [CHECKPOINT_ANIM_STATES_0_1_3] = (Lesson.FirstReward, FtueMenu.Line),
        [CHECKPOINT_ANIM_STATES_1_1_1] = (Lesson.OpenQuests, FtueMenu.Line),
        [CHECKPOINT_ANIM_STATES_1_2_1] = (Lesson.GoToShop, FtueMenu.Line),
        [CHECKPOINT_ANIM_STATES_1_2_2] = (Lesson.GoToShop, FtueMenu.Control),
        [CHECKPOINT_ANIM_STATES_1_3_1] = (Lesson.ChooseRobot, FtueMenu.Line),
        [CHECKPOINT_ANIM_STATES_2_1_1] = (Lesson.OpenTeam, FtueMenu.Line),
        [CHECKPOINT_ANIM_STATES_2_1_2] = (Lesson.OpenTeam, FtueMenu.Control),
        [CHECKPOINT_ANIM_STATES_2_2_1] = (Lesson.PutRobotIntoTeam, FtueMenu.Line),
        [CHECKPOINT_ANIM_STATES_2_2_2] = (Lesson.PutRobotIntoTeam, FtueMenu.Control),
        [CHECKPOINT_ANIM_STATES_2_3_1] = (Lesson.LeaveTeam, FtueMenu.Line),
        [CHECKPOINT_ANIM_STATES_2_3_2] = (Lesson.LeaveTeam, FtueMenu.Control),
        [CHECKPOINT_ANIM_STATES_3_1_1] = (Lesson.SecondFight, FtueMenu.Line),
        [CHECKPOINT_ANIM_STATES_3_1_2] = (Lesson.SecondFight, FtueMenu.Control),
    };

    /// <summary>The last of them that is shown.</summary>
    internal static FTUE_CHECKPOINT_ANIM_STATES LastShown(FtueMenu? hints) =>
        Parts.LastOrDefault(part => hints?.Node["Hints"].Search($"{part.Value.Lesson}") is { On: true } lesson && lesson.Search(part.Value.Part)?.On == true).Key;

    public static void MakeStateActive(this FtueMenu hints, FTUE_CHECKPOINT chapter, FTUE_CHECKPOINT_STATES state) => hints.Show($"{FtueController.At(chapter, state)}", FtueMenu.Line, alone: true);
    public static void MakeStateCTAActive(this FtueMenu hints, FTUE_CHECKPOINT chapter, FTUE_CHECKPOINT_STATES state)
    {
        hints.HideMenuFtueCTA();
        hints.Show($"{FtueController.At(chapter, state)}", FtueMenu.Pointer);
    }

    public static void HideMenuFtueCTA(this FtueMenu hints)
    {
        foreach (Node lesson in hints.Node["Hints"].Children)
            lesson.Search(FtueMenu.Pointer)?.On = false;
    }

    public static void NewMakeStateActive(this FtueMenu hints, FTUE_CHECKPOINT chapter, FTUE_CHECKPOINT_ANIM_STATES part, bool clear)
    {
        if (Parts.TryGetValue(part, out var shown))
            hints.Show($"{shown.Lesson}", shown.Part, clear);
    }

    internal static StoreHand Hands(FtueMenu hints) => hints.Node.Find<StoreHand>("Hints/ChooseRobot/Left/StoreHand");
    public static void SetHandAnimationPosition(this FtueMenu hints, int hand, Vector3 place) => Hands(hints).Node[$"HandAnim{hand}"].World = place;
    public static void AnimateStoreHand(this FtueMenu hints) => Hands(hints).Show(0);
    public static void ShowRobotBuyButtonAnim(this FtueMenu hints) => hints.Node["Hints/BuyRobot/BottomRight/gold_buy_button_anim"].On = true;
    public static void HideRobotBuyButtonAnim(this FtueMenu hints) => hints.Node["Hints/BuyRobot/BottomRight/gold_buy_button_anim"].On = false;
    public static void ActivateHandAnimInPrefight(this FtueMenu hints, Vector3 place)
    {
        Node hand = hints.Node.Search("HandAnim") ?? Content.MakePart("screens/parts/hand_tap", hints.Node);
        (hand.Name, hand.World) = ("HandAnim", place);
    }

    /// <summary>Lets the card pulse that can be promoted. Older versions had a lesson about it.</summary>
    public static void AnimateCardFtueRankUp(this PreFightScreen page) => AnimateCardFtueRankUp(page.Node["Center/Player/PlayerGrid"]);
    static void AnimateCardFtueRankUp(Node row)
    {
        List<PlayerRobotCardInfo> team = Saved.Game.Team;
        if ((team.Find(robot => robot.ExtraCards > 0) ?? team.Find(robot => robot.RobotCardType == eRobotCardTypes.bronze)) is { } promoted)
            row.Children[team.IndexOf(promoted)].Pulse(0.9f, 0.3f);
    }

    public static void AnimateFtueUpgradeBtn(this UpgradeCardScreen page) => page.Node["promote_button"].On = true;

    public static void Play(this HandAnimation it) => it.Node["hand"].Own<TweenScale>().PlayForward();

    static int GetOrCreate(string key)
    {
        if (!Prefs.Has(key))
            Prefs.Set(key, 0);
        return Prefs.GetInt(key);
    }
}
