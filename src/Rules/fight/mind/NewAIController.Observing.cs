using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>Watches both robots, and notes what has happened.</content>
public sealed partial class NewAIController
{
    const int SpecialWorth = 4;
    const int HeavyWorth = 2;
    const int PointsOfLevel = 3;
    const int HighestLevel = NewAISettings.MAX_SMART_LEVEL - 1;

    float _playerFree;       // seconds for which the player has been able to guard

    public override void StateSet(eCharacterState state, AnimationController robot)
    {
        if (state == GetIn)
            _playerFree = 0;
        if (robot == Player)
            WatchPlayer(state);
        else if (robot == Self)
            WatchSelf(state);
    }

    public override void Collided() { }

    public override void OnHitFrame(AnimationController robot)
    {
        if (robot != Player || !robot.state.IsBlow())
            return;

        bOpponentAttacking = false;
        if (robot.state is LP1 or HP1)
            Habits.BeginCombo();
    }

    public override void ForgetCombo() => m_CachedMoveList.Clear();

    void WatchSelf(eCharacterState state)
    {
        if (state.IsTagging() || state == DashForward)
            m_CachedMoveList.Clear();       // who comes in, or nearer, covers up first
        timeSinceLastUpdate = 0;
        if (!state.IsGuard() && state != Stance)
            holdTime = 0;
        if (state != Stance)
            _rest = state.IsHitReaction() && !state.IsDown() ? Math.Min(_rest, Unseen) : 0;     // also slow hands have time for a whole combo
        _caught = state == UpperBlockReaction ? _caught + 1 : state == CounterBlock ? 0 : _caught;
        _last = Meaning(state);
        Count(-Worth(state));
    }

    /// <summary>What has happened to it, now that it enters this state.</summary>
    Event Meaning(eCharacterState state) => state switch
    {
        _ when Self.BlowTaken.IsGuarded => Event.Caught,
        _ when state.IsHitReaction() => Event.Struck,
        _ when state.IsGetUp() || state.IsTagging() => Event.Exposed,
        _ when state.IsBlow() => Event.Spent,       // until it lands
        Stance when Self.prevState == DashForward && Player.state.IsBlow() => Event.Exposed,
        Stance when Self.prevState is UpperBlock or UpperBlockReaction => Event.Spent,
        Stance or DashForward or UpperBlock => _last,
        _ => Event.Nothing,
    };

    void WatchPlayer(eCharacterState state)
    {
        bOpponentAttacking = state.IsBlow();
        if (bOpponentAttacking)
        {
            Self.SpecialScene.DropGuard();
            if (!Self.state.IsGuard())
                holdTime = 0;
        }
        else if (Self.state.IsBlow())
        {
            _last = state == UpperBlockReaction ? Event.Blocked : state.IsHitReaction() ? Event.Landed : _last;
        }
        if (state is SP1 or SP2 && !IsBeaten(Self))
            GuardSpecial();
        Count(Worth(state));
    }

    /// <summary>Three light blows more landed than taken raise its level, three more taken than landed lower it.</summary>
    void Count(int points)
    {
        hitPoints += points;
        int step = points > 0 && hitPoints >= PointsOfLevel && smartLevel < HighestLevel ? 1
            : points < 0 && hitPoints <= -PointsOfLevel && smartLevel > 0 ? -1
            : 0;
        smartLevel += step;
        hitPoints -= step * PointsOfLevel;
    }

    /// <summary>Somebody comes in, or the bell has not rung yet: whoever stands there then has to be able to guard, and so it covers up first.</summary>
    void Interrupt()
    {
        m_CachedMoveList.Clear();
        _last = Event.Exposed;
    }

    static int Worth(eCharacterState reaction) => reaction switch
    {
        LP1Reaction or LP2Reaction or LP3Reaction or FallChestReaction => 1,
        HP1Reaction or HP2Reaction or FallBackReaction => HeavyWorth,
        _ => reaction.IsSpecialReaction() ? SpecialWorth : 0,
    };

    void WatchFight()
    {
        if (Player.state.IsHitReaction())
            _playerFree = 0;
        else if (IsStanding(Player))
            _playerFree += Clock.Game.Step;
        if (!GameStateMachine.IsRunning)
        {
            if (!GameStateMachine.IsPaused)
                Interrupt();
            return;
        }

        bool isBusy = Player.state.IsHitReaction() || Player.state.IsDown() || Player.state is UpperBlock or UpperBlockReaction;
        Habits.Watch(Self.Fight.Input.Presses, couldStrike: !isBusy && !Self.Fight.QuickTime.IsActive);
    }

    /// <summary>The time until a robot can act again after its blow; 0 while the blow is still coming.</summary>
    static float SecondsLeft(AnimationController robot) =>
        !robot.BlowGiven.IsComing && robot is { bIsReadyToAct: false, animState: { Speed: > 0 } run } ? (robot.Row.animOverFrameTime - run.Time) / run.Speed : 0;

    /// <summary>A robot that gets up is left alone: a blow timed for that moment could not be guarded.</summary>
    static bool IsStanding(AnimationController robot) => !robot.state.IsDown() && !robot.state.IsTagging();

    static bool IsBeaten(AnimationController robot) => !robot.IsAlive;
}
