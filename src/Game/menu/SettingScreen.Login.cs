namespace Clankdown.Game;

/// <content>The visitors' book (log in). Signing it for the first time pays a robot.</content>
public sealed partial class SettingScreen
{
    Node _friends = null!;

    static SettingData Settings => PlayerGameData.Instance.m_SettingData;

    void HearLogin()
    {
        Hear(() => ref FacebookLogin.fbUserLogout, ShowLogin);
        Hear(() => ref FacebookLogin.fbUserLoginWithReAuth, Welcome);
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
            login.Login();
        ShowLogin();
    }

    void ShowLogin()
    {
        Part<Label>("LabelGetFree").Node.On = !Settings.DoneFB_Login;
        Part<Label>("LabelLogin").Text = Texts.Capitals(FacebookLogin.instance.IsSessionValid ? "logout_text" : "login_text");
        if (FacebookLogin.instance.IsSessionValid)
            FBLeaderboardManager.GetFacebookFriendsData(ShowFriends);
        else
            _friends.On = false;
    }

    /// <summary>Shows the portraits of all who have signed.</summary>
    void ShowFriends(List<string> friends)
    {
        if (!Alive)
            return;

        _friends.On = friends.Count > 0 && FacebookLogin.instance.IsSessionValid;
        Grid faces = _friends.All<Grid>(off: true).Single();
        for (int i = 0; i < friends.Count; i++)
        {
            Node face = faces.Node.Children.ElementAtOrDefault(i) ?? faces.Node.Children[0].Copy(faces.Node);
            FacebookLogin.LoadFBPictureWithURL(FacebookLogin.PictureOf(friends[i]), face);
        }
        faces.Reposition();
    }

    void Welcome()
    {
        string message = FacebookLogin.Welcome(withRobot: FacebookLogin.GiveRobot());
        ShowLogin();
        PopUpController.Instance.Note("success_text", message);
    }
}
