namespace Clankdown.Rules;

/// <summary>Runs quick-time events (QTE), one at a time: inputs fill a bar from 0 to 1.</summary>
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
    SwipeDirection m_swipeDirection;
    float m_progressValue = 10;
    int m_requiredInputCount;
    bool m_shouldDecreasePercentage;
    float m_percentDepletionRate;
    float m_lifeTime, m_elapsedLifeTime;
    bool m_shouldUpdate;
    double _passedAt = double.NegativeInfinity;     // when the last single arrow ran out of time
    Func<float, float> m_currentCurve = Linear;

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
    public void Init(float clipLength, float lifeTime, int requiredInputs)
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
        m_swipeDirection = definition.m_swipeDirection;
        m_progressValue = definition.m_progressValue;
        m_requiredInputCount = requiredInputs;
        m_lifeTime = lifeTime == -1 ? definition.m_lifeTime : lifeTime;
        m_currentCurve = definition.m_curveType.Trim() switch
        {
            "Swipe" => Swipe,
            "Tap" => Tap,
            "TabDep" => TapAgainstDrain,
            _ => Linear,
        };
        Cancel(StartTheProcess);
        After(definition.m_timeToInit / 100 * clipLength, StartTheProcess);
    }

    public void InitProgressDepletion(bool on, float rate) => (m_shouldDecreasePercentage, m_percentDepletionRate) = (on, rate);

    public void ReceiveInputs(SwipeDirection code)
    {
        if (!m_shouldUpdate)
            return;

        if (code == m_swipeDirection)
        {
            bool isFirst = InputPercentage == 0;
            InputPercentage = Math.Min(1, InputPercentage + m_progressValue * GetCurveValue(InputPercentage));
            if (isFirst)
                OnFirstInputReceived?.Invoke(CurrentKey);
        }
        else if (code == SwipeDirection.Tap || ThisFight.ForgivesSwipes)
        {
            Fight.View.AskAgain();
        }
        else if (m_requiredInputCount == 1)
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
        OnQTEStopped?.Invoke(definition.m_QTEKey);
        m_QTEStructure = null;
    }

    public void Reset()
    {
        IsActive = true;
        Result = m_shouldDecreasePercentage = false;
        InputPercentage = 0;
    }

    public void CalculateInputs()
    {
        if (InputPercentage >= 1)
            ExitQTE();
    }

    public void CalculateProgressDepletion()
    {
        if (m_shouldDecreasePercentage)
            InputPercentage = Math.Max(0, InputPercentage - m_percentDepletionRate);
    }

    public float GetCurveValue(float progress) => m_currentCurve(progress);

    protected override void OnStart() => QTEventAnalyser.Init();

    protected override void OnStep()
    {
        if (!m_shouldUpdate)
            return;

        m_elapsedLifeTime += Clock.Game.Step;
        if (m_lifeTime > 0 && m_elapsedLifeTime >= m_lifeTime)
        {
            if (m_requiredInputCount == 1 && InputPercentage < 1)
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
        OnQTEStarted?.Invoke(CurrentKey);
    }

    /// <summary>Unlocks the input buffer, unless the next event has been requested.</summary>
    void UnblockBuffer()
    {
        if (!IsActive && Fight.Input.State == InputState.Event)
            Fight.Input.State = InputState.Open;
    }

    /// <summary>Notifies a subscriber once for each event, however often it has subscribed.</summary>
    internal static void Follow(Action<string> started, Action<string> stopped)
    {
        Leave(started, stopped);
        OnQTEStarted += started;
        OnQTEStopped += stopped;
    }

    internal static void Leave(Action<string> started, Action<string> stopped)
    {
        OnQTEStarted -= started;
        OnQTEStopped -= stopped;
    }

    QTEStructure? Draw(string kind) => QTEventAnalyser.RequestQTE(kind + Directions[FightChance.Random.Next(Chances) * Directions.Length / Chances]);

    // how much an input fills, by how full the bar is: the last part is the hardest
    static float Linear(float progress) => 1;
    static float Swipe(float progress) => 1.1f - 0.2f * progress;
    static float Tap(float progress) => 1.15f - 0.3f * progress;
    static float TapAgainstDrain(float progress) => 1.3f - 0.3f * progress;

    sealed class Events
    {
        public Action<string>? Started, Stopped, FirstInput;
    }
}
