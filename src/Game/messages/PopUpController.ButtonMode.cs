/*
 * Lists the keys by which ButtonSetup looks up the button nodes to switch on for a message.
 */
namespace Clankdown.Game;

public partial class PopUpController
{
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
}
