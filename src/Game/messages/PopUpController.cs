using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The game's pop-up (modal dialog). A new request replaces the current one. Pressing a button closes the pop-up and then does
/// what the button is for, which may open the next one.
/// <code>
/// PopUpController.Tell("success_text", Texts.Of("fb_login_success"));
/// PopUpController.Ask("exit_title", Texts.Of("exit_message"),
///     new(Texts.Of("yes_text"), Agrees: true, Press: App.Current.Quit),
///     Texts.Of("no_text"));
/// </code>
/// What has a picture or a close button, too, is a <see cref="PopUpMessage"/>.
/// </summary>
public sealed class PopUpController : Component
{
    /// <summary>The pop-up button that was pressed.</summary>
    public enum ButtonType
    {
        NONE = -1,
        LEFT,
        RIGHT,
        FREE,
        CENTER,
        CLOSE,
        CUSTOM_1,
        CUSTOM_2,
        CUSTOM_3,
    }

    const string Guide = "screens/parts/OrlyneImage", Template = "screens/parts/PopUp/Popup_1", ObjectName = "PopUp_1", MenuCanvas = "2D UI";
    const string Rays = "rays";
    const float PictureRoom = 240;                             // wider pictures are made smaller

    /// <summary>The backgrounds. The low one has no buttons, the long one has two rows of them.</summary>
    static readonly Frame
        Small = new("popupbg", Close: new(335, 230), Picture: new(-227, -30), PictureScale: 1.22f, ButtonsY: -168),
        Low = Small with { Name = "notebg" },
        Long = Small with { Name = "longbg" },
        Big = new("bigPopupbg", Close: new(415, 274), Picture: new(-255, -30), PictureScale: 1.4f, ButtonsY: -215);

    /// <summary>The nodes of the buttons, in the order of their types.</summary>
    static readonly string[] ButtonNames = ["Left_Btn", "Right_Btn", "Free_Btn", "Center_Btn", "Close_Btn"];

    readonly List<Tween> _stopped = [];                        // animations of the page behind

    PopUpMessage _message = new();

    Node Center => Node["Center"];
    Node Holder => Center["CardHolder"];
    Node Backdrop => Node["transparentBg"];
    TweenScale Scaling => Center.Own<TweenScale>();
    PopUpButtons Buttons => field ??= new(Center["Buttons"]);

    /// <summary>Raised when a pop-up has opened.</summary>
    public static readonly Signal<PopUpMessage> Opened = new();

    /// <summary>Raised for scripts after a button has done its part, with the currency it pays with, or -1.</summary>
    public static readonly Signal<ButtonType, int> ButtonPressed = new();

    /// <summary>Raised when the pop-up has closed.</summary>
    public static readonly Signal Closed = new();

    public static PopUpController Instance => One<PopUpController>(ObjectName, Template);

    public static bool IsOpen => Instance.Backdrop.On;

    /// <summary>Creates the pop-up before the first request.</summary>
    public static void Init() => _ = Instance;

    protected override void OnCreate()
    {
        if (Node.Named(MenuCanvas) is { } canvas)
            Node.MoveTo(canvas);
        ForceClose();
    }


    // Requests. Titles are given by their text keys.

    /// <summary>The one button of a message: any key presses it.</summary>
    static PopUpButton Ok => new(Texts.Capitals("ok_text"), IsMain: true);

    /// <summary>Shows a message with one button, "OK".</summary>
    public static void Tell(string title, string message, bool canClose = false, Action? press = null) =>
        Show(new(Texts.Of(title), message) { Buttons = [Ok with { Press = press }], CanClose = canClose });

    /// <summary>Shows a message spoken by the guide.</summary>
    public static void TellWithGuide(string title, string message) =>
        Show(new(Texts.Of(title), message) { Buttons = [Ok], Picture = Content.Make(Guide) });

    /// <summary>Shows a message that only has a close button in its corner.</summary>
    public static void Note(string title, string message) => Show(new(Texts.Of(title), message) { CanClose = true });

    /// <summary>Asks a question. The buttons are its answers, from the left.</summary>
    public static void Ask(string title, string question, params PopUpButton[] answers) =>
        Show(new(Texts.Of(title), question) { Buttons = answers });

