using Clankdown.Art;
using Clankdown.Bot;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Benchmarks;

/// <summary>The steps of one fight, three against three, with its display, its skills and both minds.</summary>
static class FightSteps
{
    const int Rounds = 10, Shown = 8;

    /// <param name="Ring">What the two robots in the ring did.</param>
    readonly record struct Step(StepCost Cost, double Second, string Ring);

    public static void Measure(int seed)
    {
        Step[] least = Play(seed);
        for (int round = 1; round < Rounds; round++)
            least = [.. least.Zip(Play(seed), (a, b) => a with { Cost = a.Cost.Least(b.Cost) })];

        double[] times = [.. least.Select(step => step.Cost.Milliseconds).Order()];
        Console.WriteLine($"""
            {least.Length} steps
            on average      {times.Average(),7:0.000} ms    budget 0.15
            99 of 100 below {times[^(times.Length / 100)],7:0.000} ms
            the worst       {times[^1],7:0.000} ms    budget 1
            without garbage {least.Count(step => step.Cost.Bytes == 0) * 100.0 / least.Length,7:0.0} %

            the longest
            """);
        Print(least.OrderByDescending(step => step.Cost.Milliseconds));
        Console.WriteLine("\nthe most memory");
        Print(least.OrderByDescending(step => step.Cost.Bytes));
    }

    static void Print(IEnumerable<Step> steps)
    {
        foreach (Step step in steps.Take(Shown))
            Console.WriteLine($"{step.Cost.Milliseconds,7:0.000} ms {step.Cost.Bytes,8} bytes at {step.Second,6:0.00} s: {step.Ring}");
    }

    static Step[] Play(int seed)
    {
        using HeadlessHost host = new();
        using App app = new(host, seed);
        ArtContent.Register();
        FightBot bot = new(Skill.Practised, seed);
        new TrialFight { Tier = 5 }.Start();
        List<Step> steps = [];
        while (Fights.Running is not { IsOver: true })
        {
            StepCost cost = StepCost.Of(app, bot.Play());
            if (Fights.Running is { Players.Current: >= 0, State: not GameState.Init } teams)
                steps.Add(new Step(cost, Clock.Real.Now, $"{Describe(teams.Players.Fighter)}, {Describe(teams.Opponents.Fighter)}"));
        }
        return [.. steps];
    }

    static string Describe(AnimationController robot) => $"{robot.Card.m_strRobotName} {robot.state}";
}
