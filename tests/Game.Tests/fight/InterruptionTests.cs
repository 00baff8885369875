using System.Collections.Concurrent;
using Clankdown.Art;
using Clankdown.Bot;

namespace Clankdown.Tests;

/// <summary>Something breaks into a fight at its worst moments. It must go on, and end as any other.</summary>
public sealed class InterruptionTests
{
    const float LongestStill = 15;      // seconds: a last fall, its mark and the victory take ten
    const float Away = 1.5f;
    const int Others = 1000, MostSeeds = 10_000;

    const string RivalsSpecial = "during the rival's special";

    /// <summary>When it happens.</summary>
    static readonly Dictionary<string, Func<bool>> Moments = new()
    {
        ["between two blows"] = () => Player.bIsReadyToAct && Rival.bIsReadyToAct,
        ["while a blow is on its way"] = () => Player.state.ToString().StartsWith("HP") && !Player.bIsReadyToAct,
        ["during a quick-time event"] = () => Teams.QuickTime.IsActive,
        ["during the player's special"] = () => Player.state.IsSpecial(),
        [RivalsSpecial] = () => Rival.state.IsSpecial(),
        ["during a tag"] = () => Teams.State == GameState.GetIn_GetOut,
        ["in slow motion"] = () => Clock.Game.Scale is > 0 and < 1,
        ["during a knock-out"] = () => !Player.IsAlive || !Rival.IsAlive,
        ["when all is decided"] = () => Teams.Result != null,
        ["during the victory"] = () => Player.state == eCharacterState.Win || Rival.state == eCharacterState.Win,
        ["behind a guard"] = () => Player.state is eCharacterState.UpperBlock or eCharacterState.UpperBlockReaction,
    };

    /// <summary>What happens, step by step. In between nobody plays.</summary>
    static readonly Dictionary<string, Func<IEnumerable<Hands>>> Breaks = new()
    {
        ["a pause"] = () => [Escape, .. Idle(Away), Escape],
        ["a pause for a moment"] = () => [Escape, default, Escape],
        ["a look at another window"] = LookAway,
        ["a wish to tag"] = () => [new Hands(Keys: [FightKeys.Bench[0]]), default],
        ["a special"] = () => [new Hands(Keys: [FightKeys.Specials[0]]), default],
        ["the end of the player's robot"] = () => Strike(Player),
        ["the end of the rival"] = () => Strike(Rival),
        ["the end of both"] = () => Strike(Player, Rival),
    };

    static readonly Hands Escape = new(Keys: [Key.Escape]);

    static TagTeamController Teams => Fights.Running!;
    static AnimationController Player => Teams.Players.Fighter;
    static AnimationController Rival => Teams.Opponents.Fighter;

    [Fact]
    public void Whatever_breaks_in_the_fight_goes_on_to_its_end()
    {
        ConcurrentQueue<string> faults = [];
        var cases =
            from moment in Moments.Keys
            from what in Breaks.Keys
            from seed in Enumerable.Range(0, Amount.Of(sample: 1, full: 20))
            select (moment, what, seed);
        Parallel.ForEach(cases, new() { MaxDegreeOfParallelism = 3 }, one =>
        {
            if (Play(one.moment, one.what, one.seed) is { } fault)
                faults.Enqueue($"{one.what} {one.moment} ({one.seed}): {fault}");
        });
        Assert.True(faults.IsEmpty, string.Join('\n', faults.Order()));
    }

    /// <summary>Returns what went wrong.</summary>
    static string? Play(string moment, string what, int seed)
    {
        using HeadlessHost host = new();
        using App app = new(host, seed);
        ArtContent.Register();
        new TrialFight { Tier = 4 }.Start();
        FightBot bot = new(Skill.Practised, seed);
        bool hasHappened = false;
        (eCharacterState Player, eCharacterState Rival) seen = default;
        double changed = 0;
        while (Fights.Running is not { IsOver: true } || Node.Named("nguiWinScreen") == null)
        {
            if (!hasHappened && moment == RivalsSpecial && Fights.Running is { IsRunning: true })
            {
                Rival.specialMeter.SetMaxSpp(eSpecialPowerType.SP_3);       // else many fights go by without one
                Rival.specialMeter.FillToMax();
            }
            if (!hasHappened && Fights.Running is { State: GameState.Fight_With_AI or GameState.GetIn_GetOut or GameState.Win_Animation } && Moments[moment]())
            {
                hasHappened = true;
                foreach (Hands hands in Breaks[what]())
                    app.Step(hands);
            }
            app.Step(bot.Play());
            if (seen != (Player.state, Rival.state))
                (seen, changed) = ((Player.state, Rival.state), Clock.Real.Now);
            else if (Clock.Real.Since(changed) > LongestStill)
                return $"it stands still: {Describe()}";
        }
        return !hasHappened && seed < MostSeeds ? Play(moment, what, seed + Others)      // not in this fight
            : !hasHappened ? "it never happened"
            : host.Errors.Count > 0 ? host.Errors[0]
            : Clock.Game.Scale != 1 || Sounds.Bus(InGameController.EffectsBus).Paused ? $"time stands still: {Clock.Game.Scale}"
            : null;
    }

    static string Describe() =>
        $"{Teams.State} x{Clock.Game.Scale} {Player.state} {Player.m_objHealthSystem.CurrentHealth} "
        + $"{Rival.state} {Rival.m_objHealthSystem.CurrentHealth} event {Teams.QuickTime.IsActive}";

    static IEnumerable<Hands> Idle(float seconds) => Enumerable.Repeat(default(Hands), (int)(seconds * 60));

    static IEnumerable<Hands> LookAway()
    {
        App.Current.Pause(true);
        foreach (Hands none in Idle(Away))
            yield return none;
        App.Current.Pause(false);
        yield return default;
        yield return default;
        yield return Escape;
    }

    static IEnumerable<Hands> Strike(params AnimationController[] robots)
    {
        foreach (AnimationController robot in robots)
            robot.m_objHealthSystem.SetDamageInflicted(10000, eDamageType.passive_lp_hp, bShowDamage: false);
        return [default];
    }
}
