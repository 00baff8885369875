using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Rules;

/// <summary>
/// An achievement with its three levels, and the player's progress. Targets and rewards come from the table, the rest from the saved game.
/// </summary>
public sealed class Achievement(ACHIEVEMENTS mission)
{
    public const int Levels = 3;
    const int None = -1, Last = Levels - 1;
    const string Key = "ACHIEVEMENT_";

    public ACHIEVEMENTS Mission { get; } = mission;

    /// <summary>Its key in texts and in the saved game.</summary>
    public string name => $"{Mission}";

    /// <summary>The highest level reached, from 0.</summary>
    public int curlevel = None;

    public int curPrgress;

    /// <summary>Progress of the next level, in percent.</summary>
    public float levelCompletion;

    /// <summary>The lowest level whose reward has not been collected.</summary>
    public int pendingReward = None;

    /// <summary>Whether a reward waits to be collected.</summary>
    public bool HasReward => pendingReward != None;

    public int[] levelTargets = new int[Levels];
    public int[] levelRewards = new int[Levels];

    /// <summary>What else a level asks for: robots, a skill, a share of health.</summary>
    public string?[] extraTargets = new string?[Levels];

    public eRewardTypes coinType = eRewardTypes.None;

    /// <summary>Raised when an achievement reaches a new level.</summary>
    public static readonly Signal<ACHIEVEMENTS> Accomplished = new();

    /// <summary>Raised whenever the game has told an achievement something.</summary>
    public static readonly Signal<ACHIEVEMENTS> Updated = new();

    /// <summary>The level to show: the one whose reward waits, else the next.</summary>
    public int TargetLevel => HasReward ? pendingReward : Math.Min(curlevel + 1, Last);

    public string Title => TitleOf(TargetLevel);

    /// <summary>The title of the highest level reached, whether its reward waits behind others or not.</summary>
    public string LastTitle => TitleOf(curlevel);

    public int GetPendingReward => levelRewards[TargetLevel];

    public bool IsCompleted => levelCompletion == 100 && !HasReward;

    /// <summary>Its target is a time: there is nothing to count.</summary>
    public bool IsDoneAtOnce => Mission == In_a_Hurry;

    // the next level, from 0, and what it asks for
    internal int Level => curlevel + 1;
    internal int Target => levelTargets[Level];

    /// <summary>Robots, or a skill.</summary>
    internal string[] Names => (extraTargets[Level] ?? "").Split('$');

    /// <summary>Of a robot's health.</summary>
    internal float Share => Strings.ToFloat(Names[0]);

    float ShareOfNext => Target >= 1 ? curPrgress * 100f / Target : 0;

    public void SaveToPrefs() => SavedRecord.Save(Key + name, Fields);
    public bool LoadFromPrefs() => SavedRecord.Load(Key + name, Fields);

    void Fields(SavedRecord saved)
    {
        curPrgress = saved.Int("progress", curPrgress);
        curlevel = saved.Int("level", curlevel, None, Last);
        levelCompletion = saved.Float("share", levelCompletion);
        pendingReward = saved.Int("waiting", pendingReward, None, Last);
    }

    public string TitleOf(int level) => Texts.Of($"title_{name}_{level}".ToLowerInvariant());

    /// <summary>The reward has been collected: moves on to the next one that waits.</summary>
    internal void DropPendingReward() => pendingReward = pendingReward >= curlevel ? None : pendingReward + 1;

    /// <summary>For what is counted over all fights: the total so far.</summary>
    public void UpdateAchievementInfoWRTProgress(int progress)
    {
        curPrgress = progress;
        Raise(next => progress >= next.Target);
    }

    /// <summary>For everything else. The next level begins from 0.</summary>
    /// <param name="isReached">Whether the next level is reached. It is asked again for each level after it.</param>
    public void Judge(Func<Achievement, bool> isReached) => Raise(next =>
    {
        if (!isReached(next))
            return false;

        curPrgress = 0;
        return true;
    });

    /// <summary>Adds to the progress. True once that is enough for the next level.</summary>
    internal bool Gather(int amount)
    {
        curPrgress += amount;
        return curPrgress >= Target;
    }

    void Raise(Func<Achievement, bool> isReached)
    {
        int before = curlevel;
        while (curlevel < Last && isReached(this))
            curlevel++;
        if (curlevel != before)
        {
            if (!HasReward)
                pendingReward = before + 1;
            AchievementsController.recentAchievementsAccomplished.Add(Mission);
            Accomplished.Send(Mission);
        }
        levelCompletion = curlevel >= Last ? 100 : ShareOfNext;
        Updated.Send(Mission);
        SaveToPrefs();
    }
}
