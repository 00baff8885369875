using System.Numerics;

namespace Clankdown.Game;

/// <summary>The ladders of a works. Pressing one leads to its next fight; the foreman comments if it is still locked.</summary>
public sealed class LadderScreen : BaseScreen, IScreen
{
    const string QuestHint = "ShowQuestInfo";
    const float SecondsToScroll = 0.5f;
    const float CardWidth = 273;            // half of a ladder's card and half of the foreman's
    const int Spacers = 2, MostWithoutSpacers = 4;

    Grid _row = null!;
    Node _boss = null!, _tauntPanel = null!, _sign = null!, _questHint = null!;
    TauntBox _taunt = null!;
    Vector3 _rowStart;
    float _inset;

    static GameProgressionController Career => GameProgressionController.Instance;
    static PlayerGameData Saved => PlayerGameData.Instance;
    TierTauntScreen Foreman => m_MainMenuController.Screen<TierTauntScreen>();

    /// <summary>The works shown.</summary>
    static int Tier => Career.m_TempSelectedTier;

    public override Around Around => Around.Usual | Around.Quests;

    public override void GetAllHandler()
    {
        _row = Node.Find<Grid>("Bottom/Tier/Grid_bottom");
        _rowStart = _row.Node.Parent!.Position;
        _boss = Node["BottomRight/Panel/Boss"];
        _tauntPanel = Node["Center/TauntPanel"];
        _sign = Node["Center/sentient_ai"];
        _questHint = Node["QuestInfoPanel"];
        _taunt = new(_tauntPanel["tauntBg"]);
        _taunt.CloseButton.Pressed = _ => TauntClose();
        HideTaunt();
        _questHint.On = false;
    }

    public override void ShowScreen(object? obj)
    {
        Node.On = true;
        QuestSystem.Instance.TurnTo(Tier);
        ShowLadders(TierDataLoader.GetTier(Tier).m_iNoOfLadders);
        ShowIntro();
        _questHint.On = Prefs.GetInt(QuestHint) == 1;
        if (_questHint.On)
            Prefs.Set(QuestHint, 0);
        After(SecondsToScroll, ResetPosition);
    }

    public override void HideScreen()
    {
        Cancel(ResetPosition);
        Foreman.HideScreen();
        _row.Node.Clear();
        base.HideScreen();
    }

    public override void BackButtonPressed()
    {
        if (!m_MainMenuController.PopScreen())
            m_MainMenuController.PushScreen(MenuScreenNames.TIER_SELECTION_SCREEN, updateList: false);
    }

    /// <summary>Called when the player has opened the tasks, which the hint suggests.</summary>
    public override void HidePanel() => QuestInfoClicked();

    public void TauntClose()
    {
        MenuSounds.Stop();
        PlayTap();
        HideTaunt();
    }

    [Press("info_bg")]
    public void QuestInfoClicked() => _questHint.On = false;

    protected override Action? Dismiss =>
        Foreman.Node.On ? Foreman.CloseTaunt
        : _tauntPanel.On ? TauntClose
        : _questHint.On ? QuestInfoClicked
        : null;

    protected override void OnStep() => BeginBelowTitle();

    /// <summary>Keeps the ladders below the title, also in very wide windows and while the window is being resized.</summary>
    void BeginBelowTitle()
    {
        float inset = m_Topleft.Position.X + Screen.Size.X / 2;
        _row.Node.Position += Vector3.UnitX * (inset - _inset);
        _inset = inset;
    }

    void ShowLadders(int count)
    {
        _row.Node.Clear();
        int inRow = Math.Max(1, count - 1);
        for (int ladder = 0; ladder < inRow; ladder++)
            new LadderCard(Content.MakePart("Prefabs/Ladder_1", _row.Node)).Fill(Tier, ladder, isBoss: false, LadderButtonClicked);
        int spacers = count > MostWithoutSpacers ? Spacers : 0;
        for (int i = 0; i < spacers; i++)
            Content.MakePart("Prefabs/Ladder_empty", _row.Node).Name = "zzemptyladder";
        BeginBelowTitle();
        _row.Reposition();

        _boss.On = count > 1;
        if (_boss.On)
            new LadderCard(_boss).Fill(Tier, count - 1, isBoss: true, LadderButtonClicked);
        _boss.Find<Sprite>("card_frame").Name = $"ai_card_bg_0{Tier + 1}";
        _boss.Find<Label>("BossName").Term = $"boss_name_Tier{Tier + 1}";

        int shown = Tier == Saved.m_PlayingTier ? Saved.m_PlayingLadder + 1 : 1;
        Node.Find<Label>("TopLeft/select_circuit_title").Term = $"boss_name_Tier{Tier + 1}";
        Node.Find<Label>("TopLeft/Circuit_info").Text = $"{string.Format(Texts.Of("circuit_no"), shown)}/{count}";
        Node["BottomLeft/chestimage"].On = Tier != 0;
        Node.Find<Label>("BottomLeft/Circuit_Name").Text =
            $"{Texts.Of("ui_ladder_reward")}  {Currency.DigiPoints(GameCalculation.Instance.CoinsOfLadder(Tier, shown - 1))}";
    }

