using System.Numerics;

namespace Clankdown.Bot;

/// <summary>Autoplay: a bot that plays the player's side of a fight as a person does: it sees the ring a moment late, and acts by keys and clicks alone.</summary>
public sealed partial class FightBot(Skill skill, int seed = 0) : IPlayer
{
    const float MuchBetter = 0.25f;
    const float Falls = 0.1f;           // with less health a robot will hardly fill another bar
    const float SavesAbove = 0.3f;      // below this share of health, its own or its rival's, it uses what it has
    const int GuardAfterBlow = 8;
    const int Never = 10000;
    const float NearEnough = 2.6f;

    const int Glance = 4;       // nobody strikes at what shows for a single picture

    static readonly Key[] Light = [FightKeys.Light], Heavy = [FightKeys.Heavy], Guard = [FightKeys.Guard];
    static readonly Key[][] Specials = [.. FightKeys.Specials.Select(key => new[] { key })];

    readonly Random _chance = new(seed);
    readonly Queue<Sight> _seen = [];
    readonly Queue<(Key[] Keys, int Wait)> _plan = [];

    Sight _last;
    int _wait;
    int _guard;
    int _open;          // steps for which the rival has been seen without a guard, and on its feet
    int _step;
    Key _key;
    bool _wasPressed;
    bool _hasGuarded;
    bool _heeds;
    string _event = "";

    /// <summary>What the rival was seen doing, and whether its blow met the guard.</summary>
    readonly record struct Sight(eCharacterState State, bool IsBlowComing, bool IsGuarded);

    /// <summary>If set, it does only this.</summary>
    public Habit? Habit { get; init; }

    /// <summary>Its input in this step.</summary>
    public Hands Play()
    {
        if (TagTeamController.Instance_TagteamController is not { currentPlayerIndex: >= 0 } teams || GameStateMachine.State != GameState.Fight_With_AI)
        {
            _plan.Clear();
            return Release();
        }
        (AnimationController own, AnimationController rival) = (teams.GetCurrentPlayer().m_acRobot, teams.GetCurrentOpponent().m_acRobot);
        if (Habit is { } habit && !(habit.FollowsArrows && QTEventManager.Instance.IsActive))
            return habit.Play(_step++, _chance, ref _key);

        Sight now = Look(own, rival);
        if (_wasPressed)
            return Release();           // a key counts when it goes down
        if (QTEventManager.Instance is { IsActive: true } qte)
            return Answer(qte);

        if (_event != "")
            (_event, _wait) = ("", 0);
        if (!IsTaught && Defend(now) is { } guard)
            return guard;
        if (--_wait > 0)
            return default;

        return Learn() ?? FollowPlan() ?? UseSpecial(own, rival) ?? Tag(teams, own) ?? Attack(own, now);
    }

    /// <summary>The ring as it was one reaction time ago.</summary>
    Sight Look(AnimationController own, AnimationController rival)
    {
        _seen.Enqueue(new Sight(rival.state, rival.ShowsBlow, own.state == eCharacterState.UpperBlockReaction));
        return _seen.Count > skill.Delay ? _seen.Dequeue() : default;
    }

    /// <summary>Taps, or finds the arrow and swipes that way.</summary>
    Hands Answer(QTEventManager qte)
    {
        bool isTap = qte.CurrentCode == SwipeDirection.Tap;
        if (qte.CurrentKey != _event)
        {
            (_event, _guard) = (qte.CurrentKey, 0);
            _plan.Clear();
            _wait = isTap ? skill.Delay : IsTaught || _chance.NextSingle() < skill.Finishes ? skill.SwipeDelay : Never;
        }
        if (--_wait > 0)
            return default;
        if (isTap)
            return Press(Light, skill.TapGap);

        return Press(qte.CurrentCode switch
        {
            SwipeDirection.Left => [Key.Left],
            SwipeDirection.Right => [Key.Right],
            SwipeDirection.Up => [Key.Up],
            _ => [Key.Down],
        }, skill.SwipeDelay);
    }

    Hands? Defend(Sight now)
    {
        bool hasBegun = now.State != _last.State && now.IsBlowComing;
        if (now.State.ShowsGuard && !_last.State.ShowsGuard)
            _heeds = _chance.NextSingle() < skill.HeedsGuard;
        _last = now;
        if (hasBegun && _chance.NextSingle() < skill.Guards)
            (_guard, _hasGuarded) = (GuardAfterBlow, true);
        if (_guard <= 0 || !now.IsBlowComing && --_guard <= 0)
            return null;

        _plan.Clear();
        return new Hands(Keys: Guard);
    }

    Hands? FollowPlan() => _plan.TryDequeue(out var next) ? Press(next.Keys, next.Wait) : null;

    Hands? UseSpecial(AnimationController own, AnimationController rival)
    {
        int level = (int)own.specialMeter.sp_level / (int)SpecialPowerMeter.SP_LEVEL.LEVEL_1;
        if (level == 0 || !own.bIsReadyToAct || rival.state.IsGetUp() || level < skill.Wants && HealthOf(own) > Falls)
            return null;
        if (skill.Saves ? IsWorthSaving(own, rival) : _chance.NextSingle() > 0.02f * level)
            return null;

        return Press(Specials[level - 1], skill.Pause);
    }

    static bool IsWorthSaving(AnimationController own, AnimationController rival) =>
        own.specialMeter.specialPowerPoints < own.specialMeter.MaxLevel && Math.Min(HealthOf(own), HealthOf(rival)) > SavesAbove;

    Hands? Tag(TagTeamController teams, AnimationController own)
    {
        float health = HealthOf(own);
        if (health > skill.TagsBelow || teams.IsSwapLocked(RobotType.PLAYER))
            return null;

        RobotData[] bench = [.. teams.m_objPlayerRobots.Where(robot => robot.robotIndex != teams.currentPlayerIndex)];
        RobotData? fresh = Array.Find(bench, robot => HealthOf(robot.m_acRobot) > health + MuchBetter);
        return fresh == null ? null : Press([Eyes.KeyOf(fresh, bench)], skill.Pause);
    }

    Hands Attack(AnimationController own, Sight now)
    {
        if (skill.OnlyAnswers && !own.state.IsBlow() && (!_hasGuarded || now.IsBlowComing))
        {
            _hasGuarded |= now.IsGuarded;
            return new Hands(Keys: Guard);
        }
        _open = IsDown(now.State) || now.State.ShowsGuard && _heeds ? 0 : _open + 1;
        if (!own.bIsReadyToAct || Vector3.Distance(own.Node.World, own.opponent.World) > NearEnough || _open < Glance)
            return default;

        _hasGuarded = false;
        Key[] move = _chance.NextSingle() < skill.Light ? Light : Heavy;
        for (int i = 0; i < 3; i++)
            _plan.Enqueue((move, i < 2 ? skill.Gap : skill.Gap + _chance.Next(skill.Pause, skill.Pause * 2 + 1)));
        return FollowPlan()!.Value;
    }

    static float HealthOf(AnimationController robot) => robot.m_objHealthSystem.GetHealthProgress();

    static bool IsDown(eCharacterState state) => state is eCharacterState.FallDown or eCharacterState.GetUpBack or eCharacterState.GetUpChest
        or eCharacterState.FallBackReaction or eCharacterState.FallChestReaction or >= eCharacterState.SP1Reaction;

    Hands Press(Key[] keys, int wait)
    {
        (_wasPressed, _wait) = (true, wait);
        return new Hands(Keys: keys);
    }

    Hands Release()
    {
        _wasPressed = false;
        return default;
    }
}
