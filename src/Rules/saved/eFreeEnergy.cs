namespace Clankdown.Rules;

/// <summary>Offers of free energy; the value is the offer's saved bit.</summary>
public enum eFreeEnergy
{
    free_energy_qn_forum,
    free_energy_you_tube,
    free_energy_qn_fb_like,
    free_energy_video_play,
    max,
}