    /// <summary>Shows a message, beside its picture if it has one.</summary>
    public static void Show(PopUpMessage message)
    {
        if (message.Picture == null)
        {
            Show("MsgPopUp", message).Write("Pop1TopMsg", message.Text);
            return;
        }

        Node body = Show("ImgMsgPopUp", message);
        body.Write("pop2Msg1", message.Text);
        body.Write("pop2Msg2", message.Note);
    }

    /// <summary>Opens the pop-up with one of the bodies in its layout. The caller writes the texts into it.</summary>
    public static Node Show(string body, PopUpMessage message, bool isBig = false) => Instance.Open(body, message, isBig);

    Node Open(string body, PopUpMessage message, bool isBig)
    {
        After(0, () => MenuSounds.Play(eSoundName.X5_sfx_popup));           // the press that opens it clicks first
        Clear();
        _message = message;
        Backdrop.On = true;

        Frame frame = message switch
        {
            _ when isBig => Big,
            { Buttons: [], Picture: null } => Low,
            { Buttons.Length: > PopUpButtons.PerRow } => Long,
            _ => Small,
        };
        Node background = Center[frame.Name], shown = Center[body];
        background.On = shown.On = true;
        background.Write("header_text", message.Title?.ToUpperInvariant());
        if (message.Picture != null)
            Take(message.Picture, frame);
        Buttons.Show(message, middle: new(shown.Position.X, frame.ButtonsY));
        Buttons["Close_Btn"].On = message.CanClose;
        Buttons["Close_Btn"].Position = new(frame.Close, 0);

        Scaling.Replay();
        StopRays();
        Opened.Send(message);
        return shown;
    }

    /// <summary>Leaves out the opening animation, so that the pop-up seems to have stayed open.</summary>
    public void SkipOpening() => Scaling.Factor = 1;


    // answers

    /// <summary>Escape closes the message, or presses a button that says no.</summary>
    public void DeviceBackKeyPressed()
    {
        if ((_message.CanClose ? "Close_Btn" : Buttons.Harmless) is { } button)
            Answer(button);
    }

    [Press("Left_Btn"), Press("Right_Btn"), Press("Free_Btn"), Press("Center_Btn"), Press("Close_Btn")]
    public void Answer(string button)
    {
        PopUpButton? pressed = Buttons.Find(button);
        Action? press = button == "Close_Btn" ? _message.Closed : pressed?.Press;
        Sounds.Music.Paused = false;
        ForceClose();
        press?.Invoke();                    // may open the next pop-up
        ButtonPressed.Send((ButtonType)Array.IndexOf(ButtonNames, button), (int)(pressed?.PaysWith ?? ePurchaseType.NONE));
        MenuSounds.PlayTap();
    }

    /// <summary>Closes the pop-up without a press.</summary>
    public void ForceClose()
    {
        Clear();
        _message = new();
        RestartRays();
        if (!Backdrop.On)
            return;

        Backdrop.On = false;
        Closed.Send();
    }

    void Clear()
    {
        foreach (Node part in Center.Children)
            part.On = part.Name is "CardHolder" or "Buttons";
        Holder.Clear();
        Buttons.Hide();
    }

    void Take(Node picture, Frame frame)
    {
        Holder.Position = new(frame.Picture, 0);
        picture.MoveTo(Holder);
        foreach (HitBox card in picture.All<HitBox>())
            card.Enabled = false;           // cards in a pop-up cannot be pressed
        float scale = frame.PictureScale;
        if (picture.Get<LayoutBox>() is { Size.X: > 0 } place)
            scale = MathF.Min(scale, PictureRoom / place.Size.X);
        picture.Position = Vector3.Zero;
        picture.Scale = new(scale, scale, 1);
        picture.Rotation = Quaternion.Identity;
    }

    /// <summary>Stops the turning rays on the page behind, which would distract from the pop-up.</summary>
    void StopRays()
    {
        foreach (Tween turn in App.Current.Top.All<Tween>())
            if (turn is { Enabled: true, Repeat: Repeat.Loop } && turn.Node.Get<Sprite>()?.Name == Rays && !turn.Node.IsIn(Node))
            {
                turn.Enabled = false;
                _stopped.Add(turn);
            }
    }

    void RestartRays()
    {
        foreach (Tween turn in _stopped)
            if (turn.Alive)
                turn.Enabled = true;
        _stopped.Clear();
    }

    /// <summary>A background, and what is placed on it.</summary>
    sealed record Frame(string Name, Vector2 Close, Vector2 Picture, float PictureScale, float ButtonsY);
}
