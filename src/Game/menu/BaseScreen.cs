using System.Numerics;

namespace Clankdown.Game;

/// <summary>A screen of the menu or of the fight: the component on the root node of its layout. It knows its nine anchors and, in the menu, its navigator.</summary>
public abstract class BaseScreen : Component, IScreen
{
    const float NotchShape = 2, NotchDelay = 0.1f;
    internal const float NotchWidth = 88;

    float _shift;

    // the anchors of the layout; small layouts do not have all of them
    protected Node m_Topleft { get => field ??= Node.Find("TopLeft")!; set; }
    protected Node m_Top => field ??= Node.Find("Top")!;
    protected Node m_TopRight { get => field ??= Node.Find("TopRight")!; set; }
    protected Node m_Left => field ??= Node.Find("Left")!;
    protected Node m_Center => field ??= Node.Find("Center")!;
    protected Node m_Right => field ??= Node.Find("Right")!;
    protected Node m_BottomLeft { get => field ??= Node.Find("BottomLeft")!; set; }
    protected Node m_Bottom => field ??= Node.Find("Bottom")!;
    protected Node m_BottomRight { get => field ??= Node.Find("BottomRight")!; set; }

    /// <summary>Whether the window is so wide that its sides may be covered.</summary>
    public static bool HasNotch => App.Current.Host.Window is { Y: > 0 } window && window.X / window.Y > NotchShape;

    /// <summary>How far the left and right anchors are moved inward.</summary>
    internal static float NotchShift => HasNotch ? NotchWidth : 0;

    /// <summary>The menu's navigator. In a fight there is none, and no screen that needs it.</summary>
    protected MainMenuContoller m_MainMenuController => field ??= Node.Above<MainMenuContoller>()!;

    /// <summary>What the menu shows around this page.</summary>
    public virtual MenuParts Around => MenuParts.Usual;

    /// <summary>Prepares the widgets. Called once, even while the screen is off.</summary>
    public virtual void GetAllHandler() { }

    /// <summary>Shows and fills the screen.</summary>
    public virtual void ShowScreen() => Node.On = true;

    /// <summary>Shows what the navigator remembers of the page. Only a <see cref="BaseScreen{T}"/> has a use for it.</summary>
    public virtual void ShowScreen(object? obj) => ShowScreen();

    public virtual void HideScreen() => Node.On = false;

    /// <summary>Closes a panel that lies over the screen, because something else needs the room.</summary>
    public virtual void HidePanel() { }

    /// <summary>The back button: goes back to the previous screen, or to <see cref="PageBefore"/> if there is none.</summary>
    public virtual void BackButtonPressed()
    {
        if (m_MainMenuController is { } menu && !menu.PopScreen())
            menu.Open(PageBefore, updateList: false);
    }

    /// <summary>Escape, if nothing in front of the screen has handled it: closes what is open on the screen. If nothing is, it goes back.</summary>
    public virtual void DeviceBackKeyPressed()
    {
        PlayTap();
        Action answer = Dismiss ?? BackButtonPressed;
        answer();
    }

    /// <summary>Where the back button leads after a fight, for example, which leaves nothing to go back to.</summary>
    protected virtual Type PageBefore => typeof(LandingScreen);

    /// <summary>Closes the panel in front, or turns a card to its front again; null if there is nothing to dismiss.</summary>
    protected virtual Action? Dismiss => null;

    protected sealed override void OnCreate()
    {
        GetAllHandler();
        After(NotchDelay, UpdateforIphoneX);
    }

    /// <summary>The sound of a press. Buttons make it by themselves, see <see cref="Answer"/>.</summary>
    internal static void PlayTap() => MenuSounds.Play(eSoundName.X5_sfx_button_tap);

    /// <summary>Called after every press: clicks, unless it has made another sound.</summary>
    public static void Answer(Node pressed)
    {
        if (!Sounds.HasBegun)
            PlayTap();
    }

    /// <summary>Moves the left and right anchors inward in very wide windows, and back in others.</summary>
    internal void UpdateforIphoneX()
    {
        float shift = NotchShift;
        float way = shift - _shift;
        _shift = shift;
        foreach (Node? side in (ReadOnlySpan<Node?>)[m_Left, m_Topleft, m_BottomLeft, m_Right, m_TopRight, m_BottomRight])
            side?.Position -= Vector3.UnitX * (way * (side.Get<Anchor>()?.Side.X ?? 0));
    }
}

/// <summary>A page that can show several things, such as any robot. Others open it with its method <c>Open</c>.</summary>
public abstract class BaseScreen<T> : BaseScreen
{
    /// <summary>Shows the page with this. Without it, <see cref="BaseScreen.ShowScreen()"/> shows the usual thing, or the last one.</summary>
    public abstract void ShowScreen(T thing);

    /// <summary>For the navigator, which remembers what each page has shown.</summary>
    public sealed override void ShowScreen(object? obj)
    {
        if (obj is T thing)
            ShowScreen(thing);
        else
            ShowScreen();
    }
}
