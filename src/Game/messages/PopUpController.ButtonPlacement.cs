namespace Clankdown.Game;

public partial class PopUpController
{
    /// <summary>The size of the pop-up, which places its buttons.</summary>
    public enum ButtonPlacement
    {
        NONE,
        SMALL_POPUP,
        BIG_POPUP,
        SYNERGY_POPUP,
    }
}
