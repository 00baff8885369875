namespace Clankdown.Game;

/// <content>The visitors' book (log in). Signing it for the first time pays a robot.</content>
public sealed partial class SettingScreen
{
    Node _friends = null!;

    static SettingData Settings => SettingData.Instance;

    void HearLogin() => Hear(() => ref VisitorsBook.Signed, Welcome);

    [Press("FaceBookButton")]
    void LogInOrOut()
    {
        if (!Utility.CheckInternetConnection())
            PopUpController.NoteNoNetwork();
        else if (VisitorsBook.IsSigned)
            VisitorsBook.Leave();
        else
            VisitorsBook.Sign();
        ShowLogin();
    }

    void ShowLogin()
    {
        Part<Label>("LabelGetFree").Node.On = !Settings.DoneFB_Login;
        Part<Label>("LabelLogin").Text = Texts.Capitals(VisitorsBook.IsSigned ? "logout_text" : "login_text");
        if (VisitorsBook.IsSigned)
            VisitorsBook.AskForVisitors(ShowFriends);
        else
            _friends.On = false;
    }

    /// <summary>Shows the portraits of all who have signed.</summary>
    void ShowFriends(List<string> friends)
    {
        if (!Alive)
            return;

        _friends.On = friends.Count > 0 && VisitorsBook.IsSigned;
        Grid faces = _friends.All<Grid>(off: true).Single();
        for (int i = 0; i < friends.Count; i++)
        {
            Node face = faces.Node.Children.ElementAtOrDefault(i) ?? faces.Node.Children[0].Copy(faces.Node);
            ProfilePicture.Show(VisitorsBook.PictureOf(friends[i]), face);
        }
        faces.Reposition();
    }

    void Welcome()
    {
        string message = VisitorsBook.Welcome(withRobot: Presents.GiveVisitorsRobot());
        ShowLogin();
        PopUpController.Instance.Note("success_text", message);
    }
}
