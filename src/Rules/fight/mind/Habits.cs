using static Clankdown.Game.eCharacterState;

namespace Clankdown.Game;

/// <summary>What a mind has noticed about the ways of its rival.</summary>
sealed class Habits
{
    const int TimesAlike = 3, TimesToBeSure = 7, TimesWithoutGuard = 5;

    eCharacterState _opening;       // the last first blow
    int _openedAlike;
    int _opened;            // since it last raised its guard
    bool _hasGuarded;       // a blow, and has not struck since

    /// <summary>The rival begins in one way again and again and guards nothing in between, or never even raises its guard.</summary>
    public bool Presses => _openedAlike > TimesAlike || _opened > TimesWithoutGuard;

    /// <summary>How sure one can be of the next beginning: grows as long as they are all alike.</summary>
    public int Certainty => _openedAlike / TimesToBeSure;

    /// <summary>The rival strikes from behind its guard. Whoever has learned that never forgets it.</summary>
    public bool Answers { get; private set; }

    /// <summary>The rival does something.</summary>
    /// <param name="isAttacked">A blow is on its way to the rival: only then does its guard show that it looks.</param>
    /// <param name="isLearning">Whether an answer that comes now is a lesson.</param>
    public void See(eCharacterState state, bool isAttacked, Func<bool> isLearning)
    {
        if (state is LP1 or HP1)
        {
            (_opening, _openedAlike, _opened) = (state, state == _opening ? _openedAlike + 1 : 1, _opened + 1);
            Answers |= _hasGuarded && isLearning();
            _hasGuarded = false;
        }
        else if (state == UpperBlock && isAttacked)
        {
            _opened = 0;
        }
        else if (state.IsGuardedHit())
        {
            (_openedAlike, _hasGuarded) = (_openedAlike / 2, true);
        }
    }
}
