namespace Clankdown.Game;

public partial class PopUpController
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
}
