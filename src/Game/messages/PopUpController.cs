using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The game's pop-up (modal dialog). A new request replaces the current one. Pressing a button closes the pop-up and then does
/// what the button is for, which may open the next one.
/// <code>
/// PopUpController.Instance.Tell("success_text", Texts.Of("fb_login_success"));
/// PopUpController.Instance.ShowMsgPopUp(new(Texts.Of("exit_title"), Texts.Of("exit_message"))
/// {
///     Buttons = [new(Texts.Of("yes_text"), Press: App.Current.Quit), Texts.Of("no_text")],
/// });
/// </code>
/// </summary>
public sealed partial class PopUpController : Component
{
    const string Guide = "screens/parts/OrlyneImage", Template = "screens/parts/PopUp/Popup_1", ObjectName = "PopUp_1", MenuCanvas = "2D UI";
    const string Rays = "rays";
    const string SmallBackground = "popupbg", BigBackground = "bigPopupbg", NoteBackground = "notebg";
    const int TagDepth = 4;                                    // puts the tag of a one-time deal in front of the rest
    const float PictureScale = 1.22f, BigPictureScale = 1.4f;
    const float PictureRoom = 240;                             // wider pictures are made smaller
    const float OpenDelay = 0.1f, OpenSeconds = 0.2f, CloseSeconds = 0.3f, ForceCloseSeconds = 0.1f;

    static readonly string[] Bodies =
    [
        "MsgPopUp", "ImgMsgPopUp", "SellPopUp", "SpUpgradeCompletePopUp",
        "SpUpgradePurchasePopUp", "customPackPurchasePopUp", "packContentPopup", "PurchasePopUp",
    ];

    readonly List<Tween> _stopped = [];                        // animations of the page behind

    PopUpMessage _message = new();
    Grid? packContentGrid;

    Node Center => field ??= Node["Center"];
    Node Holder => field ??= Center["CardHolder"];
    Node Backdrop => field ??= Node["transparentBg"];
    TweenScale Scaling => field ??= Center.Own<TweenScale>();
    PricePanel Prices => field ??= new(Center["Buttons"]);

    /// <summary>Raised when a pop-up has opened.</summary>
    public static readonly Signal<ButtonMode> Opened = new();

    /// <summary>Raised for scripts after a button has done its part, with the currency it pays with, or -1.</summary>
    public static readonly Signal<ButtonType, int> ButtonPressed = new();

    /// <summary>Raised when the pop-up has closed.</summary>
    public static readonly Signal Closed = new();

    public static PopUpController Instance => One<PopUpController>(ObjectName, Template);

    public bool bIsOnScreen { get; private set; }

    /// <summary>Creates the pop-up before the first request.</summary>
    public static void Init() => _ = Instance;

    protected override void OnCreate()
    {
        if (Node.Named(MenuCanvas) is { } canvas)
            Node.MoveTo(canvas);
        Center.Search<Panel>("one_time_tag").Depth = Node.Own<Panel>().Depth + TagDepth;
        HideAll();
    }

    /// <summary>Shows a text without a picture.</summary>
    public void ShowMsgPopUp(PopUpMessage message)
    {
        Node body = Open("MsgPopUp", message.Title, message.Mode == ButtonMode.WITHOUT_BUTTONS ? NoteBackground : SmallBackground);
        Write(body, "Pop1TopMsg", message.Text);
        ButtonSetup(message, ButtonPlacement.SMALL_POPUP, isImagePopup: false);
    }

    /// <summary>Shows up to two texts beside a picture.</summary>
    public void ShowImgMsgPopUp(PopUpMessage message)
    {
        Node body = Open("ImgMsgPopUp", message.Title);
        Write(body, "pop2Msg1", message.Text);
        Write(body, "pop2Msg2", message.Note);
        ButtonSetup(message, ButtonPlacement.SMALL_POPUP, isImagePopup: true);
    }

    /// <summary>Presses the button that says no, or closes the message, when Escape is pressed.</summary>
    public void DeviceBackKeyPressed()
    {
        ButtonType button = _message.CanClose ? ButtonType.CLOSE : _message.Mode switch
        {
            ButtonMode.WITH_LEFT_BUTTON => ButtonType.LEFT,
            ButtonMode.WITH_LEFT_RIGHT_BUTTON when Button("Right_Btn").Own<Button>().Binds => ButtonType.LEFT,
            ButtonMode.WITH_LEFT_RIGHT_BUTTON => ButtonType.RIGHT,
            ButtonMode.WITH_CENTER_BUTTON => ButtonType.CENTER,
            ButtonMode.WITH_LEFT_RIGHT_FREE_BUTTON => ButtonType.FREE,
            _ => ButtonType.NONE,
        };
        if (button != ButtonType.NONE)
            OnButtonPressed((int)button);
    }

