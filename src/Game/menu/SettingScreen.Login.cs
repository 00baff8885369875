namespace Clankdown.Game;

/// <content>The visitors' book. Who signs it for the first time takes a robot home.</content>
public sealed partial class SettingScreen
{
    static SettingData Settings => PlayerGameData.Instance.m_SettingData;

    void HearLogin()
    {
        FacebookLogin.fbUserLoginFailed += FacebookLogin.fbLoginFailed;
        FacebookLogin.fbUserLogout += ShowLogin;
        FacebookLogin.fbUserLoginWithReAuth += Welcome;
        FacebookLogin.fbNetworkError += FacebookLogin.fbNetworkNotAvailable;
    }

    void StopHearingLogin()
    {
        FacebookLogin.fbUserLoginFailed -= FacebookLogin.fbLoginFailed;
        FacebookLogin.fbUserLogout -= ShowLogin;
        FacebookLogin.fbUserLoginWithReAuth -= Welcome;
        FacebookLogin.fbNetworkError -= FacebookLogin.fbNetworkNotAvailable;
    }

    [Press("FaceBookButton")]
    void LogInOrOut()
    {
        PlayTap();
        FacebookLogin login = FacebookLogin.instance;
        if (!Utility.CheckInternetConnection())
            PopUpController.NoteNoNetwork();
        else if (!login.IsFacebookInitialised)
            return;
        else if (login.IsSessionValid)
            login.Logout();
        else
            login.Login(null);
        ShowLogin();
    }

    void ShowLogin()
    {
        Part<Label>("LabelGetFree").Node.On = !Settings.DoneFB_Login;
        Part<Label>("LabelLogin").Text = Texts.Capitals(FacebookLogin.instance.IsSessionValid ? "logout_text" : "login_text");
    }

    void Welcome()
    {
        string message = FacebookLogin.Welcome(withRobot: FacebookLogin.GiveRobot());
        ShowLogin();
        PopUpController.Instance.Note("success_text", message);
    }
}
