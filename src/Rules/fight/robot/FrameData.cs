using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>Parses the frame data: one table for what all robots do alike, one for each robot's own moves.</summary>
static class FrameData
{
    /// <summary>Frames per second in all clips and tables.</summary>
    public const float FramesPerSecond = 30;

    const string CommonFile = "anim_frame/framedata.txt";
    const string OwnFile = "anim_frame/unique_framedata_";
    const float LockSecondsPerFrame = 0.033f;       // a little less than a frame, so that the first frame after the lock is free
    const float MediumReach = 0.22f;
    const float LongReach = 0.36f;

    public static void ReadCommon(AnimationInfo?[] rows, RobotHitReachType reach)
    {
        foreach (TableRow row in GameTable.Open(CommonFile).Rows())
            if (row.Enum(0, "state", out eCharacterState state) & Read(row, Gain(reach), out AnimationInfo info))
            {
                info.animName = state.Word();
                rows[(int)state] = info;
            }
        for (eCharacterState state = GetUpBack; state <= FallChestReaction; state++)
            FillGap(rows, state, state.Word());
    }

    /// <summary>The robot's own moves, by the names of their clips.</summary>
    public static void ReadOwn(AnimationInfo?[] rows, IEnumerable<TableRow> table, Dictionary<eCharacterState, string> names, RobotHitReachType reach)
    {
        foreach (TableRow row in table)
        {
            if (Find(names, row[0]) is not { } state)
                continue;

            bool isGood = Read(row, Gain(reach), out AnimationInfo info)
                & ReadImpact(row, info)
                & row.Float(16, "guarded push", out info.blockReactionPushBackDistance);
            if (!isGood)
                continue;

            info.animName = names[state];
            rows[(int)state] = info;
        }
        foreach ((eCharacterState state, string name) in names)
            FillGap(rows, state, name);
    }

    /// <summary>How a robot takes the specials of this rival. A state without a line keeps the row for the rival before.</summary>
    public static void ReadReactions(AnimationInfo?[] rows, IEnumerable<TableRow> table, Dictionary<eCharacterState, string> names)
    {
        foreach (TableRow row in table)
            if (Find(names, row[0]) is { } state && Read(row, 0, out AnimationInfo info) & ReadImpact(row, info))
            {
                info.animName = names[state];
                rows[(int)state] = info;
            }
    }

    /// <summary>A state whose line is missing or wrong only leads back to the stance: the fight must go on.</summary>
    static void FillGap(AnimationInfo?[] rows, eCharacterState state, string name) =>
        rows[(int)state] ??= new AnimationInfo { animName = name, nextState = Stays(state) ? None : Stance };

    static bool Stays(eCharacterState state) =>
        state is Stance or Win or UpperBlock or CorpseBack or CorpseChest;

    /// <summary>A robot's own table: its moves, and what its specials do to others.</summary>
    public static TableRow[] Open(string robot) => [.. GameTable.Open(OwnFile + robot + ".txt").Rows()];

    /// <summary>How many metres farther a robot strikes than one of short reach.</summary>
    public static float Gain(RobotHitReachType reach) => reach switch
    {
        RobotHitReachType.Medium => MediumReach,
        RobotHitReachType.Long => LongReach,
        _ => 0,
    };

    static eCharacterState? Find(Dictionary<eCharacterState, string> names, string name)
    {
        foreach ((eCharacterState state, string known) in names)
            if (known.Equals(name, StringComparison.OrdinalIgnoreCase))
                return state;
        return null;
    }

    static bool Read(TableRow row, float reach, out AnimationInfo info)
    {
        info = new AnimationInfo();
        bool isGood = row.Enum(1, "next state", out info.nextState)
            & row.Float(2, "hit range", out info.hitRange)
            & row.Int(3, "hit frame", out int hitFrame)
            & row.Float(4, "hit distance", out info.hitDist)
            & row.Int(5, "ready frame", out int readyFrame)
            & row.Int(6, "lock frames", out info.reactOverFrame)
            & row.Float(7, "slide", out info.dashBackDistance);
        if (!isGood)
            return false;

        info.hitFrameTime = hitFrame / FramesPerSecond;
        info.animOverFrameTime = readyFrame / FramesPerSecond;
        info.reactOverFrameTime = info.reactOverFrame * LockSecondsPerFrame;
        info.hitRange += info.hitRange > 0 ? reach : 0;
        info.hitDist += info.hitDist > 0 ? reach : 0;
        return true;
    }

    /// <summary>What a blow or a special does to the rival.</summary>
    static bool ReadImpact(TableRow row, AnimationInfo info) =>
        row.Float(9, "push", out info.pushBackDistance)
        & row.Enum(10, "reaction", out info.opponentReactionState)
        & row.Int(11, "reaction advantage", out info.opponentReactionStateAnimOver)
        & row.Enum(12, "guarded reaction", out info.opponentBlockReactionState)
        & row.Int(13, "guarded advantage", out info.opponentBlockReactionStateAnimOver)
        & row.Enum(14, "countered reaction", out info.oppoentCounterBlockReactionState)
        & row.Int(15, "countered advantage", out info.oppoentCounterBlockReactionStateAnimOver);
}
