namespace Clankdown.Art;

/// <summary>The frame data of a clip, for the rules of the fight. Times in frames, distances in metres.</summary>
/// <param name="Next">The clip that follows; "none" stays in its last pose.</param>
/// <param name="Step">How far the clip itself carries the robot forward.</param>
public sealed record ClipTiming(
    float Length, string Next, float HitFrame, float HitDistance, float Ready,
    float PushBack, string Reaction, float GuardedPushBack, float Step);
