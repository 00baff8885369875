using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Game;

/// <summary>A flat picture behind the menu for scenes without a place to show: dimmer behind cards, with a foot under lists.</summary>
public sealed partial class BackgroundScreen : BaseScreen, IScreen
{
    Node? fadebg, m_bgfooter1, m_bgfooter2;

    public override void GetAllHandler()
    {
        fadebg = m_Center.Find("Background/fadebg");
        m_bgfooter1 = m_Bottom.Find("bgfooter1");
        m_bgfooter2 = m_Bottom.Find("bgfooter2");
    }

    public override void ShowScreen(object? obj, int index, int subIndex)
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
}
