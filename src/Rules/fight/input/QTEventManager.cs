namespace Clankdown.Rules;

/// <summary>The rules of quick-time events (QTE), one at a time: both robots slow down, and the player's inputs fill a bar from 0 to 1.</summary>
public sealed class QTEventManager : Component
{
    const string RandomSwipe = "QTESwipeRand";
    const string RandomSpecial = "QTESpecialRand";
    const float LateSeconds = 0.5f;

    static readonly string[] Directions = ["Left", "Right", "Up", "Down"];

    internal TagTeamController Fight = null!;

    /// <summary>Whose clip has asked for the event. This robot strikes the blow that a full bar earns.</summary>
    internal AnimationController Robot = null!;

    /// <summary>How much the bar drains in each step.</summary>
    internal float Drain;

    /// <summary>Whether one input fills the bar. Then a wrong swipe ends the event.</summary>
    internal bool IsSingleInput;

    /// <summary>The speed of both robots while it waits, if it slows them down.</summary>
    internal float? Speed;

    QTEStructure? _event;
    Action? _onEnd;
    float _seconds, _waited;
    bool _isRunning;
    double _passedAt = double.NegativeInfinity;     // when the last single arrow ran out of time

    // for scripts: the display is a FightView
    public static ref Action<string>? OnQTEStarted => ref App.State<Events>().Started;
    public static ref Action<string>? OnQTEStopped => ref App.State<Events>().Stopped;
    public static ref Action<string>? OnFirstInputReceived => ref App.State<Events>().FirstInput;

    /// <summary>Whether an event is prepared or running.</summary>
    public bool IsActive { get; internal set; }

    /// <summary>How full the bar is, also after the event.</summary>
    public float InputPercentage { get; set; }

    public bool IsFull => InputPercentage >= 1;

    public QTEAnalyser QTEventAnalyser { get; } = new();

    /// <summary>The current definition; a random key has been replaced by a direction.</summary>
    public string CurrentKey => _event?.m_QTEKey ?? "";

    public SwipeDirection CurrentCode => _event?.m_swipeDirection ?? SwipeDirection.None;

    /// <summary>Begins an event in a robot's clip. Does nothing if there is none with this key, or the fight is over.</summary>
    /// <param name="seconds">How long it waits, if not as long as its definition says.</param>
    /// <param name="speed">The speed of both robots while it waits, if it slows them down.</param>
    public void Begin(AnimationController robot, string key, float? seconds = null, float? speed = null, Action? onEnd = null)
    {
        if (Fight.IsDecided || QTEventAnalyser.RequestQTE(key) is not { } found)
            return;

        float patience = Fight.FirstFight?.PatienceWith(robot) ?? 1;
        Robot = robot;
        Speed = speed / patience;
        _onEnd = onEnd;
        Prepare(found, robot.animState?.Clip.Length ?? 0, seconds * patience);
    }

    public void ReceiveInputs(SwipeDirection code)
    {
        if (!_isRunning || _event is not { } definition)
            return;

        if (code == definition.m_swipeDirection)
        {
            bool isFirst = InputPercentage == 0;
            InputPercentage = Math.Min(1, InputPercentage + definition.m_progressValue * GetCurveValue(InputPercentage));
            if (!isFirst)
                return;

            if (!Robot.IsPlayers)
                Fight.View.Shield(Robot.Rival, isUp: true);
            OnFirstInputReceived?.Invoke(CurrentKey);
        }
        else if (code == SwipeDirection.Tap || Fight.FirstFight != null)
        {
            Fight.View.AskAgain();
        }
        else if (IsSingleInput)
        {
            ExitQTE();
            Fight.View.Miss();
        }
    }

    /// <summary>The player has swiped. Right after an arrow has disappeared the swipe was meant for that, so it is shown as a miss.</summary>
    public void ReceiveLate()
    {
        if (Clock.Real.Since(_passedAt) > LateSeconds)
            return;

        _passedAt = double.NegativeInfinity;
        Fight.View.Miss();
    }

    public void ExitQTE()
    {
        if (_event is not { } definition)
            return;

        IsActive = _isRunning = false;
        Cancel(StartTheProcess);
        After(0, UnblockBuffer);
        OnQTEStopped?.Invoke(definition.m_QTEKey);
        if (IsFull && definition.m_action != eCharacterState.None)
        {
            Fight.View.Praise(definition.m_action);
            Robot.SetState(definition.m_action, AnimationController.Blend);
        }
        Robot.CurrentAnimSpeed = Robot.DefaultAnimSpeed;
        Robot.Rival.CurrentAnimSpeed = Robot.Rival.DefaultAnimSpeed;
        Fight.View.StopAsking(Robot);
        _onEnd?.Invoke();
        _event = null;
    }

    /// <summary>How much an input fills, by how full the bar is: the last part is the hardest.</summary>
    public float GetCurveValue(float progress) => _event?.m_curveType.Trim() switch
    {
        "Swipe" => 1.1f - 0.2f * progress,
        "Tap" => 1.15f - 0.3f * progress,
        "TabDep" => 1.3f - 0.3f * progress,     // against a bar that drains
        _ => 1,
    };

    internal void Prepare(QTEStructure asked, float clipLength, float? seconds)
    {
        IsActive = true;
        InputPercentage = 0;
        QTEStructure? drawn = asked.m_QTEKey switch
        {
            RandomSwipe => Draw("QTE"),
            RandomSpecial => Draw("QTESpecial"),
            _ => null,
        };
        QTEStructure definition = drawn ?? asked;
        _event = definition;
        IsSingleInput = definition.m_progressValue >= 1;
        Drain = definition.IsDepleting ? definition.m_depletionRate : 0;
        _seconds = seconds ?? definition.m_lifeTime;
        Fight.Input.Drop();       // presses during the event are no part of the next combo
        Cancel(StartTheProcess);
        After(definition.m_timeToInit / 100 * clipLength, StartTheProcess);
    }

    protected override void OnStep()
    {
        if (!_isRunning)
            return;

        _waited += Clock.Game.Step;
        if (_seconds > 0 && _waited >= _seconds)
        {
            if (IsSingleInput && !IsFull)
                _passedAt = Clock.Real.Now;
            ExitQTE();
        }
        if (IsFull)
            ExitQTE();
        InputPercentage = Math.Max(0, InputPercentage - Drain);
    }

    void StartTheProcess()
    {
        _isRunning = true;
        _waited = 0;
        Fight.Input.State = InputState.Event;
        if (Speed is { } speed)
            Robot.CurrentAnimSpeed = Robot.Rival.CurrentAnimSpeed = speed;
        Fight.View.AskFor(Robot, CurrentKey);
        OnQTEStarted?.Invoke(CurrentKey);
    }

    /// <summary>Unlocks the input buffer, unless the next event has been requested.</summary>
    void UnblockBuffer()
    {
        if (!IsActive && Fight.Input.State == InputState.Event)
            Fight.Input.State = InputState.Open;
    }

    QTEStructure? Draw(string kind)
    {
        string direction = Directions[FightChance.Random.Next(Directions.Length)];
        return QTEventAnalyser.RequestQTE(kind + direction);
    }

    sealed class Events
    {
        public Action<string>? Started, Stopped, FirstInput;
    }
}