    public void OnButtonPressed(int buttonIndex)
    {
        Animate(forward: false, 0, CloseSeconds);
        ButtonType button = (ButtonType)buttonIndex;
        PopUpButton? pressed = Pressed(button);
        Action? press = button == ButtonType.CLOSE ? _message.Closed : pressed?.Press;
        _message = new();               // the button's action may open the next pop-up
        Sounds.Music.Paused = false;
        HideAll();
        press?.Invoke();
        ButtonPressed.Send(button, (int)(pressed?.PaysWith ?? ePurchaseType.NONE));
        MenuSounds.Play(eSoundName.X5_sfx_button_tap);
    }

    /// <summary>Closes the pop-up without a press.</summary>
    public void ForceClose()
    {
        Animate(forward: false, 0, ForceCloseSeconds);
        HideAll();
        _message = new();
    }

    public void HideAll()
    {
        DropContents();
        HideAllPopups();
        Backdrop.On = false;
        RestartRays();
        if (!bIsOnScreen)
            return;

        bIsOnScreen = false;
        Closed.Send();
    }

    public void HideAllPopups()
    {
        foreach (string part in (ReadOnlySpan<string>)[SmallBackground, BigBackground, NoteBackground, .. Bodies, "rankup", "skills", "one_time_tag"])
            Center[part].On = false;
        foreach (Node button in Center["Buttons"].Children)
            button.On = false;
        Prices.Hide();
    }

    /// <summary>Called at the beginning of every request: shows a background with its title, and one of the bodies.</summary>
    Node Open(string body, string? title, string behind = SmallBackground)
    {
        After(0, PlayPopUpSound);           // the press that opens it clicks first
        DropContents();
        HideAllPopups();
        Node background = Center[behind];
        background.On = true;
        Write(background, "header_text", title?.ToUpperInvariant());
        Node shown = Center[body];
        shown.On = true;
        return shown;
    }

    void Take(Node? image, float scale)
    {
        if (image == null)
            return;

        image.MoveTo(Holder);
        DisablePresses(image);
        if (image.Get<Place>() is { Size.X: > 0 } place)
            scale = MathF.Min(scale, PictureRoom / place.Size.X);
        image.Position = Vector3.Zero;
        image.Scale = new(scale, scale, 1);
        image.Rotation = Quaternion.Identity;
    }

    /// <summary>Cards in a pop-up cannot be pressed.</summary>
    static void DisablePresses(Node cards)
    {
        foreach (HitBox card in cards.All<HitBox>())
            card.Enabled = false;
    }

    void DropContents()
    {
        Holder.Clear();
        packContentGrid?.Node.Clear();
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

    void Animate(bool forward, float delay, float seconds)
    {
        Scaling.Delay = delay;
        Scaling.Duration = seconds;
        if (forward)
            Scaling.Replay();
        else
            Scaling.PlayReverse();
    }

    /// <summary>Labels without a text are hidden.</summary>
    static void Write(Node body, string name, string? text)
    {
        Node label = body[name];
        label.On = !string.IsNullOrEmpty(text);
        label.Own<Label>().Text = text ?? "";
    }

    static void PlayPopUpSound() => MenuSounds.Play(eSoundName.X5_sfx_popup);


    // Messages that only have to be read. Titles are given by their text keys.

    /// <summary>The one button of a message: any key presses it.</summary>
    static PopUpButton Ok => new(Texts.Capitals("ok_text"), ButtonStates.HIGHLIGHTED);

    /// <summary>Shows a message with one button, "OK".</summary>
    public void Tell(string title, string message, bool canClose = false, Action? press = null) =>
        ShowMsgPopUp(new(Texts.Of(title), message) { Buttons = [Ok with { Press = press }], CanClose = canClose });

    /// <summary>Shows a message spoken by the guide.</summary>
    public void TellWithGuide(string title, string message) =>
        ShowImgMsgPopUp(new(Texts.Of(title), message) { Buttons = [Ok], Picture = Content.Make(Guide) });

    /// <summary>Shows a message that only has a close button in its corner.</summary>
    public void Note(string title, string message) => ShowMsgPopUp(new(Texts.Of(title), message) { CanClose = true });
}
