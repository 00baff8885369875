using System.Numerics;

namespace Clankdown.Game;

/// <content>The pop-up's five buttons: which are shown, where they are and how they look.</content>
public sealed partial class PopUpController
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

    /// <summary>How a pop-up button looks.</summary>
    public enum ButtonStates
    {
        NORMAL,
        HIGHLIGHTED,
    }

    /// <summary>The size of the pop-up, which places its buttons.</summary>
    public enum ButtonPlacement
    {
        NONE,
        SMALL_POPUP,
        BIG_POPUP,
        SYNERGY_POPUP,
    }

    /// <summary>Which buttons the pop-up has.</summary>
    public enum ButtonMode
    {
        NONE,
        WITHOUT_BUTTONS,
        WITH_LEFT_BUTTON,
        WITH_RIGHT_BUTTON,
        WITH_CENTER_BUTTON,
        WITH_LEFT_RIGHT_BUTTON,
        WITH_LEFT_RIGHT_FREE_BUTTON,
    }

    const float CenterWidth = 245;                             // usual width of the centre button
    const float LabelRoom = 145;                               // the longest text that fits into it

    /// <summary>The heights of a button and its caption, and where the caption is: for buttons without and with a price.</summary>
    static readonly (float Height, float Caption, float At) Plain = (64, 60, 2), Priced = (76, 30, 19);

    static readonly Vector4 Dark = new(0.27f, 0.2f, 0.11f, 1);

    /// <summary>The buttons, in the order of their types.</summary>
    static readonly string[] Names = ["Left_Btn", "Right_Btn", "Free_Btn", "Center_Btn"];

    /// <summary>The buttons that each mode shows, from the left.</summary>
    static readonly Dictionary<ButtonMode, string[]> Shown = new()
    {
        [ButtonMode.WITHOUT_BUTTONS] = [],
        [ButtonMode.WITH_LEFT_BUTTON] = ["Left_Btn"],
        [ButtonMode.WITH_CENTER_BUTTON] = ["Center_Btn"],
        [ButtonMode.WITH_LEFT_RIGHT_BUTTON] = ["Left_Btn", "Right_Btn"],
        [ButtonMode.WITH_LEFT_RIGHT_FREE_BUTTON] = ["Left_Btn", "Right_Btn", "Free_Btn"],
    };

    /// <summary>The positions of the buttons, in the order of their names. A button without one stays where it was.</summary>
    static readonly Dictionary<(ButtonPlacement, bool HasImage), Vector2[]> Places = new()
    {
        [(ButtonPlacement.SMALL_POPUP, false)] = [new(-172, -168), new(172, -168), new(-172, -168), new(0, -168)],
        [(ButtonPlacement.SMALL_POPUP, true)] = [new(-5.3f, -168), new(233.7f, -168), new(-5.3f, -232), new(112.15f, -168)],
        [(ButtonPlacement.BIG_POPUP, false)] = [new(-220, -215), new(220, -215), new(-220, -215), new(0, -215)],
        [(ButtonPlacement.BIG_POPUP, true)] = [new(-22, -215), new(258, -215), new(-22, -215), new(130, -215)],
    };

    /// <summary>Called at the end of every request: opens the pop-up with its picture, its prices and its buttons.</summary>
    public void ButtonSetup(PopUpMessage message, ButtonPlacement btnPlacement, bool isImagePopup)
    {
        _message = message;
        ButtonMode mode = message.Mode;
        bIsOnScreen = true;
        Take(message.Picture, btnPlacement == ButtonPlacement.BIG_POPUP ? BigPictureScale : PictureScale);
        Prices.Show(message.Prices);
        PlaceButtons(btnPlacement, isImagePopup);

        Button("Close_Btn").On = message.CanClose;
        foreach (string name in Shown[mode])
            Button(name).On = true;
        foreach ((string name, PopUpButton button) in Shown[mode].Zip(message.Buttons))
            Dress(name, button);
        if (mode == ButtonMode.WITH_CENTER_BUTTON)
            MakeRoomInCenter();

        Animate(forward: true, OpenDelay, OpenSeconds);
        Backdrop.On = true;
        StopRays();
        Opened.Send(mode);
    }

    void PlaceButtons(ButtonPlacement placement, bool hasImage)
    {
        bool isBig = placement == ButtonPlacement.BIG_POPUP;
        Move("Close_Btn", isBig ? new(415, 274) : new(335, 230));
        Holder.Position = isBig ? new(-255, -30, 0) : new(-227, -30, 0);
        foreach ((string name, Vector2 place) in Names.Zip(Places.GetValueOrDefault((placement, hasImage), [])))
            Move(name, place);
        Center[$"{SmallBackground}/longer"].On = hasImage && _message.Mode == ButtonMode.WITH_LEFT_RIGHT_FREE_BUTTON;       // room for the free button below the others
        Prices.PlaceOr((Button("Left_Btn").Position + Button("Right_Btn").Position) / 2);
        if (hasImage && _message.Mode == ButtonMode.WITH_LEFT_BUTTON)
            Button("Left_Btn").Position = Button("Center_Btn").Position;
    }

    void Dress(string name, PopUpButton dress)
    {
        bool standsOut = dress.Look == ButtonStates.HIGHLIGHTED;
        Button(name).Own<Sprite>().Name = standsOut ? "buy_btn" : "normal_btn";
        Button(name).Own<Button>().Binds = dress.Binds;
        Button(name).Own<Button>().IsNext = standsOut || _message.Buttons.Length == 1;
        Label label = Caption(Button(name));
        label.Text = dress.Text;
        label.Color = standsOut && name != "Free_Btn" ? Dark : Vector4.One;
        if (name != "Free_Btn")
            MakeRoom(Button(name), label, Prices.IsOn(name) ? Priced : Plain);
    }

    static void MakeRoom(Node button, Label caption, (float Height, float Caption, float At) room)
    {
        button.Own<Sprite>().Size = button.Own<Sprite>().Size with { Y = room.Height };
        button.Own<HitBox>().Size = button.Own<HitBox>().Size with { Y = room.Height };
        caption.Size = caption.Size with { Y = room.Caption };
        caption.Node.Position = new(0, room.At, 0);
    }

    /// <summary>A long text gets a wider button.</summary>
    void MakeRoomInCenter()
    {
        Node button = Button("Center_Btn");
        float excess = Caption(button).Width - LabelRoom;
        if (excess <= 0)
            return;

        float width = MathF.Floor(CenterWidth + excess);
        button.Own<Sprite>().Size = button.Own<Sprite>().Size with { X = width };
        button.Own<HitBox>().Size = button.Own<HitBox>().Size with { X = width };
        Caption(button).Size = Caption(button).Size with { X = width - (CenterWidth - LabelRoom) / 2 };
    }

    /// <summary>The button of the message that was pressed; null for the close button.</summary>
    PopUpButton? Pressed(ButtonType type)
    {
        int place = Array.IndexOf(Shown[_message.Mode], Names.ElementAtOrDefault((int)type));
        return place >= 0 && place < _message.Buttons.Length ? _message.Buttons[place] : default(PopUpButton?);
    }

    void Move(string name, Vector2 place) => Button(name).Position = new(place, 0);

    Node Button(string name) => Center["Buttons"][name];

    static Label Caption(Node button) => button.All<Label>(off: true).First();

    [Press("Left_Btn")] void PressLeft() => OnButtonPressed((int)ButtonType.LEFT);
    [Press("Right_Btn")] void PressRight() => OnButtonPressed((int)ButtonType.RIGHT);
    [Press("Free_Btn")] void PressFree() => OnButtonPressed((int)ButtonType.FREE);
    [Press("Center_Btn")] void PressCenter() => OnButtonPressed((int)ButtonType.CENTER);
    [Press("Close_Btn")] void PressClose() => OnButtonPressed((int)ButtonType.CLOSE);
}
