using static Clankdown.Game.eCharacterState;

namespace Clankdown.Game;

/// <summary>What a team has noticed about the ways of its rivals: the bench looks on.</summary>
sealed class Habits
{
    // beginnings
    const int AlikeToExpect = 6, AlikeToBeSure = 8;
    const int UnguardedToExpect = 20, UnguardedToBeSure = 42;
    const int HurriedToExpect = 4, HurriedToBeSure = 4;
    const float Hurry = 0.9f;       // seconds from one beginning to the next: a tap on the guard ends each combo early, so that the blows never stop

    // blows and guards
    const int BlindToExpect = 4, BlindToBeSure = 3;

    eCharacterState _opening, _openingBefore;       // the last two first blows
    int _openedAlike;       // also by turns: light, heavy, light, heavy
    int _opened;            // since it last raised its guard
    int _hurried;           // begun again in a hurry, less the times that it took a breath
    double _openedAt = double.NegativeInfinity;
    int _blind;             // struck at somebody on the ground or guarded against nobody, less the guards that met a blow
    bool _hasGuarded;       // a blow, and has not struck since

    /// <summary>The rival begins in one way again and again and guards nothing in between, strikes and guards without looking, never stops, or never even raises its guard.</summary>
    public bool Presses => _openedAlike > AlikeToExpect || _blind > BlindToExpect || _opened > UnguardedToExpect || _hurried > HurriedToExpect;

    /// <summary>How sure one can be of the next beginning: grows as long as the rival goes on like that.</summary>
    public int Certainty =>
        Math.Max(Math.Max(_openedAlike / AlikeToBeSure, _blind / BlindToBeSure), Math.Max(_opened / UnguardedToBeSure, _hurried / HurriedToBeSure));

    /// <summary>The rival strikes from behind its guard. Whoever has learned that never forgets it.</summary>
    public bool Answers { get; private set; }

    /// <summary>The rival does something.</summary>
    /// <param name="own">Whom it fights. Only while a blow of this robot is on its way does a guard show that the rival looks.</param>
    /// <param name="isLearning">Whether an answer that comes now is a lesson.</param>
    public void See(eCharacterState state, AnimationController own, Func<bool> isLearning)
    {
        if (state.IsBlow() && own.state.IsDown() || state == UpperBlock && (own.state == Stance || own.state.IsDown()))
            _blind++;
        if (state is LP1 or HP1)
        {
            _openedAlike = state == _openingBefore || _openingBefore == default ? _openedAlike + 1 : 1;
            (_openingBefore, _opening, _opened) = (_opening, state, _opened + 1);
            _hurried = Clock.Game.Since(_openedAt) < Hurry ? _hurried + 1 : Math.Max(_hurried - 1, 0);
            _openedAt = Clock.Game.Now;
            Answers |= _hasGuarded && isLearning();
            _hasGuarded = false;
        }
        else if (state == UpperBlock && own.BlowGiven.IsComing)
        {
            _opened = 0;
        }
        else if (state.IsGuardedHit())
        {
            (_openedAlike, _blind, _hasGuarded) = (_openedAlike / 2, Math.Max(_blind - 1, 0), true);
        }
    }
}
