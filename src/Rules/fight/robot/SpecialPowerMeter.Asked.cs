namespace Clankdown.Rules;

/// <content>A special that the player asks for while the robot is busy, or its rival on the way up, begins as soon as it can.</content>
public sealed partial class SpecialPowerMeter
{
    /// <summary>Seconds for which it waits: a heavy blow, the fall and getting up again.</summary>
    const float Waits = 2;

    (int Special, double Since)? _asked;

    internal bool IsAsked => _asked != null;

    /// <param name="special">0 to 2.</param>
    public void Ask(int special)
    {
        _asked = (special, Clock.Real.Now);
        BeginAsked();
    }

    void BeginAsked()
    {
        if (_asked is not var (special, since))
            return;

        if (Clock.Real.Since(since) >= Waits || !IsInRing || !IsInSpecial || m_objAnimController.state.IsSpecialReaction())
        {
            _asked = null;
        }
        else if (m_objAnimController.bIsReadyToAct)
        {
            PerformSpecialMove(special);
            if (!m_objAnimController.bIsReadyToAct)
                _asked = null;
        }
    }
}
