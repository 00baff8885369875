namespace Clankdown.Engine;

/// <summary>A movement, shared by all who play it.</summary>
public abstract class Clip(string name, float length)
{
    readonly HashSet<string> _still = [];
    public string Name { get; } = name;
    public float Length { get; } = length;
    public bool Loops { get; set; }
    public List<ClipEvent> Events { get; } = [];
    public void KeepPosition(string path) => _still.Add(path);
    protected abstract void Write(Pose pose, float time);
    internal void Sample(Pose pose, float time)
    {
        pose.Written.Clear();
        Write(pose, time);
        foreach (string path in _still) if (pose.Written.ContainsKey(path)) pose[path] = pose[path] with { Position = pose.Built(path).Position };
    }
}
