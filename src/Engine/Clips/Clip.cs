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
