namespace Clankdown.Game;

/// <content>Short ways to single screens, for other parts of the game.</content>
public sealed partial class MainMenuContoller
{
    public void UpdateStoreBtnCTA(bool isShown) => obj_UserDataScreen.UpdateStoreBtnCTA(isShown);

    public void HideUserDataBar() => obj_UserDataScreen.HideScreen();

    /// <summary>The backdrop takes the works being played from the saved game; there is nothing to do.</summary>
    public void UpdateMenuBg(int tier) { }

    /// <summary>Sparkles are drawn over the menu, or over the pop-up in front of it.</summary>
    public void HandleVFXCamera(bool isMenu)
    {
        Node.Find("2D UI/VFXCamera")?.On = isMenu;
        Node.Find("2D UI/VFXPopupCamera")?.On = !isMenu;
    }
}
