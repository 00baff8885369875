/*
 * Plays whole fights between bots and compares them as short texts made of the way they ended and
 * a hash of their states. Play runs one duel and adds State to the hash at each step, while its
 * optional arguments disturb the run with pictures or an extra random number. A test passes if the
 * disturbed fight gives the same text as the plain one.
 */
using Clankdown.Bot;

namespace Clankdown.Tests;

/// <summary>Deterministic replay: one seed and one list of hands give one fight to the last bit, whatever goes on beside it.</summary>
public sealed class SameFightTests
{
    const int Seed = 6, Other = 5;

    static readonly string[] Team = ["bubbles", "razor"];

    [Fact]
    public void Same_seed_gives_the_same_fight_after_and_beside_other_fights()
    {
        string alone = Play(Seed);
        Play(Other);
        string[] beside = new string[3];
        Parallel.For(0, 3, number => beside[number] = Play(number == 1 ? Other : Seed));
        Assert.Equal([alone, alone], [beside[0], beside[2]]);
        // Another seed has to give another fight, or the equality above would prove nothing.
        Assert.NotEqual(alone, beside[1]);
    }

    [Fact]
    public void Frame_rate_does_not_change_a_fight()
    {
        using Onlooker onlooker = new();
        string unseen = Play(Seed);
        foreach (int picturesPerSecond in (int[])[24, 144])
            Assert.Equal(unseen, Play(Seed, onlooker, picturesPerSecond));
    }

    [Fact]
    public void Random_numbers_of_other_parts_do_not_change_a_fight() =>
        Assert.Single(((int[])[0, 10, 500]).Select(step => Play(Seed, drawn: step)).Distinct());

    /// <summary>All that the fight was, step by step.</summary>
    static string Play(int seed, Onlooker? onlooker = null, int picturesPerSecond = 0, int drawn = 0)
    {
        // HashCode is seeded anew in each process, so these texts can be compared within one run
        // but not stored as expected values.
        HashCode film = new();
        int steps = 0, pictures = 0;
        Duel duel = Duel.Fight(new TrialFight { Players = Team, Opponents = Team, Tier = 6 }, Players.Named("JKL1234QE?@7")(seed), seed, () =>
        {
            film.Add(State());
            // Draws one extra number from the app's own generator at the chosen step. With the
            // default of 0 this happens at the first.
            if (steps == drawn)
                App.Current.Random.Next();
            // Whole-number division spreads the pictures over 60 steps a second: at 24 the first
            // comes after step 3 (72 / 60 = 1) and the second after step 5, at 144 two come after
            // step 1. At 0 none is due, so the onlooker may be null.
            for (steps++; pictures < steps * picturesPerSecond / 60; pictures++)
                onlooker!.Look();
        });
        Assert.True(duel.IsOver);
        Assert.Empty(duel.Errors);
        return $"{duel.End} {film.ToHashCode()}";
    }

    /// <summary>All that could drift apart.</summary>
    static int State()
    {
        // Steps without a running fight or a current player count as 0, so they still take their
        // place in the hash.
        if (Fights.Running is not { Players.Current: >= 0 } teams)
            return 0;

        HashCode state = new();
        foreach (AnimationController robot in teams.Robots)
        {
            AnimationController body = robot;
            state.Add((robot.Node.World, robot.Node.WorldRotation, body.state, body.animState?.Time,
                body.m_objHealthSystem.CurrentHealth, body.specialMeter.SpecialPowerPoints));
        }
        return state.ToHashCode();
    }
}
