namespace Clankdown.Game;

/// <content>Quick-time events inside a string of blows: slow motion, one swipe, one more blow.</content>
public sealed partial class AnimationController
{
    const string NoEvent = "None";
    const string FirstFightEvent = "QTERight";
    const float FirstFightPatience = 3;         // whoever sees the arrow for the first time looks for the key

    public float qteAnimSpeed;
    public bool bCallbackAdded;

    /// <summary>How fast the state's clip runs now.</summary>
    public float CurrentAnimSpeed
    {
        get => animState?.Speed ?? 0;
        set
        {
            if (animState != null)
                animState.Speed = value;
        }
    }

    /// <summary>How fast it runs as a rule.</summary>
    public float DefaultAnimSpeed => robotConfiguration?.SpeedOf(RobotConfig.Word(state)) ?? 1;

    /// <summary>The event that a queued input brings along.</summary>
    public void CheckForQTE(string key)
    {
        if (key != NoEvent)
            StartQTE(key, -1, -1);
    }

    /// <summary>The event that a clip asks for: a single swipe within these seconds.</summary>
    public void ProcessQTE(string key, float lifeTime, float speed)
    {
        float patience = Globals.m_IsFirstFight ? FirstFightPatience : 1;
        if (key == NoEvent || !StartQTE(Globals.m_IsFirstFight ? FirstFightEvent : key, lifeTime * patience, 1))
            return;

        qteAnimSpeed = speed / patience;
        SwipeInputBuffer.Instance.ShouldBlockInput = false;
        AddCallBacks();
    }

    public void OnQTEStarted(string key)
    {
        QTEManager.Instance?.ShowQTE(QTEventManager.Instance.CurrentKey, eQTEType.DAMAGE_QTE);
        CurrentAnimSpeed = qteAnimSpeed;
        if (opponentAnimController != null)
            opponentAnimController.CurrentAnimSpeed = qteAnimSpeed;
    }

    public void OnQTEStopped(string key)
    {
        QTEManager.Instance?.HideQTE();
        CurrentAnimSpeed = DefaultAnimSpeed;
        if (opponentAnimController != null)
            opponentAnimController.CurrentAnimSpeed = opponentAnimController.DefaultAnimSpeed;
        RemoveCallBacks();
    }

    /// <summary>A wrong swipe.</summary>
    public void StopQTE()
    {
        Log.Info("************miss animation********");
        if (!Globals.m_IsFirstFight)
            QTEManager.Instance?.PlayLp4MissAnimation();
    }

    /// <summary>The right one: the blow that it earns.</summary>
    public void ExecuteQTE(eCharacterState action)
    {
        if (!Globals.m_IsFirstFight)
            QTEManager.Instance?.PlaySucessTextAnimation(action);
        else
            FinishTapLesson();
        SetState(action, Blend);
        SwipeInputBuffer.Instance.ClearAndBlockAllInputs(animState?.Clip.Length ?? 0);
    }

    public void AddCallBacks()
    {
        QTEventManager.Follow(OnQTEStarted, OnQTEStopped);
        bCallbackAdded = true;
    }
    public void RemoveCallBacks()
    {
        QTEventManager.Leave(OnQTEStarted, OnQTEStopped);
        bCallbackAdded = false;
    }

    protected override void OnDestroy() => RemoveCallBacks();

    /// <summary>False when nobody knows the event.</summary>
    bool StartQTE(string key, float lifeTime, int inputs)
    {
        QTEventManager events = QTEventManager.Instance;
        if (events.RequestQTE(key) is not { } definition)
            return false;

        events.m_animController = this;
        events.Init(animState?.Clip.Length ?? 0, lifeTime, inputs);
        SwipeInputBuffer.Instance.ClearBufferQueues();
        if (definition.IsDepleting)
            events.InitProgressDepletion(true, definition.m_depletionRate);
        return true;
    }
}
