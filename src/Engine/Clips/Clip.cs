namespace Clankdown.Engine;

/// <summary>An animation clip, shared by everything that plays it in a scene: a robot's key poses, a camera's track.</summary>
public abstract class Clip(string name, float length)
{
    readonly HashSet<string> _still = [];

    public string Name { get; } = name;

    /// <summary>Length in seconds at speed 1.</summary>
    public float Length { get; } = length;

    public bool Loops { get; set; }

    /// <summary>Its animation events. One that is added here is raised for all robots that play the clip.</summary>
    public List<ClipEvent> Events { get; } = [];

    /// <summary>Frames with a name, such as the one in which a blow lands.</summary>
    public Dictionary<string, int> Markers { get; } = [];

    /// <summary>Keeps this bone at its rest position, whatever the clip says. It still rotates.</summary>
    public void KeepPosition(string path) => _still.Add(path);

    protected abstract void Write(Pose pose, float time);

    internal void Sample(Pose pose, float time)
    {
        pose.Clear();
        pose.Still = _still;
        Write(pose, time);
    }
}

/// <summary>An animation event: calls the handler of this name when a clip passes the time. The text is the handler's argument.</summary>
public sealed record ClipEvent(string Name, float Time, string Text = "");
