using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// An animation clip, as the rules know it: it moves one node, a robot's pelvis or a camera. Shared by everything that plays it in a scene.
/// </summary>
public abstract class Clip(string name, float length)
{
    public string Name { get; } = name;

    /// <summary>Length in seconds at speed 1.</summary>
    public float Length { get; } = length;

    public bool Loops { get; set; }

    /// <summary>Its animation events. One that is added here is raised for all robots that play the clip.</summary>
    public List<ClipEvent> Events { get; } = [];

    /// <summary>Frames with a name, such as the one in which a blow lands.</summary>
    public Dictionary<string, int> Markers { get; } = [];

    protected internal abstract Pose At(float time);
}

/// <summary>An animation event: calls the handler of this name when a clip passes the time. The text is the handler's argument.</summary>
public sealed record ClipEvent(string Name, float Time, string Text = "");

/// <summary>Where a clip puts its node, relative to the node's parent.</summary>
public readonly record struct Pose(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    public static Pose Mix(Pose from, Pose to, float share) =>
        share >= 1 ? to : new(
            Vector3.Lerp(from.Position, to.Position, share),
            Quaternion.Slerp(from.Rotation, to.Rotation, share),
            Vector3.Lerp(from.Scale, to.Scale, share));
}
