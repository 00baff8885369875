using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Rules;

/// <summary>
/// An achievement with its three levels, and the player's progress. Targets and rewards come from the table, the rest from the saved game.
/// </summary>
public sealed class Achievement
{
    public const int Levels = 3;
    const int None = -1, Last = Levels - 1;
    internal const string Key = "ACHIEVEMENT_";
    const float Out = 0.005f;       // a robot with a smaller share of its health is knocked out
    const string Page = "/zax/facebook/achievement.php?name=";

    /// <summary>Whether a report reaches the next level. Most achievements have no rule here: they compare the reported figure with their target.</summary>
    static readonly Dictionary<ACHIEVEMENTS, Func<Achievement, Report, bool>> Rules = new()
    {
        [Neural_Linking] = (next, told) => told.Level == next.NextLevel && next.Gather(told.Figure),
        [In_a_Hurry] = (next, told) => told.Figure <= next.Target,
        [Cutting_it_Close] = (next, told) => IsClose(next.Extras, told.Healths, next.Target),
        [Ultimate_Assault] = IsAssault,
        [Skillfull] = (next, told) => told.Figure >= next.Target && next.Extras is [var skill, ..] && told.Names.Contains(skill),
        [Robots_of_a_Feather] = (next, told) => next.Extras.Length > 0 && next.Extras.All(robot => told.Names.Any(robot.Contains)),
        [Rejuvenate] = CountsSkill,
        [Way_of_the_Robot_X] = CountsSkill,
        [An_Ancient_Conflict] = IsAncientConflict,
    };

    public string name = "";
    public int missionId = None;

    /// <summary>The highest level reached, from 0.</summary>
    public int curlevel = None;

    public int curPrgress;

    /// <summary>Progress of the next level, in percent.</summary>
    public float levelCompletion;

    /// <summary>The lowest level whose reward has not been collected.</summary>
    public int pendingReward = None;

    public int[] levelTargets = new int[Levels];
    public int[] levelRewards = new int[Levels];

    /// <summary>What else a level asks for: robots, a skill, a share of health.</summary>
    public string?[] extraTargets = new string?[Levels];

    public eRewardTypes coinType = eRewardTypes.None;

    /// <summary>Raised when an achievement reaches a new level.</summary>
    public static readonly Signal<ACHIEVEMENTS> Accomplished = new();

    /// <summary>Raised when the player has collected a reward.</summary>
    public static readonly Signal<Achievement, Gift> Claimed = new();

    /// <summary>Raised for each report to an achievement.</summary>
    public static readonly Signal<ACHIEVEMENTS> Updated = new();

    /// <summary>The level to show: the one whose reward waits, else the next.</summary>
    public int TargetLevel => pendingReward != None ? pendingReward : Math.Min(curlevel + 1, Last);

    public string Title => TitleOf(TargetLevel);

    /// <summary>The title of the highest level reached, whether its reward waits behind others or not.</summary>
    public string LastTitle => TitleOf(curlevel);

    public int GetPendingReward => levelRewards[TargetLevel];

    public bool IsCompleted => levelCompletion == 100 && pendingReward == None;

    /// <summary>Its target is a time: there is nothing to count.</summary>
    public bool IsDoneAtOnce => Mission == In_a_Hurry;

    /// <summary>Whether more than its figure decides.</summary>
    internal bool HasRule => Rules.ContainsKey(Mission);

    internal LEVEL NextLevel => (LEVEL)(curlevel + 1);

    // what it asks for
    int Target => levelTargets[curlevel + 1];
    string[] Extras => extraTargets[curlevel + 1]?.Split('$') ?? [];

    ACHIEVEMENTS Mission => (ACHIEVEMENTS)missionId;

    float ShareOfNext => Target >= 1 ? curPrgress * 100f / Target : 0;

    public void SaveToPrefs()
    {
        if (name != "")
            Prefs.Set(Key + name, ToString());
    }

    public bool LoadFromPrefs() => SavedFields.Load(Key + name, least: 6, Fields);
    public override string ToString() => SavedFields.Join(Fields);

