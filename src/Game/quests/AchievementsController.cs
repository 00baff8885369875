namespace Clankdown.Game;

/// <summary>The achievements and how far the player has come with them.</summary>
public sealed partial class AchievementsController
{
    public static AchievementsController Instance => Single<AchievementsController>.It ??= new();

    public static void Init() => _ = Instance;

    public static void ClearInstance() => Single<AchievementsController>.It = null;

    public int GetNoOfUnclaimedReward() => 0;

    public static List<string> gameCenterLeaderboardIds => [];

    public void SetAchievementProgress(ACHIEVEMENTS achievement, int progress, string? extraTarget, int level) { }
}
