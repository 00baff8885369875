/*
 * Runs the pop-up with the terms, from the first look to the player's consent. BindPopUps has to
 * come first, since it finds the pop-up and gives its buttons their one handler. ShowLegalPopup
 * then shows the main section, and the handler switches to a document, back again, or out of the
 * game. Consent is saved at once; after a short wait Accept hides the pop-up and goes on to
 * BeginOpening.
 */
namespace Clankdown.Game;

/// <content>The terms, to which each player agrees once.</content>
public sealed partial class VideoPlayer
{
    /// <summary>Whether the player has agreed to the terms.</summary>
    public static bool HasAgreed { get => CustomPlayerPref.GetInt("LegalInfo") != 0; set => CustomPlayerPref.SetInt("LegalInfo", value ? 1 : 0); }

    Node _legal = null!;

    void BindPopUps()
    {
        _legal = App.Current.Top["UI Root"]["legal_info_popup"];
        foreach (Button button in _legal.All<Button>(off: true))
        {
            button.Pressed = EulaPopUpBtnClicked;
            button.IsNext = button.Node.Name == "Accept_Btn";
        }
        _legal.On = false;
        App.Current.Input.MovesFocus = true;
    }

    internal void ShowLegalPopup()
    {
        _legal.On = true;
        _legal["Center/main_section"].On = true;
        _legal["Center/sub_section"].On = false;
    }

    void ShowSubSection(string title, string text, bool asksToQuit = false)
    {
        _legal["Center/main_section"].On = false;
        Node section = _legal["Center/sub_section"];
        section.On = true;
        section["Quit_Btn"].On = asksToQuit;
        section.Search<Label>("header_text").Term = title;
        section.Find<Label>("ScrollView/Grid/container/text").Term = text;
        section.Find<ScrollView>("ScrollView").ResetPosition();
    }

    /// <summary>
    /// Chooses by the name of the button's node in the scene. A name without a case here does
    /// nothing, so a renamed button goes dead without an error.
    /// </summary>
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
                // Hidden during the wait, so that a second press cannot start Accept, and with it
                // the opening, twice.
                button.On = false;
                After(ShortWait, Accept);
                break;
        }
    }

    void Accept()
    {
        _legal.On = false;
        BeginOpening();
    }
}