    void Fields(SavedFields saved)
    {
        saved.Unused(name);
        saved.Unused(missionId);
        curPrgress = saved.Int(curPrgress);
        curlevel = saved.Int(curlevel, None, Last);
        levelCompletion = saved.Float(levelCompletion);
        pendingReward = saved.Int(pendingReward, None, Last);
    }

    internal string TitleOf(int level) => Texts.Of($"title_{name}_{level}".ToLowerInvariant());

    /// <summary>The reward has been collected: moves on to the next one that waits.</summary>
    internal void DropPendingReward() => pendingReward = pendingReward >= curlevel ? None : pendingReward + 1;

    /// <summary>Stores the figure, unless the achievement counts by itself.</summary>
    public void SetProgress(int progress)
    {
        if (!HasRule)
            curPrgress = progress;
    }

    /// <summary>A report counts for each level that it is enough for.</summary>
    /// <returns>Whether a new level was reached.</returns>
    public bool UpdateAchievementInfoWRTProgress(Report told)
    {
        int before = curlevel;
        SetProgress(told.Figure);
        while (curlevel < Last && IsNextReached(told))
            curlevel++;
        if (curlevel != before)
        {
            if (pendingReward == None)
                pendingReward = before + 1;
            TellReached();
        }
        levelCompletion = curlevel >= Last ? 100 : ShareOfNext;
        Updated.Send(Mission);
        SaveToPrefs();
        return curlevel != before;
    }

    /// <summary>Tells the others of a new level.</summary>
    public static void AchievementUnlocked(string id, int curlvl) =>
        VisitorsBook.Share("reach", "achievement", $"{Page}{id}_{(LEVEL)curlvl}");

    bool IsNextReached(Report told)
    {
        if (!Rules.TryGetValue(Mission, out var isMet))
            return curPrgress >= Target;
        if (!isMet(this, told))
            return false;

        curPrgress = 0;
        return true;
    }

    void TellReached()
    {
        AchievementsController.Remember(Mission);
        if (Accomplished.Listeners is { } listeners)
        {
            listeners(Mission);
            AchievementUnlocked(name, curlevel);
        }
    }

    /// <summary>Adds to the progress. True once that is enough for the next level.</summary>
    bool Gather(int amount)
    {
        curPrgress += amount;
        return curPrgress >= Target;
    }

    static bool CountsSkill(Achievement next, Report told) => next.Extras is [var skill] && told.Names.Contains(skill) && next.Gather(told.Figure);

    static bool IsAssault(Achievement next, Report told)
    {
        if (told.Level != next.NextLevel || told.Figure < next.Target || told.Healths.Length == 0)
            return false;
        return told.Healths[0] <= Share(next.Extras);
    }

    /// <summary>Whether the player's robot has met its old rival.</summary>
    static bool IsAncientConflict(Achievement next, Report told)
    {
        string[] robots = next.Extras;
        if (robots.Length < 2 || told.Names.Length < 2)
            return false;
        return told.Names[0].Contains(robots[0]) && told.Names[1].Contains(robots[1]);
    }

    /// <summary>Whether this many robots are almost switched off, and all others already are.</summary>
    static bool IsClose(string[] limit, float[] shares, int robots)
    {
        float most = Share(limit);
        int close = shares.Count(left => left > Out && left < most);
        int beaten = shares.Count(left => left < Out);
        return robots == 0 ? close > 0 : close == robots && beaten == shares.Length - robots;
    }

    static float Share(string[] parts) => parts.Length > 0 ? Strings.ToFloat(parts[0]) : 0;

    /// <summary>What an achievement is told by the game.</summary>
    public sealed record Report(int Figure)
    {
        /// <summary>The only level that it counts for; NONE if it counts for each.</summary>
        public LEVEL Level { get; init; } = LEVEL.NONE;

        /// <summary>Robots, or a skill.</summary>
        public string[] Names { get; init; } = [];

        /// <summary>The health that robots have left, as shares of their full health.</summary>
        public float[] Healths { get; init; } = [];
    }
}
