using System.Collections.Concurrent;
using Clankdown.Bot;

namespace Clankdown.Tests;

/// <summary>A stress test: whole fights, bot against minds, without a window.</summary>
public sealed class ThousandFightsTests
{
    const int Tiers = 9;
    const double Tolerance = 0.07;
    const double AsBeginners = 0.45;        // what they win in the last three works: who hammers and follows the arrows may do as well

    const string Table = "How rivals fight in each works is in content/tables/minds.csv";

    /// <summary>Else there is a thread for each fight, and all other tests wait in vain for their answers.</summary>
    static readonly ParallelOptions OnePerProcessor = new() { MaxDegreeOfParallelism = Environment.ProcessorCount };

    /// <summary>The share of all fights that each should win, from the first works to the last.</summary>
    static readonly Dictionary<string, double> Wins = new() { ["beginner"] = 0.7, ["practised"] = 0.93, ["expert"] = 0.98 };

    /// <summary>With their numbers.</summary>
    static readonly KeyValuePair<SpecialRule, float>[] Rules =
    [
        new(SpecialRule.MeterSpeed, 2),
        new(SpecialRule.TimeLimit, 90),
        new(SpecialRule.PlayerMeterWhenHit, 0.5f),
        new(SpecialRule.PlayerLosesHealth, 8),
        new(SpecialRule.PlayerTagsEvery, 12),
        new(SpecialRule.PlayerHasSleeper, 1),
        new(SpecialRule.PlayerTagLock, 10),
        new(SpecialRule.RivalBenchRepair, 3),
        new(SpecialRule.RivalGainsHealth, 4),
        new(SpecialRule.RivalHealsWhenHit, 3),
        new(SpecialRule.RivalMeterWhenHit, 1.5f),
        new(SpecialRule.PlayerDamage, 0.8f),
        new(SpecialRule.RivalDamage, 1.2f),
        new(SpecialRule.StrengthPerBeaten, 1.4f),
    ];

    [Fact]
    public void Whatever_meets_whom_each_fight_ends_and_breaks_no_rule()
    {
        ConcurrentQueue<string> faults = [];
        Parallel.For(0, Amount.Of(sample: 40, full: 1000), OnePerProcessor, number =>
        {
            Random random = new(number);
            TrialFight fight = new()
            {
                Players = EqualFight.Team(random, random.Next(1, 4)),
                Opponents = EqualFight.Team(random, random.Next(1, 4)),
                Tier = random.Next(1, 10),
                Arena = Enum.GetName((eArena)random.Next((int)eArena.temple_ruined, (int)eArena.GameMenu))!,
                Rules = new(random.GetItems(Rules, random.Next(3)).DistinctBy(rule => rule.Key)),
                Buffs = random.GetItems(Enum.GetValues<eBuffs>().Except([eBuffs.NONE, eBuffs.FREE_BUFF, eBuffs.MAX_BUFFS]).ToArray(), 3),
            };
            string? broken = null;
            Duel duel = Duel.Fight(fight, new FightBot(random.GetItems([Skill.Beginner, Skill.Practised, Skill.Expert], 1)[0], number), number,
                () => broken ??= Check());
            if (!duel.IsOver || broken != null || duel.Errors.Count > 0)
                faults.Enqueue($"{number}: {string.Join(',', fight.Players)} against {string.Join(',', fight.Opponents)} "
                    + $"under {string.Join(',', fight.Rules)}: {broken} {duel.End} {duel.Errors.FirstOrDefault()}");
        });
        Assert.True(faults.IsEmpty, string.Join('\n', faults));
    }

    /// <summary>Else a player who waits for the rival's attack takes it for frozen.</summary>
    [Theory, InlineData(1), InlineData(2)]
    public void Who_does_nothing_is_soon_attacked(int tier)
    {
        const double Patience = 7;
        double idleSince = 0, longest = 0;
        Duel.Fight(EqualFight.Of(tier, seed: 1), player: null, watch: () =>
        {
            if (Fights.Running is not { IsRunning: true, Opponents.Fighter.state: eCharacterState.Stance })
                idleSince = Clock.Game.Now;
            longest = Math.Max(longest, Clock.Game.Now - idleSince);
        });
        Assert.InRange(longest, 1, Patience);
    }

    public static TheoryData<string> Mashers => [.. Players.Mashers.Keys];

    /// <summary>In the first works pressing on may lead far; from the fourth on one has to look, if only at the arrows.</summary>
    [Theory, MemberData(nameof(Mashers))]
    public void Button_mashers_lose_most_fights_from_the_fourth_works_on(string keys)
    {
        int each = Amount.Of(sample: 10, full: 100);
        int[] won = Won(keys, 4, each);
        foreach ((int i, int inTier) in won.Index())
            IsIn(0, 0.5, inTier, each, $"{keys} in works {4 + i}");
        IsIn(0, 0.4, won.Sum(), won.Length * each, $"{keys} from the fourth works on");
        IsIn(0, ButtonMasher.Read(keys).FollowsArrows ? AsBeginners : 0.3, won[^3..].Sum(), 3 * each, $"{keys} in the last three works");
    }

