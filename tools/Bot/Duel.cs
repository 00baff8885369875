namespace Clankdown.Bot;

/// <summary>A whole fight without a window, and how it ended.</summary>
public sealed record Duel(bool IsOver, bool IsWon, float Seconds, string End, IReadOnlyList<string> Errors)
{
    const float LongestSeconds = 600;

    public static Duel Fight(TrialFight fight, FightBot? bot, int seed = 0, Action? watch = null) => Fight(fight.Start, bot, seed, watch);

    /// <summary>Any fight that somebody knows how to begin.</summary>
    public static Duel Fight(Action begin, FightBot? bot, int seed = 0, Action? watch = null)
    {
        using HeadlessHost host = new();
        using App app = new(host, seed);
        Art.ArtContent.Register();
        begin();
        while (!IsDecided() && Clock.Real.Now < LongestSeconds)
        {
            host.Step(app, bot?.Play() ?? default);
            watch?.Invoke();
        }

        TagTeamController? teams = TagTeamController.Instance_TagteamController;
        return new Duel(IsDecided(), GameStateMachine.State == GameState.GameWon, (float)Clock.Real.Now, Describe(teams), host.Errors);
    }

    static bool IsDecided() => GameStateMachine.State is GameState.GameWon or GameState.GameLose or GameState.GameOver;

    static string Describe(TagTeamController? teams) =>
        $"{GameStateMachine.State} " + string.Join(" | ", teams?.m_objPlayerRobots.Concat(teams.m_objOpponentRobots).Select(robot =>
            $"{robot.m_goRobot.Name} {robot.m_acRobot.state} {robot.m_acRobot.m_objHealthSystem!.EffectiveHealth:0.0}") ?? []);
}
