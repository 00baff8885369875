namespace Clankdown.Game;

/// <summary>
/// Both teams face to face before a fight of the career: who is stronger, and the ways to change that.
/// After a won fight, its beaten team is crossed out first.
/// </summary>
public sealed class PreFightScreen : BeforeFightScreen
{
    const float PointerAtEasy = 45, PointerAtHard = -45;        // degrees

    EqualizeButton _equalize = null!;
    RivalAlerts _alerts = null!;
    SmartSystemPopUp _help = null!;
    Routine? _crossingOut;
    CareerFight? _won;          // while its beaten team is crossed out
    bool _wasShown;

    PreFightHeader Header => field ??= new(Node);
    Node Pointer => Node["pointer"];

    /// <summary>What is being explained about the rivals.</summary>
    public eSecondaryFtue Alert => _alerts.Current;

    /// <summary>The won fight that has led here; null after any other, and at the end of a ladder.</summary>
    static CareerFight? JustWon => Fights.Last is { IsWon: true, Chosen: CareerFight { Place.EndsLadder: false } won } ? won : null;

    public override MenuParts Around => MenuParts.Usual | MenuParts.Quests;

    protected override void OnCreate()
    {
        base.OnCreate();
        _equalize = Node["EqualizeButton"].Add<EqualizeButton>();
        _alerts = Node.Add<RivalAlerts>();
        _help = Node.Add<SmartSystemPopUp>();
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        _won = _wasShown ? null : JustWon;
        _wasShown = true;
        CareerFight fight = Career.FightAt(Career.Playing);
        ShowFight(fight, later: 2);
        OverClockButton["OverClockBtnAnim"].On = false;
        Refresh();
        bool isAnotherTry = Fights.Last?.LostPlace?.LadderStart == fight.Place.LadderStart;
        Header.ShowFight(fight, advice: isAnotherTry ? LostFight.ReasonOf(Fights.Last!) : "");

        ShowDifficulty(fight.Difficulty);
        _equalize.Show(fight, isBehind: fight.Difficulty > 0.5f);
        if (_won is { } won)
            _crossingOut = Run(CrossOut(won));
        else
            Begin();
        if (!_alerts.IsRunning && SmartSystem.Instance.Offer is { } help)
        {
            SmartSystem.Instance.Offer = null;
            After(0, () => _help.Show(help));
        }
    }

    public override void HideScreen()
    {
        _crossingOut?.Stop();
        _won = null;
        _alerts.End();
        base.HideScreen();
    }

    public override void TurnCards()
    {
        if (TouchBlock.On || !_alerts.LetsFlip || !MenuRules.MayGoAnywhere || m_MainMenuController.Quests.AnyPanelOpened())
            return;

        base.TurnCards();
        Header.ExplainCards(ShowsSupport);
    }

    protected override Type PageBefore => MenuRules.MayGoAnywhere ? typeof(LadderScreen) : typeof(TierSelectScreen);

    /// <summary>While an alert explains the backs of the cards, Escape does not turn them.</summary>
    protected override Action? Dismiss => _alerts.IsRunning ? null : base.Dismiss;

    protected override void PressElsewhere() => _alerts.TapToContinue();

    protected override bool MayUpgrade => MenuRules.MayGoAnywhere && !_alerts.IsRunning;

    /// <summary>
    /// Shows the controls that the player can use now: none while the beaten team is crossed out, and few in the tutorial. While something is
    /// explained, the tasks would distract.
    /// </summary>
    public void Refresh()
    {
        bool isReady = _won == null, isFree = MenuRules.MayGoAnywhere;
        TouchBlock.On = !isReady;
        Buttons.On = Node["BottomRight"].On = isReady;
        foreach (Node control in (Node[])[.. Buttons.Children, FightButton, Node["flipButton"]])
            control.On = isFree;
        OverClockButton.On = isFree && Explained.RivalsOverclocking;
        Node["PlayerSynergySystem"].On = MenuRules.ShowsSynergies;
        Node["OppSynergySystem"].On = isReady && MenuRules.ShowsSynergies;
        Node["Dents"].On = Fight.Handicap < 0 && Career.Tries > 0;       // the player has lost to these rivals, and finds them weaker
        m_MainMenuController.Quests.ShowButton(isReady && !_alerts.IsRunning);
    }

    IEnumerable<Wait> CrossOut(CareerFight won)
    {
        foreach (Wait step in Rivals.Replace(won))
            yield return step;

        _won = null;
        Refresh();
        Begin();
    }

    /// <summary>The player can act now. Starts what is due: a lesson, or else an explanation and an invitation.</summary>
    void Begin()
    {
        FtueMenu.InScene?.PageReady();
        if (!MenuRules.MayGoAnywhere)
            return;

        _alerts.Begin();
        Invitations.ShowNext();
    }

    /// <summary>Turns the pointer from easy (left) towards hard (right).</summary>
    void ShowDifficulty(float difficulty)
    {
        TweenRotation turn = Pointer.Own<TweenRotation>();
        turn.From = PointerAtEasy;
        turn.To = float.Lerp(PointerAtEasy, PointerAtHard, difficulty);
        Pointer.Replay();
    }
}
