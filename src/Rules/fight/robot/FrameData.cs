using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>The frame data of all fighting styles: styles.csv. It does not change while the game runs.</summary>
public sealed class FrameData
{
    /// <summary>The rows of moves that all robots make alike.</summary>
    const string Common = "common";

    /// <summary>Frames per second in all clips and tables.</summary>
    public const float FramesPerSecond = 30;

    public const float LockSecondsPerFrame = 0.033f;       // a little less than a frame, so that the first frame after the lock is free
    const float MediumReach = 0.22f;
    const float LongReach = 0.36f;

    readonly Dictionary<(string Style, eCharacterState State), AnimationInfo> _rows = [];

    public FrameData()
    {
        foreach (Row row in Table.Rows("styles"))
            if (row.Text("style", out string style) & row.Enum("state", out eCharacterState state) & Read(row, out AnimationInfo info))
                _rows[(style, state)] = info;
    }

    public static FrameData Instance => App.State<FrameData>();

    /// <summary>The frame data of a robot's move. One whose row is missing or wrong only leads back to the stance: the fight must go on.</summary>
    public AnimationInfo Of(RobotConfig robot, eCharacterState state)
    {
        bool staysThere = state is Stance or Win or UpperBlock || state.IsCorpse() || state.IsGetOut();
        AnimationInfo row = Of(robot.Style, state) ?? new() { nextState = staysThere ? None : Stance };
        float reach = row.hitDist > 0 ? Gain(robot.m_objRobotInfo.Info.Reach) : 0;
        return row with { animName = robot.ClipOf(state), hitDist = row.hitDist + reach };
    }

    /// <summary>The same for all robots of a style; null if there is no such row.</summary>
    public AnimationInfo? Of(string style, eCharacterState state) => _rows.GetValueOrDefault((state.IsCommon() ? Common : style, state));

    /// <summary>How many metres farther a robot strikes than one of short reach.</summary>
    public static float Gain(RobotHitReachType reach) => reach switch
    {
        RobotHitReachType.Medium => MediumReach,
        RobotHitReachType.Long => LongReach,
        _ => 0,
    };

    static bool Read(Row row, out AnimationInfo info)
    {
        info = new AnimationInfo();
        bool isGood = row.Positive("speed", out info.Speed, otherwise: 1)
            & row.Enum("next", out info.nextState)
            & row.Int("hit_frame", out int hitFrame)
            & row.Float("hit_dist", out info.hitDist)
            & row.Int("ready_frame", out int readyFrame)
            & row.Int("lock_frames", out int lockFrames)
            & row.Float("slide", out info.dashBackDistance)
            & row.Float("push_back", out info.pushBackDistance)
            & row.Enum("reaction", out info.opponentReactionState)
            & row.Int("reaction_adv", out info.opponentReactionStateAnimOver)
            & row.Int("block_adv", out info.opponentBlockReactionStateAnimOver)
            & row.Float("block_push_back", out info.blockReactionPushBackDistance);
        info.hitFrameTime = hitFrame / FramesPerSecond;
        info.animOverFrameTime = readyFrame / FramesPerSecond;
        info.reactOverFrameTime = lockFrames * LockSecondsPerFrame;
        return isGood;
    }
}
