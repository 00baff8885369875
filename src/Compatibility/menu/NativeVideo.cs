namespace Clankdown.Compatibility;

/// <summary>Whether a film is playing. The game draws its films itself.</summary>
public sealed class NativeVideo
{
    public static NativeVideo Instance => Single<NativeVideo>.It ??= new();

    public bool isVideoPlaying { get; private set; }

    /// <summary>Whether the film is paused.</summary>
    public bool IsPaused { get; private set; }

    public void PlayVideo(string videoName) => (isVideoPlaying, IsPaused) = (true, false);
    public void Pause() => IsPaused = isVideoPlaying;
    public void Resume() => IsPaused = false;
    public void Hide() => VideoFinished();
    public void VideoFinished() => isVideoPlaying = false;
}
