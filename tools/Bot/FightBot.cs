using System.Numerics;

namespace Clankdown.Bot;

/// <summary>Plays the player's side of a fight as a person would: it reacts late, uses only keys, and makes mistakes according to its skill.</summary>
public sealed class FightBot(Skill skill, int seed = 0)
{
    const float NearEnough = 2.6f;      // metres at which it strikes
    const float MuchBetter = 0.2f;      // share of health that a robot on the bench has to have more, to be called
    const int AfterBlow = 8, LongestGuard = 26, Pause = 20, Never = 10000;      // steps, as all that follow
    const int ShortestHiding = 30, LongestHiding = 75;      // in a guard that was raised too late
    const int TapGap = 11, ArrowGap = 28;                   // between two inputs in a quick-time event

    readonly Random _chance = new(seed);
    readonly Queue<Sight> _seen = [];
    readonly Queue<(Key Key, int Wait)> _plan = [];

    Sight _now, _before;
    int _wait;          // steps until the next input
    int _guard;         // steps for which it still guards
    int _calmSteps;     // for which the rival was near, and neither struck nor guarded
    int _sinceGuarded = Never;
    bool _isPressed, _strikesFallen, _waitsForGuard, _remembersBench;
    string _arrow = "";
    int _step;
    Key _key;

    readonly record struct Sight(eCharacterState Rival, bool IsBlowComing, eCharacterState Own, float Health, int Level);

    /// <summary>Presses these keys, and uses its skill for quick-time events at most.</summary>
    public ButtonMasher? Masher { get; init; }

    /// <summary>The input for the next step.</summary>
    public Hands Play()
    {
        if (Fights.Running is not { Players.Current: >= 0, Opponents.Current: >= 0 } teams)
            return default;

        AnimationController own = teams.Players.Fighter, rival = teams.Opponents.Fighter;
        Look(own, rival);
        if (!teams.IsRunning)
        {
            _plan.Clear();
            return Release();
        }
        if (Masher is { } masher && !(masher.FollowsArrows && teams.QuickTime.IsActive))
        {
            Hands pressed = masher.Play(_step, _chance, ref _key);
            _step++;
            return pressed;
        }
        if (_isPressed)
            return Release();           // so that the next press counts
        if (teams.QuickTime.IsActive)
            return Follow(teams);
        if (_arrow != "")
            (_arrow, _wait) = ("", 0);

        bool isTaught = teams.Chosen.IsFirstLesson;
        Hands? defence = isTaught ? null : Defend();
        return defence
            ?? Wait()
            ?? Learn(isTaught ? RingLesson.Now : null)
            ?? FollowPlan()
            ?? UseSpecial(own)
            ?? Tag(teams)
            ?? Strike(own);
    }

    /// <summary>Updates what the bot sees: the ring as it was one reaction time ago.</summary>
    void Look(AnimationController own, AnimationController rival)
    {
        int level = own.specialMeter.FullSections;
        _seen.Enqueue(new(rival.state, rival.ShowsBlow, own.state, HealthOf(own), level));
        if (_seen.Count <= skill.Delay)
            return;

        (_before, _now) = (_now, _seen.Dequeue());
        if (IsDown(_now.Rival) && !IsDown(_before.Rival))
            _strikesFallen = Draw(skill.StrikesFallen);
        if (_now.Rival.ShowsGuard && !_before.Rival.ShowsGuard)
            _waitsForGuard = Draw(skill.HeedsGuard);
        if (_now.Health >= skill.TagsBelow)
            _remembersBench = !Draw(skill.ForgetsToTag);
        bool isGuarding = _now.Own == eCharacterState.UpperBlockReaction || _now.IsBlowComing && _sinceGuarded < Never;
        _sinceGuarded = isGuarding ? 0 : _sinceGuarded + 1;
        if (_sinceGuarded > 2 * skill.AnswersAfter + Pause)
            _sinceGuarded = Never;      // too late to hit back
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
        _guard--;
        if (_guard <= 0 && !hides)
            return null;

        _plan.Clear();
        return Guard();
    }

