namespace Clankdown.Rules;

/// <summary>Runs quick-time events (QTE), one at a time: inputs fill a bar from 0 to 1. Whoever asks for one is told when it begins and ends.</summary>
public sealed class QTEventManager : Component
{
    const string RandomSwipe = "QTESwipeRand";
    const string RandomSpecial = "QTESpecialRand";
    const int Chances = 100;
    const float LateSeconds = 0.5f;

    static readonly string[] Directions = ["Left", "Right", "Up", "Down"];

    internal TagTeamController Fight = null!;

    /// <summary>Whose event it is: it strikes the blow that a full bar earns.</summary>
    public AnimationController? m_animController;

    QTEStructure? m_QTEStructure;
    Action<string>? _begins, _ends;
    float m_lifeTime, m_elapsedLifeTime;
    float m_percentDepletionRate;       // 0: the bar keeps what it has
    bool m_shouldUpdate, _isSingleInput;
    double _passedAt = double.NegativeInfinity;     // when the last single arrow ran out of time

    public static ref Action<string>? OnQTEStarted => ref App.State<Events>().Started;
    public static ref Action<string>? OnQTEStopped => ref App.State<Events>().Stopped;
    public static ref Action<string>? OnFirstInputReceived => ref App.State<Events>().FirstInput;

    /// <summary>Whether an event is prepared or running.</summary>
    public bool IsActive { get; private set; }

    public float InputPercentage { get; set; }
    public bool Result { get; private set; }
    public QTEAnalyser QTEventAnalyser { get; } = new();

    /// <summary>The current definition; a random key has been replaced by a direction.</summary>
    public string CurrentKey => m_QTEStructure?.m_QTEKey ?? "";

    public SwipeDirection CurrentCode => m_QTEStructure?.m_swipeDirection ?? SwipeDirection.None;

    /// <summary>Chooses the quick-time event that Init then prepares and StartTheProcess starts. Null if there is none, or the fight is over.</summary>
    public QTEStructure? RequestQTE(string key)
    {
        if (GameStateMachine.IsDecided)
            return null;

        QTEventAnalyser.Init();
        QTEStructure? found = QTEventAnalyser.RequestQTE(key);
        if (found != null)
            m_QTEStructure = found;
        return found;
    }

    /// <summary>Prepares the requested event. A duration of -1 uses that of the definition. If one input is required, a wrong swipe ends the event.</summary>
    /// <param name="begins">Called with the event's key, as is the other one.</param>
    public void Init(float clipLength, float lifeTime, int requiredInputs, Action<string>? begins = null, Action<string>? ends = null)
    {
        if (m_QTEStructure is not { } asked)
            return;

        Reset();
        QTEStructure definition = m_QTEStructure = asked.m_QTEKey switch
        {
            RandomSwipe => Draw("QTE"),
            RandomSpecial => Draw("QTESpecial"),
            _ => null,
        } ?? asked;
        (_begins, _ends) = (begins, ends);
        _isSingleInput = requiredInputs == 1;
        m_lifeTime = lifeTime == -1 ? definition.m_lifeTime : lifeTime;
        Cancel(StartTheProcess);
        After(definition.m_timeToInit / 100 * clipLength, StartTheProcess);
    }

    public void InitProgressDepletion(bool on, float rate) => m_percentDepletionRate = on ? rate : 0;

    public void ReceiveInputs(SwipeDirection code)
    {
        if (!m_shouldUpdate || m_QTEStructure is not { } definition)
            return;

        if (code == definition.m_swipeDirection)
        {
            bool isFirst = InputPercentage == 0;
            InputPercentage = Math.Min(1, InputPercentage + definition.m_progressValue * GetCurveValue(InputPercentage));
            if (isFirst)
                OnFirstInputReceived?.Invoke(CurrentKey);
        }
        else if (code == SwipeDirection.Tap || ThisFight.ForgivesSwipes)
        {
            Fight.View.AskAgain();
        }
        else if (_isSingleInput)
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
        if (m_QTEStructure is not { } definition)
            return;

        IsActive = m_shouldUpdate = false;
        Cancel(StartTheProcess);
        if (InputPercentage >= 1)
        {
            Result = true;
            m_animController?.ComboEvent.Strike(definition.m_action);
        }
        After(0, UnblockBuffer);
        _ends?.Invoke(definition.m_QTEKey);
        OnQTEStopped?.Invoke(definition.m_QTEKey);
        m_QTEStructure = null;
    }

    public void Reset()
    {
        IsActive = true;
        Result = false;
        InputPercentage = m_percentDepletionRate = 0;
    }

    public void CalculateInputs()
    {
        if (InputPercentage >= 1)
            ExitQTE();
    }

    public void CalculateProgressDepletion() => InputPercentage = Math.Max(0, InputPercentage - m_percentDepletionRate);

    /// <summary>How much an input fills, by how full the bar is: the last part is the hardest.</summary>
    public float GetCurveValue(float progress) => m_QTEStructure?.m_curveType.Trim() switch
    {
        "Swipe" => 1.1f - 0.2f * progress,
        "Tap" => 1.15f - 0.3f * progress,
        "TabDep" => 1.3f - 0.3f * progress,     // against a bar that drains
        _ => 1,
    };

    protected override void OnStart() => QTEventAnalyser.Init();

    protected override void OnStep()
    {
        if (!m_shouldUpdate)
            return;

        m_elapsedLifeTime += Clock.Game.Step;
        if (m_lifeTime > 0 && m_elapsedLifeTime >= m_lifeTime)
        {
            if (_isSingleInput && InputPercentage < 1)
                _passedAt = Clock.Real.Now;
            ExitQTE();
        }
        CalculateInputs();
        CalculateProgressDepletion();
    }

    void StartTheProcess()
    {
        m_shouldUpdate = true;
        m_elapsedLifeTime = 0;
        Fight.Input.State = InputState.Event;
        _begins?.Invoke(CurrentKey);
        OnQTEStarted?.Invoke(CurrentKey);
    }

    /// <summary>Unlocks the input buffer, unless the next event has been requested.</summary>
    void UnblockBuffer()
    {
        if (!IsActive && Fight.Input.State == InputState.Event)
            Fight.Input.State = InputState.Open;
    }

    QTEStructure? Draw(string kind) => QTEventAnalyser.RequestQTE(kind + Directions[FightChance.Random.Next(Chances) * Directions.Length / Chances]);

    sealed class Events
    {
        public Action<string>? Started, Stopped, FirstInput;
    }
}
