using static Clankdown.Rules.Quest.QuestState;
using static Clankdown.Rules.QuestSection.QuestSectionState;
using static Clankdown.Rules.QuestSet.QuestSetState;

namespace Clankdown.Compatibility;

/// <summary>Older operations on tasks.</summary>
public static class TaskOperations
{
    extension(Quest quest)
    {
        /// <summary>Puts the quest back to where it was before it was begun.</summary>
        public void ResetProgress()
        {
            if (!quest.IsValid || quest.IsActive)
                return;

            (quest.state, quest.progress, quest.progressStr) = (QuestNotStated, 0, "");
            quest.SaveToPrefs();
        }
    }

    extension(QuestSection section)
    {
        /// <summary>Puts back sets whose time is over, any of them, until no more than this many are left out.</summary>
        public void EvaluateEndedQuest(int limit)
        {
            if (section.Section == -1 || section.state == SectionEmpty)
                return;

            List<QuestSet> ended = section.questSetList.FindAll(set => set.IsEnded);
            while (ended.Count > limit)
            {
                int drawn = App.Current.Random.Next(0, ended.Count);
                ended[drawn].ResetProgress();
                ended.RemoveAt(drawn);
            }
        }
    }

    extension(QuestSet set)
    {
        public void ResetProgress()
        {
            if (!set.IsValid || set.IsActive)
                return;

            (set.state, set.progress) = (SetNotStarted, 0);
            set.QuestList.ForEach(quest => quest.ResetProgress());
            set.SaveToPrefs();
        }
    }
}
