namespace Clankdown.Game;

/// <summary>Both teams face to face before a fight of the career: the reward, who is stronger, and the ways to change that.</summary>
public sealed class PreFightScreen : BeforeFightScreen
{
    const string FightNumberColor = "[FBC441]", RewardColor = "[00E3FF]";
    const float LeastDifficulty = 0.07f, MostDifficulty = 0.95f;
    const float PointerAtEasy = 45, PointerAtHard = -45;        // degrees
    const float LadderDoneSeconds = 1.5f, QuestDelay = 0.1f;

    EqualizeButton _equalize = null!;
    RivalAlerts _alerts = null!;

    /// <summary>The description of the fight, while the cards show their backs and a text about them replaces it.</summary>
    string _notes = "";

    bool _hasShownBeaten;

    Node Pointer => field ??= Node["Center/pointer"];
    Node LadderDone => field ??= Node["Center/ladder_completed_txt"];
    Label Title => field ??= Node.Find<Label>("TopLeft/Fight");
    Label Description => field ??= Node.Find<Label>("TopLeft/FightDescription");
    Label RewardText => field ??= Node.Find<Label>("TopLeft/FightReward");
    Label Rule => field ??= Node.Find<Label>("Center/Player/PlayerSynergySystem/LadderRule");

    /// <summary>What is being explained about the rivals.</summary>
    public eSecondaryFtue Alert => _alerts.Current;

    protected override Node Table => Node["Center"];

    static PlayerGameData Saved => PlayerGameData.Instance;

    static StructLadderInfo Ladder => Career.Playing.LadderInfo;

    public override MenuParts Around => Beaten is { EndsLadder: true } ? MenuParts.Bar | MenuParts.Quests | MenuParts.Notices : MenuParts.Usual | MenuParts.Quests;

    public override void GetAllHandler()
    {
        base.GetAllHandler();
        _equalize = Node["BottomRight/EqualizeButton"].Add<EqualizeButton>();
        _alerts = Node.Add<RivalAlerts>();
    }

    public override void ShowScreen()
    {
        Fight = Career.MakeFight(Career.Playing);
        ShowParts();
        ShowHeader();
        float difficulty = DifficultyOf(own: StrengthOf(Fight.Players), rivals: StrengthOf(Fight.Rivals));
        ShowDifficulty(difficulty);
        Rivals.InitData(Fight, Beaten, BeatenShown);
        Team.InitData();
        ShowSynergies();
        WriteCost(Ladder.m_iEnergyCost);
        FightButton["fight_button_anim"].On = Entry.CanPayLadder;
        _equalize.Show(Fight, isBehind: difficulty > 0.5f);
        ShowAdvice();
        if (Beaten != null)
            ShowOnlyBeaten();
        else
            Begin();
        if (!_alerts.IsRunning)
            After(0, CountForHelp);
    }

    public override void HideScreen()
    {
        _alerts.End();
        base.HideScreen();
    }

    [Press("Fightbutton")]
    public void FightButtonButtonPressed()
    {
        if (Entry.CanPayLadder)
        {
            GoToFight();
            return;
        }
        m_MainMenuController.PushScreen(MenuScreenNames.RECHARGE_ROBOT_SCREEN);
    }

    /// <summary>Goes on to the buffs, or into the fight.</summary>
    public void GoToFight()
    {
        QuestMenuController.Instance?.HideQuestMenuButtion();
        StartFightButtonAnimation(Ladder.m_iEnergyCost);
        m_MainMenuController.NavigateToEditBuffScreen(Fight);
    }

    public override void TurnCards()
    {
        if (TouchBlock.On || !_alerts.LetsFlip || !ThisMenu.MayGoAnywhere || QuestMenuController.Instance?.AnyPanelOpened() == true)
            return;

        base.TurnCards();
        Description.Node.Own<TypeEffect>().Enabled = false;
        if (ShowsSupport)
            _notes = Description.Whole;
        Description.Text = ShowsSupport ? Texts.Of("ui_support_side") : _notes;        // the backs only have icons
    }

    float StrengthOf(List<RobotCardInfo> team) => team.Sum(robot => Fight.StrengthOf(robot).Stats);

