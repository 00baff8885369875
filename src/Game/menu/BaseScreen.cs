using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// A screen of the menu or of the fight: the component on the root node of its layout. It knows its nine anchors and, in the menu, its navigator.
/// A menu screen is written as "class ShopScreen : BaseScreen, IScreen".
/// </summary>
public abstract partial class BaseScreen : Component
{
    const float NotchShape = 2, NotchDelay = 0.1f;
    internal const float NotchWidth = 88;

    float _shift;

    // the sides of the layout; small ones have not all of them
    protected Node m_Topleft { get; set; } = null!;
    protected Node m_Top { get; private set; } = null!;
    protected Node m_TopRight { get; set; } = null!;
    protected Node m_Left { get; private set; } = null!;
    protected Node m_Center { get; private set; } = null!;
    protected Node m_Right { get; private set; } = null!;
    protected Node m_BottomLeft { get; set; } = null!;
    protected Node m_Bottom { get; private set; } = null!;
    protected Node m_BottomRight { get; set; } = null!;

    /// <summary>A window so wide that its sides may be covered.</summary>
    public static bool HasNotch => App.Current.Host.Window is { Y: > 0 } window && window.X / window.Y > NotchShape;

    /// <summary>How far the window's sides are brought inward.</summary>
    internal static float NotchShift => HasNotch ? NotchWidth : 0;

    /// <summary>The menu's navigator. In a fight there is none, and no screen that needs it.</summary>
    protected MainMenuContoller m_MainMenuController { get; private set; } = null!;

    /// <summary>Finds the widgets. Called once, even while the screen is off.</summary>
    public virtual void GetAllHandler() { }

    public virtual void ShowScreen(object? obj, int index, int subIndex) => Node.On = true;

    public virtual void HideScreen() => Node.On = false;

    public virtual void HidePanel() { }

    public int GetIndex() => Places.GetValueOrDefault(GetType()).Index;

    public int GetSubIndex() => Places.GetValueOrDefault(GetType()).SubIndex;

    /// <summary>Leads back to where the player came from; if that is unknown, to the first page.</summary>
    public virtual void BackButtonPressed()
    {
        PlayTap();
        if (m_MainMenuController is { } menu && !menu.PopScreen())
            menu.ShowLanding();
    }

    /// <summary>Escape dismisses what is open on the screen first. Only then it leads back.</summary>
    public virtual void DeviceBackKeyPressed() => (Dismiss ?? BackButtonPressed)();

    /// <summary>Closes the panel in front, or turns a card to its front again; null if there is nothing to dismiss.</summary>
    protected virtual Action? Dismiss => null;

    protected sealed override void OnCreate()
    {
        m_MainMenuController = Node.Above<MainMenuContoller>()!;
        m_Topleft = Node.Find("TopLeft")!;
        m_Top = Node.Find("Top")!;
        m_TopRight = Node.Find("TopRight")!;
        m_Left = Node.Find("Left")!;
        m_Center = Node.Find("Center")!;
        m_Right = Node.Find("Right")!;
        m_BottomLeft = Node.Find("BottomLeft")!;
        m_Bottom = Node.Find("Bottom")!;
        m_BottomRight = Node.Find("BottomRight")!;
        GetAllHandler();
        After(NotchDelay, UpdateforIphoneX);
    }

    /// <summary>Tells a screen where it was shown last; 0 leaves it as it was.</summary>
    protected void RememberPlace(int index, int subIndex) =>
        Places[GetType()] = (index != 0 ? index : GetIndex(), subIndex != 0 ? subIndex : GetSubIndex());

    /// <summary>The sound that every button of the menu makes.</summary>
    internal static void PlayTap() => Globals.PlayMenuSound(eSoundName.X5_sfx_button_tap);

    /// <summary>Clicks for controls that make no sound of their own, so that no press is silent.</summary>
    public static void Answer(Node pressed)
    {
        if (!Sounds.HasBegun)
            PlayTap();
    }

    /// <summary>Sets the volume, and clicks at each tenth so that the player hears it.</summary>
    protected static void SetEffectsVolume(float volume)
    {
        bool isNext = (int)(volume * 10) != (int)(Globals.EventSound * 10);
        SettingData.SetEffectsVolume(volume);
        if (isNext)
            PlayTap();
    }

    /// <summary>Brings the sides inward on very wide windows; on others they stand where the layout puts them.</summary>
    internal void UpdateforIphoneX()
    {
        float shift = NotchShift;
        float way = shift - _shift;
        _shift = shift;
        foreach (Node? side in (ReadOnlySpan<Node?>)[m_Left, m_Topleft, m_BottomLeft, m_Right, m_TopRight, m_BottomRight])
            side?.Position -= Vector3.UnitX * (way * (side.Get<Anchor>()?.Side.X ?? 0));
    }

    static Dictionary<Type, (int Index, int SubIndex)> Places => App.State<Memory>().Places;

    sealed class Memory
    {
        public readonly Dictionary<Type, (int Index, int SubIndex)> Places = [];
    }
}
