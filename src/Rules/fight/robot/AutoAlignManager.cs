namespace Clankdown.Rules;

/// <summary>Moves the player's robot back within reach when it has stood too far away for a while.</summary>
public sealed class AutoAlignManager(TagTeamController fight)
{
    /// <summary>How long the robot waits, in real seconds.</summary>
    public float m_alignTimer = 2;

    internal TagTeamController Fight { get; } = fight;

    /// <summary>Since when the robot has been able to come nearer, in real time.</summary>
    internal double? WaitsSince;

    internal void Step()
    {
        if (!Fight.IsRunning || Fight.Players.Fighter is not { IsAlive: true } player || !player.CanAutoAlign())
            return;

        WaitsSince ??= Clock.Real.Now;
        float excess = player.Footwork.ExcessDistance;
        if (excess <= Footwork.LeastDash || Clock.Real.Since(WaitsSince.Value) <= m_alignTimer)
            return;

        WaitsSince = null;
        player.Footwork.Dash(excess);
    }
}
