namespace Clankdown.Game;

/// <summary>Judges for which of a challenge's rewards a fight was good enough.</summary>
public sealed partial class CRewardConditions
{
    public static CRewardConditions Instance => Single<CRewardConditions>.It ??= new();

    /// <summary>Another fight begins.</summary>
    public void ResetReward() { }
}