    /// <summary>The fight's difficulty from 0 to 1: 0.5 for equal teams, less if the player's team is stronger.</summary>
    public static float DifficultyOf(float own, float rivals)
    {
        if (own == rivals)
            return 0.5f;

        if (rivals < own)
            return Math.Max(LeastDifficulty, 0.5f - (own - rivals) / rivals * 0.5f);

        return Math.Min(MostDifficulty, 0.5f + (rivals - own) / own * 0.5f);
    }

    protected override string PageBefore => ThisMenu.MayGoAnywhere ? MenuScreenNames.LADDER_SELECTION_SCREEN : MenuScreenNames.TIER_SELECTION_SCREEN;

    /// <summary>While an alert explains the backs of the cards, Escape does not turn them.</summary>
    protected override Action? Dismiss => _alerts.IsRunning ? null : base.Dismiss;

    protected override void PressElsewhere() => _alerts.TapToContinue();

    protected override bool MayUpgrade => ThisMenu.MayGoAnywhere && !_alerts.IsRunning;

    /// <summary>The player can act now. Starts what is due: a lesson, or else an explanation, an invitation, and the list of finished quests.</summary>
    void Begin()
    {
        MenuLesson.PageReady();
        if (!ThisMenu.MayGoAnywhere)
            return;

        _alerts.Begin();
        Invitations.ShowNext();
        if (!_alerts.IsRunning && AreQuestsDue())
            Run(OpenFinishedQuests());
    }

    void ShowParts()
    {
        Node.On = true;
        TouchBlock.On = LadderDone.On = false;
        foreach (string part in (string[])["VSbg", "meter", "pointer", "Buttons", "Opponent/AlphaPanel"])
            Node["Center/" + part].On = true;
        foreach (string part in (string[])["Opponent/OppSynergySystem", "Player/PlayerSynergySystem"])
            Node["Center/" + part].On = ThisMenu.ShowsSynergies;
        Node["Center/Opponent/AlphaPanel/AlphaBg"].On = false;
        Node["Center/Opponent/OppSynergySystem/Dents"].On = Handicap.HasWeakened(Fight);
        Node[] notInLessons = [.. Buttons.Children, Node["Center/flipButton"], FightButton, Description.Node, RewardText.Node];
        foreach (Node part in notInLessons)
            part.On = ThisMenu.MayGoAnywhere;
        OverClockButton.On = Explained.RivalsOverclocking;
        OverClockButton["OverClockBtnAnim"].On = false;
        m_BottomRight.On = true;
    }

    void ShowHeader()
    {
        CareerPlace place = Career.Playing;
        ShowPlace(place.Works, NameOf(place));
        Title.Text = $"{Texts.Capitals("fight_text")} {FightNumberColor}{place.Fight + 1}/{Ladder.m_iNoOfFights}[-]";
        Description.Text = Introduce(place);
        TypeEffect typing = Description.Node.Own<TypeEffect>();
        typing.Enabled = false;
        typing.Enabled = place.Fight == 0 && Fight.HasRules;      // the ladder's rules are worth reading
        string reward = Currency.PlainDigiPoints(Wages.CoinsOfWin(Fight));
        RewardText.Text = $"{RewardColor}{Texts.Capitals("reward_text")}[-]   {reward}";
    }

    /// <summary>The first fight introduces the ladder, the others the rival who begins. A ladder's special rules are explained before each.</summary>
    string Introduce(CareerPlace place)
    {
        bool hasRules = Fight.HasRules;
        if (!hasRules && place.Fight > 0 && Fight.Rivals is [var first, ..])
        {
            string name = Texts.Of($"{first.m_eRobotName}_name");
            string story = Texts.Of($"{first.m_eRobotName}_biograhy_text");
            return Texts.Say($"ui_rival_story|{name}|{story}");
        }
        if (!hasRules && Career.IsComplete)
            return Texts.Of("circuit_intro_text_lit");

        // its text names the number of the first rule as {0}, or as {1} how many per cent more or less than 1 it is; that of the second as {2} or {3}
        string numbers = "";
        foreach (GameModifier rule in place.LadderInfo.Modifiers)
            numbers += $"|{Texts.Number(rule.param)}|{Texts.Number(Math.Abs(rule.param - 1) * 100)}";
        return Texts.Say($"circuit_intro_text_{place.Works + 1}_{place.Ladder + 1}{numbers}");
    }

