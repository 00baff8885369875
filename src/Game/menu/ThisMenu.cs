namespace Clankdown.Game;

/// <summary>What the menu allows now. Only here does it differ for new players: pages ask these questions always, and after the tutorial the answer is yes, but for one.</summary>
public static class ThisMenu
{
    static bool IsLesson => Course.IsActive;

    /// <summary>The player may go anywhere. Until then, pages only show what leads to the next fight, and the works are the first page.</summary>
    public static bool MayGoAnywhere => !IsLesson;

    /// <summary>The player may choose among the works. Until then there is only the first, and Wren's button leads from there to the first fight.</summary>
    public static bool ShowsAllWorks => !Course.IsAt(Lesson.FirstFight);

    /// <summary>In the team editor, a press on a robot puts it into the team. Only in its lesson: later it opens the robot's workbench.</summary>
    public static bool PressFillsTeam => Course.IsAt(Lesson.PutRobotIntoTeam);

    /// <summary>Tasks can be skipped for money. Until then, nobody gives the first wages away for the first task.</summary>
    public static bool MaySkipTasks => !IsLesson;

    /// <summary>Robots can also be bought with digi points. Until then, only with gold, which the first fight has paid.</summary>
    public static bool TakesDigiPoints => !IsLesson;

    public static bool ShowsSynergies => !IsLesson;

    /// <summary>A foreman introduces each works when it is unlocked.</summary>
    public static bool HasForemen => !IsLesson;

    /// <summary>The rewards of a fight are paid on the way back to the menu. Until then, the player collects them on a page.</summary>
    public static bool PaysOnTheWay => !IsLesson;
}
