namespace Clankdown.Rules;

/// <summary>The player's saved game. Each part is loaded when it is first used, and saves itself.</summary>
public static class Saved
{
    /// <summary>Cards, robots, the team, and which rewards are paid. <see cref="Career"/> has the place in the career.</summary>
    public static PlayerGameData Game => App.State<PlayerGameData>();

    public static Wallet Wallet => App.State<Wallet>();

    public static SettingData Settings => App.State<SettingData>();

    /// <summary>What achievements count.</summary>
    public static StatsData Stats => App.State<StatsData>();

    /// <summary>Which scenes of the story were shown.</summary>
    public static TauntData Story => App.State<TauntData>();
}
