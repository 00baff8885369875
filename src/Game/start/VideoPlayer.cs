namespace Clankdown.Game;

/// <summary>Controls the scene Trailer: the terms, then the opening.</summary>
public sealed class VideoPlayer : Component
{
    const string FirstLaunchKey = "isFirstLaunch";
    const float ShortWait = 0.2f;

    Node Legal => Node["legal_info_popup"];

    protected override void OnStart()
    {
        App.Current.Input.MovesFocus = true;
        if (HasAgreed)
            After(ShortWait, PlayVideo);
        else
            ShowLegalPopup();
        LanguageSetting.ChooseAtStart();
    }

    /// <summary>Escape closes a document, or asks whether to quit without agreeing to the terms.</summary>
    protected override void OnStep()
    {
        if (!Legal.On || !App.Current.Input.Released(Key.Escape))
            return;

        if (Legal["sub_section"].On)
            ShowLegalPopup();
        else
            ShowSubSection("exit_title", "exit_message", asksToQuit: true);
    }

    /// <summary>Plays the opening. It can be skipped, except at the first launch.</summary>
    public void PlayVideo()
    {
        bool isFirstLaunch = Prefs.GetText(FirstLaunchKey, "0") == "0";
        Prefs.Set(FirstLaunchKey, "1");
        Prefs.Set(OldTutorials.VersionKey, Installation.Version);
        TitleVideo.Play(canBeSkipped: !isFirstLaunch, SceneChange.ToMenu);
    }


    // the terms, to which each player agrees once

    /// <summary>Whether the player has agreed to the terms.</summary>
    public static bool HasAgreed { get => Prefs.GetBool("LegalInfo"); set => Prefs.Set("LegalInfo", value); }

    [Press("Back_Btn")]
    public void ShowLegalPopup()
    {
        Legal.On = true;
        Legal["main_section"].On = Legal.Find<Button>("Accept_Btn").IsNext = true;
        Legal["sub_section"].On = false;
    }

    void ShowSubSection(string title, string text, bool asksToQuit = false)
    {
        Legal["main_section"].On = false;
        Node section = Legal["sub_section"];
        section.On = true;
        section["Quit_Btn"].On = asksToQuit;
        section.Find<Label>("header_text").Term = title;
        section.Find<Label>("text").Term = text;
        section.Find<ScrollView>("ScrollView").ResetPosition();
    }

    [Press("Eula_Btn")] void ShowLicence() => ShowSubSection("eula_btn_text", "eula_desc_text1");
    [Press("PrivacyPolicy_Btn")] void ShowPrivacy() => ShowSubSection("privacy_btn_text", "privacy_desc_text1");
    [Press("TermsCondition_Btn")] void ShowTerms() => ShowSubSection("terms_btn_text", "terms_desc_text1");
    [Press("Quit_Btn")] void Quit() => App.Current.Quit();

    [Press("Accept_Btn")]
    void Agree()
    {
        HasAgreed = true;
        Legal["Accept_Btn"].On = false;
        After(ShortWait, Accept);
    }

    void Accept()
    {
        Legal.On = false;
        PlayVideo();
    }
}
