namespace Clankdown.Rules;

/// <summary>The frame data of one state of one robot. Times are seconds of its clip, distances are metres.</summary>
public sealed record AnimationInfo
{
    /// <summary>The state that follows when the clip has ended; None stays.</summary>
    public eCharacterState nextState;

    /// <summary>The clip: "getupback", or "hazmat_lp1" for a robot's own move.</summary>
    public string animName = "";

    /// <summary>How fast the clip plays.</summary>
    public float Speed = 1;

    /// <summary>The blow lands at this time, a single moment in place of active frames; until then it starts up (startup frames).</summary>
    public float hitFrameTime;

    /// <summary>The blow lands up to this distance; a special puts the rival there.</summary>
    public float hitDist;

    /// <summary>From this time on the robot may act; until then it recovers (recovery frames).</summary>
    public float animOverFrameTime;

    /// <summary>Before this time the robot shows no reaction to a hit.</summary>
    public float reactOverFrameTime;

    /// <summary>Knockback: how far the robot slides back when the state begins.</summary>
    public float dashBackDistance;

    public eCharacterState opponentReactionState;

    /// <summary>The rival may act this many frames before its reaction ends: until then it is in hitstun (frame advantage).</summary>
    public int opponentReactionStateAnimOver;

    /// <summary>The same for a rival that guards (blockstun).</summary>
    public int opponentBlockReactionStateAnimOver;
    public float pushBackDistance;
    public float blockReactionPushBackDistance;
}
