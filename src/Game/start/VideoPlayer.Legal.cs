namespace Clankdown.Game;

/// <content>The terms, to which each player agrees once.</content>
public sealed partial class VideoPlayer
{
    /// <summary>Whether the player has agreed to the terms.</summary>
    public static bool HasAgreed { get => CustomPlayerPref.GetInt("LegalInfo") != 0; set => CustomPlayerPref.SetInt("LegalInfo", value ? 1 : 0); }

    eUpdatePopupState _state;
    Node _legal = null!, _update = null!;

    void BindPopUps()
    {
        Node root = App.Current.Top["UI Root"];
        _legal = root["legal_info_popup"];
        _update = root["update_alert_popup"];
        foreach (Button button in _legal.All<Button>(off: true))
        {
            button.Pressed = EulaPopUpBtnClicked;
            button.IsNext = button.Node.Name == "Accept_Btn";
        }
        foreach (Button button in _update.All<Button>(off: true))
            button.Pressed = UpdatePopUpBtnClicked;
        HidePopUps();
        App.Current.Input.MovesFocus = true;
    }

    void HidePopUps()
    {
        _state = eUpdatePopupState.None;
        _legal.On = _update.On = false;
    }

    internal void ShowLegalPopup()
    {
        _state = eUpdatePopupState.LegalInfoMain;
        _legal.On = true;
        _legal["Center/main_section"].On = true;
        _legal["Center/sub_section"].On = false;
    }

    void ShowSubSection(string title, string text, bool asksToQuit = false)
    {
        _state = eUpdatePopupState.LegalInfoSub;
        _legal["Center/main_section"].On = false;
        Node section = _legal["Center/sub_section"];
        section.On = true;
        section["Quit_Btn"].On = asksToQuit;
        section.Search<Label>("header_text").Term = title;
        section.Find<Label>("ScrollView/Grid/container/text").Term = text;
        section.Find<ScrollView>("ScrollView").ResetPosition();
    }

    void EulaPopUpBtnClicked(Node button)
    {
        switch (button.Name)
        {
            case "Eula_Btn":
                ShowSubSection("eula_btn_text", "eula_desc_text1");
                break;
            case "PrivacyPolicy_Btn":
                ShowSubSection("privacy_btn_text", "privacy_desc_text1");
                break;
            case "TermsCondition_Btn":
                ShowSubSection("terms_btn_text", "terms_desc_text1");
                break;
            case "Quit_Btn":
                App.Current.Quit();
                break;
            case "Back_Btn":
                ShowLegalPopup();
                break;
            case "Accept_Btn":
                HasAgreed = true;
                button.On = false;
                After(ShortWait, Accept);
                break;
        }
    }

    void Accept()
    {
        HidePopUps();
        InitPlugin();
    }
}
