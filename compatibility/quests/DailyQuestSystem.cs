namespace Clankdown.Compatibility;

/// <summary>
/// Tasks for an hour: a set is drawn by chance, and the next one when its time is over. A <see cref="DailyQuestTarget"/> counts for each.
/// No menu begins them so far; <see cref="ActivateSection"/> does.
/// </summary>
public sealed class DailyQuestSystem : Component
{
    /// <summary>Number of the first daily section: behind those of the works, so that records and objectives never meet.</summary>
    public const int FirstSection = 100;

    const string Path = "quest_system/daily_quest_system", SectionKey = "DQSPrevSectionId", SetKey = "DQSPrevSetId", TimeKey = "DQSPrevTimeId";
    const int OnlyTimer = 1, SetsLeftOut = 5, QuestFields = 5;
    const double Hour = 3600;

    int nonReapeatingLimit = SetsLeftOut;
    readonly List<QuestSection> _sections = [];
    double _end;

    public static DailyQuestSystem Instance => One<DailyQuestSystem>(nameof(DailyQuestSystem));

    public static void Init() => _ = Instance;

    public QuestSection? ActiveSection { get; private set; }
    public QuestSet? ActiveSet { get; private set; }

    /// <summary>Seconds that the open set has left.</summary>
    public double RemainingTime => Math.Max(0, _end - Clock.Real.Now);

    public long ActiveTimerId => ActiveSet == null ? -1 : OnlyTimer;

    public static bool IsFirstTime => Prefs.Has(nameof(DailyQuestSystem));

    public QuestSection? GetQuestSection(int section) => _sections.Find(known => known.Section == section);
    public QuestSet? GetQuestSet(int section, float set) => GetQuestSection(section)?.GetQuestSet(section, set);
    public Quest? GetQuest(int section, float set, float quest) => GetQuestSet(section, set)?.GetQuest(quest);

    /// <summary>Turns to a section; the one before rests.</summary>
    public void ActivateSection(int section, bool bAutoAccept)
    {
        if (GetQuestSection(section) == null || ActiveSection?.Section == section)
            return;

        InActivateSection();
        if (bAutoAccept)
            AcceptSection(section);
    }

    /// <summary>Opens a set, and its hour begins. False when nothing is left.</summary>
    public bool AcceptSection(int section)
    {
        (QuestSection? before, QuestSet? last) = (ActiveSection, ActiveSet);
        if (!AcceptSet(section))
        {
            if (GetQuestSection(section) is { } empty)
                EndSection(empty);
            return false;
        }
        GetTimerDetails();
        if (ActiveSection != before)
            OnDailyQuestSystemSectionActivatedEvent?.Invoke(ActiveSection!, ActiveSet!);
        else if (ActiveSet != last)
            OnDailyQuestSystemSetActivatedEvent?.Invoke(ActiveSection!, ActiveSet!);
        return true;
    }

    /// <summary>Sets the end to an hour from now.</summary>
    void GetTimerDetails() => _end = Clock.Real.Now + Hour;

    public bool AcceptSet(int section)
    {
        if (GetQuestSection(section) is not { } asked || !asked.Accept(out QuestSet? set, bRandom: true))
            return false;
        if (set == ActiveSet)
            return true;

        (ActiveSection, ActiveSet) = (asked, set);
        Prefs.Set(SectionKey, section);
        Prefs.Set(SetKey, set!.Id);
        Prefs.Set(TimeKey, (long)OnlyTimer);
        return true;
    }

    /// <summary>The set that is open then; null when nothing is left.</summary>
    public QuestSet? GetNextSet(int section)
    {
        if (ActiveSection?.Section != section)
            InActivateSection();
        return AcceptSection(section) ? ActiveSet : null;
    }

    public void InActivateSection() => ActiveSet?.InActivate();

    /// <summary>Sets that were played stay out of the draw for a while.</summary>
    public void EvaluateEndedQuest(int section) => GetQuestSection(section)?.EvaluateEndedQuest(nonReapeatingLimit);

    protected override void OnCreate()
    {
        GameTable main = GameTable.Open(Path + ".txt");
        nonReapeatingLimit = ReadNumber(main, "#non_reapeating_quest_limit") ?? SetsLeftOut;
        for (int i = 0; i < Math.Min(ReadNumber(main, "#Sections") ?? 0, Career.WorksCount); i++)
            _sections.Add(ReadSection(GameTable.Open($"{Path}_section_{i}.txt"), FirstSection + i));
        GetQuestSet(Prefs.GetInt(SectionKey, -1), Prefs.GetFloat(SetKey, -1))?.InActivate();          // of the last time
    }

    protected override void OnEnable() => Hear(Quest.Changed, Follow);

