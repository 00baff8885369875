using System.Numerics;

namespace Clankdown.Game;

/// <content>The five buttons: which are there, where they stand and how they look.</content>
public sealed partial class PopUpController
{
    const float LabelRoom = 145, CenterWidth = 245;            // the longest text that fits the centre button as it is, and its width

    static readonly Vector4 Dark = new(0.27f, 0.2f, 0.11f, 1);

    /// <summary>Left, centre, right and free button; what has no place here stays where it was.</summary>
    static readonly Dictionary<(ButtonPlacement, bool HasImage), Vector2[]> Places = new()
    {
        [(ButtonPlacement.SMALL_POPUP, false)] = [new(-172, -168), new(0, -168), new(172, -168), new(-172, -168)],
        [(ButtonPlacement.SMALL_POPUP, true)] = [new(-5.3f, -168), new(112.15f, -168), new(233.7f, -168), new(-5.3f, -226)],
        [(ButtonPlacement.BIG_POPUP, false)] = [new(-220, -215), new(0, -215), new(220, -215)],
        [(ButtonPlacement.BIG_POPUP, true)] = [new(-22, -215), new(130, -215), new(258, -215)],
    };

    /// <summary>What every request ends with: the pop-up comes up with its buttons.</summary>
    public void ButtonSetup(ButtonMode dispMode, string[]? buttonText, ButtonStates[]? btnStates, bool isImagePopup, bool isBigPopup, bool IsCloseBtnEnable, ButtonPlacement btnPlacement)
    {
        (mode, m_CloseButtonEnabled, bIsOnScreen) = (dispMode, IsCloseBtnEnable, true);
        Move("Close_Btn", isBigPopup ? new(415, 274) : new(335, 230));
        _holder.Position = isBigPopup ? new(-255, -30, 0) : new(-215, -30, 0);
        if (Places.TryGetValue((btnPlacement, isImagePopup), out Vector2[]? places))
            foreach ((string name, Vector2 place) in ((string[])["Left_Btn", "Center_Btn", "Right_Btn", "Free_Btn"]).Zip(places))
                Move(name, place);
        if (isImagePopup && dispMode == ButtonMode.WITH_LEFT_BUTTON)
            Button("Left_Btn").Position = Button("Center_Btn").Position;       // the only one stands below the price

        Button("Close_Btn").On = IsCloseBtnEnable;
        if (dispMode != ButtonMode.NONE)
            ShowButtons(dispMode, buttonText ?? [], btnStates ?? []);

        Animate(forward: true, OpenDelay, OpenSeconds);
        _backdrop.On = true;
        PopUpOnScreen?.Invoke(dispMode);
    }

    void ShowButtons(ButtonMode dispMode, string[] texts, ButtonStates[] looks)
    {
        bool isPair = dispMode is ButtonMode.WITH_LEFT_RIGHT_BUTTON or ButtonMode.WITH_LEFT_RIGHT_FREE_BUTTON;
        int next = 0;
        Set("Left_Btn", isPair || dispMode == ButtonMode.WITH_LEFT_BUTTON);
        Set("Center_Btn", dispMode == ButtonMode.WITH_CENTER_BUTTON);
        Set("Right_Btn", isPair || dispMode == ButtonMode.WITH_RIGHT_BUTTON);
        if (dispMode == ButtonMode.WITH_CENTER_BUTTON)
            MakeRoomInCenter();

        Node free = Button("Free_Btn");
        free.On = dispMode == ButtonMode.WITH_LEFT_RIGHT_FREE_BUTTON;
        if (free.On)
            Dress(free, Texts.Of("free_text").ToUpperInvariant(), looks.FirstOrDefault(), Vector4.One);

        void Set(string name, bool isShown)
        {
            Node button = Button(name);
            button.On = isShown;
            if (!isShown)
                return;
            ButtonStates look = looks.ElementAtOrDefault(next);
            Dress(button, texts.ElementAtOrDefault(next) ?? "", look, look == ButtonStates.HIGHLIGHTED ? Dark : Vector4.One);
            next++;
        }
    }

    static void Dress(Node button, string text, ButtonStates look, Vector4 ink)
    {
        button.Get<Sprite>()!.Name = look == ButtonStates.HIGHLIGHTED ? "buy_btn" : "normal_btn";
        Label label = Caption(button);
        (label.Text, label.Color) = (text, ink);
    }

    /// <summary>A long text gets a wider button.</summary>
    void MakeRoomInCenter()
    {
        Node button = Button("Center_Btn");
        float excess = Caption(button).Width - LabelRoom;
        if (excess <= 0)
            return;
        float width = MathF.Floor(CenterWidth + excess);
        button.Get<Sprite>()!.Size = button.Get<Sprite>()!.Size with { X = width };
        button.Get<HitBox>()!.Size = button.Get<HitBox>()!.Size with { X = width };
        Caption(button).Size = Caption(button).Size with { X = width - (CenterWidth - LabelRoom) / 2 };
    }

    void Move(string name, Vector2 place) => Button(name).Position = new(place, 0);

    Node Button(string name) => _center.Find("Buttons")!.Find(name)!;

    static Label Caption(Node button) => button.All<Label>(off: true).First();

    [Press("Left_Btn")] void PressLeft() => OnButtonPressed((int)ButtonType.LEFT);
    [Press("Right_Btn")] void PressRight() => OnButtonPressed((int)ButtonType.RIGHT);
    [Press("Free_Btn")] void PressFree() => OnButtonPressed((int)ButtonType.FREE);
    [Press("Center_Btn")] void PressCenter() => OnButtonPressed((int)ButtonType.CENTER);
    [Press("Close_Btn")] void PressClose() => OnButtonPressed((int)ButtonType.CLOSE);
}
