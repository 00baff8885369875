namespace Clankdown.Game;

/// <summary>A screen of the menu or of the fight: the component on the root node of its layout.</summary>
public abstract class BaseScreen : Component, IScreen
{
    /// <summary>The menu's navigator. In a fight there is none, and no screen that needs it.</summary>
    protected MainMenuContoller m_MainMenuController => Node.Above<MainMenuContoller>()!;

    /// <summary>What the menu shows around this page.</summary>
    public virtual MenuParts Around => MenuParts.Usual;

    /// <summary>Whether the way back leads to this page. Not if it shows something only once.</summary>
    public virtual bool MayReturn => true;

    /// <summary>Shows and fills the screen.</summary>
    public virtual void ShowScreen() => Node.On = true;

    /// <summary>Shows what the navigator remembers of the page. Only a <see cref="BaseScreen{T}"/> has a use for it.</summary>
    public virtual void ShowScreen(object? obj) => ShowScreen();

    public virtual void HideScreen() => Node.On = false;

    /// <summary>The back button: goes back to the previous screen, or to <see cref="PageBefore"/> if there is none.</summary>
    public virtual void BackButtonPressed()
    {
        if (m_MainMenuController is { } menu && !menu.PopScreen())
            menu.StartAt(PageBefore);
    }

    /// <summary>Escape, if nothing in front of the screen has handled it: closes what is open on the screen. If nothing is, it goes back.</summary>
    public virtual void DeviceBackKeyPressed()
    {
        MenuSounds.PlayTap();
        Action answer = Dismiss ?? BackButtonPressed;
        answer();
    }

    /// <summary>Where the back button leads after a fight, for example, which leaves nothing to go back to.</summary>
    protected virtual Type PageBefore => typeof(LandingScreen);

    /// <summary>Closes the panel in front, or turns a card to its front again; null if there is nothing to dismiss.</summary>
    protected virtual Action? Dismiss => null;
}

/// <summary>A page that can show several things, such as any robot. Others open it with its method <c>Open</c>.</summary>
public abstract class BaseScreen<T> : BaseScreen
{
    /// <summary>What the page shows if it is not told: the same each time, or the last thing again.</summary>
    protected abstract T Usual { get; }

    /// <summary>Shows the page, and fills it with this.</summary>
    public virtual void ShowScreen(T thing) => base.ShowScreen();

    public sealed override void ShowScreen() => ShowScreen(Usual);

    /// <summary>For the navigator, which remembers what each page has shown.</summary>
    public sealed override void ShowScreen(object? obj) => ShowScreen(obj is T thing ? thing : Usual);
}
