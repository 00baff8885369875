namespace Clankdown.Compatibility;

/// <summary>What the arena's music plays.</summary>
public enum eMusicStates
{
    NONE = -1,
    STATE_INTRO,
    STATE_ACTION,
    STATE_WIN,
    STATE_LOSE,
}
