/*
 * Fills and animates the panel that tells what a quest pays. ShowRewardObject writes the hint,
 * texts and pictures, Unfold opens or closes the panel by its scale, and ShowClaimed swaps the
 * texts for the claimed line, which ShowRewardObject must have written before.
 */
namespace Clankdown.Game;

/// <summary>A task's reward, with a hint; it unfolds below the task's row.</summary>
public sealed class QuestReward : Component
{
    const string Pictures = "RobotCardsBig/", Amber = "[FFC441]";

    Label QuestRewardName => Node.Find<Label>("QuestRewardName");
    Label QuestHintDescription => Node.Find<Label>("QuestHintDescription");
    Label QuestRewardHeading => Node.Find<Label>("QuestRewardHeading");
    Label QuestRewardClaimedText => Node.Find<Label>("QuestRewardClaimedText");
    Node RewardClaimBg => Node["RewardClaimBg"];
    TweenScale Fold => Node.Own<TweenScale>();

    protected override void OnCreate()
    {
        Fold.Factor = 0;
        // The node goes off only after folding has finished, so the closing motion stays visible.
        Fold.Finished = () => Node.On = Fold.Forward;
        Node.On = false;
    }

    public void ShowRewardObject(Quest quest)
    {
        // The hint is set before the early return, so a quest without a reward still shows it.
        QuestHintDescription.Text = HintFor(quest);
        Node["Reward_GO"].On = quest.Terms.Reward != null;
        if (quest.Terms.Reward is not { } reward)
            return;

        // For these three kinds the heading carries the label with the reward's name, and the line
        // below tells the kind; for others the heading is the bare label and the name stands
        // below.
        bool isAmount = reward.Kind is eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint;
        string label = Texts.Of("reward_text"), name = reward.Name;
        QuestRewardHeading.Text = $"{Amber}{(isAmount ? Texts.Say($"ui_labelled|{label}|[-]{name}") : label)}[-]";
        QuestRewardName.Text = $"{Amber}{(isAmount ? KindOf(reward) : name)}[-]";
        QuestRewardClaimedText.Text = TellClaimed(reward);
        Node.Find<Sprite>("picture").Name = PictureOf(reward);
        if (reward.SupportCard.Info is not { } card)
            return;

        Node["sign"].On = true;
        Node.Find<Sprite>("sign").Name = $"support_{SupportCardHandler.Effect(card)}_icon";
    }

    static string HintFor(Quest quest)
    {
        // A spare reward that waits for its claim replaces the quest's own hint.
        if (quest is { IsWaitingForClaim: true, Terms.Reward.IsSpare: true })
            return Texts.Of("ui_second_card");

        string hint = Texts.Of($"{quest.TextId}_hint");
        return hint == "" ? "" : $"[EEB437]{Texts.Capitals("hint_text")}[-]{hint}";
    }

    /// <summary>"Yours: 300."</summary>
    internal static string TellClaimed(Gift reward) => Texts.Say($"quest_completed_text|{reward.Name}");

    /// <summary>Shows the collected reward in large letters.</summary>
    internal void ShowClaimed()
    {
        RewardClaimBg.On = true;
        QuestRewardHeading.Node.On = QuestRewardName.Node.On = QuestHintDescription.Node.On = false;
        RewardClaimBg.Own<TweenScale>().Replay();
    }

    internal void Unfold(bool open, float delay = 0)
    {
        // A node that is off has to be on before its scale can be seen moving; Finished switches
        // it off again after a close.
        Node.On = true;
        Fold.Delay = delay;
        Fold.Play(open);
    }

    static string KindOf(Gift reward) => Texts.Of($"{reward.Kind}_text".ToLowerInvariant());

    /// <summary>
    /// A support card tied to one robot shows that robot; one for all robots, or without info,
    /// shows the empty card.
    /// </summary>
    static string PictureOf(Gift reward) => reward.Kind switch
    {
        eRewardTypes.RobotCard => Pictures + reward.Robot,
        eRewardTypes.SupportCard => Pictures + (reward.SupportCard.Info is { IsForAll: false } card ? card.Robot : "supportcard_empty"),
        eRewardTypes.Buff => $"{reward.Buff}".ToLowerInvariant(),
        _ => PointsCard.PictureOf(reward.Kind),
    };
}
