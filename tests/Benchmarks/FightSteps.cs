using System.Diagnostics;
using Clankdown.Art;
using Clankdown.Bot;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Benchmarks;

/// <summary>
/// The steps of one fight, three against three, with its display, its skills and both minds. With one seed it is always the same fight,
/// so it is played several times and the least counts for each step: what the computer did beside it, and what happens once in a process, falls away.
/// </summary>
static class FightSteps
{
    const int Rounds = 10, Shown = 8;

    /// <param name="Ring">What the two robots in the ring did.</param>
    readonly record struct Cost(double Milliseconds, long Bytes, double Second, string Ring);

    public static void Measure(int seed)
    {
        Cost[] least = Play(seed);
        for (int round = 1; round < Rounds; round++)
            least = [.. least.Zip(Play(seed), (a, b) => a with { Milliseconds = Math.Min(a.Milliseconds, b.Milliseconds), Bytes = Math.Min(a.Bytes, b.Bytes) })];

        double[] times = [.. least.Select(step => step.Milliseconds).Order()];
        Console.WriteLine($"""
            {least.Length} steps
            on average      {times.Average(),7:0.000} ms    budget 0.15
            99 of 100 below {times[^(times.Length / 100)],7:0.000} ms
            the worst       {times[^1],7:0.000} ms    budget 1
            without garbage {least.Count(step => step.Bytes == 0) * 100.0 / least.Length,7:0.0} %

            the longest
            """);
        Print(least.OrderByDescending(step => step.Milliseconds));
        Console.WriteLine("\nthe most memory");
        Print(least.OrderByDescending(step => step.Bytes));
    }

    static void Print(IEnumerable<Cost> steps)
    {
        foreach (Cost step in steps.Take(Shown))
            Console.WriteLine($"{step.Milliseconds,7:0.000} ms {step.Bytes,8} bytes at {step.Second,6:0.00} s: {step.Ring}");
    }

    static Cost[] Play(int seed)
    {
        using HeadlessHost host = new();
        using App app = new(host, seed);
        ArtContent.Register();
        FightBot bot = new(Skill.Practised, seed);
        new TrialFight { Tier = 5 }.Start();
        List<Cost> steps = [];
        while (GameStateMachine.State is not (GameState.GameWon or GameState.GameLose))
        {
            Hands hands = bot.Play();
            long bytes = GC.GetAllocatedBytesForCurrentThread(), began = Stopwatch.GetTimestamp();
            app.Step(hands);
            double time = Stopwatch.GetElapsedTime(began).TotalMilliseconds;
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
            if (TagTeamController.Instance_TagteamController is { currentPlayerIndex: >= 0 } teams && GameStateMachine.State != GameState.Init)
                steps.Add(new Cost(time, bytes, Clock.Real.Now, $"{Describe(teams.GetCurrentPlayer())}, {Describe(teams.GetCurrentOpponent())}"));
        }
        return [.. steps];
    }

    static string Describe(RobotData robot) => $"{robot.m_strRobotFBX} {robot.m_acRobot.state}";
}