    /// <summary>The ladder's name. It tells whether the player has completed the ladder before.</summary>
    static string NameOf(CareerPlace place)
    {
        if (Career.IsLadderWon(place))
            return Texts.Say($"ui_ladder_again|{place.Ladder + 1}");

        return place.IsOnLastLadder ? Texts.Of("boss_fight_text") : Texts.Say($"circuit_no|{place.Ladder + 1}");
    }

    /// <summary>Shows the foreman of the works, and the ladder.</summary>
    void ShowPlace(int tier, string ladder)
    {
        Node.Find<Sprite>("Center/sentientPanel/sentient_ai").Name = $"ai_portrait_{tier}";
        Node.Find<Label>("Center/AI_name").Term = $"boss_name_Tier{tier + 1}";
        Node.Find<Label>("Center/AI_name/Circuit_Name").Text = ladder;
    }

    /// <summary>Turns the pointer from easy (left) towards hard (right).</summary>
    void ShowDifficulty(float difficulty)
    {
        TweenRotation turn = Pointer.Own<TweenRotation>();
        turn.From = PointerAtEasy;
        turn.To = float.Lerp(PointerAtEasy, PointerAtHard, difficulty);
        Pointer.Replay();
    }


    // what follows a fight: the beaten team is crossed out, a completed ladder is left, and after a defeat there is advice

    static FightAnalysisData Last => FightAnalysisData.Last;

    /// <summary>The fight whose beaten team will be crossed out. That is shown once after each won fight.</summary>
    CareerPlace? Beaten => _hasShownBeaten ? null : Last.WonPlace;

    /// <summary>Hides all controls until the beaten team has been crossed out.</summary>
    void ShowOnlyBeaten()
    {
        TouchBlock.On = true;
        Buttons.On = m_BottomRight.On = Node["Center/Opponent/OppSynergySystem"].On = false;
        QuestMenuController.Instance?.HideQuestMenuButtion();
        if (Beaten is not { EndsLadder: true } beaten)
            return;

        ShowPlace(beaten.Works, Texts.Of("ui_ladder_done"));
        Title.Text = Texts.Say($"circuit_no|{beaten.Ladder + 1}");
        Description.Node.On = RewardText.Node.On = false;
    }

    void BeatenShown()
    {
        _hasShownBeaten = true;
        if (Last.WonPlace is { EndsLadder: true })
        {
            foreach (string part in (string[])["VSbg", "pointer", "meter", "flipButton"])
                Node["Center/" + part].On = false;
            LadderDone.On = true;
            MenuSounds.Play(eSoundName.X5_sfx_ladder_unlocked);
            After(LadderDoneSeconds, m_MainMenuController.ShowNext);
            return;
        }
        TouchBlock.On = false;
        Buttons.On = m_BottomRight.On = true;
        Node["Center/Opponent/OppSynergySystem"].On = ThisMenu.ShowsSynergies;
        Begin();
        if (!_alerts.IsRunning)
            QuestMenuController.Instance?.ShowQuestMenuButton();
    }

    /// <summary>After a defeat, shows advice instead of the notes on the ladder. Its special rule, if any, moves below the team.</summary>
    void ShowAdvice()
    {
        string advice = Last.LostPlace != null ? new LostFight(Last).Advice() : "";
        Rule.Node.On = advice != "" && Fight.HasRules;
        if (advice == "")
            return;

        Rule.Text = Description.Whole;
        Description.Node.Own<TypeEffect>().Enabled = false;        // no typewriter effect: the player wants to try again
        Description.Text = $"{FightNumberColor}{advice}[-]";
    }

    /// <summary>Lets the smart help count the fight. After several defeats it opens its own page.</summary>
    static void CountForHelp()
    {
        if ((Last.WonPlace ?? Last.LostPlace) != null)
            SmartSystem.Instance.IncrementFight(Last);
    }

    static bool AreQuestsDue() => QuestSystem.OnGoingSet is { IsDue: true } open && open.Section == Career.Playing.Works;

    IEnumerable<Wait> OpenFinishedQuests()
    {
        m_BottomRight.On = false;           // the list would slide over the button while the player is pressing it
        yield return Wait.Seconds(QuestDelay);
        if (AreQuestsDue() && m_MainMenuController.CurrentScreenName == MenuScreenNames.PREFIGHT_SCREEN)     // the help after lost fights may have opened another screen
            QuestMenuController.Instance!.AutoOpenQuestPanel();
        while (QuestMenuController.Instance?.IsMoving == true)
            yield return Wait.Step;
        m_BottomRight.On = true;
    }
}
