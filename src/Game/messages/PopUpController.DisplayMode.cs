namespace Clankdown.Game;

public partial class PopUpController
{
    /// <summary>Which of its forms the pop-up shows.</summary>
    public enum DisplayMode
    {
        NONE,
        SHOW_POPUP,
        SHOW_SPUPGRADEPOPUP,
        SHOW_PURCHASEPOPUP,
    }
}
