/*
 * Keeps a section's number, state and progress as one text record in Prefs. The constructor loads
 * that record, fills in a starting state where there is none and writes the result back, while
 * SaveToPrefs and Reset also pass the call on to the sets. ToString writes the fields in the order
 * in which Load reads them, so the two must change together.
 */
using static Clankdown.Rules.QuestSection.QuestSectionState;

namespace Clankdown.Rules;

/// <content>The saved record of a tier's tasks.</content>
public sealed partial class QuestSection
{
    public QuestSection() { }

    public QuestSection(int systemTag, int section, int sets)
    {
        tag = systemTag;
        Section = section;
        NoOfQuestSets = sets;
        // Section must be set by now, as Key is built from it.
        LoadFromPrefs();
        // Having no sets outranks whatever state was loaded.
        if (sets < 1)
            state = SectionEmpty;
        else if (state == None)
            (state, progress) = (SectionNotStarted, 0);
        Prefs.Set(Key, ToString());
    }

    string Key => $"QuestSection_{Section}";

    /// <summary>Saves the section's own record and those of its sets.</summary>
    public void SaveToPrefs()
    {
        using IDisposable one = Prefs.Together();
        Prefs.Set(Key, ToString());
        questSetList.ForEach(set => set.SaveToPrefs());
    }

    public bool LoadFromPrefs() => SavedRecord.Open(Key) is { } record && Load(record);

    /// <summary>Deletes its saved record, those of its sets and their quests.</summary>
    public void Reset()
    {
        Prefs.Delete(Key);
        questSetList.ForEach(set => set.Reset());
    }

    public override string ToString() => string.Join(SavedRecord.Separator, Section, (int)state, progress);

    bool Load(SavedRecord record)
    {
        int section = record.Int(0);
        QuestSectionState now = record.Enum<QuestSectionState>(1);
        float share = record.Float(2);
        // Fields are assigned only after all three were read, so a bad record leaves the section
        // as it was.
        if (!record.IsGood())
            return false;

        Section = section;
        state = now;
        progress = share;
        return true;
    }
}
