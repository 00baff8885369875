namespace Clankdown.Rules;

/// <summary>
/// The rules of quick-time events (QTE), one at a time. A clip asks for one (<see cref="ClipEvents"/>): both robots slow down,
/// and all that the player presses goes here until the time is up or the bar is full.
/// </summary>
public sealed class QTEventManager(TagTeamController fight)
{
    const string RandomSwipe = "QTESwipeRand", RandomSpecial = "QTESpecialRand";
    const float LateSeconds = 0.5f;

    static readonly string[] Directions = ["Left", "Right", "Up", "Down"];

    /// <summary>Whose clip has asked for the event. This robot strikes the blow that a full bar earns.</summary>
    public AnimationController Robot = null!;

    QTEStructure? _event;
    eCharacterState _move;                          // in whose clip it is
    float _secondsLeft;
    double _passedAt = double.NegativeInfinity;     // when the last single arrow ran out of time

    /// <summary>How long the next events wait; 1: as usual.</summary>
    public float Patience = 1;

    /// <summary>Whether an event runs, or begins in the next step.</summary>
    public bool IsActive => _event != null;

    /// <summary>Whether all that the player presses goes to the event, and not to the robot: also in the step in which it ends.</summary>
    public bool IsRunning { get; internal set; }

    /// <summary>How full the bar is, from 0 to 1, also after the event.</summary>
    public float InputPercentage { get; set; }

    public bool IsFull => InputPercentage >= 1;

    /// <summary>All that can happen, by their keys.</summary>
    public Dictionary<string, QTEStructure> All { get; } = QTEStructure.Load();

    /// <summary>The current event; a random one has been replaced by that of a direction.</summary>
    public string CurrentKey => _event?.m_QTEKey ?? "";

    /// <summary>What the player has to press.</summary>
    public SwipeDirection CurrentCode => _event?.m_swipeDirection ?? SwipeDirection.None;

    /// <summary>Begins an event in a robot's clip. Does nothing if there is none with this key, or the fight is over.</summary>
    /// <param name="seconds">How long it waits, if not as usual.</param>
    public void Begin(AnimationController robot, string key, float? seconds = null)
    {
        if (fight.IsDecided || !All.TryGetValue(key, out QTEStructure? asked))
            return;

        _event = key switch
        {
            RandomSwipe => Draw("QTE"),
            RandomSpecial => Draw("QTESpecial"),
            _ => null,
        } ?? asked;
        (Robot, _secondsLeft, _move) = (robot, (seconds ?? _event.m_lifeTime) * Patience, robot.state);
        (IsRunning, InputPercentage) = (false, 0);
        fight.Input.Drop();       // presses during the event are no part of the next combo
    }

    /// <summary>The player presses something while the event runs.</summary>
    public void ReceiveInputs(SwipeDirection code)
    {
        if (!IsRunning || _event is not { } asked)
            return;

        if (code == asked.m_swipeDirection)
        {
            InputPercentage = Math.Min(1, InputPercentage + asked.m_progressValue * GetCurveValue(InputPercentage));
        }
        else if (code == SwipeDirection.Tap || fight.Rules.ContainsKey(SpecialRule.EasyArrows))
        {
            fight.View.AskAgain();
        }
        else if (asked.IsSingleInput)
        {
            ExitQTE();
            fight.View.Miss();
        }
    }

    /// <summary>The player has swiped. Right after an arrow has disappeared the swipe was meant for that, so it is shown as a miss.</summary>
    public void ReceiveLate()
    {
        if (Clock.Real.Since(_passedAt) > LateSeconds)
            return;

        _passedAt = double.NegativeInfinity;
        fight.View.Miss();
    }

    /// <summary>Ends the event. A full bar earns its blow, and a special hurts now.</summary>
    public void ExitQTE()
    {
        if (_event is not { } asked)
            return;

        _event = null;
        if (IsFull)
            Robot.SetState(asked.m_action);
        Robot.CurrentAnimSpeed = Robot.DefaultAnimSpeed;
        Robot.Rival.CurrentAnimSpeed = Robot.Rival.DefaultAnimSpeed;
        if (!_move.IsSpecial())
        {
            fight.Tell(Robot.News(RingMoment.Swiped) with { Share = InputPercentage });
            return;
        }
        fight.Tell(Robot.News(RingMoment.QuickTime) with { Move = _move, Share = InputPercentage });
        Robot.Special.Hurt(_move, InputPercentage);
    }

    /// <summary>A factor for what one input fills, by how full the bar is: the last part is the hardest.</summary>
    public float GetCurveValue(float progress) => CurrentCode == SwipeDirection.Tap ? 1.15f - 0.3f * progress : 1.1f - 0.2f * progress;

    internal void Step()
    {
        if (!IsActive)
            IsRunning = false;
        else if (IsRunning)
            Wait();
        else
            StartTheProcess();
    }

    void Wait()
    {
        _secondsLeft -= Clock.Game.Step;
        bool isTimeUp = _secondsLeft <= 0;
        if (isTimeUp && !IsFull && _event is { IsSingleInput: true })
            _passedAt = Clock.Real.Now;
        if (isTimeUp || IsFull)
            ExitQTE();
    }

    void StartTheProcess()
    {
        IsRunning = true;
        Robot.CurrentAnimSpeed = Robot.Rival.CurrentAnimSpeed = _event!.Speed / Patience;
        fight.Tell(Robot.News(RingMoment.Asked));
    }

    QTEStructure? Draw(string kind)
    {
        string direction = Directions[FightChance.Random.Next(Directions.Length)];
        return All.GetValueOrDefault(kind + direction);
    }
}
