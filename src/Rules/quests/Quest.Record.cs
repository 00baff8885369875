using static Clankdown.Rules.Quest.QuestState;

namespace Clankdown.Rules;

/// <content>The saved record of a quest, and its migration when the data file has changed.</content>
public sealed partial class Quest
{
    const string Separator = "!!!";

    public Quest() { }

    /// <summary>Creates a quest from the data file, with the player's saved progress.</summary>
    public Quest(int systemTag, int section, int category, string objective, string reward, string skip, bool bIsDeleted,
        float set, float quest, string? range_1 = null, string? range_2 = null)
    {
        tag = systemTag;
        sectionId = section;
        categoryId = category;
        Set = set;
        Id = quest;
        bool isStored = LoadFromPrefs();
        if (!isStored)
        {
            targetStr = objective;
            rewardStr = reward;
            skipStr = skip;
        }
        if (majorState != QuestMajorState.None)
            majorState = QuestMajorState.Normal;
        if (!IsDone)
        {
            Update(ref targetStr, objective, nameof(targetStr));
            Update(ref rewardStr, reward, nameof(rewardStr));
            Update(ref skipStr, skip, nameof(skipStr));
        }

        if (state == None)
        {
            if (isStored && majorState == QuestMajorState.None)
                majorState = QuestMajorState.New;
            state = QuestNotStated;
            progress = 0;
            progressStr = "";
        }
        if (bIsDeleted && state == QuestNotStated)
            majorState = QuestMajorState.Deleted;
        if (range_1 != null && range_2 != null && IsValid && progressStr == "")
            (extra[nameof(range_1)], extra[nameof(range_2)]) = (range_1, range_2);
        SaveToPrefs();
    }

    string Key => TextId;

    public void SaveToPrefs()
    {
        if (sectionId != -1)
            Prefs.Set(Key, ToString());
    }

    public bool LoadFromPrefs() => SavedRecord.Open(Key, Separator) is { } record && Load(record);

    /// <summary>Deletes its saved record.</summary>
    public void Reset() => Prefs.Delete(Key);

    public void Clear()
    {
        sectionId = -1;
        Set = -1;
        Id = -1;
        categoryId = -1;
        progress = -1;
        (state, majorState) = (None, QuestMajorState.None);
        targetStr = "";
        rewardStr = "";
        skipStr = "";
        progressStr = "";
        ProgressFormat = null;
        extra.Clear();
    }

    public override string ToString() => string.Join(Separator,
        sectionId, Id, categoryId, (int)majorState, (int)state,
        progress, targetStr, rewardStr, skipStr, progressStr);

    bool Load(SavedRecord record)
    {
        (int Section, float Id, int Category) ids = (record.Int(0), record.Float(1), record.Int(2));
        var (major, now) = (record.Enum<QuestMajorState>(3), record.Enum<QuestState>(4));
        float share = record.Float(5);
        string[] texts = [record[6], record[7], record[8], record[9]];
        if (!record.IsGood())
            return false;

        (sectionId, Id, categoryId) = ids;
        majorState = major;
        state = now;
        progress = share;
        targetStr = texts[0];
        rewardStr = texts[1];
        skipStr = texts[2];
        progressStr = texts[3];
        return true;
    }

    /// <summary>Replaces the saved text by that of the data file, and remembers the old one.</summary>
    void Update(ref string saved, string written, string name)
    {
        if (saved == written)
            return;

        majorState = QuestMajorState.Updated;
        extra[name] = saved;
        saved = written;
    }
}
