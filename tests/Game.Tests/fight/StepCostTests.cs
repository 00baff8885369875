using System.Runtime.CompilerServices;
using Clankdown.Art;
using Clankdown.Bot;

namespace Clankdown.Tests;

/// <summary>Sixty steps a second have to fit in between the pictures.</summary>
[Collection(nameof(Alone))]
public sealed class StepCostTests
{
    const int Rounds = 4, MostRounds = 20;      // a busy computer may hold up one step in each of the first four
    const double MostMilliseconds = 5;      // five times what is wanted: other computers, other programs, no optimisation

    readonly record struct Step(StepCost Cost, bool IsQuiet, double Second);

    [Fact]
    public void No_step_of_a_fight_waits_and_one_in_which_nothing_begins_or_ends_makes_no_garbage()
    {
        for (int seed = 1, last = Amount.Of(1, 20); seed <= last; seed++)
        {
            Step[] least = Play(seed, isWatched: true);
            for (int round = 1; round < Rounds || round < MostRounds && least.Any(IsSlow); round++)
                least = [.. least.Zip(Play(seed), (a, b) => a with { Cost = a.Cost.Least(b.Cost) })];

            Assert.DoesNotContain(least, IsSlow);
            Step[] quiet = [.. least.Where(step => step.IsQuiet)], wasteful = [.. quiet.Where(step => step.Cost.Bytes > 0)];
            Assert.True(quiet.Length > least.Length / 2, $"{quiet.Length} of {least.Length} steps are quiet");
            Assert.True(wasteful is [], $"fight {seed}\n{string.Join('\n', wasteful)}");
        }
    }

    static bool IsSlow(Step step) => step.Cost.Milliseconds > MostMilliseconds;

    static Step[] Play(int seed, bool isWatched = false)
    {
        using HeadlessHost host = new();
        using App app = new(host, seed);
        ArtContent.Register();
        FightBot bot = new(Skill.Practised);
        new TrialFight { Tier = 5 }.Start();
        while (Fights.Running is not { IsRunning: true })
            app.Step(bot.Play());

        List<Step> steps = [];
        for (int scene = 0; Fights.Running is { IsOver: false };)
        {
            Hands hands = bot.Play() with { Pointer = new(steps.Count % 700, steps.Count % 500) };
            StepCost cost = StepCost.Of(app, hands);
            int before = scene;
            scene = isWatched ? WhatIsThere(app, host) : 0;
            steps.Add(new Step(cost, scene == before, Clock.Real.Now));
        }
        return [.. steps];
    }

    /// <summary>Changes when a component, a text, a movement, a sound, a rival's combo, a quick-time event or a line of the log begins or ends.</summary>
    static int WhatIsThere(App app, HeadlessHost host)
    {
        HashCode all = new();
        all.Add(host.Lines.Count);
        all.Add(Fights.Running!.QuickTime.IsActive);
        foreach (Voice voice in Sounds.Listen())
            all.Add(RuntimeHelpers.GetHashCode(voice));
        foreach (Component component in app.Top.All<Component>(off: true))
        {
            all.Add(RuntimeHelpers.GetHashCode(component));
            all.Add(component.Active);
            if (component is Label label)
                all.Add(label.Text);
            else if (component is ClipPlayer { Current: { } run })
                all.Add(RuntimeHelpers.GetHashCode(run));
            else if (component is AnimationController { m_objAIComponent: { } mind })
                all.Add(mind.NextBlow);
        }
        return all.ToHashCode();
    }
}
