using System.Numerics;

namespace Clankdown.Game;

/// <content>The tier's open tasks.</content>
public sealed partial class PauseScreen
{
    const string QuestItem = "Prefabs/quest_ingame_item";

    public void AddQuestItemsInPauseMenu()
    {
        if (_quests.Search("QuestGrid")?.Get<Grid>() is not { } grid)
            return;

        grid.Node.Clear();
        List<Quest> quests = OpenQuestsOfTier();
        for (int i = 0; i < quests.Count; i++)
            AddItem(grid.Node, quests[i], i);
        grid.Reposition();

        if (_quests.Search("no_quest_text") is not { } nothing)
            return;

        nothing.On = quests.Count == 0;
        nothing.Get<Label>()?.Text = Texts.Of("tier_quest_completed_text")
            .Replace("*", (Career.Playing.Works + 1).ToString(), StringComparison.Ordinal);
    }

    static List<Quest> OpenQuestsOfTier() =>
        QuestSystem.OnGoingSet is { } open && open.Section == Career.Playing.Works ? open.QuestList : [];

    static void AddItem(Node grid, Quest quest, int number)
    {
        if (Content.Make(QuestItem, grid) is not { } item)
            return;

        item.Name = number.ToString();
        item.Position = Vector3.Zero;
        item.Scale = Vector3.One;
        item.Rotation = Quaternion.Identity;
        item.Find<Label>("discription").Text = $"[ffc441]{number + 1}.[-] {Texts.Of(quest.TextId)}";
        item["skipped"].On = quest.State == Quest.QuestState.QuestSkipped;
        item["completed"].On = quest.State == Quest.QuestState.QuestCompleted;
        bool isOpen = quest.State is not (Quest.QuestState.QuestSkipped or Quest.QuestState.QuestCompleted);
        item["inprogress"].On = isOpen;
        item.Find<Sprite>("inprogress").Name = quest.IsWaitingForClaim ? "check" : "clock";
        item["quest_progress_bar"].On = isOpen;
        if (!isOpen)
            return;

        item.Find<Label>("progress_text").Text = quest.ProgressFormat ?? "";
        item.Find<Slider>("quest_progress_bar").Value = quest.Progress;
        item.Find<Label>("reward_name").Text = quest.Reward is { } reward
            ? Texts.Of($"{reward.rewardType.ToString().ToLowerInvariant()}_text") : "";
    }
}
