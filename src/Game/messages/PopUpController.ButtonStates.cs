namespace Clankdown.Game;

public partial class PopUpController
{
    /// <summary>How a pop-up button looks.</summary>
    public enum ButtonStates
    {
        NORMAL,
        HIGHLIGHTED,
    }
}
