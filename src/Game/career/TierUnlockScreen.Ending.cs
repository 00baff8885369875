namespace Clankdown.Game;

/// <content>
/// The ending of the game, after the last foreman has spoken: the player's team, then all robots of the city, then Wren, who says what is left to do.
/// </content>
public sealed partial class TierUnlockScreen
{
    const string Music = "TITLE";
    const int StepsHeard = 9;
    const float SecondsOfStep = 0.5f;

    readonly Queue<Action> _ending = [];

    void PlanEnding()
    {
        _ending.Clear();
        if (!Career.IsCityLit)
            return;

        _ending.Enqueue(BeginEnding);
        _ending.Enqueue(SayWhatIsLeft);
    }

    /// <summary>Runs by itself; any key skips ahead.</summary>
    void BeginEnding()
    {
        _film?.End();
        ShowWayOn(false);
        ShowBox(false);
        Film film = _film = Ending.Begin(LetSpeak, HearSteps, LetAllCome);
        film.Hide(m_MainMenuController.obj_UserDataScreen.Node);
        Sounds.Music.Play(Music);
    }

    void LetSpeak(eRobotCardName robot)
    {
        ShowBox(true);
        Speak($"{robot}_name", $"{robot}_end", $"{robot}", $"{robot}_name");
    }

    void HearSteps()
    {
        ShowBox(false);
        Run(Steps());
    }

    IEnumerable<Wait> Steps()
    {
        for (int step = 0; step < StepsHeard && !m_BottomRight.On; step++)
        {
            Sounds.Play(RingSounds.Crowd, "crowd_boots");
            yield return Wait.Seconds(SecondsOfStep);
        }
    }

    /// <summary>Called when all robots of the city have arrived.</summary>
    void LetAllCome()
    {
        ShowBox(false);
        ShowTauntMsg(Texts.Of("ending_names"), "");
        ShowWayOn(true);
        Sounds.Play(RingSounds.Crowd, "crowd_roar");
    }

    void SayWhatIsLeft()
    {
        ShowBox(true);
        Speak("ending_title", "ending_after", "wren", "ui_wren");
    }

    void ShowBox(bool isShown)
    {
        foreach (string part in (string[])["tauntBg/box", "tauntBg/taunt_msg", "tauntBg/speaker", "sentient_ai"])
            Node["Center/" + part].On = isShown;
    }
}
