using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>The robot's own copy of the frame data. Blows that land change rows in it.</content>
public sealed partial class AnimationController
{
    const float KnockOutSpeed = 0.3f;       // the sound last_heartbeat is as long as the fall that this makes

    /// <summary>The frame data of each clip, indexed by state.</summary>
    public AnimationInfo?[] animInfoList = new AnimationInfo?[(int)Last];

    public RobotHitReachType HitReachType { get; set; }

    /// <summary>The current speed of the state's clip.</summary>
    public float CurrentAnimSpeed { get => animState?.Speed ?? 0; set => animState?.Speed = value; }

    /// <summary>The normal speed of the state's clip.</summary>
    public float DefaultAnimSpeed => Phase == RobotPhase.Falling ? KnockOutSpeed : robotConfiguration.SpeedOf(Row.SpeedKey);

    internal AnimationInfo Row => RowOf(state);

    internal AnimationInfo RowOf(eCharacterState state) =>
        animInfoList[(int)state] ?? throw new InvalidOperationException($"{Node.Name} has no frame data for {state}");

    public bool IsReadyToReactState() => animState == null || animState.Time >= Row.reactOverFrameTime;

    /// <summary>Loads the frame data of all clips. The robot's model and reach have to be known.</summary>
    public void AnimationInfoLoader()
    {
        FrameData.ReadCommon(animInfoList, HitReachType);
        UniqueAnimInfoLoader();
    }

    public void UniqueAnimInfoLoader() =>
        FrameData.ReadOwn(animInfoList, robotConfiguration.FrameTable, robotConfiguration.UniqueAnimNames, HitReachType);

    /// <summary>Loads how the robot takes the specials of this rival.</summary>
    public void PrepareFor(RobotConfig rival)
    {
        robotConfiguration.LoadUniqueReactionInfo(rival);
        FrameData.ReadReactions(animInfoList, rival.FrameTable, robotConfiguration.UniqueReactionNames);
    }

    /// <summary>Sets how far a state moves the robot backwards; negative: forwards.</summary>
    public void SetDashBackDistance(eCharacterState of, float distance) => animInfoList[(int)of]?.dashBackDistance = distance;

    /// <summary>Sets for a reaction how far the robot slides this time, and how long before the clip's end it may act.</summary>
    internal eCharacterState Prepare(eCharacterState reaction, float push, int? framesBeforeEnd)
    {
        SetDashBackDistance(reaction, push);
        if (framesBeforeEnd is { } frames)
            animInfoList[(int)reaction]?.animOverFrameTime = ReadyTime(reaction, frames);
        return reaction;
    }

    /// <summary>The time at which a robot may act again that is ready some frames before its clip ends.</summary>
    internal float ReadyTime(eCharacterState of, int framesBeforeEnd) =>
        (Player[animInfoList[(int)of]?.animName ?? ""]?.Length ?? 0) - framesBeforeEnd / FrameData.FramesPerSecond;
}
