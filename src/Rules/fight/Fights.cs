namespace Clankdown.Rules;

/// <summary>Which fight is chosen, running or last, each null if there is none; and how the player enters one.</summary>
public sealed class Fights
{
    const string BatteriesKey = "BatteriesFull";

    ChosenFight? _chosen;
    TagTeamController? _running;
    FightAnalysisData? _last;

    /// <summary>The fight that the player has entered: the arena is prepared for it. It stays until the player enters another one.</summary>
    public static ChosenFight? Chosen { get => Now._chosen; set => Now._chosen = value; }

    /// <summary>The fight in the ring, as long as the arena is loaded.</summary>
    public static TagTeamController? Running { get => Now._running; internal set => Now._running = value; }

    /// <summary>The record of the last fight that has ended since the game was started.</summary>
    public static FightAnalysisData? Last { get => Now._last; set => Now._last = value; }

    static Fights Now => App.State<Fights>();

    /// <summary>When the team that has fought last is rested again.</summary>
    public static DateTime BatteriesFull { get => new(Prefs.GetLong(BatteriesKey)); private set => Prefs.Set(BatteriesKey, value.Ticks); }

    /// <summary>Whether each robot of the team has enough energy for this fight.</summary>
    public static bool CanEnter(ChosenFight fight) => WithBatteries(fight).TrueForAll(robot => robot.Energy.Level >= fight.Batteries);

    /// <summary>The player pays for the fight, and enters it. The tasks of the works where the player stands become the active ones.</summary>
    public static void Enter(ChosenFight fight)
    {
        Chosen = fight;
        QuestSystem.Instance.TurnTo(Career.Playing.Works);
        fight.Enter();
        if (fight.Batteries > 0)
            Drain(WithBatteries(fight), fight.Batteries);
    }

    /// <summary>Drains each battery of the team.</summary>
    internal static void Drain(List<PlayerRobotCardInfo> team, int cost)
    {
        foreach (PlayerRobotCardInfo robot in team)
            robot.Energy.ConsumeBatteryLevelByValue(cost);

        BatteriesFull = GameDate.Now.AddSeconds(team.Max(robot => robot.Energy.GiveFullBatteryWaitSecs()));
    }

    /// <summary>Borrowed robots have no batteries.</summary>
    static List<PlayerRobotCardInfo> WithBatteries(ChosenFight fight) => [.. fight.Players.OfType<PlayerRobotCardInfo>()];
}
