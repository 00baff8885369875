using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>The robot's frame data.</content>
public sealed partial class AnimationController
{
    const float KnockOutSpeed = 0.3f;       // the sound last_heartbeat is as long as the fall that this makes

    /// <summary>The frame data of each clip, indexed by state.</summary>
    public AnimationInfo?[] animInfoList = new AnimationInfo?[(int)Last];

    /// <summary>From this time of the state's clip on the robot may act again. A hit can leave it less time than its frame data say, or more.</summary>
    public float ReadyTime { get; internal set; }

    /// <summary>The current speed of the state's clip.</summary>
    public float CurrentAnimSpeed { get => animState?.Speed ?? 0; set => animState?.Speed = value; }

    /// <summary>The normal speed of the state's clip.</summary>
    public float DefaultAnimSpeed => Phase == RobotPhase.Falling ? KnockOutSpeed : robotConfiguration.SpeedOf(Row.SpeedKey);

    internal AnimationInfo Row => RowOf(state);

    internal AnimationInfo RowOf(eCharacterState state) =>
        animInfoList[(int)state] ?? throw new InvalidOperationException($"{Node.Name} has no frame data for {state}");

    public bool IsReadyToReactState() => animState == null || animState.Time >= Row.reactOverFrameTime;

    /// <summary>Loads the frame data of all clips.</summary>
    public void AnimationInfoLoader()
    {
        FrameData.ReadCommon(animInfoList, Card.HitReach);
        UniqueAnimInfoLoader();
    }

    public void UniqueAnimInfoLoader() =>
        FrameData.ReadOwn(animInfoList, robotConfiguration.FrameTable, robotConfiguration.UniqueAnimNames, Card.HitReach);

    /// <summary>Loads how the robot takes the specials of this rival.</summary>
    public void PrepareFor(RobotConfig rival)
    {
        robotConfiguration.LoadUniqueReactionInfo(rival);
        FrameData.ReadReactions(animInfoList, rival.FrameTable, robotConfiguration.UniqueReactionNames);
    }

    /// <summary>The time of a clip, some frames before its end.</summary>
    internal float TimeBeforeEnd(eCharacterState of, int framesBeforeEnd) =>
        (Player[animInfoList[(int)of]?.animName ?? ""]?.Length ?? 0) - framesBeforeEnd / FrameData.FramesPerSecond;
}
