namespace Clankdown.Compatibility;

/// <summary>Is told when the crowd becomes louder or softer.</summary>
public abstract class CrowdSFXManagerObserver
{
    public abstract void CrowdSFXManagerVolumeChanged(float oldVolume, float newVolume);
}
