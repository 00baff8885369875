using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Something that sounds now, as the loudspeaker should give it.</summary>
public sealed class Voice(string group, string path, float volume, double began, float length)
{
    internal string Group => group;
    internal float Length => length;
    public string Path => path;
    public double Began => began;
    public float Volume => volume;            // proof: times its bus
    public bool Paused => false;
    public Vector3? Place => null;
}
