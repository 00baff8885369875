using System.Numerics;

namespace Clankdown.Game;

/// <content>The fight's time. Some fights have a limit, some challenges ask for speed; the others count in silence.</content>
public sealed partial class HUDScreen
{
    const float LastSeconds = 6;
    const float LongestStep = 1;
    const float BlinkShown = 0.75f, BlinkPeriod = 1;

    static readonly Vector4 timerColor = new(1, 0.77f, 0.25f, 1), LastColor = new(1, 0, 0, 1);

    /// <summary>What is left of a limit, else the seconds since the start.</summary>
    public float m_objMatchTimer;

    public bool bCountDownTimer, bChallengesCountTimer;
    public bool showTime = true;

    /// <summary>The fight's controller holds the time.</summary>
    public bool pauseTimer;

    /// <summary>Real time of the last step of a limit.</summary>
    public double prevTime;

    float timeCnt;
    long _shownSeconds = -1;
    Label[] _timer = [];
    Node? _timerPanel;

    public float GetMatchTimer => m_objMatchTimer;

    /// <summary>One side has nobody left who could fight: the seconds that the last one takes to fall are not counted.</summary>
    bool HasLastFallen => Teams is { } teams && (teams.AreAllDead(RobotType.PLAYER) || teams.AreAllDead(RobotType.OPPONENT));

    /// <summary>Time in a pause never counts.</summary>
    public void PauseTimer(bool paused) => (pauseTimer, prevTime) = (paused, Clock.Real.Now);

    public override void InitScreen()
    {
        (bCountDownTimer, showTime, m_objMatchTimer) = (false, false, 0);
        if (GameModifier.InForce(eGameModifiers.COUNT_DOWN_TIMER) is { } limit)
        {
            bCountDownTimer = showTime = true;
            StatsData.Instance.m_TimeLimit = m_objMatchTimer = limit.param;
            prevTime = Clock.Real.Now;
        }
        else
        {
            bChallengesCountTimer = GameModifier.InForce(eGameModifiers.DEFEAT_ENEMY_IN_SEC) != null;
        }
        if (Globals.CurrentGameMode == eGameModes.CHALLENGES)
            bChallengesCountTimer |= Categories.Instance.GetChallengeCurrentFightData()?.m_rewards
                .Exists(reward => reward.m_eCondition is eRewardConditions.SURVIVE_X_SECONDS or eRewardConditions.DEFEAT_OPP_IN_TIME_X) == true;
        ShowTimer(bCountDownTimer || bChallengesCountTimer, timerColor);
    }

    void FindTimer()
    {
        _timer = [.. new[] { "timer_value_left", "timer_value_middle", "timer_value_right" }.Select(name => _pause?.Search(name)?.Get<Label>()).OfType<Label>()];
        _timerPanel = _pause?.Search("timer_panel");
    }

    void UpdateTimer()
    {
        if (bCountDownTimer || bChallengesCountTimer)
            ShowTime();
        if (pauseTimer)
            return;

        if (HasLastFallen)
            (prevTime, showTime) = (Clock.Real.Now, true);
        else
            CountTime();
        if (bCountDownTimer)
            ShowTimer(showTime, m_objMatchTimer is > 0 and <= LastSeconds ? LastColor : timerColor);
    }

    /// <summary>For the fight, and for the player's robot in the ring.</summary>
    void CountTime()
    {
        StatsData.Instance.IncrementPlayerFirghtTime(Math.Max(0, Teams?.currentPlayerIndex ?? 0), Clock.Game.Step);
        if (!bCountDownTimer)
            m_objMatchTimer += Clock.Game.Step;
        else if (m_objMatchTimer > 0)
            CountDown();
        else
            EndTime();
    }

    void ShowTimer(bool isShown, Vector4 color)
    {
        foreach (Label label in _timer)
            (label.Node.On, label.Color, label.Gradient) = (isShown, color, null);
        _timerPanel?.On = bCountDownTimer || bChallengesCountTimer;
    }

    void ShowTime()
    {
        if (_timer is not [var minutes, var colon, var seconds] || _shownSeconds == (long)m_objMatchTimer)
            return;

        _shownSeconds = (long)m_objMatchTimer;
        (minutes.Text, colon.Text, seconds.Text) = (Utility.getTimeMin(m_objMatchTimer), ":", Utility.getTimeSec(m_objMatchTimer));
    }

    /// <summary>In real time, but a stall of the machine costs a second at most.</summary>
    void CountDown()
    {
        m_objMatchTimer -= Math.Clamp(Clock.Real.Since(prevTime), 0, LongestStep);
        prevTime = Clock.Real.Now;
        if (m_objMatchTimer > LastSeconds)
            return;

        if (timeCnt >= BlinkPeriod)
            timeCnt = 0;
        showTime = timeCnt < BlinkShown;
        timeCnt += Clock.Real.Step;
    }

    void EndTime()
    {
        (m_objMatchTimer, showTime) = (0, true);
        _fight?.MatchTimeUp();
    }
}
