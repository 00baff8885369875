/*
 * Adds operations for the exhibition rows to the quest menu, and copies old task records to their
 * new keys. The rows and cards are made on first request by One and found again under the menu's
 * node afterwards. Opening and closing a row both run through Fold, which keeps the row, the
 * section panel and the coins panel in step. ResolveOldUserPrefs stands apart from the menu and
 * works on the saved preferences alone.
 */
namespace Clankdown.Compatibility;

/// <summary>The exhibition of the day among the tasks, and how records of older games are taken over.</summary>
public static class QuestNames
{
    extension(QuestMenuController menu)
    {
        public DailyExhibitionQuestItem NewGetQuestDailyExhibition() => menu.Node.Own<ExhibitionOfTheDay>().Tile;
        public static void SetLocalPushNotiForDailyExihibitionFight(long milliseconds) => ExhibitionReminder.Set(milliseconds);
        public DailyQuestItem GetQuestDailyExhibition() => menu.One<DailyQuestItem>("Prefabs/quest_daily");
        public QuestExhibitionReward GetQuestDailyExhibitionReward() => menu.One<QuestExhibitionReward>("Prefabs/quest_exhibition_reward");
        public void UpdateDailyExhibitionRewardQuest() => menu.GetQuestDailyExhibitionReward().UpdateDailyExhibitionQuest();
        public static string GetNPCName(string name) => QuestGiver.GroundOf(name);
        public void PrepondFightButtonClicked(int row) => menu.SkipButtonClicked(row);

        /// <summary>Folds up the first row, and the panel that speaks for the whole works.</summary>
        public void CloseExhibitionQuest() => menu.Fold(0, isOpen: false);

        /// <summary>A row was pressed; the first one stays as it is.</summary>
        public void ExhibitionItemClicked(Node pressed)
        {
            Globals.PlayMenuSound(eSoundName.X5_sfx_level_text_up);
            // The number is read from the name of the node two levels above. A name that reads as
            // 3 unfolds the row at index 2, since Fold counts from 0. Without a number above 0
            // nothing unfolds, though the sound has been played.
            if (Util.ConvertStringToInt(pressed.Parent?.Parent?.Name, 0) is > 0 and var number)
                menu.Fold(number - 1, isOpen: true);
        }

        public void UnloadExhibitionPrefabs()
        {
            // ToArray finishes the search before the first node is destroyed, so the walk does not
            // run over a tree that changes under it.
            foreach (DailyQuestItem row in menu.Node.All<DailyQuestItem>(off: true).ToArray())
                row.Node.Destroy();
            foreach (QuestExhibitionReward card in menu.Node.All<QuestExhibitionReward>(off: true).ToArray())
                card.Node.Destroy();
        }

        void Fold(int number, bool isOpen)
        {
            // A number beyond the last row does nothing, not even to the panel.
            if (menu.Node.All<QuestItem>(off: true).ElementAtOrDefault(number) is not { } row)
                return;

            row.Unfold(isOpen);
            menu.AnimateSectionCompletedPanelBg(isOpen);
            // Closed on folding and on unfolding alike, so it does not outlast a change of the
            // row.
            if (row.bLessCoinsPanelOpen)
                row.CloseLessCoinsPanel();
        }

        T One<T>(string layout) where T : Component, new()
        {
            if (menu.Node.All<T>(off: true).FirstOrDefault() is { } known)
                return known;

            Node made = Content.MakePart(layout, menu.Node);
            // Made switched off; the caller gets the component and decides when it is seen.
            made.On = false;
            return made.Add<T>();
        }
    }

    extension(QuestSystem)
    {
        /// <summary>Older games numbered the tasks within their sets, today they are numbered within their works.</summary>
        public static void ResolveOldUserPrefs()
        {
            // The works number is the position of the row in the table, from 0, and not the id in
            // its first column. The order of the rows therefore matters.
            foreach ((int works, QuestDataStruct row) in GameTable.Open("quest_Pref_changes.txt").Rows(untilEnd: true).Select(QuestDataStruct.Read).Index())
            {
                int number = 0;
                for (int set = 1; set <= row.no_of_quest_in_set.Length; set++)
                    for (int task = 1; task <= row.no_of_quest_in_set[set - 1]; task++)
                    {
                        // Counts tasks without a record too, since a number stands for a place.
                        // With sets of 3 and 2 tasks in works 0, Quest_0_2_1 becomes
                        // NewQuest_0_1_4.
                        number++;
                        if (Prefs.Has($"Quest_{works}_{set}_{task}"))
                            Prefs.Set($"NewQuest_{works}_1_{number}", Prefs.GetText($"Quest_{works}_{set}_{task}"));
                    }
            }
        }
    }
}
