namespace Clankdown.Rules;

/// <summary>Makes a mind guard for a while when the rival's special is obviously about to come.</summary>
sealed class SpecialAlert
{
    const float HardlyStands = 0.3f;        // of its health
    const float Seconds = 2;

    float _isDueFor;

    public bool IsOn => _isDueFor is > 0 and < Seconds;

    /// <summary>A step of the fight.</summary>
    public void Watch(AnimationController rival, AnimationController own) => _isDueFor = IsDue(rival, own) ? _isDueFor + Clock.Game.Step : 0;

    /// <summary>Whether the rival's meter is full, or one of the two can hardly stand.</summary>
    static bool IsDue(AnimationController rival, AnimationController own) =>
        rival.specialMeter.IsInSpecial
        && (rival.specialMeter.specialPowerPoints >= rival.specialMeter.MaxLevel || HealthOf(rival) < HardlyStands || HealthOf(own) < HardlyStands);

    static float HealthOf(AnimationController robot) => robot.m_objHealthSystem.GetHealthProgress();
}
