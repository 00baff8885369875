namespace Clankdown.Rules;

/// <summary>Moves the player's robot back within reach when it has stood too far away for a while.</summary>
public sealed class AutoAlignManager(TagTeamController fight)
{
    /// <summary>How long the robot waits, in real seconds.</summary>
    public float m_alignTimer = 2;

    /// <summary>Since when the robot has been able to come nearer, in real time.</summary>
    double? _waitsSince;

    internal void Step()
    {
        if (!fight.IsRunning || fight.Players.Fighter is not { IsAlive: true } player || !player.CanAutoAlign())
            return;

        _waitsSince ??= Clock.Real.Now;
        float excess = player.Footwork.ExcessDistance;
        if (excess <= Footwork.LeastDash || Clock.Real.Since(_waitsSince.Value) <= m_alignTimer)
            return;

        _waitsSince = null;
        player.Footwork.Dash(excess);
    }
}
