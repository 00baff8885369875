using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>What it sees: the last thing that happened, and what the player's robot is doing.</content>
public sealed partial class NewAIController
{
    const int SpecialWorth = 4;
    const int HeavyWorth = 2;
    const int PointsOfEase = 3;
    const int MostEase = NewAISettings.MAX_SMART_LEVEL - 1;

    /// <summary>
    /// Which of its odds hold: from 0, when it has taken many blows and fights hardest, to 4, when it has landed many and is easy to beat.
    /// How easy it is at first, says rival_begins in balance.csv.
    /// </summary>
    public int Ease = 2;

    /// <summary>Blows landed minus blows taken; heavy ones count double.</summary>
    public int hitPoints;

    /// <summary>The last thing that happened, if the robot has not dealt with it yet.</summary>
    enum Event
    {
        Nothing,

        /// <summary>It gets up, comes in, or has come near while the player strikes.</summary>
        Exposed,

        /// <summary>A blow has hurt it.</summary>
        Struck,

        /// <summary>Its guard or shield has met a blow.</summary>
        Caught,

        /// <summary>Its blow has hurt the player's robot.</summary>
        Landed,

        /// <summary>Its blow has met the player's guard.</summary>
        Blocked,

        /// <summary>Its blow has met nobody, or its guard has sunk: nothing is left to do but rest.</summary>
        Spent,
    }

    Event _last;

    /// <summary>Whether a blow of the player is on its way.</summary>
    public bool IsAttacked => Player.BlowGiven.IsComing;

    /// <summary>Whether a light blow is coming: too quick for a guard that is not up yet.</summary>
    bool IsSurprised => IsAttacked && Player.state.IsLight();

    /// <summary>By how many metres the player is too far away.</summary>
    float WayTooLong => Self.Marks.WayFromRival().Length() - Self.Marks.SafeDistance;

    public override void StateSet(eCharacterState state, AnimationController robot)
    {
        if (robot == Player)
            WatchPlayer(state);
        else if (robot == Self)
            WatchSelf(state);
    }

    public override void OnHitFrame(AnimationController robot)
    {
        if (robot == Player && robot.state is LP1 or HP1)
            Habits.BeginCombo();
    }

    void WatchSelf(eCharacterState state)
    {
        if (state.IsReaction() || state.IsTagging() || state == DashForward)
            m_CachedMoveList.Clear();       // who comes in, or nearer, covers up first
        if (state != UpperBlock)
            holdTime = IsGathering ? GatherSeconds : 0;
        if (state != Stance)
        {
            _waits = 0;
            _rest = state.IsHitReaction() && !state.IsDown() ? Math.Min(_rest, Unseen) : 0;     // also slow hands have time for a whole combo
        }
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
        if (state.IsBlow())
        {
            Self.Special.ShareTaken = 1;
            if (Self.state == Stance && !IsGathering)
                holdTime = 0;       // it no longer waits
        }
        else if (Self.state.IsBlow())
        {
            _last = state == UpperBlockReaction ? Event.Blocked : state.IsHitReaction() ? Event.Landed : _last;
        }
        if (state is SP1 or SP2 && !IsBeaten(Self))
            MayGuardSpecial();
        Count(Worth(state));
    }

    /// <summary>Somebody comes in, or the bell has not rung yet: whoever stands there then has to be able to guard, and so it covers up first.</summary>
    void Interrupt()
    {
        m_CachedMoveList.Clear();
        _last = Event.Exposed;
    }

    /// <summary>Three light blows more landed than taken make it easier to beat, three more taken than landed make it harder.</summary>
    void Count(int points)
    {
        hitPoints += points;
        int step = hitPoints >= PointsOfEase && Ease < MostEase ? 1 : hitPoints <= -PointsOfEase && Ease > 0 ? -1 : 0;
        Ease += step;
        hitPoints -= step * PointsOfEase;
    }

    static int Worth(eCharacterState reaction) => reaction switch
    {
        LP1Reaction or LP2Reaction or LP3Reaction or FallChestReaction => 1,
        HP1Reaction or HP2Reaction or FallBackReaction => HeavyWorth,
        _ => reaction.IsSpecialReaction() ? SpecialWorth : 0,
    };

    /// <summary>A robot that gets up is left alone: a blow timed for that moment could not be guarded.</summary>
    static bool IsStanding(AnimationController robot) => !robot.state.IsDown() && !robot.state.IsTagging();

    static bool IsBeaten(AnimationController robot) => !robot.IsAlive;
}
