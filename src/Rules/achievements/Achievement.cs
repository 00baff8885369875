namespace Clankdown.Rules;

/// <summary>
/// An achievement with its three levels, and the player's progress. Targets and rewards come from the table, the rest from the saved game.
/// </summary>
public sealed partial class Achievement
{
    public const int Levels = 3;
    const int None = -1, Last = Levels - 1, RecordFields = 6;
    internal const string Key = "ACHIEVEMENT_";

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
    public static ref Action<ACHIEVEMENTS>? missionAccomplished => ref App.State<Events>().Accomplished;

    /// <summary>Raised for each report to an achievement.</summary>
    public static ref Action<ACHIEVEMENTS>? achievementUpdated => ref App.State<Events>().Updated;

    /// <summary>The level to show: the one whose reward waits, else the next.</summary>
    public int TargetLevel => pendingReward != None ? pendingReward : Math.Min(curlevel + 1, Last);

    public string Title => TitleOf(TargetLevel);

    /// <summary>The title of the highest level reached, whether its reward waits behind others or not.</summary>
    public string LastTitle => TitleOf(curlevel);

    public int GetPendingReward => levelRewards[TargetLevel];

    public bool IsCompleted => levelCompletion == 100 && pendingReward == None;

    public void SaveToPrefs()
    {
        if (ToString() is { Length: > 1 } record)
            Prefs.Set(Key + name, record);
    }

    public bool LoadFromPrefs()
    {
        if (SavedRecord.Open(Key + name, least: RecordFields) is not { } record)
            return false;

        int progress = record.Int(2);
        int level = record.Int(3, None, Last);
        float completion = record.Float(4);
        int pending = record.Int(5, None, Last);
        if (!record.IsGood())
            return false;

        curPrgress = progress;
        curlevel = level;
        levelCompletion = completion;
        pendingReward = pending;
        return true;
    }

    internal string TitleOf(int level) => Texts.Of($"title_{name}_{level}".ToLowerInvariant());

    public override string ToString() =>
        name == "" ? "" : $"{name}|||{missionId}|||{curPrgress}|||{curlevel}|||{levelCompletion}|||{pendingReward}";

    /// <summary>The reward has been collected: moves on to the next one that waits.</summary>
    internal void DropPendingReward() => pendingReward = pendingReward >= curlevel ? None : pendingReward + 1;

    sealed class Events
    {
        public Action<ACHIEVEMENTS>? Accomplished, Updated;
    }
}
