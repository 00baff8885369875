namespace Clankdown.Game;

/// <summary>Invites the player to sign the visitors' book (log in), which pays a robot once. Its button is called "loginbtn".</summary>
public sealed class LoginPanel : Component
{
    Node _panel = null!;
    Action? _signed;

    /// <param name="panel">The panel to hide once the player has signed.</param>
    /// <param name="signed">Called when the player has signed, and has the robot.</param>
    public static LoginPanel For(BaseScreen screen, string panel, Action? signed = null)
    {
        LoginPanel made = screen.Node.Add<LoginPanel>();
        made._panel = screen.Node[panel];
        made._signed = signed;
        return made;
    }

    /// <summary>Shows the invitation if the player has not signed yet.</summary>
    public void Show() => _panel.On = MenuRules.MayGoAnywhere && !Saved.Settings.DoneFB_Login && !VisitorsBook.IsSigned;

    protected override void OnEnable() => Hear(VisitorsBook.Signed, Welcome);

    [Press("loginbtn")] void FbBtnPressed() => VisitorsBook.Sign();

    void Welcome()
    {
        PopUpController.Note("success_text", Presents.WelcomeVisitor());
        _panel.On = false;
        _signed?.Invoke();
    }
}
