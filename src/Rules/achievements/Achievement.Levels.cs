using static Clankdown.Game.ACHIEVEMENTS;

namespace Clankdown.Game;

/// <content>What reports from the game do to an achievement.</content>
public sealed partial class Achievement
{
    const double Earned = 100;
    const float Out = 0.005f;
    const int TeamSize = 3;
    const string Page = "/zax/facebook/achievement.php?name=";

    ACHIEVEMENTS Mission => (ACHIEVEMENTS)missionId;

    /// <summary>Whether its levels are reached one after the other, each by a report of its own. The others go by the figure they are told, and may pass several at once.</summary>
    public bool IsInSequenceAchievement() => Mission is Neural_Linking or In_a_Hurry or Cutting_it_Close or Ultimate_Assault
        or (>= Skillfull and <= An_Ancient_Conflict) or (>= Completionist_A and <= Being_Social);

    /// <summary>Keeps the figure, unless the achievement counts by itself.</summary>
    public void SetProgress(int progress)
    {
        if (Mission is not (Neural_Linking or Cutting_it_Close or Ultimate_Assault or (>= Robots_of_a_Feather and <= An_Ancient_Conflict)))
            curPrgress = progress;
    }

    /// <param name="level">Which level the report is about, where it tells.</param>
    /// <returns>Whether it has brought a new level.</returns>
    public bool UpdateAchievementInfoWRTProgress(int progress, string? extraTarget, int level)
    {
        int before = curlevel;
        SetProgress(progress);
        if (curlevel < Last)
        {
            if (IsInSequenceAchievement())
                TryNext(progress, extraTarget, level);
            else
                RaiseTo(Array.FindLastIndex(levelTargets, target => curPrgress >= target));
        }
        if (curlevel != before && pendingReward == None)
            pendingReward = before + 1;
        levelCompletion = curlevel >= Last ? 100 : ShareOfNext;
        achievementUpdated?.Invoke(Mission);
        SaveToPrefs();
        return curlevel != before;
    }

    /// <summary>Counts a new level, and tells of it where the player may.</summary>
    public static void AchievementUnlocked(string id, int curlvl)
    {
        QNPluginsManager.SendAnalyticsEvent("Achievement_Unlock", id);
        if (FacebookLogin.IsAutherizeForPublish)
            FacebookLogin.instance.FacebookStorySharing("reach", "achievement", $"{Page}{id}_{(LEVEL)curlvl}");
    }

    public static void ReportGameCenterAchievement(string id, double progress) => GameCenter.ReportProgress(id, progress);

    public static void UnhideAchievements(string id) => GameCenter.UnhideAchievement(id);

    float ShareOfNext => levelTargets[curlevel + 1] is >= 1 and var target ? curPrgress * 100f / target : 0;

    void TryNext(int progress, string? extra, int level)
    {
        bool isFirst = curlevel == None;
        if (MeetsNext(progress, extra, level))
        {
            if (Mission is not (>= Completionist_A and <= Being_Social) || Mission == Being_Social && isFirst)
                curPrgress = 0;
            RaiseTo(curlevel + 1);
        }
        else if (Mission is In_a_Hurry or Skillfull)
            curPrgress = 0;
    }

    bool MeetsNext(int progress, string? extra, int level)
    {
        int next = curlevel + 1, target = levelTargets[next];
        string[] wanted = Parts(extraTargets[next]), given = Parts(extra);
        return Mission switch
        {
            Neural_Linking => level == next && Gather(progress, target),
            Rejuvenate or Way_of_the_Robot_X => extra != null && extra == extraTargets[next] && Gather(progress, target),
            In_a_Hurry => progress <= target,
            Cutting_it_Close => IsClose(wanted, given, target),
            Ultimate_Assault => level == next && progress >= target && IsAtMost(given, wanted),
            Skillfull => progress >= target && wanted is [var skill, ..] && skill == extra,
            Robots_of_a_Feather => wanted.Length > 0 && wanted.All(robot => given.Any(robot.Contains)),
            An_Ancient_Conflict => (wanted, given) is ([var own, var rival, ..], [var player, var opponent, ..]) && player.Contains(own) && opponent.Contains(rival),
            _ => progress >= target,
        };
    }

    bool Gather(int amount, int target) => (curPrgress += amount) >= target;

    /// <summary>So many robots are almost switched off, and all others are.</summary>
    static bool IsClose(string[] limit, string[] healths, int robots)
    {
        float most = Share(limit);
        int close = healths.Count(health => Globals.ConvertToFloat(health) is > Out and var left && left < most);
        int beaten = healths.Count(health => Globals.ConvertToFloat(health) < Out);
        return robots == 0 ? close > 0 : close == robots && beaten == TeamSize - robots;
    }

    static bool IsAtMost(string[] health, string[] limit) => health.Length > 0 && limit.Length > 0 && Share(health) <= Share(limit);

    static float Share(string[] parts) => parts.Length > 0 ? Globals.ConvertToFloat(parts[0]) : 0;

    static string[] Parts(string? text) => text?.Split('$', StringSplitOptions.RemoveEmptyEntries) ?? [];

    void RaiseTo(int level)
    {
        if (level <= curlevel)
            return;

        curlevel = level;
        AchievementsController.Remember(Mission);
        if (missionAccomplished is { } listeners)
        {
            listeners(Mission);
            AchievementUnlocked(name, curlevel);
        }
        GameCenter.ReportProgress(AchievementsController.PlatformId(missionId, curlevel), Earned);
        if (curlevel < Last)
            GameCenter.UnhideAchievement(AchievementsController.PlatformId(missionId, curlevel + 1));
    }
}
