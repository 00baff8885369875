namespace Clankdown.Art;

/// <summary>The head or hand that the camera follows in a close-up.</summary>
public sealed record Subject(bool IsRivals, int Bone)
{
    /// <param name="words">As clips write it: BONE, or rival BONE.</param>
    public static Subject Read(string[] words) =>
        words[0] == "rival" ? new(true, Rig.Find(string.Join(' ', words[1..]))) : new(false, Rig.Find(string.Join(' ', words)));
}
