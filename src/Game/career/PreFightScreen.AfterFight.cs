namespace Clankdown.Game;

/// <content>What follows a fight: the beaten team is crossed out, a completed ladder is left, and after a defeat there is advice.</content>
public sealed partial class PreFightScreen
{
    const float LadderDoneSeconds = 1.5f, QuestDelay = 0.1f;

    bool _hasShownBeaten;

    static FightAnalysisData Last => FightAnalysisData.Last;

    /// <summary>The fight whose beaten team will be crossed out. That is shown once after each won fight.</summary>
    CareerPlace? Beaten => _hasShownBeaten ? null : Last.Won;

    /// <summary>Hides everything that cannot be used until the beaten team has been shown.</summary>
    void WaitForBeaten()
    {
        TouchBlock.On = true;
        Buttons.On = m_BottomRight.On = Node["Center/Opponent/OppSynergySystem"].On = false;
        QuestMenuController.Instance?.HideQuestMenuButtion();
        if (Beaten is not { EndsLadder: true } beaten)
            return;

        ShowPlace(beaten.Works, Texts.Of("ui_ladder_done"));
        _title.Text = Texts.Say($"circuit_no|{beaten.Ladder + 1}");
        _description.Node.On = _reward.Node.On = false;
    }

    void BeatenShown()
    {
        _hasShownBeaten = true;
        if (Last.Won is { EndsLadder: true })
        {
            foreach (string part in (string[])["VSbg", "pointer", "meter", "flipButton"])
                Node["Center/" + part].On = false;
            _ladderDone.On = true;
            MenuSounds.Play(eSoundName.X5_sfx_ladder_unlocked);
            After(LadderDoneSeconds, m_MainMenuController.GoOnAfterWin);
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
        string advice = Last.Lost != null ? new LostFight(Last).Advice() : "";
        _rule.Node.On = advice != "" && ChosenFight.Now.HasRules;
        if (advice == "")
            return;

        _rule.Text = _description.Whole;
        _description.Node.Own<TypeEffect>().Enabled = false;        // no typewriter effect: the player wants to try again
        _description.Text = $"{FightNumberColor}{advice}[-]";
    }

    /// <summary>Lets the smart help count the fight. After several defeats it opens its own page.</summary>
    static void CountForHelp()
    {
        if ((Last.Won ?? Last.Lost) != null)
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
