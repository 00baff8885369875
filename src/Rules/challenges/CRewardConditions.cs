using static Clankdown.Rules.eRewardConditions;
using static Clankdown.Rules.RingMoment;

namespace Clankdown.Rules;

/// <summary>Judges whether a fight has done the tasks of its challenge. <see cref="ChallengeFight"/> pays for them.</summary>
public sealed class CRewardConditions(FightAnalysisData fight)
{
    /// <summary>How much of a task was done, and how much it asks for; null if it is not done bit by bit.</summary>
    public (int Done, int Asked)? Progress(CReward reward)
    {
        int x = (int)reward.Figure;
        return reward.m_eCondition switch
        {
            SURVIVE_X_SECONDS => ((int)fight.m_fFightTime, x),
            BLOCK_X_TIMES => (fight.Done(Guarded).Count(), x),
            BLOCK_X_TIMES_SUCCESSFULLY => (fight.Suffered(Landed).Count(blow => blow.HasMetGuard), x),
            USE_HEAVY_ATTACK_MIN_X => (fight.Done(Landed).Count(IsHeavy), x),
            USE_LIGHT_ATTACK_MIN_X => (fight.Done(Landed).Count(IsLight), x),
            MISS_OPP_X_USING_HEAVY_ATTACK => (fight.Done(Missed).Count(blow => IsHeavy(blow) && blow.WasInReach), x),
            MISS_OPP_X_USING_LIGHT_ATTACK => (fight.Done(Missed).Count(blow => IsLight(blow) && blow.WasInReach), x),
            USE_SPECIAL_X_Y_TIMES when reward.Special is { } special => (fight.Done(Landed).Count(hit => hit.Move == special), x),
            _ => null,
        };
    }

    /// <summary>One task asks for the win; a lost fight can be good enough for the others.</summary>
    public bool IsMet(CReward reward)
    {
        if (Progress(reward) is (int done, int asked))
            return done >= asked;

        return reward.m_eCondition switch
        {
            DEFEAT_OPP_IN_TIME_X => fight.m_fFightTime <= reward.Figure,
            DEFEAT_OPP_WITH_X_HP => fight.Done(KnockedOut).Any(last => 100 * last.ByHealth >= reward.Figure),
            USE_SPECIAL_X_OPP_Y_HP_Remaining => fight.Done(Landed).Any(hit => hit.Move == reward.Special && 100 * hit.OnHealth <= reward.Figure),
            USE_SPECIAL_MOVE_X_FINISH_OPP => fight.Done(KnockedOut).Any(last => last.Move == reward.Special),
            NO_DAMAGE => !fight.Suffered(Landed).Any(hit => hit.Move.IsBlow()),
            USE_HEAVY_ATTACK_FINISH_OPP => fight.Done(KnockedOut).Any(IsHeavy),
            USE_HEAVY_ATTACK_MAX_X => fight.Done(Landed).Count(IsHeavy) <= reward.Figure,
            USE_LIGHT_ATTACK_FINISH_OPP => fight.Done(KnockedOut).Any(IsLight),
            USE_LIGHT_ATTACK_MAX_X => fight.Done(Landed).Count(IsLight) <= reward.Figure,
            FIGHT_WITHOUT_SPECIAL => fight.Specials == 0,
            WIN_FIGHT => fight.IsWon,
            _ => false,
        };
    }

    static bool IsLight(RingEvent news) => news.Move.IsLight();
    static bool IsHeavy(RingEvent news) => news.Move.IsHeavy();
}