    /// <summary>Three of a kind are a help, and no way to win.</summary>
    [Theory]
    [InlineData(eBuffs.LETHAL_STRIKE, "3K4K@8")]
    [InlineData(eBuffs.DOUBLE_THREAT, "4K@7")]
    public void Cards_do_not_win_a_fight_alone(eBuffs card, string habit)
    {
        const double Most = 0.4;
        int fights = Amount.Of(sample: 24, full: 100), won = 0;
        Parallel.For(0, fights, OnePerProcessor, number =>
        {
            TrialFight equal = EqualFight.Of(number % 2 == 0 ? 7 : 9, number);
            TrialFight fight = new() { Players = equal.Players, Opponents = equal.Opponents, Tier = equal.Tier, Buffs = [card, card, card] };
            if (Duel.Fight(fight, Players.Named(habit)(number), number).IsWon)
                Interlocked.Increment(ref won);
        });
        IsIn(0, Most, won, fights, $"{habit} with three {card} (buffs.csv) in works 7 and 9");
    }

    [Fact]
    public void Better_players_win_more_in_each_works()
    {
        int each = Amount.Of(sample: 2, full: 40);
        int all = Tiers * each;
        int[][] won = [.. ((string[])["JJJ1", .. Wins.Keys]).Select(player => Won(player, 1, each))];
        foreach ((int[] worse, int[] better) in won.Zip(won.Skip(1)))
        {
            Assert.All(worse.Zip(better), tier => Assert.InRange(tier.First, 0, tier.Second + each * Luck(each) * Math.Sqrt(2)));
            Assert.InRange(worse.Sum(), 0, better.Sum() + all * Luck(all) * Math.Sqrt(2));
        }
        foreach ((string player, int[] wins) in Wins.Keys.Zip(won.Skip(1)))
            IsIn(Wins[player] - Tolerance, Wins[player] + Tolerance, wins.Sum(), all, $"{player} in all works");
    }

    /// <summary>The first, the fifth and the last.</summary>
    [Theory]
    [InlineData("late", "hammers")]
    [InlineData("practised", "careful")]
    [InlineData("expert")]
    public void Later_works_are_harder_but_never_leave_a_player_helpless_for_long(params string[] people)
    {
        const float LongestFight = 480, LongestHelplessness = 6;
        const int MostBlows = 6;
        int each = Amount.Of(sample: 5, full: 40);
        int fights = people.Length * each;
        (int Works, int Won) before = (0, fights);
        foreach (int works in (int[])[1, 5, Tiers])
        {
            ConcurrentBag<Duel> duels = [];
            Parallel.For(0, fights, OnePerProcessor, number =>
                duels.Add(Duel.Fight(EqualFight.Of(works, number), Players.Named(people[number % people.Length])(number), number)));
            int won = duels.Count(duel => duel.IsWon);
            Assert.True(won <= before.Won + fights * (Tolerance + Luck(fights) * Math.Sqrt(2)),
                $"{string.Join(" and ", people)} won only {before.Won} of {fights} fights in works {before.Works}, but {won} in works {works}. {Table}");
            before = (works, won);
            Assert.All(duels, duel => Assert.InRange(duel.Seconds, 0, LongestFight));
            Assert.All(duels, duel => Assert.InRange(duel.Helpless.Seconds, 0, LongestHelplessness));
            Assert.All(duels, duel => Assert.InRange(duel.Helpless.Blows, 0, MostBlows));
        }
    }

    /// <summary>Checks which share of their fights players win. Luck may change it.</summary>
    static void IsIn(double least, double most, int won, int fights, string who) =>
        Assert.True((double)won / fights >= least - Luck(fights) && (double)won / fights <= most + Luck(fights),
            $"{who} won {won} of {fights} fights. That should be {Math.Max(0, least):0%} to {Math.Min(1, most):0%}. {Table}");

    /// <summary>By how much luck alone may change the share of fights won: three standard deviations, or each change of a rule would meet an unlucky sample.</summary>
    static double Luck(int fights) => 1.5 / Math.Sqrt(fights);

    /// <summary>Against the same robots, in each works from this one on.</summary>
    static int[] Won(string player, int from, int each)
    {
        int[] won = new int[Tiers + 1 - from];
        Parallel.For(0, won.Length * each, OnePerProcessor, number =>
        {
            int tier = number % won.Length;
            if (Duel.Fight(EqualFight.Of(from + tier, number), Players.Named(player)(number), number).IsWon)
                Interlocked.Increment(ref won[tier]);
        });
        return won;
    }

    static string? Check()
    {
        const float Ring = 5.5f;
        if (Fights.Running is not { Players.Current: >= 0 } teams)
            return null;

        foreach (AnimationController robot in teams.Robots)
        {
            (RobotHealthSystem health, SpecialPowerMeter meter, var at) =
                (robot.m_objHealthSystem, robot.specialMeter, robot.Node.World);
            if (!(health.CurrentHealth >= 0 && health.CurrentHealth <= health.MaxHealth)
                || !(meter.SpecialPowerPoints >= 0 && meter.SpecialPowerPoints <= meter.max_spp))
                return $"{robot.Node.Name} has {health.CurrentHealth} of {health.MaxHealth} health and {meter.SpecialPowerPoints} of {meter.max_spp} points";
            if (!(Math.Abs(at.X) <= Ring && Math.Abs(at.Z) <= Ring))
                return $"{robot.Node.Name} stands outside the ring at {at}";
        }
        return null;
    }
}
