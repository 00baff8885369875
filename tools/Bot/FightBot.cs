using System.Numerics;

namespace Clankdown.Bot;

/// <summary>Autoplay: plays the player's side of a fight as a person does. It sees the ring a moment late, acts by keys alone, and makes the mistakes of its skill.</summary>
public sealed partial class FightBot(Skill skill, int seed = 0)
{
    const float NearEnough = 2.6f, MuchBetter = 0.2f;
    const float Falls = 0.1f;           // with less health a robot will hardly fill another part of its meter
    const int AfterBlow = 8, LongestGuard = 26, Pause = 20, Never = 10000;
    const int ShortestHiding = 30, LongestHiding = 75;
    const int TapGap = 11, ArrowGap = 28;

    readonly Random _chance = new(seed);
    readonly Queue<Sight> _seen = [];
    readonly Queue<(Key Key, int Wait)> _plan = [];

    Sight _now, _before;
    int _wait, _guard, _quiet, _sinceGuarded = Never;
    bool _isPressed, _strikesFallen, _heeds, _remembersBench;
    string _arrow = "";
    int _step;
    Key _key;

    readonly record struct Sight(eCharacterState Rival, bool IsBlowComing, eCharacterState Own, float Health, int Level);

    /// <summary>If set, it does only this.</summary>
    public Habit? Habit { get; init; }

    /// <summary>What its hands do in this step.</summary>
    public Hands Play()
    {
        if (TagTeamController.Instance_TagteamController is not { currentPlayerIndex: >= 0, currentOpponenetIndex: >= 0 } teams)
            return default;

        AnimationController own = teams.GetCurrentPlayer().m_acRobot, rival = teams.GetCurrentOpponent().m_acRobot;
        Look(own, rival);
        if (GameStateMachine.State != GameState.Fight_With_AI)
        {
            _plan.Clear();
            return Release();
        }
        if (Habit is { } habit && !(habit.FollowsArrows && QTEventManager.Instance.IsActive))
            return habit.Play(_step++, _chance, ref _key);
        if (_isPressed)
            return Release();           // a key counts when it goes down
        if (QTEventManager.Instance is { IsActive: true } arrows)
            return Follow(arrows);
        if (_arrow != "")
            (_arrow, _wait) = ("", 0);

        return (IsTaught ? null : Defend()) ?? Wait() ?? Learn() ?? FollowPlan() ?? UseSpecial(own) ?? Tag(teams) ?? Strike(own);
    }

    /// <summary>The ring as it was a reaction ago.</summary>
    void Look(AnimationController own, AnimationController rival)
    {
        int level = (int)own.specialMeter.sp_level / (int)SpecialPowerMeter.SP_LEVEL.LEVEL_1;
        _seen.Enqueue(new(rival.state, rival.ShowsBlow, own.state, HealthOf(own), level));
        if (_seen.Count <= skill.Delay)
            return;

        (_before, _now) = (_now, _seen.Dequeue());
        if (IsDown(_now.Rival) && !IsDown(_before.Rival))
            _strikesFallen = Draw(skill.StrikesFallen);
        if (_now.Rival.ShowsGuard && !_before.Rival.ShowsGuard)
            _heeds = Draw(skill.HeedsGuard);
        if (_now.Health >= skill.TagsBelow)
            _remembersBench = !Draw(skill.ForgetsToTag);
        _sinceGuarded = _now.Own == eCharacterState.UpperBlockReaction || _now.IsBlowComing && _sinceGuarded < Never ? 0 : _sinceGuarded + 1;
        if (_sinceGuarded > 2 * skill.AnswersAfter + Pause)
            _sinceGuarded = Never;      // the moment to hit back is over
    }

    Hands? Defend()
    {
        if (_now.IsBlowComing && !(_before.IsBlowComing && _before.Rival == _now.Rival) && Draw(skill.Guards))
            _guard = LongestGuard;
        else if (!_now.IsBlowComing && _guard is > AfterBlow and <= LongestGuard)
            _guard = AfterBlow;
        if (_now.Own.IsHitReaction() && !_before.Own.IsHitReaction() && Draw(skill.GuardsTooLate))
            _guard = _chance.Next(ShortestHiding, LongestHiding);
        bool hides = skill.OnlyAnswers && _plan.Count == 0 && _wait <= 0 && _sinceGuarded < skill.AnswersAfter;
        if (--_guard <= 0 && !hides)
            return null;

        _plan.Clear();
        return Guard();
    }

