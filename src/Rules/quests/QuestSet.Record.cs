/*
 * Keeps a set's own state as one text record in Prefs and passes saving, deleting and clearing on
 * to its quests. The constructor merges the stored record with what the caller says about the set,
 * then writes the outcome back. ToString and Load share the order of the five fields and must
 * change together.
 */
using static Clankdown.Rules.QuestSet.QuestSetState;

namespace Clankdown.Rules;

/// <content>The saved record of a set.</content>
public sealed partial class QuestSet
{
    const string Separator = "^^^";

    public QuestSet() { }

    public QuestSet(int systemTag, int section, float set, int quests, string npc, bool bIsDeleted)
    {
        tag = systemTag;
        Section = section;
        Id = set;
        noOfQuests = quests;
        NPCName = npc;
        bool isStored = LoadFromPrefs();
        // A major state from an earlier run does not carry over: a set stored as New or Updated
        // comes back as Normal.
        if (majorState != QuestSetMajorState.None)
            majorState = QuestSetMajorState.Normal;
        if (quests < 1)
            majorState = QuestSetMajorState.Empty;
        if (state == None)
        {
            (state, progress) = (SetNotStarted, 0);
            if (isStored && majorState == QuestSetMajorState.None)
                majorState = QuestSetMajorState.New;
        }
        // Comes last, so it outranks Empty and New. A set that was begun is not marked: stored as
        // SetActive, it stays Normal even if bIsDeleted is true.
        if (bIsDeleted && state == SetNotStarted)
            majorState = QuestSetMajorState.Deleted;
        Prefs.Set(Key, ToString());
    }

    string Key => $"QuestSet_{Section}_{Id}";

    /// <summary>Saves the set's own record and those of its quests.</summary>
    public void SaveToPrefs()
    {
        using IDisposable one = Prefs.Together();
        Prefs.Set(Key, ToString());
        QuestList.ForEach(quest => quest.SaveToPrefs());
    }

    public bool LoadFromPrefs() => SavedRecord.Open(Key, Separator) is { } record && Load(record);

    /// <summary>Deletes its saved record and those of its quests.</summary>
    public void Reset()
    {
        Prefs.Delete(Key);
        QuestList.ForEach(quest => quest.Reset());
    }

    /// <summary>
    /// Empties the object but leaves Prefs alone. Key changes with Section and Id, so Reset has to
    /// come first if the saved record is to go too.
    /// </summary>
    public void Clear()
    {
        RemoveCallbacks();
        (state, majorState) = (None, QuestSetMajorState.None);
        Section = -1;
        Id = -1;
        progress = -1;
        QuestList.ForEach(quest => quest.Clear());
        // A new list is assigned, so whoever holds the old one still has its quests.
        QuestList = [];
    }

    public override string ToString() => string.Join(Separator, Section, Id, (int)majorState, (int)state, progress);

    bool Load(SavedRecord record)
    {
        (int section, float set) = (record.Int(0), record.Float(1));
        var (major, now) = (record.Enum<QuestSetMajorState>(2), record.Enum<QuestSetState>(3));
        float share = record.Float(4);
        if (!record.IsGood())
            return false;

        Section = section;
        Id = set;
        majorState = major;
        state = now;
        progress = share;
        return true;
    }
}