    protected override void OnStep()
    {
        if (ActiveSet is not { } over || RemainingTime > 0)
            return;

        EvaluateEndedQuest(over.Section);
        over.End();
        if (GetNextSet(over.Section) == null)
            (ActiveSection, ActiveSet) = (null, null);
        else
            OnDailyQuestSystemTimeExpiredEvent?.Invoke(ActiveSection!, ActiveSet!);
    }

    /// <summary>The next set comes when the hour is over.</summary>
    void Follow(Quest quest)
    {
        if (GetQuestSection(quest.sectionId) is not { } section || GetQuestSet(quest.sectionId, quest.Set) is not { } set || quest.IsEnded)
            return;

        if (quest.IsWaitingForClaim)
            OnDailyQuestSystemQuestReadyForClaimEvent?.Invoke(section, set, quest);
        if (!quest.IsCompleted)
            return;

        OnDailyQuestSystemQuestCompletedEvent?.Invoke(section, set, quest);
        if (set.IsCompleted)
            OnDailyQuestSystemSetCompletedEvent?.Invoke(section, set);
        if (section.IsCompleted)
            EndSection(section);
    }

    void EndSection(QuestSection section)
    {
        OnDailyQuestSystemSectionCompletedEvent?.Invoke(section);
        EvaluateEndedQuest(section.Section);
    }

    /// <summary>The line after a mark.</summary>
    static int? ReadNumber(GameTable main, string mark)
    {
        int place = Array.FindIndex(main.Lines, line => line.Trim() == mark);
        return place >= 0 && main.Line(place + 1).Int(0, mark, out int number) ? number : null;
    }

    /// <summary>A set has two fields: its number, and how many tasks it has. A task has five: its number, objective, reward, and two ranges for its limits.</summary>
    static QuestSection ReadSection(GameTable file, int number)
    {
        QuestSection section = new(number);
        foreach (string[] fields in file.Lines.Where(line => line.Contains('|') && !line.StartsWith('#')).Select(line => line.Split('|', StringSplitOptions.TrimEntries)))
        {
            float id = Util.ConvertStringToInt(fields[0], 0);
            if (fields.Length < QuestFields)
                section.questSetList.Add(new(number, (int)id));
            else if (section.questSetList is [.., var set])
                set.QuestList.Add(QuestFileReader.Task(number, set.Id, id, QuestFileReader.RestartedCategory, Draw($"Quest_{number}_{set.Id}_{id}_drawn", fields), fields[2].Replace("\\", ""), skip: ""));
        }
        return section;
    }

    /// <summary>The limits of an objective may be random: "3:6" is 3, 4 or 5. Once they are drawn they stay.</summary>
    static string Draw(string key, string[] fields)
    {
        if (Prefs.GetText(key) is { Length: > 0 } drawn)
            return drawn;

        string[] parts = fields[1].Split(';');
        int[] limits = parts.Length > 3 ? [3, 5] : [2];
        foreach ((int i, int limit) in limits.Index())
            if (fields[3 + i].Split(':') is [var least, var end, ..] && int.TryParse(least, out int from) && int.TryParse(end, out int to) && from < to)
                parts[limit] = $"{App.Current.Random.Next(from, to)}";
        string text = string.Join(';', parts);
        Prefs.Set(key, text);
        return text;
    }

    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemSectionActivatedEvent => ref Attached.Value<Action<QuestSection, QuestSet>?>();
    public static ref Action<QuestSection>? OnDailyQuestSystemSectionCompletedEvent => ref Attached.Value<Action<QuestSection>?>();
    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemTimeExpiredEvent => ref Attached.Value<Action<QuestSection, QuestSet>?>();
    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemSetActivatedEvent => ref Attached.Value<Action<QuestSection, QuestSet>?>();
    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemSetCompletedEvent => ref Attached.Value<Action<QuestSection, QuestSet>?>();
    public static ref Action<QuestSection, QuestSet, Quest>? OnDailyQuestSystemQuestProgressEvent => ref Attached.Value<Action<QuestSection, QuestSet, Quest>?>();
    public static ref Action<QuestSection, QuestSet, Quest>? OnDailyQuestSystemQuestCompletedEvent => ref Attached.Value<Action<QuestSection, QuestSet, Quest>?>();
    public static ref Action<QuestSection, QuestSet, Quest>? OnDailyQuestSystemQuestReadyForClaimEvent => ref Attached.Value<Action<QuestSection, QuestSet, Quest>?>();
}

/// <summary>How many tasks each set of a works had when they were numbered set by set.</summary>
public sealed record QuestDataStruct(int id, int no_of_set, int[] no_of_quest_in_set)
{
    internal static QuestDataStruct Read(TableRow row) =>
        new(Util.ConvertStringToInt(row[0], 0), Util.ConvertStringToInt(row[1], 0), [.. row[2].Split('^').Select(count => Util.ConvertStringToInt(count, 0))]);
}
