using static Clankdown.Game.PopUpController;

namespace Clankdown.Game;

/// <content>Deletes all progress, after two questions.</content>
public sealed partial class SettingScreen
{
    [Press("7_deleteaccount_button")]
    void DeleteAccount()
    {
        AskToDelete("delete_title", "delete_message", isDeleteFirst: true,
            () => AskToDelete("delete_again_title", "delete_again_message", isDeleteFirst: false, FreshStart.Ask));
    }

    /// <param name="isDeleteFirst">Whether the left button deletes. The second question swaps them, in case the player clicks without reading.</param>
    static void AskToDelete(string title, string message, bool isDeleteFirst, Action agreed)
    {
        PopUpButton delete = new(Texts.Capitals("delete_text"), Agrees: true, Press: agreed), keep = new(Texts.Capitals("keep_text"), ButtonStates.HIGHLIGHTED);
        PopUpController.Instance.ShowMsgPopUp(new(Texts.Of(title), Texts.Of(message))
        {
            Buttons = isDeleteFirst ? [delete, keep] : [keep, delete],
        });
    }
}
