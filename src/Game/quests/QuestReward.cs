namespace Clankdown.Game;

/// <summary>A task's reward, with a hint; it unfolds below the task's row.</summary>
public sealed class QuestReward : Component
{
    const string Pictures = "RobotCardsBig/", Amber = "[FFC441]";

    bool? _isWarning;

    public QuestItem m_ptrQuestItem = null!;

    Label QuestRewardName => field ??= Node.Find<Label>("QuestRewardName");
    Label QuestHintDescription => field ??= Node.Find<Label>("QuestHintDescription");
    Label QuestRewardHeading => field ??= Node.Find<Label>("QuestRewardHeading");
    Label QuestRewardClaimedText => field ??= Node.Find<Label>("QuestRewardClaimedText");
    Node RewardClaimBg => field ??= Node["RewardClaimBg"];
    Node Warning => field ??= Node["warning"];
    TweenScale Fold => field ??= Node.Own<TweenScale>();

    protected override void OnCreate()
    {
        Fold.Factor = 0;
        Fold.Finished = () => Node.On = Fold.Forward;
        Node.On = false;
    }

    /// <summary>Replaces the hint with a warning while the player is asked whether to skip the task.</summary>
    protected override void OnStep()
    {
        if (_isWarning == m_ptrQuestItem.bSkippedPanelOpen)
            return;

        _isWarning = Warning.On = m_ptrQuestItem.bSkippedPanelOpen;
        QuestHintDescription.Text = Warning.On ? $"[F23A2A]{Texts.Of("skip_reward_warning")}[-]" : Hint();
    }

    string Hint()
    {
        if (m_ptrQuestItem is { Quest.IsWaitingForClaim: true, Reward.IsSpare: true })
            return Texts.Of("ui_second_card");

        string hint = Texts.Of($"{m_ptrQuestItem.Quest.TextId}_hint");
        return hint == "" ? "" : $"[EEB437]{Texts.Capitals("hint_text")}[-]{hint}";
    }

    public void ShowRewardObject()
    {
        foreach (string thing in (string[])["RobotCard", "RobotCardShadow", "SupportCard",
            "SupportCardShadow", "genericSupportCardIcon", "DigiCoins", "GoldCoins", "EnergyCard", "Buff"])
            Node[thing].On = false;
        RewardClaimBg.On = false;
        if (m_ptrQuestItem.Reward is not { } reward)
            return;

        QuestRewardClaimedText.Text = TellClaimed(reward);
        string kind = Texts.Of($"{reward.Kind}_text".ToLowerInvariant());
        switch (reward.Kind)
        {
            case eRewardTypes.RobotCard:
                Show("RobotCard", Pictures + $"{reward.Robot}".ToLowerInvariant());
                Show("RobotCardShadow", Pictures + $"{reward.Robot}".ToLowerInvariant());
                Write("", NameOf(reward));
                break;
            case eRewardTypes.SupportCard:
                ShowSupportCard(reward.SupportCard);
                Write("", kind);
                break;
            case eRewardTypes.EnergyCard:
                ShowAmount("EnergyCard", NameOf(reward), kind);
                break;
            case eRewardTypes.DigiPoint:
                ShowAmount("DigiCoins", NameOf(reward), kind);
                break;
            case eRewardTypes.GoldPoint:
                ShowAmount("GoldCoins", NameOf(reward), kind);
                break;
            case eRewardTypes.Buff:
                Node["Buff"].On = true;
                Show("BuffIcon", $"{reward.Buff}".ToLowerInvariant());
                Node.Find<Label>("BuffName").Text = NameOf(reward);
                Write("", Texts.Of("buff_text"));
                break;
        }
    }

    /// <summary>"Yours: 300."</summary>
    internal static string TellClaimed(Gift reward) => Texts.Say($"quest_completed_text|{NameOf(reward)}");

    internal static string NameOf(Gift reward) => reward.Kind switch
    {
        eRewardTypes.RobotCard => Texts.Of($"{reward.Robot}_name".ToLowerInvariant()),
        eRewardTypes.Buff => Texts.Of($"{reward.Buff}_title"),
        eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint => Currency.Of(reward.Kind, reward.Amount),
        _ => Texts.Of($"{reward.Kind}_text".ToLowerInvariant()),
    };

    /// <summary>Shows the collected reward in large letters.</summary>
    internal void ShowClaimed()
    {
        RewardClaimBg.On = true;
        QuestRewardHeading.Node.On = QuestRewardName.Node.On = QuestHintDescription.Node.On = false;
        RewardClaimBg.Own<TweenScale>().Replay();
    }

    internal void Unfold(bool open, float delay = 0)
    {
        Node.On = true;
        Fold.Delay = delay;
        Fold.Play(open);
    }

    void ShowAmount(string picture, string amount, string kind)
    {
        Node[picture].On = true;
        Write($"[-]{amount}", kind);
    }

    void ShowSupportCard(eSupportCardID id)
    {
        if (id.Info is not { } card)
            return;

        string effect = SupportCardHandler.Effect(card);
        string picture = Pictures + (card.IsForAll ? "supportcard_empty" : $"{card.Robot}".ToLowerInvariant());
        Show("SupportCard", picture);
        Show("SupportCardShadow", picture);
        Show(card.IsForAll ? "genericSupportCardIcon" : "supportCardIcon", $"support_{effect}_icon");
        Node[card.IsForAll ? "supportCardIcon" : "genericSupportCardIcon"].On = false;
    }

    void Write(string amount, string name)
    {
        QuestRewardHeading.Text = Amber + (amount == "" ? Texts.Of("reward_text") : Texts.Say($"ui_labelled|{Texts.Of("reward_text")}|{amount}")) + "[-]";
        QuestRewardName.Text = $"{Amber}{name}[-]";
    }

    void Show(string name, string picture)
    {
        Node node = Node[name];
        node.On = true;
        node.Own<Sprite>().Name = picture;
    }
}
