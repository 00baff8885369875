namespace Clankdown.Game;

/// <content>Messages that only have to be read. Titles are given by their text keys.</content>
public sealed partial class PopUpController
{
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
