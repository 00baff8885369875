namespace Clankdown.Game;

/// <summary>
/// How the menu differs for new players, who are still in the tutorial. Pages ask here instead of asking for the tutorial, so that all differences
/// stand in one place.
/// </summary>
public static class MenuRules
{
    /// <summary>Whether the player may go anywhere. New players only see what leads to their next fight.</summary>
    public static bool MayGoAnywhere => !Course.IsActive;

    /// <summary>Whether the player can choose among the works. Before the first fight, there is only the first.</summary>
    public static bool ShowsAllWorks => !Course.IsAt(Lesson.FirstFight);

    /// <summary>Whether pressing a robot in the team editor puts it into the team. This is so only in its lesson: later, it opens the robot's workbench.</summary>
    public static bool PressFillsTeam => Course.IsAt(Lesson.PutRobotIntoTeam);

    /// <summary>Whether tasks can be skipped for money. New players need theirs for a robot.</summary>
    public static bool MaySkipTasks => !Course.IsActive;

    /// <summary>Whether robots can also be bought with digi points. New players pay with the gold of their first fight.</summary>
    public static bool TakesDigiPoints => !Course.IsActive;

    public static bool ShowsSynergies => !Course.IsActive;

    /// <summary>Whether a foreman introduces each works when it is unlocked.</summary>
    public static bool HasForemen => !Course.IsActive;

    /// <summary>Whether the rewards of a fight are paid during the loading screen. New players collect them on a page.</summary>
    public static bool PaysOnTheWay => !Course.IsActive;
}
