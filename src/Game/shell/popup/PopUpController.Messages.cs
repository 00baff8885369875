namespace Clankdown.Game;

/// <content>Messages that only want to be read. Titles are named by their terms.</content>
public sealed partial class PopUpController
{
    static string[] Ok => [Texts.Of("ok_text").ToUpperInvariant()];

    /// <summary>With one button that says so.</summary>
    public void Tell(string title, string message, bool canClose = false) =>
        ShowMsgPopUp(ButtonMode.WITH_CENTER_BUTTON, Texts.Of(title), message, canClose, Ok, [ButtonStates.NORMAL], null);

    /// <summary>Said by the guide.</summary>
    public void TellWithGuide(string title, string message) =>
        ShowImgMsgPopUp(ButtonMode.WITH_CENTER_BUTTON, Texts.Of(title), message, "", null, enableCloseBtn: false, Ok, [ButtonStates.NORMAL], Content.Make(Guide), 1, null);

    /// <summary>With nothing but a cross in its corner.</summary>
    public void Note(string title, string message) =>
        ShowMsgPopUp(ButtonMode.WITHOUT_BUTTONS, Texts.Of(title), message, enableCloseBtn: true, null, null, null);
}
