using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// The opponent AI, for one robot of the rival's team. Its <see cref="Memory"/> holds what happened last, and <see cref="Decide"/> tells what it does about that.
/// The odds come from the tables of its works.
/// </summary>
public partial class NewAIController : AnimationControllerObserver
{
    public NewAISettings settings = new();

    /// <summary>What its team has learned of the player.</summary>
    public PlayerModel Habits = new();

    internal Memory Memory => field ??= new(Self);

    /// <summary>The robot that it moves.</summary>
    internal AnimationController Self => field ??= Node.Own<AnimationController>();

    /// <summary>The player's robot in the ring.</summary>
    AnimationController Player => Self.Rival;

    protected override void OnStep()
    {
        Habits.Watch(Player);
        if (!Self.Fight.IsRunning && !Self.Fight.IsPaused)
            Memory.Forget(but: Event.Exposed);      // somebody comes in, or the bell has not rung yet: whoever stands there then has to be able to guard
        if (!Self.Fight.IsRunning || Self.Fight.QuickTime.IsActive || !Self.bIsReadyToAct || !Self.IsAlive || !Player.IsAlive)
            return;

        Memory.Busy -= Clock.Game.Step;
        if (!IsSurprised)       // a light blow that has begun in time always lands
            Memory.Rest -= Clock.Game.Step;
        if (Self.state == DashForward && Self.Marks.ExcessDistance < 0)
            Self.SetState(Stance, AnimationController.Blend);

        bool isGuarding = Memory.Last is Event.GuardUp or Event.GuardStruck;
        if (Memory.Rest <= 0 && (Memory.Busy <= 0 || isGuarding))
            Decide();
    }

    /// <summary>The table of docs/rivals.md: the first row that fits holds.</summary>
    protected virtual void Decide()
    {
        switch (Memory.Last)
        {
            case var _ when NextBlow != null:
                GoOn();
                break;
            case Event.Exposed:
                if (!CoversUp())
                    Guard();
                break;
            case Event.Struck:
                if (!CoversUp())
                    Memory.Forget(but: Event.Nothing);
                break;
            case Event.ComboLanded:
                if (!CoversUp())
                    Memory.Forget(but: Event.ComboOver);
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
                if (!IsAttacked && Habits.HasRecovered)
                    Attack(Situation.CounterCombo);
                break;
            case var _ when !IsPlayerStanding:
                break;
            case var _ when ShouldComeNearer:
                ComeNearer();
                break;
            case Event.ComboOver or Event.ComboGuarded:
                Rest();
                break;
            case var _ when !Habits.HasRecovered:
                break;
            default:
                Choose();
                break;
        }
    }

    /// <summary>The blow with which its combo goes on.</summary>
    public eCharacterState? NextBlow => Memory.Combo is [var next, ..] ? next : null;

    /// <summary>Whether it is visibly about to begin a light combo.</summary>
    public bool IsGathering => Self.state == Stance && NextBlow == LP1;

    /// <summary>Whether it will rest as soon as it can. While the player's robot lies on the floor it waits: nobody could use the rest.</summary>
    public bool IsSpent => Memory.Last is Event.ComboOver or Event.ComboGuarded && NextBlow == null && Player.IsAlive && IsPlayerStanding;

    /// <summary>Whether the player sees that it can be struck: it rests, or has just struck the last blow before that.</summary>
    public bool IsResting => Memory.Rest > Memory.Unseen || IsSpent && !Self.Blow.IsComing;

    /// <summary>Whether a blow of the player is on its way.</summary>
    public bool IsAttacked => Player.Blow.IsComing;

    /// <summary>Whether a light blow is coming: too quick for a guard that is not up yet.</summary>
    bool IsSurprised => IsAttacked && Player.state.IsLight();

    /// <summary>Whether it has time for a blow before the player can act again.</summary>
    bool HasGap
    {
        get
        {
            if (IsAttacked || Player.bIsReadyToAct || !Player.state.IsBlow() || Player.animState is not { Speed: > 0 } run)
                return false;

            float untilPlayerIsReady = (Player.ReadyTime - run.Time) / run.Speed;
            return untilPlayerIsReady > Self.FramesOf(LP1).hitFrameTime && Self.Blow.Reaches(LP1);
        }
    }

    /// <summary>A robot that gets up is left alone: a blow timed for that moment could not be guarded.</summary>
    bool IsPlayerStanding => !Player.state.IsDown() && !Player.state.IsTagging();

    /// <summary>It also comes nearer while the player beats the air: else two robots that never stop striking would do that for minutes.</summary>
    protected bool ShouldComeNearer => Self.Marks.ExcessDistance > Marks.LeastDash && (Self.CanAutoAlign() || IsPlayerBeatingAir);

    bool IsPlayerBeatingAir => Player.state.IsBlow() && !IsAttacked && !Player.Blow.Reaches(Player.state);

    public override void StateSet(eCharacterState state, AnimationController robot)
    {
        if (robot == Self)
            Memory.Notice(state);
        else if (robot == Player)
            Memory.NoticePlayer(state);
    }

    public override void OnHitFrame(AnimationController robot)
    {
        if (robot == Player && robot.state is LP1 or HP1)
            Habits.BeginCombo();
    }
}
