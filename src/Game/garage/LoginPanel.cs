namespace Clankdown.Game;

/// <summary>Invites the player to sign the visitors' book (log in), which pays a robot once. Its button is called "loginbtn".</summary>
public sealed class LoginPanel : Component
{
    Node _panel = null!;
    Label _button = null!;

    Action? _rewarded;

    /// <summary>Whether only the first signature is announced.</summary>
    public bool TellsOnce { get; set; }

    static SettingData Settings => SettingData.Instance;

    /// <param name="panel">The panel to hide once the player has signed.</param>
    /// <param name="rewarded">Called when the player has been given the robot.</param>
    public static LoginPanel For(BaseScreen screen, string panel, string text, Action? rewarded)
    {
        LoginPanel made = screen.Node.Add<LoginPanel>();
        made._panel = screen.Node[panel];
        made._button = made._panel.Find<Label>(text);
        made._rewarded = rewarded;
        return made;
    }

    /// <summary>Shows the invitation if the player has not signed yet.</summary>
    public void Show()
    {
        _panel.On = MenuRules.MayGoAnywhere && !Settings.DoneFB_Login && !VisitorsBook.IsSigned;
        NameButton();
    }

    protected override void OnEnable() => Hear(VisitorsBook.Signed, Welcome);

    [Press("loginbtn")]
    void FbBtnPressed() => VisitorsBook.Sign();

    void Welcome()
    {
        bool isFirst = Presents.GiveVisitorsRobot();
        if (isFirst)
        {
            _panel.On = false;
            _rewarded?.Invoke();
        }
        if (isFirst || !TellsOnce)
            PopUpController.Note("success_text", VisitorsBook.Welcome(withRobot: true));
    }

    void NameButton() => _button.Term = VisitorsBook.IsSigned ? "logout_text" : "login_text";
}
