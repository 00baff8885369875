using static Clankdown.Game.eCharacterState;

namespace Clankdown.Game;

/// <summary>What a team has noticed about the ways of its rivals: the bench looks on.</summary>
sealed class Habits
{
    // beginnings
    const int AlikeToExpect = 6, AlikeToBeSure = 12;
    const int UnguardedToExpect = 13, UnguardedToBeSure = 30;

    eCharacterState _opening, _openingBefore;       // the last two first blows
    int _openedAlike;       // also by turns: light, heavy, light, heavy
    int _opened;            // since it last raised its guard
    bool _hasGuarded;       // a blow, and has not struck since

    /// <summary>The rival begins in one way again and again and guards nothing in between, or never even raises its guard.</summary>
    public bool Presses => _openedAlike > AlikeToExpect || _opened > UnguardedToExpect;

    /// <summary>How sure one can be of the next beginning: grows as long as they are all alike, or nothing is ever guarded.</summary>
    public int Certainty => Math.Max(_openedAlike / AlikeToBeSure, _opened / UnguardedToBeSure);

    /// <summary>The rival strikes from behind its guard. Whoever has learned that never forgets it.</summary>
    public bool Answers { get; private set; }

    /// <summary>The rival does something.</summary>
    /// <param name="isAttacked">A blow is on its way to the rival: only then does its guard show that it looks.</param>
    /// <param name="isLearning">Whether an answer that comes now is a lesson.</param>
    public void See(eCharacterState state, bool isAttacked, Func<bool> isLearning)
    {
        if (state is LP1 or HP1)
        {
            _openedAlike = state == _openingBefore || _openingBefore == default ? _openedAlike + 1 : 1;
            (_openingBefore, _opening, _opened) = (_opening, state, _opened + 1);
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
