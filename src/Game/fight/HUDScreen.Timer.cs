/*
 * Shows the fight's time in three labels: minutes, colon and seconds. InitScreen decides whether
 * the panel appears, and UpdateTimer then refreshes it in each step. Only a time with a limit
 * turns red and blinks; a challenge's timer without one keeps its first colour.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <content>The timer on the HUD: shown if it matters, red and blinking in the last seconds.</content>
public sealed partial class HUDScreen
{
    const float LastSeconds = 6;
    const float BlinkShown = 0.75f, BlinkPeriod = 1;

    static readonly Vector4 timerColor = new(1, 0.77f, 0.25f, 1), LastColor = new(1, 0, 0, 1);

    float timeCnt;
    /// <summary>
    /// Starts at -1 so that even second 0 counts as new and gets written.
    /// </summary>
    long _shownSeconds = -1;
    Label[] _timer = [];
    Node _timerPanel = null!;

    public float m_objMatchTimer => Teams?.Time.Seconds ?? 0;
    public bool bCountDownTimer => Teams?.Time.HasLimit == true;
    public bool bChallengesCountTimer => Teams?.Time.IsForChallenge == true;

    /// <summary>The last seconds blink.</summary>
    public bool showTime => timeCnt < BlinkShown;

    bool HasTimer => bCountDownTimer || bChallengesCountTimer;

    public void InitScreen()
    {
        _timerPanel.On = HasTimer;
        ShowTimer(HasTimer, timerColor);
    }

    void FindTimer()
    {
        _timer = [.. new[] { "timer_value_left", "timer_value_middle", "timer_value_right" }.Select(_pause.Search<Label>)];
        _timerPanel = _pause["timer_panel"];
    }

    void UpdateTimer()
    {
        if (!HasTimer)
            return;

        ShowTime();
        if (!bCountDownTimer)
            return;

        bool isLast = m_objMatchTimer is > 0 and <= LastSeconds;
        // Runs from 0 to 1 in real time, and the labels show below 0.75, so they vanish for the
        // last quarter of each second. While the time stands still it is 0, which keeps them
        // visible.
        timeCnt = isLast && Teams!.Time.IsRunning ? (timeCnt + Clock.Real.Step) % BlinkPeriod : 0;
        ShowTimer(showTime, isLast ? LastColor : timerColor);
    }

    void ShowTimer(bool isShown, Vector4 color)
    {
        foreach (Label label in _timer)
        {
            label.Node.On = isShown;
            label.Color = color;
            label.Gradient = null;
        }
    }

    void ShowTime()
    {
        // Texts and sound change only with the whole second. Counting down, 6 appears just below
        // 7, too early for the sound; it comes with 5, 4, 3, 2, 1 and 0.
        if (_timer is not [var minutes, var colon, var seconds] || _shownSeconds == (long)m_objMatchTimer)
            return;

        _shownSeconds = (long)m_objMatchTimer;
        if (bCountDownTimer && m_objMatchTimer is > 0 and <= LastSeconds)
            MenuSounds.Play("last_seconds");
        minutes.Text = Utility.getTimeMin(m_objMatchTimer);
        colon.Text = ":";
        seconds.Text = Utility.getTimeSec(m_objMatchTimer);
    }
}