    Hands? Wait() => --_wait > 0 ? default(Hands) : null;

    Hands? FollowPlan()
    {
        if (IsDown(_now.Rival) && !_strikesFallen)
            _plan.Clear();
        return _plan.TryDequeue(out var next) ? Press(next.Key, next.Wait) : null;
    }

    Hands? UseSpecial(AnimationController own) =>
        _now.Level > 0 && (_now.Level >= skill.Wants || _now.Health < Falls) && own.bIsReadyToAct && !IsDown(_now.Rival) && Draw(skill.Specials * _now.Level) ? Press(FightKeys.Specials[_now.Level - 1], Pause) : null;

    Hands? Tag(TagTeamController teams)
    {
        if (_now.Health >= skill.TagsBelow || !_remembersBench || teams.IsSwapLocked(RobotType.PLAYER))
            return null;

        RobotData[] bench = [.. teams.m_objPlayerRobots.Where(robot => robot.robotIndex != teams.currentPlayerIndex)];
        RobotData? fresh = bench.MaxBy(robot => HealthOf(robot.m_acRobot));
        return fresh == null || HealthOf(fresh.m_acRobot) < _now.Health + MuchBetter ? null
            : Press(Eyes.KeyOf(fresh, bench), Pause);
    }

    Hands Strike(AnimationController own)
    {
        bool isNear = own.bIsReadyToAct && Vector3.Distance(own.Node.World, own.opponent.World) < NearEnough;
        bool isShut = IsDown(_now.Rival) && !_strikesFallen || _now.Rival.ShowsGuard && _heeds;
        _quiet = isNear && !_now.IsBlowComing && !isShut ? _quiet + 1 : 0;
        bool answers = _sinceGuarded >= skill.AnswersAfter && _sinceGuarded < Never;
        bool isMoment = answers || !skill.OnlyAnswers && _quiet >= skill.Patience;
        if (!isNear || !isMoment || isShut)
            return skill.OnlyAnswers && !IsDown(_now.Rival) && !answers ? Guard() : default;

        (_quiet, _sinceGuarded) = (0, Never);
        Key key = Draw(skill.Light) ? FightKeys.Light : FightKeys.Heavy;
        for (int blows = _chance.Next(skill.Burst.Least, skill.Burst.Most + 1); blows > 0; blows--)
            _plan.Enqueue((key, _chance.Next(skill.Gap.Least, skill.Gap.Most + 1) + (blows == 1 ? _chance.Next(Pause) : 0)));
        return FollowPlan() ?? default(Hands);
    }

    /// <summary>Taps, or finds the arrow and goes that way.</summary>
    Hands Follow(QTEventManager arrows)
    {
        if (arrows.CurrentKey != _arrow)
        {
            (_arrow, _guard) = (arrows.CurrentKey, 0);
            _plan.Clear();
            _wait = IsTaught || Draw(skill.Arrows) ? skill.Delay + _chance.Next(AfterBlow) : Never;
        }
        if (--_wait > 0)
            return default;

        return arrows.CurrentCode switch
        {
            SwipeDirection.Tap => Press(FightKeys.Light, TapGap),
            SwipeDirection.Left => Press(Key.Left, ArrowGap),
            SwipeDirection.Right => Press(Key.Right, ArrowGap),
            SwipeDirection.Up => Press(Key.Up, ArrowGap),
            _ => Press(Key.Down, ArrowGap),
        };
    }

    bool Draw(float chance) => _chance.NextSingle() < chance;

    static Hands Guard() => new(Keys: [FightKeys.Guard]);

    Hands Press(Key key, int wait)
    {
        (_isPressed, _wait) = (true, wait);
        return new Hands(Keys: [key]);
    }

    Hands Release()
    {
        _isPressed = false;
        return default;
    }

    static float HealthOf(AnimationController robot) => robot.m_objHealthSystem.GetHealthProgress();

    static bool IsDown(eCharacterState state) => state.IsDown() || state.IsTagging() || state.IsSpecialReaction();
}