    /// <summary>The foreman introduces each new ladder, once, and greets a player who returns.</summary>
    void ShowIntro()
    {
        HideTaunt();
        if (Tier != Saved.m_UnlockedTier || !Saved.m_TauntData.BeginLadder(Tier, Saved.m_UnlockedLadder))
        {
            if (Greeting.Next(Tier) is { } greeting)
                ShowTaunt("", Texts.Of(greeting));
            return;
        }

        // No foreman speaks during the tutorial, so the player meets the first one here.
        if (Encounter.Meet(Tier, over: [Node, m_MainMenuController.obj_UserDataScreen.Node]) is { } film)
        {
            Foreman.Film = film;
            Foreman.ShowBottomTauntMsg("", Texts.Of($"tier_intro_{(eTiers)Tier}"));
        }
        else
        {
            ShowTaunt("", Texts.Of($"{(eTiers)Tier}_intro_{(eLadders)Saved.m_UnlockedLadder}"));
        }
    }

    void LadderButtonClicked(Node card)
    {
        int ladder = (int)Strings.ParseEnum(eLadders.INVALID_INDEX, card.Name);
        if (Tier > Saved.m_UnlockedTier || Tier == Saved.m_UnlockedTier && ladder > Saved.m_UnlockedLadder)
            ShowTaunt(Texts.Of("battle_lock"), Texts.Of($"locked_ladder_{(eTiers)Tier}"));
        else if (Saved.m_CurrentFight != 0 && (Tier != Saved.m_PlayingTier || ladder != Saved.m_PlayingLadder))
            AskToLeave(ladder);
        else
            Choose(ladder);
    }

    /// <summary>A ladder that was left half way starts again.</summary>
    void AskToLeave(int ladder)
    {
        Node? foreman = Content.Make("prefabs/sentient_ai");
        if (foreman != null)
        {
            foreman.Own<Sprite>().Name = $"ai_card_bg_0{Saved.m_PlayingTier + 1}";
            foreman.Find<Sprite>("sign").Name = $"ai_portrait_{Saved.m_PlayingTier}";
        }
        PopUpController.Instance.ShowImgMsgPopUp(new(Texts.Of("Warning_text"), Texts.Of($"leaving_current_progression_{(eTiers)Saved.m_PlayingTier}"))
        {
            Buttons = [new(Texts.Of("yes_text"), Agrees: true, Press: () => Answer(leaves: true)), new(Texts.Of("no_text"), Press: () => Answer(leaves: false))],
            Picture = foreman,
            PictureScale = 0.8f,
        });

        void Answer(bool leaves)
        {
            string before = Career.Place;
            if (leaves)
                Choose(ladder);
            Analytics.Send("Prog_Lost_Pop", $"{(leaves ? "Yes" : "No")};{before};{Career.Place}");
        }
    }

    void Choose(int ladder)
    {
        Career.ChooseLadder(Tier, ladder);
        m_MainMenuController.PushScreen(MenuScreenNames.PREFIGHT_SCREEN);
    }

    void ShowTaunt(string title, string message)
    {
        _sign.Own<Sprite>().Name = $"ai_portrait_{Tier}";
        _tauntPanel.On = _sign.On = true;
        _taunt.Show(title, message, Tier);
        _tauntPanel["tauntBg/LockedButton"].On = title != "";
        _tauntPanel["tauntBg/GreenButton"].On = false;
    }

    void HideTaunt()
    {
        _taunt.Hide();
        _tauntPanel.On = _sign.On = false;
    }

    /// <summary>Scrolls to the ladder being played.</summary>
    void ResetPosition()
    {
        ScrollView view = _row.Node.Enclosing<ScrollView>();
        view.ResetPosition();
        float room = (_boss.World.X - _row.Node.World.X) / m_Bottom.Scale.X - CardWidth;
        int lastInView = (int)(room / _row.Cell.X);
        int hidden = Saved.m_PlayingLadder - lastInView;
        bool isBoss = Saved.m_PlayingLadder == TierDataLoader.GetTier(Tier).m_iNoOfLadders - 1;
        if (Tier == Saved.m_PlayingTier && hidden > 0 && !isBoss)
            view.SpringTo(_rowStart - Vector3.UnitX * (hidden * _row.Cell.X));
    }
}
