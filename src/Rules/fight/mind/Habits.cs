using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>What a team has noticed about its rivals: whether they look before they strike. The bench looks on.</summary>
sealed class Habits
{
    const float BreathSeconds = 0.5f;
    const int Most = 6, ToExpect = 2, AtFallen = 3;

    int _blind;         // combos begun without a breath or at somebody on the ground, less the others
    double _struckAt = double.NegativeInfinity;

    /// <summary>
    /// The combo that has just begun was to be expected: it follows the last one without a breath, or the rival has begun most of them like that of late.
    /// Who does better is soon forgiven.
    /// </summary>
    public bool ExpectsCombo { get; private set; }

    /// <summary>The rival goes from one state to the next.</summary>
    /// <param name="isDown">Whether the robot that it fights lies on the ground.</param>
    public void See(eCharacterState before, eCharacterState state, bool isDown)
    {
        if (before.IsBlow())
            _struckAt = Clock.Game.Now;
        if (state is not (LP1 or HP1))
            return;

        bool isHurried = Clock.Game.Since(_struckAt) < BreathSeconds;
        _blind = Math.Clamp(_blind + (isDown ? AtFallen : isHurried ? 1 : -1), 0, Most);
        ExpectsCombo = isHurried || _blind >= ToExpect;
    }
}
