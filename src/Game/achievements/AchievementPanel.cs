namespace Clankdown.Game;

/// <summary>An achievement in the list: its medals, its task, and the reward to collect.</summary>
public sealed class AchievementPanel : Component
{
    static readonly string[] Medals = ["bronze_silhouette", "silver_silhouette", "gold_silhouette"];

    Achievement achievementRef = null!;

    Node CollectButton => Node["collect_button"];
    Node ProgressBar => Node["progressbar"];
    Node AchievementCompletedText => Node["achievement_completed"];
    Label ProgressBarStatus => ProgressBar.Find<Label>("progress");
    Label AchievementName => Node.Find<Label>("achievement_name");
    Label AchievementDescription => Node.Find<Label>("achievement_description");
    Label RewardText => Node.Find<Label>("Reward_text");

    /// <summary>Raised when the list shows an achievement that has all its medals.</summary>
    public static readonly Signal Completed = new();

    /// <summary>Shows the first child of each medal that was earned.</summary>
    public static void ShowMedals(Node holder, int level)
    {
        for (int i = 0; i < Medals.Length; i++)
            holder[Medals[i]].Children[0].On = level >= i;
    }

    public void SetAchievementReference(Achievement achievement)
    {
        achievementRef = achievement;
        UpdateAchievementData();
    }

    public void UpdateAchievementData()
    {
        int level = achievementRef.TargetLevel;
        int target = achievementRef.levelTargets[level];
        bool isDone = achievementRef.IsCompleted;
        int steps = achievementRef.IsDoneAtOnce ? 1 : Math.Max(target, 1);
        string key = $"{achievementRef.name.ToLowerInvariant()}_{level}";
        ShowMedals(Node, achievementRef.curlevel);
        AchievementName.Term = $"title_{key}";
        string state = achievementRef.HasReward || isDone ? "unlock" : "lock";
        string share = Texts.Number(Strings.ToFloat(achievementRef.extraTargets[level]) * 100);
        AchievementDescription.Text = Texts.Say($"{state}_achievement_{key}|{Texts.Number(target)}|{share}");
        ProgressBarStatus.Text = $"{Texts.Number(achievementRef.curPrgress)}/{Texts.Number(steps)}";
        ProgressBar.Own<Slider>().Value = Math.Clamp((float)achievementRef.curPrgress / steps, 0, 1);
        if (achievementRef.coinType is eRewardTypes.DigiPoint or eRewardTypes.GoldPoint)
        {
            string reward = achievementRef.coinType == eRewardTypes.DigiPoint ? "achivement_digi_reward_txt" : "achivement_reward_txt";
            RewardText.Text = Texts.Say($"{reward}|{achievementRef.GetPendingReward}");
        }

        CollectButton.On = achievementRef.HasReward;
        ProgressBar.On = !achievementRef.HasReward && !isDone;
        AchievementCompletedText.On = isDone;
        RewardText.Node.On = !isDone;
        if (!isDone)
            return;

        Node.Own<Sprite>().Name = "achievement_bg_completed";
        Completed.Send();
    }

    protected override void OnEnable()
    {
        Hear(Achievement.Accomplished, OnChanged);
        Hear(Achievement.Updated, OnChanged);
    }

    [Press("collect_button")]
    void CollectReward()
    {
        Presents.ClaimAchievement(achievementRef.Mission);
        UpdateAchievementData();
    }

    void OnChanged(ACHIEVEMENTS achievement)
    {
        if (achievement == achievementRef.Mission)
            UpdateAchievementData();
    }
}
