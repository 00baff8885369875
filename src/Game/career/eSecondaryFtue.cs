namespace Clankdown.Game;

/// <summary>The hint that the prefight screen is giving.</summary>
public enum eSecondaryFtue
{
    NONE,
    OPP_SYNERGY_ALERT,
    OPP_POWER_CARD_ALERT,
    OPP_BOOST_ALERT,
    OPP_PLAYER_SYNERGY_ALERT,
}
