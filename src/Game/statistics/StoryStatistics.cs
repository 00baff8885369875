namespace Clankdown.Game;

/// <summary>What is written down of players who have signed the visitors' book: their successes, each with a page about it.</summary>
static class StoryStatistics
{
    public static void NoteRobot(eRobotCardName robot) => Note("unleash", "robot", $"{robot}");

    public static void NoteMedal(ACHIEVEMENTS medal) =>
        Note("reach", "achievement", $"{medal}_LEVEL_{AchievementsController.GetAchievementInfo(medal)!.curlevel + 1}");

    /// <param name="works">Counted from 0.</param>
    public static void NoteWorks(int works) => Note("defeat", "tier", $"{(eTiers)works}".ToLowerInvariant());

    static void Note(string deed, string kind, string name)
    {
        if (VisitorsBook.IsSigned)
            Analytics.Write("Story", deed, kind, $"/zax/facebook/{kind}.php?name={name}");
    }
}
