using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for rewards.</summary>
[EditorBrowsable(Never)]
public static class RewardNames
{
    extension(FightRewardSystem it)
    {
        [EditorBrowsable(Never)] public void print() => Log.Debug(string.Concat(it.m_FightRewardList.Select(reward => reward + "\n")));
    }

    extension(FightRewardSystem)
    {
        [EditorBrowsable(Never)] public static void ClearInstance() => Single<FightRewardSystem>.It = null;
    }
}