    Hands? Wait()
    {
        _wait--;
        return _wait > 0 ? default(Hands) : null;
    }

    /// <summary>The input that a lesson of the first fight asks for; null if the bot may fight freely.</summary>
    Hands? Learn(RingLesson? lesson) => lesson switch
    {
        { Allows: PlayerMoves.LightBlow } => Press(FightKeys.Light, skill.Gap.Most),
        { Allows: PlayerMoves.HeavyBlow } => Press(FightKeys.Heavy, skill.Gap.Most),
        { Allows: PlayerMoves.Guard } => Guard(),
        { Allows: PlayerMoves.Tag } => Press(FightKeys.Bench[0], Pause),
        { Goal: { } special } => Press(FightKeys.Specials[special.SpecialIndex()], Pause),
        _ => null,
    };

    Hands? FollowPlan()
    {
        if (IsDown(_now.Rival) && !_strikesFallen)
            _plan.Clear();
        return _plan.TryDequeue(out var next) ? Press(next.Key, next.Wait) : null;
    }

    Hands? UseSpecial(AnimationController own)
    {
        if (_now.Level == 0 || !own.bIsReadyToAct || IsDown(_now.Rival) || !Draw(skill.Specials * _now.Level))
            return null;

        return Press(FightKeys.Specials[_now.Level - 1], Pause);
    }

    Hands? Tag(TagTeamController teams)
    {
        if (_now.Health >= skill.TagsBelow || !_remembersBench || teams.IsSwapLocked(RobotType.PLAYER))
            return null;

        AnimationController[] bench = [.. teams.Players.Robots.Where(robot => robot.robotIndex != teams.Players.Current)];
        AnimationController? fresh = bench.MaxBy(robot => HealthOf(robot));
        return fresh == null || HealthOf(fresh) < _now.Health + MuchBetter ? null
            : Press(Eyes.KeyOf(fresh, bench), Pause);
    }

    Hands Strike(AnimationController own)
    {
        bool isNear = own.bIsReadyToAct && Vector3.Distance(own.Node.World, own.Rival.Node.World) < NearEnough;
        bool isInVain = IsDown(_now.Rival) && !_strikesFallen || _now.Rival.ShowsGuard && _waitsForGuard;
        _calmSteps = isNear && !_now.IsBlowComing && !isInVain ? _calmSteps + 1 : 0;
        bool answers = _sinceGuarded >= skill.AnswersAfter && _sinceGuarded < Never;
        bool isMoment = answers || !skill.OnlyAnswers && _calmSteps >= skill.Patience;
        if (!isNear || !isMoment || isInVain)
            return skill.OnlyAnswers && !IsDown(_now.Rival) && !answers ? Guard() : default;

        (_calmSteps, _sinceGuarded) = (0, Never);
        Key key = Draw(skill.Light) ? FightKeys.Light : FightKeys.Heavy;
        int blows = _chance.Next(skill.Burst.Least, skill.Burst.Most + 1);
        for (int blow = 1; blow <= blows; blow++)
        {
            int wait = _chance.Next(skill.Gap.Least, skill.Gap.Most + 1);
            if (blow == blows)
                wait += _chance.Next(Pause);
            _plan.Enqueue((key, wait));
        }
        return FollowPlan() ?? default(Hands);
    }

    /// <summary>Follows a quick-time event: taps, or presses the arrow that it shows.</summary>
    Hands Follow(TagTeamController fight)
    {
        QTEventManager arrows = fight.QuickTime;
        if (arrows.CurrentKey != _arrow)
        {
            (_arrow, _guard) = (arrows.CurrentKey, 0);
            _plan.Clear();
            _wait = fight.Chosen.IsFirstLesson || Draw(skill.Arrows) ? skill.Delay + _chance.Next(AfterBlow) : Never;
        }
        _wait--;
        if (_wait > 0)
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
