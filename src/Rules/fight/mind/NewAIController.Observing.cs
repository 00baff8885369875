using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>What it does next, now that either robot has done something.</content>
public sealed partial class NewAIController
{
    const int SpecialWorth = 4;
    const int HeavyWorth = 2;
    const int PointsOfLevel = 3;
    const int HighestLevel = NewAISettings.MAX_SMART_LEVEL - 1;
    const float Restless = 0.15f;       // so much of its health behind, its team rests only when its combos are guarded

    float _playerFree;       // seconds for which the player has been able to guard

    /// <summary>The share of its health by which its team is behind.</summary>
    float Behind => Self.Fight.HealthOf(RobotType.PLAYER) - Self.Fight.HealthOf(RobotType.OPPONENT);

    public override void StateSet(eCharacterState state, AnimationController robot)
    {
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
            Habits.Begin(robot.state);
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
        if (state == UpperBlockReaction)
            _guarded++;
        else if (state == CounterBlock)
            _guarded = 0;
        _plan = After(state);
        Count(-Worth(state));
    }

    /// <summary>Its plan, now that it does or suffers this.</summary>
    Plan After(eCharacterState state) => state switch
    {
        CounterBlock => Self.BlowsTaken.IsGuarded ? Plan.Strike : Plan.Shield,
        _ when m_CachedMoveList.Count > 0 => Plan.Strike,
        _ when state.IsBlow() => RestOrThink(),
        _ when state.IsHitReaction() => Plan.Answer,
        _ when state.IsGetUp() || state.IsTagging() => Plan.Cover,
        UpperBlockReaction => DrawAnswer() != Stance || _plan == Plan.Return ? Plan.Return : Plan.Guard,
        UpperBlock => _plan == Plan.Return ? Plan.Return : Plan.Guard,
        Stance when Self.prevState == DashForward && Player.state.IsBlow() => Plan.Cover,
        Stance when _plan is Plan.Guard or Plan.Return => RestOrThink(),
        Stance or DashForward => _plan,
        _ => Plan.Think,
    };

    /// <summary>Whether it rests behind this: the further its team is behind, the less often.</summary>
    Plan RestOrThink() => FightChance.Random.Unit() < 1 - Behind / Restless ? Plan.Rest : Plan.Think;

    void WatchPlayer(eCharacterState state)
    {
        bOpponentAttacking = state.IsBlow();
        if (bOpponentAttacking)
        {
            Self.SpecialScene.DropGuard();
            if (!Self.state.IsGuard())
                holdTime = 0;
        }
        else if (Self.state.IsBlow() && m_CachedMoveList.Count == 0)       // the last blow of its combo
        {
            if (state == UpperBlockReaction)
                _plan = Plan.Rest;      // whoever guards a whole combo always gets this chance
            else if (state.IsHitReaction())
                _plan = Plan.Answer;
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
        _plan = Plan.Cover;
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
        if (GameStateMachine.State != GameState.Fight_With_AI)
        {
            if (GameStateMachine.State != GameState.GamePaused)
                Interrupt();
            return;
        }

        bool isBusy = Player.state.IsHitReaction() || Player.state.IsDown() || Player.state is UpperBlock or UpperBlockReaction;
        Habits.Watch(SwipeInputBuffer.Instance.Presses, couldStrike: !isBusy && !QTEventManager.Instance.IsActive);
    }

    /// <summary>The time until a robot can act again after its blow; 0 while the blow is still coming.</summary>
    static float SecondsLeft(AnimationController robot) =>
        !robot.BlowGiven.IsComing && robot is { bIsReadyToAct: false, animState: { Speed: > 0 } run } ? (robot.Row.animOverFrameTime - run.Time) / run.Speed : 0;

    /// <summary>A robot that gets up is left alone: a blow timed for that moment could not be guarded.</summary>
    static bool IsStanding(AnimationController robot) => !robot.state.IsDown() && !robot.state.IsTagging();

    static bool IsBeaten(AnimationController robot) => robot.m_objHealthSystem.WillDie();
}
