using Clankdown.Art;

namespace Clankdown.Compatibility;

/// <summary>The older files of frame data: one for what all robots do alike, one for the moves of each robot. The game reads styles.csv in their place, and ships these files for others.</summary>
public static class FrameFiles
{
    const string CommonFile = "anim_frame/framedata.txt";

    extension(AnimationInfo it)
    {
        /// <summary>A column of the files that the ring never used: <see cref="AnimationInfo.hitDist"/> decides.</summary>
        public float hitRange { get => Attached.Get(it, it.hitDist); set => Attached.Set(it, value); }
        public int reactOverFrame => (int)MathF.Round(it.reactOverFrameTime / FrameData.LockSecondsPerFrame);

        // all blows meet a guard or a shield alike, and specials meet neither
        public eCharacterState opponentBlockReactionState => it.opponentReactionState.IsHitReaction() ? eCharacterState.UpperBlockReaction : eCharacterState.None;
        public eCharacterState oppoentCounterBlockReactionState => it.opponentReactionState.IsHitReaction() ? eCharacterState.CounterBlock : eCharacterState.None;
        public int oppoentCounterBlockReactionStateAnimOver => 0;
    }

    extension(AnimationController robot)
    {
        /// <summary>Makes the robot go by the files. What they do not say stays as it is.</summary>
        public void ReadFrameFiles()
        {
            float reach = FrameData.Gain(robot.Card.Info.Reach);
            foreach (TableRow row in GameTable.Open(CommonFile).Rows())
                if (row.Enum(0, "state", out eCharacterState state) & Read(row, reach, out AnimationInfo info))
                    robot.Take(state, state.Word(), info);
            foreach (TableRow row in RowsOf(robot.robotConfiguration))
                if (Find(robot.robotConfiguration.UniqueAnimNames, row[0]) is { } state && Read(row, reach, out AnimationInfo info)
                    & ReadImpact(row, info) & row.Float(16, "guarded push", out info.blockReactionPushBackDistance))
                    robot.Take(state, robot.robotConfiguration.UniqueAnimNames[state], info);
        }

        /// <summary>The same for the specials of its rival.</summary>
        public void ReadFrameFileOf(RobotConfig rival)
        {
            foreach (TableRow row in RowsOf(rival))
                if (Find(robot.robotConfiguration.UniqueReactionNames, row[0]) is { } state && Read(row, 0, out AnimationInfo info) & ReadImpact(row, info))
                    robot.Take(state, robot.robotConfiguration.UniqueReactionNames[state], info);
        }

        void Take(eCharacterState state, string clip, AnimationInfo info)
        {
            info.animName = clip;
            info.Speed = robot.animInfoList[(int)state]?.Speed ?? 1;
            robot.animInfoList[(int)state] = info;
        }
    }

    static IEnumerable<TableRow> RowsOf(RobotConfig robot) => GameTable.Open($"anim_frame/unique_framedata_{robot.m_objRobotInfo.m_strRobotName}.txt").Rows();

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
            & row.Float(2, "hit range", out float hitRange)
            & row.Int(3, "hit frame", out int hitFrame)
            & row.Float(4, "hit distance", out info.hitDist)
            & row.Int(5, "ready frame", out int readyFrame)
            & row.Int(6, "lock frames", out int lockFrames)
            & row.Float(7, "slide", out info.dashBackDistance);
        if (!isGood)
            return false;

        info.hitFrameTime = hitFrame / FrameData.FramesPerSecond;
        info.animOverFrameTime = readyFrame / FrameData.FramesPerSecond;
        info.reactOverFrameTime = lockFrames * FrameData.LockSecondsPerFrame;
        info.hitRange = hitRange > 0 ? hitRange + reach : hitRange;
        info.hitDist += info.hitDist > 0 ? reach : 0;
        return true;
    }

    /// <summary>What a blow or a special does to the rival.</summary>
    static bool ReadImpact(TableRow row, AnimationInfo info) =>
        row.Float(9, "push", out info.pushBackDistance)
        & row.Enum(10, "reaction", out info.opponentReactionState)
        & row.Int(11, "reaction advantage", out info.opponentReactionStateAnimOver)
        & row.Int(13, "guarded advantage", out info.opponentBlockReactionStateAnimOver);

    /// <summary>The files as the game has read its tables.</summary>
    internal static IEnumerable<MadeFile> Make()
    {
        yield return new(CommonFile,
            [MadeFile.Note("styles"), .. Of(StyleTable.Common).Select(r => Timing(r, r["state"]))]);
        foreach (Row robot in Table.Rows("roster"))
            yield return new($"anim_frame/unique_framedata_{robot["id"]}.txt",
                [MadeFile.Note("styles"), .. Of(robot["style"]).Select(r => $"{Timing(r, $"{robot["id"]}_{r["state"]}")},{Effect(r)}")]);
    }

    static IEnumerable<Row> Of(string style) => Table.Rows("styles").Where(r => r["style"] == style);

    static string Timing(Row row, string name) =>
        $"{name},{row["next"]},{row["hit_dist"]},{row["hit_frame"]},{row["hit_dist"]},{row["ready_frame"]},{row["lock_frames"]},{row["slide"]},False";

    /// <summary>What a blow does to a rival, to one that guards, and to one with a shield.</summary>
    static string Effect(Row row)
    {
        bool isBlow = row.Enum("state", out eCharacterState state) && state.IsBlow();
        return string.Join(',', row["push_back"], row["reaction"], row["reaction_adv"],
            isBlow ? eCharacterState.UpperBlockReaction : eCharacterState.None, row["block_adv"],
            isBlow ? eCharacterState.CounterBlock : eCharacterState.None, 0, row["block_push_back"]);
    }
}
