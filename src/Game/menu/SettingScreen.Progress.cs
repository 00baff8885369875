using static Clankdown.Game.PopUpController;

namespace Clankdown.Game;

/// <content>Deletes all progress, after two questions.</content>
public sealed partial class SettingScreen
{
    [Press("7_deleteaccount_button")]
    void DeleteAccount()
    {
        AskToDelete("delete_title", "delete_message", ButtonType.LEFT,
            () => AskToDelete("delete_again_title", "delete_again_message", ButtonType.RIGHT, FreshStart.Ask));
    }

    /// <param name="deletes">Which button deletes. The second question swaps them, in case the player clicks without reading.</param>
    static void AskToDelete(string title, string message, ButtonType deletes, Action agreed)
    {
        PopUpButton delete = new(Texts.Capitals("delete_text"), Agrees: true), keep = new(Texts.Capitals("keep_text"), ButtonStates.HIGHLIGHTED);
        PopUpController.Instance.ShowMsgPopUp(new(Texts.Of(title), Texts.Of(message))
        {
            Buttons = deletes == ButtonType.LEFT ? [delete, keep] : [keep, delete],
            Answer = (pressed, _) =>
            {
                if (pressed == deletes)
                    agreed();
            },
        });
    }
}
