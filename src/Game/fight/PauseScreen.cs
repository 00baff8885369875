using System.Numerics;

namespace Clankdown.Game;

/// <summary>The pause menu: resume, tasks, sound settings, help, or leave.</summary>
public sealed class PauseScreen : BaseScreen
{
    const string HelpTerm = "help_text1";
    const string QuestItem = "screens/parts/quest_ingame_item";

    public ePauseSubMenuTypes curPauseSubMenuType = ePauseSubMenuTypes.NONE;

    InGameController Screens => Node.Enclosing<InGameController>();
    Node Shade => Node["BackRect"];
    Node Buttons => Node["button_root"];
    Node Quests => Node["quest_root"];
    Node Settings => Node["setting_root"];
    Node Help => Node["Help_root"];
    Node QuitPage => Node["quit_root"];

    TagTeamController Fight => Screens.Fight;

    static Music Music => Sounds.Music;

    protected override void OnCreate()
    {
        Help["scroll_bar"].Own<ScrollBar>().View = Help.Find<ScrollView>("rootHelp");
        Slider music = Node.Find<Slider>("SliderMusic");
        music.Value = Saved.Settings.MusicVolume;
        music.Changed = VolumeSetting.SetMusic;
        Slider effects = Node.Find<Slider>("SliderSfx");
        effects.Value = Saved.Settings.EffectsVolume;
        effects.Changed = VolumeSetting.SetEffects;
        Toggle damage = Node.Find<Toggle>("Damage");
        damage.IsOn = Saved.Settings.ShowsDamage;
        damage.Changed = DamageBtnPressed;
    }

    public override void ShowScreen()
    {
        PostProcessing? picture = Picture;
        picture?.m_bIsPaused = true;
        Shade.On = picture == null;
        ShowQuickTimeEvent(false);
        ShowPage(ePauseSubMenuTypes.PAUSE_MENU);
        Fight.Pause();
        if (Fight.Chosen.IsFirstLesson)
            Hide("2_Quest");
        if (Fight.Chosen is LessonFight)
            Hide("5_Quit");
        base.ShowScreen();
    }

    public override void BackButtonPressed() { }

    public override void DeviceBackKeyPressed()
    {
        MenuSounds.PlayTap();
        if (curPauseSubMenuType == ePauseSubMenuTypes.PAUSE_MENU)
            ResumeLevel();
        else if (curPauseSubMenuType != ePauseSubMenuTypes.NONE)
            BackBtnPressed();
    }

    [Press("1_Resume"), Press("Close")]
    public void ResumeLevel()
    {
        Sounds.Bus(InGameController.EffectsBus).Paused = false;
        Picture?.m_bIsPaused = false;
        ShowQuickTimeEvent(true);
        Music.Paused = false;
        Screens.ShowScreen(InGameScreenNames.HUDSCREEN);
        curPauseSubMenuType = ePauseSubMenuTypes.NONE;
        Fight.Resume();
    }

    /// <summary>Leaving loses the fight; an exhibition can be fought again.</summary>
    [Press("Leave")]
    public void GotoMainMenu()
    {
        Fight.Settle(FightEnd.Left);
        Fight.Leave();
        Music.Play(Music.Silence);
        SceneChange.ToMenu();
    }

    protected override void OnEnable() => App.Current.Input.MovesFocus = true;

    /// <summary>Also called when the player closes the game from here.</summary>
    protected override void OnDisable()
    {
        App.Current.Input.MovesFocus = false;
        if (curPauseSubMenuType != ePauseSubMenuTypes.NONE)
            Saved.Settings.SaveToPrefs();
    }

    [Press("2_Quest")]
    void OpenQuests()
    {
        ShowPage(ePauseSubMenuTypes.QUEST);
        AddQuestItemsInPauseMenu();
    }

    [Press("3_Setting")] void OpenSettings() => ShowPage(ePauseSubMenuTypes.SOUND_SETTING);

    [Press("4_Help")]
    void OpenHelp()
    {
        ShowPage(ePauseSubMenuTypes.HELP);
        InfoPages.Fill(Help["rootHelp"], HelpTerm);
    }

    [Press("5_Quit")] void AskToLeave() => ShowPage(ePauseSubMenuTypes.LEAVE);

    [Press("BackButton1"), Press("BackButton2"), Press("QuestBackButton"), Press("Stay")]
    void BackBtnPressed() => ShowPage(ePauseSubMenuTypes.PAUSE_MENU);

    public void DamageBtnPressed(Toggle toggle) => Saved.Settings.ShowsDamage = toggle.IsOn;

    void ShowPage(ePauseSubMenuTypes page)
    {
        curPauseSubMenuType = page;
        Buttons.On = page == ePauseSubMenuTypes.PAUSE_MENU;
        Quests.On = page == ePauseSubMenuTypes.QUEST;
        Settings.On = page == ePauseSubMenuTypes.SOUND_SETTING;
        Help.On = page == ePauseSubMenuTypes.HELP;
        QuitPage.On = page == ePauseSubMenuTypes.LEAVE;
    }

    void Hide(string button)
    {
        Node hidden = Buttons[button];
        hidden.On = false;
        hidden.Parent!.Get<Grid>()?.Reposition();
    }

    /// <summary>Hides a quick-time event without disabling it: disabled, it would miss its own end.</summary>
    void ShowQuickTimeEvent(bool isShown) => Screens.Arrows.Node.Scale = isShown ? Vector3.One : Vector3.Zero;

    /// <summary>Tints the frozen fight by post-processing where that is possible.</summary>
    static PostProcessing? Picture => PostProcessing.OfFight is { Active: true } picture ? picture : null;


    // the tasks of the works

    public void AddQuestItemsInPauseMenu()
    {
        List<Quest> quests = QuestSystem.OnGoingSet is { } open && open.Section == Career.Playing.Works ? open.QuestList : [];
        Grid list = Quests.Find<Grid>("QuestGrid");
        list.Node.Clear();
        foreach ((int i, Quest quest) in quests.Index())
            Fill(Content.MakePart(QuestItem, list.Node), quest, i);
        list.Reposition();

        Label nothing = Quests.Find<Label>("no_quest_text");
        nothing.Node.On = quests.Count == 0;
        nothing.Text = Texts.Say($"tier_quest_completed_text|{Career.Playing.Works + 1}");
    }

    static void Fill(Node item, Quest quest, int place)
    {
        bool isSkipped = quest.State == Quest.QuestState.QuestSkipped, isDone = quest.State == Quest.QuestState.QuestCompleted;
        bool isOpen = !isSkipped && !isDone;
        item.Name = $"{place}";
        item.Find<Label>("discription").Text = $"[ffc441]{place + 1}.[-] {quest.Text}";
        item["skipped"].On = isSkipped;
        item["completed"].On = isDone;
        item["inprogress"].On = item["quest_progress_bar"].On = isOpen;
        if (!isOpen)
            return;

        item.Find<Sprite>("inprogress").Name = quest.IsWaitingForClaim ? "check" : "clock";
        item.Find<Label>("progress_text").Text = quest.ProgressFormat ?? "";
        item.Find<Slider>("quest_progress_bar").Value = quest.Progress;
        item.Find<Label>("reward_name").Text = quest.Terms.Reward is { } reward ? Texts.Of($"{reward.Kind}_text".ToLowerInvariant()) : "";
    }
}

/// <summary>The pages of the pause menu.</summary>
public enum ePauseSubMenuTypes
{
    NONE = -1,
    PAUSE_MENU,
    QUEST,
    SOUND_SETTING,
    HELP,
    LEAVE,
}
