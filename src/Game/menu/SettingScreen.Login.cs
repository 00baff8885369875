/*
 * Switches the visitors' book between signed and not signed, and redraws its page. LogInOrOut
 * changes the book and then calls ShowLogin, which sets the labels and, while signed, fills the
 * portraits. Welcome is the answer to the book's Signed event: it gives the robot, redraws and
 * shows a note.
 */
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
        if (VisitorsBook.IsSigned)
            VisitorsBook.Leave();
        else
            VisitorsBook.Sign();
        ShowLogin();
    }

    void ShowLogin()
    {
        Part<Label>("LabelGetFree").Node.On = !Settings.DoneFB_Login;
        Part<Label>("LabelLogin").Term = VisitorsBook.IsSigned ? "logout_text" : "login_text";
        _friends.On = VisitorsBook.IsSigned;
        if (VisitorsBook.IsSigned)
            ShowFriends();
    }

    /// <summary>Shows the portraits of all who have signed.</summary>
    void ShowFriends()
    {
        Grid faces = _friends.All<Grid>(off: true).Single();
        foreach (var (i, robot) in VisitorsBook.Visitors.Index())
        {
            // Reuses the face at this position and copies the first one when they run out: with
            // three faces and five visitors, positions 3 and 4 get copies. The grid therefore
            // needs at least one child.
            Node face = faces.Node.Children.ElementAtOrDefault(i) ?? faces.Node.Children[0].Copy(faces.Node);
            face["sketch"].On = true;
            face.Search<Sprite>("art").Name = robot;
        }
        faces.Reposition();
    }

    void Welcome()
    {
        // The robot is given first, because the result decides the wording.
        string message = VisitorsBook.Welcome(withRobot: Presents.GiveVisitorsRobot());
        ShowLogin();
        PopUpController.Instance.Note("success_text", message);
    }
}
