namespace Clankdown.Rules;

/// <summary>Moves the player's robot back within reach when it has stood too far away for a while.</summary>
public sealed class AutoAlignManager : Component
{
    /// <summary>The right distance between two robots.</summary>
    public float m_minDistanceFactor;

    public bool m_shouldAlighPlayer;
    public bool m_isAligningPlayer;
    public bool m_canUpdate;
    public double m_alignCounter;

    /// <summary>Duration of the move in real seconds.</summary>
    public float m_alignTimer = 0.5f;
    public AnimationController? m_playerAnimaton;

    public void Init(AnimationController player, float safeDistance)
    {
        m_playerAnimaton = player;
        m_minDistanceFactor = GameCalculation.Instance.distanceBetweenRobots + safeDistance;
        After(0, Open);
    }

    public void ResetAlignTimer() => m_alignCounter = Clock.Real.Now;

    protected override void OnStep()
    {
        if (!GameStateMachine.IsRunning || !m_canUpdate || m_playerAnimaton is not { Alive: true } player
            || !player.IsAlive || !player.CanAutoAlign())
            return;

        if (!m_shouldAlighPlayer)
        {
            m_shouldAlighPlayer = true;
            ResetAlignTimer();
        }
        m_isAligningPlayer |= Clock.Real.Since(m_alignCounter) > m_alignTimer;
        if (!m_isAligningPlayer)
            return;

        float excess = player.Marks.WayFromRival().Length() - m_minDistanceFactor;
        if (excess <= Marks.WorthADash)
            return;

        m_shouldAlighPlayer = m_isAligningPlayer = false;
        player.Footwork.Dash(excess);
    }

    void Open() => m_canUpdate = true;
}
