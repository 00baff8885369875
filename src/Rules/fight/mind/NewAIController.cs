using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// The opponent AI, for one robot of the rival's team. Its <see cref="Memory"/> holds what happened last, and <see cref="Decide"/> chooses the answer.
/// The odds come from the tables of its works.
/// </summary>
public partial class NewAIController : AnimationControllerObserver
{
    public NewAISettings settings = new();

    /// <summary>What its whole team knows of the player.</summary>
    public PlayerModel PlayerModel = new();

    internal Memory Memory => field ??= new(Self);
    internal Plan Plan { get; } = new();

    /// <summary>The robot that it moves.</summary>
    internal AnimationController Self => field ??= Node.Own<AnimationController>();

    /// <summary>The player's robot in the ring.</summary>
    AnimationController Player => Self.Rival;

    protected override void OnStep()
    {
        PlayerModel.Watch(Player);
        if (!Self.Fight.IsRunning && !Self.Fight.IsPaused)
        {
            Plan.Drop();
            Memory.Last = Event.Exposed;        // before the bell, and while a robot enters the ring
        }
        if (!Self.Fight.IsRunning || Self.Fight.QuickTime.IsActive || !Self.bIsReadyToAct || !Self.IsAlive || !Player.IsAlive)
            return;

        Plan.BusySeconds -= Clock.Game.Step;
        if (!IsLightBlowComing)         // one that has begun during a rest still lands
            Plan.RestSeconds -= Clock.Game.Step;
        if (Self.state == DashForward && Self.Marks.ExcessDistance < 0)
            Self.SetState(Stance, AnimationController.Blend);

        bool isGuarding = Memory.Last is Event.GuardUp or Event.GuardStruck;
        if (!IsResting && (Plan.BusySeconds <= 0 || isGuarding))
            Decide();
    }

    /// <summary>The table of docs/rivals.md: the first row that fits holds. This is its upper part, in which the rival answers what has just happened.</summary>
    protected virtual void Decide()
    {
        if (NextBlow != null)
        {
            GoOn();
            return;
        }
        switch (Memory.Last)
        {
            case Event.Exposed:
                if (!CoversUp())
                    Guard();
                break;
            case Event.Struck or Event.ComboLanded:
                if (!CoversUp())
                    Memory.Last = Event.Nothing;
                break;
            case Event.GuardStruck when HasGap:
                MayStrikeBack();
                break;
            case Event.GuardStruck or Event.GuardUp:
                KeepGuard();
                break;
            case Event.ShieldStruck:
                StrikeBack();
                break;
            case Event.ShieldUp:
                if (!IsAttacked && PlayerModel.HasRecovered)
                    Attack(Situation.CounterCombo);
                break;
            default:
                DecideFreely();
                break;
        }
    }

    /// <summary>The lower part of the table: nothing has to be answered.</summary>
    void DecideFreely()
    {
        if (!IsPlayerStanding)
            return;

        if (ShouldComeNearer)
            ComeNearer();
        else if (WillRest && IsNear)
            Rest();
        else if (!WillRest && PlayerModel.HasRecovered)
            Choose();
    }

    /// <summary>The next blow of its combo; null if it has none left.</summary>
    public eCharacterState? NextBlow => Plan.Combo is [var next, ..] ? next : null;

    /// <summary>Whether it draws back for a light combo, so that the player sees that coming.</summary>
    public bool IsAboutToStrike => Self.state == Stance && NextBlow == LP1;

    public bool IsResting => Plan.RestSeconds > 0;

    /// <summary>
    /// Whether it will rest as soon as it can act. After a combo that has hurt the player, it may cover up instead.
    /// It also waits until the player's robot stands, or the player could not use the rest.
    /// </summary>
    public bool WillRest => Plan.OwesRest && Memory.Last != Event.ComboLanded && NextBlow == null && Player.IsAlive && IsPlayerStanding;

    /// <summary>Whether the floor is green: it rests, or has struck the last blow before its rest and need not come nearer first.</summary>
    public bool IsOpen => Plan.RestSeconds > Plan.GraceSeconds || WillRest && IsNear && !Self.Blow.IsComing && Self.state != DashForward;

    /// <summary>Whether a blow of the player is on its way.</summary>
    public bool IsAttacked => Player.Blow.IsComing;

    /// <summary>A light blow is too quick for a guard that is not up yet.</summary>
    bool IsLightBlowComing => IsAttacked && Player.state.IsLight();

    /// <summary>Whether the player's blow is over, but cannot be followed by a guard before a light blow lands.</summary>
    bool HasGap => Player.state.IsBlow() && !IsAttacked && !Self.CanRivalGuard(LP1) && Self.Blow.Reaches(LP1);

    /// <summary>False also while the player's robot gets up or tags: a blow that lands right after that could not be guarded.</summary>
    bool IsPlayerStanding => !Player.state.IsDown() && !Player.state.IsTagging();

    /// <summary>Whether a light blow of either robot reaches the other.</summary>
    bool IsNear => Self.Marks.ExcessDistance <= Marks.LeastDash;

    /// <summary>Whether the player is too far away. It does not step into a blow, unless that is too short to reach it.</summary>
    protected bool ShouldComeNearer => !IsNear && (Self.CanAutoAlign() || IsPlayersBlowShort);

    bool IsPlayersBlowShort => Player.state.IsBlow() && !IsAttacked && !Player.Blow.Reaches(Player.state);

    public override void StateSet(eCharacterState state, AnimationController robot)
    {
        if (robot == Self)
        {
            Plan.Adapt(state, Self.prevState);
            Memory.Notice(state);
        }
        else if (robot == Player)
            Memory.NoticePlayer(state);
    }

    public override void OnHitFrame(AnimationController robot)
    {
        if (robot == Player && robot.state is LP1 or HP1)
            PlayerModel.CountCombo();
    }
}
