namespace Clankdown.Game;

/// <summary>The one pop-up of the game. A new request takes the place of what is shown; a press closes it, then calls the asker back.</summary>
public sealed partial class PopUpController : Component
{
    const string Template = "Prefabs/PopUp/Popup_1", ObjectName = "PopUp_1";

    /// <summary>Told which button was pressed, and the purchase type that goes with it; -1: none.</summary>
    public delegate void OnPopUpButtonPressed(ButtonType buttonPressed, int buttonType);

    ButtonMode mode;
    bool m_CloseButtonEnabled;
    OnPopUpButtonPressed? _callback;

    public static PopUpController Instance => One<PopUpController>(ObjectName, Template);

    public bool bIsOnScreen { get; private set; }

    public static void Init() => _ = Instance;

    /// <summary>A message with up to three buttons; their texts and looks from the left.</summary>
    public void ShowMsgPopUp(ButtonMode dispMode, string? titlemsg, string msg, bool enableCloseBtn, string[]? buttonText, ButtonStates[]? btnStates, OnPopUpButtonPressed? buttonPressedDelegate)
    {
        HideAll();
        Node.Find("Center/popupbg")!.On = true;
        Node.Find("Center/MsgPopUp")!.On = true;
        Node.Find<Label>("Center/popupbg/header_text").Text = titlemsg?.ToUpperInvariant() ?? "";
        Node.Find<Label>("Center/MsgPopUp/Pop1TopMsg").Text = msg;
        _callback = buttonPressedDelegate;
        ButtonSetup(dispMode, buttonText ?? [], enableCloseBtn);
    }

    /// <summary>Escape presses the button that says no, or closes.</summary>
    public void DeviceBackKeyPressed()
    {
        if (m_CloseButtonEnabled)
            OnButtonPressed((int)ButtonType.CLOSE);
        else if (mode switch
        {
            ButtonMode.WITH_LEFT_BUTTON => ButtonType.LEFT,
            ButtonMode.WITH_RIGHT_BUTTON or ButtonMode.WITH_LEFT_RIGHT_BUTTON => ButtonType.RIGHT,
            ButtonMode.WITH_CENTER_BUTTON => ButtonType.CENTER,
            ButtonMode.WITH_LEFT_RIGHT_FREE_BUTTON => ButtonType.FREE,
            _ => ButtonType.NONE,
        } is var button and not ButtonType.NONE)
            OnButtonPressed((int)button);
    }

    public void OnButtonPressed(int buttonIndex)
    {
        HideAll();
        _callback?.Invoke((ButtonType)buttonIndex, -1);
        Globals.PlayButtionClickSounds(eGroopName.MenuSFX, eSoundName.X5_sfx_button_tap);
    }

    void ButtonSetup(ButtonMode dispMode, string[] buttonText, bool isCloseBtnEnable)
    {
        (mode, m_CloseButtonEnabled) = (dispMode, isCloseBtnEnable);
        bool both = dispMode is ButtonMode.WITH_LEFT_RIGHT_BUTTON or ButtonMode.WITH_LEFT_RIGHT_FREE_BUTTON;
        int next = 0;
        Set("Left_Btn", both || dispMode == ButtonMode.WITH_LEFT_BUTTON);
        Set("Center_Btn", dispMode == ButtonMode.WITH_CENTER_BUTTON);
        Set("Right_Btn", both || dispMode == ButtonMode.WITH_RIGHT_BUTTON);
        Node.Find("Center/Buttons/Close_Btn")!.On = isCloseBtnEnable;
        Node.Find("transparentBg")!.On = true;
        Node.Find("Center")!.Get<TweenScale>()!.Reset();
        Node.Find("Center")!.Get<TweenScale>()!.PlayForward();
        bIsOnScreen = true;

        void Set(string name, bool isShown)
        {
            Node button = Node.Find("Center/Buttons/" + name)!;
            button.On = isShown;
            if (isShown && next < buttonText.Length && button.All<Label>().FirstOrDefault() is { } label)
                label.Text = buttonText[next++];
        }
    }

    void HideAll()
    {
        bIsOnScreen = false;
        Node.Find("transparentBg")!.On = false;
        foreach (Node part in Node.Find("Center")!.Children)
            part.On = part.Name is "Buttons" or "CardHolder";
        foreach (Node button in Node.Find("Center/Buttons")!.Children)
            button.On = false;
    }

    [Press("Left_Btn")] void PressLeft() => OnButtonPressed((int)ButtonType.LEFT);
    [Press("Right_Btn")] void PressRight() => OnButtonPressed((int)ButtonType.RIGHT);
    [Press("Center_Btn")] void PressCenter() => OnButtonPressed((int)ButtonType.CENTER);
    [Press("Free_Btn")] void PressFree() => OnButtonPressed((int)ButtonType.FREE);
    [Press("Close_Btn")] void PressClose() => OnButtonPressed((int)ButtonType.CLOSE);
}
