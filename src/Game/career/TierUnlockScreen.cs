namespace Clankdown.Game;

/// <summary>The scene after a foreman was beaten: its light goes out, and the light of the works comes on. After the last foreman, the ending follows.</summary>
public sealed class TierUnlockScreen : BaseScreen
{
    const string Music = "TITLE";
    const int StepsHeard = 9;
    const float SecondsOfStep = 0.5f;

    /// <summary>The parts of the ending that are still to come.</summary>
    readonly Queue<Action> _ending = [];

    Film? _film;
    double _shownAt;        // the button

    public override MenuParts Around => MenuParts.Bar;

    public override void ShowScreen()
    {
        int tier = Math.Max(0, Saved.Game.LastWorksWon);
        PlanEnding();
        string title = Career.IsComplete ? "ending_title" : "tier_unlocked_text";
        Speak(title, $"tier_complete_{(eTiers)tier}", portrait: Foremen.SignOf(tier), speaker: Foremen.NameOf(tier));
        ShowTitleAndButton(false);
        ShowBox(true);
        Node["lights"].On = false;
        base.ShowScreen();
        _film = Encounter.Part(tier, LightUp);
        _film.Hide(m_MainMenuController.Bar.Node);
    }

    public override void HideScreen()
    {
        _film?.End();
        base.HideScreen();
    }

    /// <summary>
    /// Continues, as there is no screen to go back to. Right after the scene was skipped it does nothing, so that the player sees how the scene ends.
    /// </summary>
    public override void BackButtonPressed()
    {
        if (Node["BottomRight"].On && Clock.Real.Since(_shownAt) > Input.SecondsToSee)
            NextScreen();
    }

    public void ShowTauntMsg(string title, string message)
    {
        Node.Find<Label>("taunt_title").Text = title;
        Node.Find<Label>("taunt_msg").Text = message;
    }

    /// <summary>The light of the works is on again, and the next step is unlocked.</summary>
    void LightUp()
    {
        ShowTitleAndButton(true);
        Node["lights"].On = true;
        MenuSounds.Play(eSoundName.X5_sfx_tier_unlocked);
        Sounds.Play("crowd_roar");
    }

    /// <summary>Both are shown with the last shot of a scene.</summary>
    void ShowTitleAndButton(bool isShown)
    {
        Node["taunt_title"].On = Node["BottomRight"].On = isShown;
        _shownAt = Clock.Real.Now;
    }

    /// <param name="speaker">The key of its name.</param>
    void Speak(string title, string words, string portrait, string speaker)
    {
        Node.Find<Sprite>("sentient_ai").Name = portrait;
        Node.Find<Label>("name").Term = speaker;
        ShowTauntMsg(Texts.Of(title), Texts.Of(words));
    }

    /// <summary>Leads to the next part of the ending, and then on.</summary>
    [Press("button_back")]
    void NextScreen()
    {
        if (_ending.TryDequeue(out Action? next))
            next();
        else
            m_MainMenuController.ShowNext();
    }


    // the ending of the game, after the last foreman has spoken: the player's team, then all robots of the city, then Wren, who says what is left to do

    void PlanEnding()
    {
        _ending.Clear();
        if (!Career.IsComplete)
            return;

        _ending.Enqueue(BeginEnding);
        _ending.Enqueue(SayWhatIsLeft);
    }

    /// <summary>Runs by itself; any key skips ahead.</summary>
    void BeginEnding()
    {
        _film?.End();
        ShowTitleAndButton(false);
        ShowBox(false);
        Node["lights"].On = false;
        _film = Ending.Begin(ShowSpeech, PlaySteps, ShowAllNames);
        _film.Hide(m_MainMenuController.Bar.Node);
        Sounds.Music.Play(Music);
    }

    void ShowSpeech(eRobotCardName robot)
    {
        ShowBox(true);
        Speak(robot.NameTerm, $"{robot}_end", $"{robot}", robot.NameTerm);
    }

    void PlaySteps()
    {
        ShowBox(false);
        Run(PlayEachStep());
    }

    IEnumerable<Wait> PlayEachStep()
    {
        for (int step = 0; step < StepsHeard && !Node["BottomRight"].On; step++)
        {
            Sounds.Play("crowd_boots");
            yield return Wait.Seconds(SecondsOfStep);
        }
    }

    /// <summary>Called when all robots of the city have arrived.</summary>
    void ShowAllNames()
    {
        ShowBox(false);
        ShowTauntMsg(Texts.Of("ending_names"), "");
        ShowTitleAndButton(true);
        Sounds.Play("crowd_roar");
    }

    void SayWhatIsLeft()
    {
        ShowBox(true);
        Speak("ending_title", "ending_after", "wren", "ui_wren");
    }

    void ShowBox(bool isShown)
    {
        foreach (string part in (string[])["box", "taunt_msg", "speaker", "sentient_ai"])
            Node[part].On = isShown;
    }
}
