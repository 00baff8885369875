namespace Clankdown.Rules;

/// <content>Updates the fight, step by step.</content>
public sealed partial class TagTeamController
{
    public MatchClock Time { get; } = new();

    /// <summary>The seconds that the last robot of a side takes to fall are not counted.</summary>
    bool IsTimeRunning =>
        !IsDecided && GameStateMachine.State is GameState.Fight_With_AI or GameState.GetIn_GetOut && !_players.IsBeaten && !_opponents.IsBeaten;

    /// <summary>A step of the fight.</summary>
    public void Update()
    {
        CountTime();
        if (HasBuffs)
            BuffSystem.Instance.GetActiveBuff()?.UpdateBuffWhileSwapping();
        if (GameStateMachine.State != GameState.Fight_With_AI)
            return;

        PassiveSkills.Instance.Step();
        UpdateSwapLockTime();
        Recovery.Step();
        if (bAutoTagInTagOut)
            AutoTagInTagOut();
        else if (pendingSwapIndex >= 0)
            SwapPendingRobot();
    }

    /// <summary>Counts the time of the fight, and that of the player's robot in the ring.</summary>
    void CountTime()
    {
        Time.Step(IsTimeRunning);
        if (!Time.IsRunning)
            return;

        StatsData.Instance.IncrementPlayerFirghtTime(_players.Current, Clock.Game.Step);
        if (Time.IsOver)
            LoseByTime();
    }

    void LoseByTime()
    {
        GameStateMachine.SetState(GameState.GameOver);
        FightAnalysisData.Instance.IsTimeUp = true;
        FightAnalysisData.Instance.m_GameModifierFailed |= GameMode.Now == eGameModes.CHALLENGES;
        Settle(isWon: false);
        QTEventManager.Instance.ExitQTE();
        View.TimeUp();
    }

    /// <summary>Updates the fight before its robots.</summary>
    sealed class Pulse : Component
    {
        public TagTeamController Fight = null!;

        protected override int Order => -1;

        protected override void OnStep()
        {
            if (b_LoadingCompleted)
                Fight.Update();
        }
    }
}
