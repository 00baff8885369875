namespace Clankdown.Rules;

/// <content>How specials are buffered: one that is pressed while the robot is busy, or its rival is getting up, begins as soon as possible.</content>
public sealed partial class SpecialPowerMeter
{
    /// <summary>How long it stays buffered, in real seconds. The time in which the robot is hit or lies on the floor does not count.</summary>
    const float BufferSeconds = 2;

    (int Special, float Waited)? _asked;

    internal bool IsAsked => _asked != null;

    /// <param name="special">0 to 2.</param>
    public void Ask(int special)
    {
        _asked = (special, 0);
        BeginAsked();
    }

    void BeginAsked()
    {
        if (_asked is not { } asked)
            return;

        (int special, float waited) = asked;

        bool isHelpless = Robot.state.IsHitReaction() || Robot.state.IsDown();
        _asked = (special, waited + (isHelpless ? 0 : Clock.Real.Step));
        if (waited >= BufferSeconds || !IsInRing || !IsInSpecial || Robot.state.IsSpecialReaction())
        {
            _asked = null;
        }
        else if (Robot.bIsReadyToAct)
        {
            PerformSpecialMove(special);
            if (!Robot.bIsReadyToAct)
                _asked = null;
        }
    }
}
