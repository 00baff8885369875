namespace Clankdown.Engine;

/// <summary>An effect by its recipe; with a <see cref="Bone"/> it follows that bone where the picture shows it.</summary>
public sealed class Particles : Component
{
    public string Path { get; set; } = "";
    public Node? Bone { get; set; }
    public bool IsPlaying { get; private set; }

    public void Play() => IsPlaying = true;

    public void Pause() => IsPlaying = false;

    public void Stop() => IsPlaying = false;
}
