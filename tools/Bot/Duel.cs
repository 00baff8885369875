namespace Clankdown.Bot;

/// <summary>A whole fight without a window, and how it ended.</summary>
/// <param name="Lead">The share of its health that the player's team has left, less the rivals' share.</param>
public sealed record Duel(bool IsOver, bool IsWon, float Seconds, float Lead, Helplessness Helpless, string End, IReadOnlyList<string> Errors)
{
    const float LongestSeconds = 600;

    public static Duel Fight(TrialFight fight, FightBot? player, int seed = 0, Action? watch = null) => Fight(fight.Start, player, seed, watch);

    /// <summary>Any fight that somebody knows how to begin.</summary>
    public static Duel Fight(Action begin, FightBot? player, int seed = 0, Action? watch = null)
    {
        using HeadlessHost host = new();
        using App app = new(host, seed);
        Art.ArtContent.Register();
        begin();
        Helplessness helpless = new();
        while (!IsDecided() && Clock.Real.Now < LongestSeconds)
        {
            host.Step(app, player?.Play() ?? default);
            helpless.Watch();
            watch?.Invoke();
        }

        TagTeamController? teams = TagTeamController.Instance_TagteamController;
        return new Duel(IsDecided(), GameStateMachine.State == GameState.GameWon, (float)Clock.Real.Now,
            HealthOf(teams?.m_objPlayerRobots) - HealthOf(teams?.m_objOpponentRobots), helpless, Describe(teams), host.Errors);
    }

    static bool IsDecided() => GameStateMachine.State is GameState.GameWon or GameState.GameLose or GameState.GameOver;

    /// <summary>The share that a team has left.</summary>
    static float HealthOf(IReadOnlyCollection<RobotData>? team)
    {
        if (team == null)
            return 0;

        RobotHealthSystem[] health = [.. team.Select(robot => robot.m_acRobot.m_objHealthSystem)];
        return health.Sum(one => one.EffectiveHealth) / health.Sum(one => one.MaxHealth);
    }

    static string Describe(TagTeamController? teams) =>
        $"{GameStateMachine.State} " + string.Join(" | ", teams?.m_objPlayerRobots.Concat(teams.m_objOpponentRobots).Select(robot =>
            $"{robot.m_goRobot.Name} {robot.m_acRobot.state} {robot.m_acRobot.m_objHealthSystem.EffectiveHealth:0.0}") ?? []);
}
