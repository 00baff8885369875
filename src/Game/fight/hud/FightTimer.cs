using System.Numerics;

namespace Clankdown.Game;

/// <summary>The timer on the pause button: shown if it matters, red and blinking in the last seconds.</summary>
sealed class FightTimer
{
    const float LastSeconds = 6;
    const float BlinkShown = 0.75f, BlinkPeriod = 1;

    static readonly Vector4 Usual = new(1, 0.77f, 0.25f, 1), Last = new(1, 0, 0, 1);

    readonly MatchClock _clock;
    readonly Label _minutes, _colon, _seconds;
    float _blink;
    long _shown = -1;

    public FightTimer(MatchClock clock, Node button)
    {
        _clock = clock;
        _minutes = button.Find<Label>("timer_value_left");
        _colon = button.Find<Label>("timer_value_middle");
        _seconds = button.Find<Label>("timer_value_right");
        button["timer_panel"].On = Matters;
        Show(Matters, Usual);
    }

    bool Matters => _clock.Limit != null || _clock.IsForChallenge;

    public void Step()
    {
        if (!Matters)
            return;

        bool isLast = _clock is { Limit: not null, Seconds: > 0 and <= LastSeconds };
        if (_shown != (long)_clock.Seconds)
        {
            _shown = (long)_clock.Seconds;
            string time = Strings.MinutesAndSeconds(_clock.Seconds);
            (_minutes.Text, _seconds.Text) = (time[..2], time[3..]);
            if (isLast)
                Sounds.Play("last_seconds");
        }
        _blink = isLast && _clock.IsRunning ? (_blink + Clock.Real.Step) % BlinkPeriod : 0;
        Show(_blink < BlinkShown, isLast ? Last : Usual);
    }

    void Show(bool isShown, Vector4 color)
    {
        foreach (Label label in (ReadOnlySpan<Label>)[_minutes, _colon, _seconds])
        {
            label.Node.On = isShown;
            label.Color = color;
            label.Gradient = null;
        }
    }
}
