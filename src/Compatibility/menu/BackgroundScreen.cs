using System.Numerics;
using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Compatibility;

/// <summary>A flat picture behind the menu for scenes without a place to show: dimmer behind cards, with a foot under lists.</summary>
public sealed class BackgroundScreen : BaseScreen, IScreen
{
    /// <summary>The nine works, from the first on: a picture in two halves, and what colours all behind it.</summary>
    static readonly (string Picture, Vector4 Tint)[] Tiers =
    [
        ("bg01", new(0.0901f, 0.0745f, 0.0509f, 1)),
        ("bg02", new(0.0784f, 0.0117f, 0.098f, 1)),
        ("bg03", new(0.0588f, 0.0431f, 0.0235f, 1)),
        ("bg04", new(0.0274f, 0.0549f, 0.0784f, 1)),
        ("bg05", new(0.0941f, 0.0549f, 0.0588f, 1)),
        ("bg06", new(0.0823f, 0.0509f, 0.0392f, 1)),
        ("bg07", new(0.1137f, 0.0392f, 0.0509f, 1)),
        ("bg08", new(0.0352f, 0.0156f, 0.0274f, 1)),
        ("bg09", new(0.0666f, 0.0666f, 0.0627f, 1)),
    ];

    Node? fadebg, m_bgfooter1, m_bgfooter2;
    Sprite? m_backbgrect, m_bgolay, m_topbg1, m_topbg2;

    public override void GetAllHandler()
    {
        fadebg = m_Center.Find("Background/fadebg");
        m_backbgrect = m_Center.Find("Background/backbgrect")?.Get<Sprite>();
        m_bgolay = m_Center.Find("Background/bgolay")?.Get<Sprite>();
        m_topbg1 = m_Topleft.Find("bg1")?.Get<Sprite>();
        m_topbg2 = m_Topleft.Find("bg2")?.Get<Sprite>();
        m_bgfooter1 = m_Bottom.Find("bgfooter1");
        m_bgfooter2 = m_Bottom.Find("bgfooter2");
    }

    public override void ShowScreen(object? obj)
    {
        Node.On = true;
        Node.Get<TweenAlpha>()?.Replay();
        (NavigationState fade, NavigationState? footer) = LookBehind(m_MainMenuController.CurrentScreenName);
        SetFadeBackGround(fade);
        if (footer is { } foot)
            SetFooter(foot);
    }

    public override void BackButtonPressed() { }

    public void SetFadeBackGround(NavigationState state) => fadebg?.On = state == NavigationState.SHOW;

    public void SetFooter(NavigationState state)
    {
        m_bgfooter1?.On = state == NavigationState.SHOW;
        m_bgfooter2?.On = state == NavigationState.SHOW;
    }

    /// <summary>Dresses it for one of the works. Any other number leaves the picture and takes the colour away.</summary>
    public void UpdateBackground(int tier)
    {
        if (tier is 9 or -1)
            Log.Error("#### INVALID_INDEX IN BACKGROUND SCREEN #### -1");
        (string picture, Vector4 tint) = Tiers.ElementAtOrDefault(tier) is { Picture: not null } works ? works : (m_topbg1?.Name ?? "", Vector4.One);
        m_topbg1?.Name = picture;
        m_topbg2?.Name = picture;
        m_backbgrect?.Color = tint;
        m_bgolay?.Color = tint;
    }

    /// <summary>Without an answer for the feet they stay as they are.</summary>
    static (NavigationState Fade, NavigationState? Footer) LookBehind(string screen) => screen switch
    {
        UPGRADE_CARD_SCREEN or FREE_COINS_SCREEN or EDIT_BUFF_SCREEN or ENERGY_BUY_SCREEN or OWN_ROBOT_SYNERGY_SCREEN or ACHIEVEMENT_SCREEN
            or FREE_ENERY_SCREEN or EDIT_TEAM_SCREEN or ACHIEVEMENT_UNLOCK_SCREEN => (NavigationState.SHOW, NavigationState.HIDE),
        SYNERGY_SCREEN or SHOP_SCREEN => (NavigationState.SHOW, NavigationState.SHOW),
        RECHARGE_ROBOT_SCREEN or NEWS_FEED_SYSTEM_SCREEN or SMART_SYSTEM_SCREEN or DECK_SCREEN or BOOST_SUPPORT_CARD_SCREEN => (NavigationState.SHOW, null),
        LADDER_SELECTION_SCREEN => (NavigationState.HIDE, NavigationState.SHOW),
        TIER_SELECTION_SCREEN or COINS_BUY_SCREEN or PREFIGHT_SCREEN => (NavigationState.HIDE, NavigationState.HIDE),
        _ => (NavigationState.HIDE, null),
    };

    /// <summary>Whether the background shows.</summary>
    public enum NavigationState
    {
        HIDE,
        SHOW,
    }
}
