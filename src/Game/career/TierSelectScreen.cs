namespace Clankdown.Game;

/// <summary>The start of the career: nine works in a row. A foreman introduces each when it is unlocked, and refuses players who come too early.</summary>
public sealed class TierSelectScreen : BaseScreen
{
    AnimateCards_1 _cards = null!;
    bool _isLeaving;

    Node Row => Node["Grid"];
    Node Shade => Node["fadesprite"];

    /// <summary>The guide explains the inbox once, over the cards.</summary>
    Node InboxHint => Node["NPC_CharacterPanel"];

    TierTauntScreen Foreman => m_MainMenuController.Screen<TierTauntScreen>();

    public override MenuParts Around => MenuRules.MayGoAnywhere ? MenuParts.Usual : MenuParts.Notices;

    protected override void OnCreate()
    {
        _cards = Row.GetOrAdd<AnimateCards_1>();
        Row.Own<TweenPosition>().Finished = AnimFinish;
        foreach ((int works, Node card) in Row.Children.Index())
            card.Own<Button>().Pressed = _ => SelectTierCardFrom3D(card, works);
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        _isLeaving = false;
        Shade.Rewind();
        QuestSystem.Instance.TurnTo(Career.Playing.Works);         // the cards show what it pays late
        if (MenuRules.MayGoAnywhere && Explained.IsInboxNew)
            Explained.IsInboxDue = true;

        _cards.RestetTweenAlphaOfCards();
        _cards.EnalbleAllCard();
        Row.Own<TweenPosition>().Replay();
        Sounds.Music.Play(GameMenu.Music);
        if (MenuRules.HasForemen && Saved.Story.m_TierIntro[Career.Reached.Works] == 0)
            FilmForeman();
    }

    public override void HideScreen()
    {
        base.HideScreen();
        Foreman.HideScreen();
        InboxHint.On = false;
    }

    public override void BackButtonPressed()
    {
        if (_isLeaving)
            return;

        if (!MenuRules.MayGoAnywhere)
            QuitQuestion.Ask();
        else
            base.BackButtonPressed();
    }

    /// <summary>The guide waits until the cards have arrived and the foreman has spoken.</summary>
    protected override void OnStep()
    {
        bool isDue = Explained.IsInboxDue && MenuRules.MayGoAnywhere && !_cards.IsArriving && !Foreman.bTauntActive;
        if (isDue && !InboxHint.On)
        {
            Explained.IsInboxNew = false;
            InboxHint.Find<Label>("qty").ShowCount(Parcels.Waiting.Count);
        }
        InboxHint.On = isDue;
    }

    [Press("button_inbox")] void OpenInbox() => MainMenuContoller.Open<InboxRewardScreen>();

    /// <summary>Highlights the card of the works being played.</summary>
    public void PlayUnlockAnimation() => _cards.PlayUnlockAnimation();

    protected override Action? Dismiss => Foreman.bTauntActive ? Foreman.CloseTaunt : _cards.TurnBack;

    /// <summary>Shows the foreman of a new works while the cards slide in. It speaks when they have arrived.</summary>
    void FilmForeman()
    {
        if (Encounter.Meet(Career.Reached.Works, over: [Node, m_MainMenuController.Bar.Node]) is not { } film)
            return;

        Foreman.Film = film;
        film.Ended = _cards.PlayUnlockAnimation;
    }

    /// <summary>The cards have arrived. A newly unlocked works is introduced, once.</summary>
    void AnimFinish()
    {
        FtueMenu.InScene?.PageReady();
        int opened = Career.Reached.Works;
        if (!MenuRules.HasForemen || !Saved.Story.BeginTier(opened))
        {
            Foreman.HideScreen();
            return;
        }
        Foreman.ShowBottomTauntMsg("", Texts.Of($"tier_intro_{(eTiers)opened}"));
        _cards.PlayUnlockAnimation();
    }

    void SelectTierCardFrom3D(Node card, int works)
    {
        if (_isLeaving || !MenuRules.ShowsAllWorks)
            return;

        eTiers foreman = (eTiers)Career.Playing.Works;
        if (works <= Career.Reached.Works)
        {
            _isLeaving = true;
            Run(OpenWorks(card, works));
            Statistics.Note("Tier_Select", $"Tier_{works}");
        }
        else
        {
            Foreman.ShowTauntMsg(Texts.Of("tier_locked_text"), Texts.Of($"locked_{foreman}"));
        }
    }

    IEnumerable<Wait> OpenWorks(Node card, int works)
    {
        _cards.BeginAnimationForCard(card);
        yield return Shade.Replay();

        HideScreen();
        if (MenuRules.MayGoAnywhere)
            LadderScreen.Open(works);
        else
            FtueMenu.InScene?.ShowLesson();          // back to the lesson that the player has left
    }
}
