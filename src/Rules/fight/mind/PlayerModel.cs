namespace Clankdown.Rules;

/// <summary>What a team learns of the player: in which order light and heavy combos follow one another, and whether the hands ever rest.</summary>
public sealed class PlayerModel
{
    const float BreathSeconds = 1;
    const float SameBeat = 0.1f;        // two pauses that differ by less than this share
    const int BeatsUntilKnown = 2;      // of a rhythm that repeats one pause; one more for each further pause
    const int LongestRhythm = 3;        // pauses
    const float StillForeseen = 0.75f;  // of what was foreseen, behind the shield that it has cost

    readonly Dictionary<(eCharacterState, eCharacterState), eCharacterState> _next = [];
    readonly float[] _pauses = new float[LongestRhythm];        // the last ones, the newest first
    readonly int[] _beats = new int[LongestRhythm];             // pauses as long as the one before, as the second before that …, nearly in a row

    (eCharacterState Older, eCharacterState Last) _before;
    int _foreseen;
    int _presses;
    float _calm;            // seconds since the last press in which the player could have struck
    float _pause;           // all seconds since the last press
    bool _hasBreathed;

    /// <summary>What was known before the last combo began.</summary>
    (int Breathless, bool HasBreathed, int Foreseen, (eCharacterState, eCharacterState) Before, eCharacterState Next) _earlier;

    /// <summary>Combos that the player has begun without a breath, one after the other.</summary>
    public int Breathless { get; private set; }

    /// <summary>Seconds since the team began its last special.</summary>
    public float SinceSpecial { get; set; } = float.MaxValue;

    /// <summary>Whether the pauses follow a rhythm: whoever plays so plays with closed eyes.</summary>
    bool KeepsTime => _beats.Index().Any(beats => beats.Item >= BeatsUntilKnown + beats.Index);

    /// <param name="presses">How often the player has pressed anything but the guard.</param>
    /// <param name="isResting">Whether nothing but the hands keeps the player from striking: no blow, no event, no guard of its own.</param>
    public void Watch(int presses, bool isResting)
    {
        SinceSpecial += Clock.Game.Step;
        _pause += Clock.Game.Step;
        _calm += isResting ? Clock.Game.Step : 0;
        _hasBreathed |= _calm >= BreathSeconds;
        if (presses == _presses)
            return;

        if (_pause >= BreathSeconds)
            CompareWithLast(_pause);
        (_presses, _pause, _calm) = (presses, 0, 0);
    }

    public void Begin(eCharacterState first)
    {
        _earlier = (Breathless, _hasBreathed, _foreseen, _before, _next.GetValueOrDefault(_before));
        Breathless = _hasBreathed && !KeepsTime ? 0 : Breathless + 1;
        _hasBreathed = false;
        _foreseen = _next.GetValueOrDefault(_before) == first ? _foreseen + 1 : _foreseen / 2;
        _next[_before] = first;
        _before = (_before.Last, first);
    }

    /// <summary>The last combo has never begun: its first blow was taken back.</summary>
    public void Forget()
    {
        (Breathless, _hasBreathed, _foreseen, _before, eCharacterState next) = _earlier;
        _next[_before] = next;
    }

    void CompareWithLast(float pause)
    {
        for (int i = 0; i < LongestRhythm; i++)
            _beats[i] = Math.Abs(pause - _pauses[i]) < SameBeat * _pauses[i] ? _beats[i] + 1 : _beats[i] / 2;
        Array.Copy(_pauses, 0, _pauses, 1, LongestRhythm - 1);
        _pauses[0] = pause;
    }

    /// <summary>True if so many combos began as foreseen, nearly in a row: each surprise halves them. Who goes on in the same way is known again sooner.</summary>
    public bool UseForesight(float combos)
    {
        if (_foreseen < combos)
            return false;

        _foreseen = (int)(_foreseen * StillForeseen);
        return true;
    }
}
