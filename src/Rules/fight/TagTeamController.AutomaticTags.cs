namespace Clankdown.Rules;

/// <content>A special rule takes the tag buttons away: the player's team changes automatically, every so many seconds.</content>
public sealed partial class TagTeamController
{
    /// <summary>Whether the rule applies.</summary>
    public bool bAutoTagInTagOut;

    // game seconds: from tag to tag, and since the last one
    public float auto_tag_time_sec, temp_tag_sec;

    void StartAutomaticTags()
    {
        if (GameModifier.InForce(eGameModifiers.PLAYER_TEAM_CANT_TAG_IN_TAG_OUT) is not { } rule)
            return;

        bAutoTagInTagOut = true;
        auto_tag_time_sec = rule.param;
        temp_tag_sec = 0;
        _players.Lock(PLAYER_SWAP_LOCK_SEC);
    }

    void AutoTagInTagOut()
    {
        temp_tag_sec += Clock.Game.Step;
        if (temp_tag_sec < auto_tag_time_sec || !MayPlayerTag() || !IsIdle(RobotType.PLAYER))
            return;

        SwapRobot(RobotType.PLAYER, GetNextPlayerIndex(), eCharacterState.GetOut);
        View.TagItself();
        temp_tag_sec = 0;
    }
}
