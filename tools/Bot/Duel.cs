namespace Clankdown.Bot;

/// <summary>The result of a whole fight, played without a window.</summary>
/// <param name="Lead">The remaining health of the player's team minus that of the rivals, both as shares.</param>
public sealed record Duel(bool IsOver, bool IsWon, float Seconds, float Lead, Helplessness Helpless, string End, IReadOnlyList<string> Errors)
{
    const float LongestSeconds = 600;

    public static Duel Fight(TrialFight fight, FightBot? player, int seed = 0, Action? watch = null) => Fight(fight.Start, player, seed, watch);

    /// <param name="begin">Starts the fight.</param>
    /// <param name="player">Null: the player does nothing.</param>
    /// <param name="watch">Called after each step.</param>
    public static Duel Fight(Action begin, FightBot? player, int seed = 0, Action? watch = null)
    {
        using HeadlessHost host = new();
        using App app = new(host, seed);
        Art.ArtContent.Register();
        begin();
        return Play(host, player, watch);
    }

    /// <summary>Plays the fight whose arena the running game loads next.</summary>
    public static Duel Play(HeadlessHost host, FightBot? player, Action? watch = null)
    {
        double bell = Clock.Real.Now;
        Helplessness helpless = new();
        do
        {
            host.Step(App.Current, player?.Play() ?? default);
            helpless.Watch();
            watch?.Invoke();
        }
        while (!IsDecided() && Clock.Real.Since(bell) < LongestSeconds);

        TagTeamController? teams = Fights.Running;
        float lead = HealthOf(teams?.Players.Robots) - HealthOf(teams?.Opponents.Robots);
        return new Duel(IsDecided(), teams is { Report.IsWon: true }, (float)Clock.Real.Since(bell), lead, helpless, Describe(teams), host.Errors);
    }

    static bool IsDecided() => Fights.Running is { IsOver: true };

    /// <summary>The remaining health of a team, as a share.</summary>
    static float HealthOf(IReadOnlyCollection<AnimationController>? team)
    {
        if (team == null)
            return 0;

        RobotHealthSystem[] health = [.. team.Select(robot => robot.m_objHealthSystem)];
        return health.Sum(one => one.CurrentHealth) / health.Sum(one => one.MaxHealth);
    }

    static string Describe(TagTeamController? teams)
    {
        if (teams == null)
            return " ";
        var robots = teams.Robots.Select(robot =>
            $"{robot.Node.Name} {robot.state} {robot.m_objHealthSystem.CurrentHealth:0.0}");
        return $"{teams.State} {string.Join(" | ", robots)}";
    }
}
