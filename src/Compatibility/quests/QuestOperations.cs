/*
 * Adds operations to the quest menu, to sections and to the quest system as a whole. The menu's
 * methods find or make exhibition rows through One and open or close them through Fold. The others
 * change data: ResolveOldUserPrefs copies saved records to new keys, Clear empties a single
 * section, and Reset takes every section back to its start.
 */
namespace Clankdown.Compatibility;

/// <summary>Older operations on exhibitions among the tasks, and tasks in older saved games.</summary>
public static class QuestOperations
{
    extension(QuestMenuController menu)
    {
        public DailyQuestItem GetQuestDailyExhibition() => menu.One<DailyQuestItem>("Prefabs/quest_daily");
        public QuestExhibitionReward GetQuestDailyExhibitionReward() => menu.One<QuestExhibitionReward>("Prefabs/quest_exhibition_reward");

        /// <summary>Folds up the first row, and the panel that speaks for the whole works.</summary>
        public void CloseExhibitionQuest() => menu.Fold(0, isOpen: false);

        /// <summary>A row was pressed; the first one stays as it is.</summary>
        public void ExhibitionItemClicked(Node pressed)
        {
            Globals.PlayMenuSound(eSoundName.X5_sfx_level_text_up);
            // Row names count from 1 and Fold from 0: a grandparent node whose name reads as 1
            // opens the first row found. A missing parent gives null here rather than an
            // exception.
            if (Util.ConvertStringToInt(pressed.Parent?.Parent?.Name, 0) is > 0 and var number)
                menu.Fold(number - 1, isOpen: true);
        }

        public void UnloadExhibitionPrefabs()
        {
            foreach (DailyQuestItem row in menu.Node.All<DailyQuestItem>(off: true).ToArray())
                row.Node.Destroy();
            foreach (QuestExhibitionReward card in menu.Node.All<QuestExhibitionReward>(off: true).ToArray())
                card.Node.Destroy();
        }

        void Fold(int number, bool isOpen)
        {
            // Rows are numbered by their order in the search below the menu's node, so adding or
            // removing a row shifts those behind it.
            if (menu.Node.All<QuestItem>(off: true).ElementAtOrDefault(number) is not { } row)
                return;

            row.Unfold(isOpen);
            menu.AnimateSectionCompletedPanelBg(isOpen);
            if (row.bLessCoinsPanelOpen)
                row.CloseLessCoinsPanel();
        }

        T One<T>(string layout) where T : Component, new()
        {
            // An existing component is reused, whichever layout is asked for, so a menu gets one
            // of each type from here.
            if (menu.Node.All<T>(off: true).FirstOrDefault() is { } known)
                return known;

            Node made = Content.MakePart(layout, menu.Node);
            made.On = false;
            return made.Add<T>();
        }
    }

    extension(QuestSystem)
    {
        /// <summary>Older games numbered the tasks within their sets, today they are numbered within their works.</summary>
        public static void ResolveOldUserPrefs()
        {
            foreach ((int works, QuestDataStruct row) in GameTable.Open("quest_Pref_changes.txt").Rows(untilEnd: true).Select(QuestDataStruct.Read).Index())
            {
                int number = 0;
                // Sets and tasks count from 1 in the keys, while the array starts at 0, hence set
                // - 1. A set with 0 tasks adds nothing to the running number.
                for (int set = 1; set <= row.no_of_quest_in_set.Length; set++)
                    for (int task = 1; task <= row.no_of_quest_in_set[set - 1]; task++)
                    {
                        number++;
                        // The set part of the new key is 1 throughout. The old record stays, so
                        // another run writes the same text over the new key again.
                        if (Prefs.Has($"Quest_{works}_{set}_{task}"))
                            Prefs.Set($"NewQuest_{works}_1_{number}", Prefs.GetText($"Quest_{works}_{set}_{task}"));
                    }
            }
        }
    }

    extension(QuestSection it)
    {
        public void Clear()
        {
            // The section lets go of its callbacks while it still has its number and its sets;
            // both are gone after the lines below.
            it.RemoveCallbacks();
            (it.Section, it.progress) = (-1, -1);
            it.questSetList.ForEach(set => set.Clear());
            // Gives the section a new list. Whoever still holds the former one keeps its sets,
            // which have been cleared by then.
            it.questSetList = [];
        }
    }

    extension(QuestSystem it)
    {
        /// <summary>Forgets all that the player has done.</summary>
        public void Reset()
        {
            // Sections stay in the list and each resets itself, whereas the recent claims are
            // dropped.
            it.sectionList.ForEach(section => section.Reset());
            it.recentClaimList.Clear();
        }
    }
}
