namespace Clankdown.Game;

/// <summary>An achievement in the list: its medals, its task, and the reward to collect.</summary>
public sealed class AchievementPanel : Component
{
    static readonly string[] Medals = ["bronze_silhouette", "silver_silhouette", "gold_silhouette"];

    Node _collectReward = null!, _progressBar = null!, _achievementCompletedText = null!;
    Label _progressBarStatus = null!, _achievementName = null!, _achievementDescription = null!, _rewardText = null!;
    Achievement achievementRef = null!;

    /// <summary>Raised when the list shows an achievement that has all its medals.</summary>
    public static ref Action? CbAchievementCompleted => ref App.State<Events>().Completed;

    /// <summary>Whether a reward can be collected.</summary>
    bool IsWaiting => achievementRef.pendingReward >= 0;

    /// <summary>Shows the first child of each medal that was earned.</summary>
    public static void ShowMedals(Node holder, int level)
    {
        for (int i = 0; i < Medals.Length; i++)
            holder[$"medal_container/{Medals[i]}"].Children[0].On = level >= i;
    }

    public void SetAchievementReference(Achievement achievement)
    {
        achievementRef = achievement;
        _collectReward = Node["collect_button"];
        _progressBar = Node["progressbar"];
        _achievementCompletedText = Node["achievement_completed"];
        _progressBarStatus = _progressBar.Find<Label>("progress");
        _achievementName = Node.Find<Label>("achievement_name");
        _achievementDescription = Node.Find<Label>("achievement_description");
        _rewardText = Node.Find<Label>("Reward_text");
        UpdateAchievementData();
    }

    public void UpdateAchievementData()
    {
        int level = achievementRef.TargetLevel, target = achievementRef.levelTargets[level];
        bool isDone = achievementRef.IsCompleted;
        int steps = achievementRef.IsDoneAtOnce ? 1 : Math.Max(target, 1);
        string key = $"{achievementRef.name.ToLowerInvariant()}_{level}";
        ShowMedals(Node, achievementRef.curlevel);
        _achievementName.Term = $"title_{key}";
        _achievementDescription.Text = Texts.Say($"{(IsWaiting || isDone ? "unlock" : "lock")}_achievement_{key}|{Texts.Number(target)}");
        _progressBarStatus.Text = $"{Texts.Number(achievementRef.curPrgress)}/{Texts.Number(steps)}";
        _progressBar.Own<Slider>().Value = Math.Clamp((float)achievementRef.curPrgress / steps, 0, 1);
        if (achievementRef.coinType is eRewardTypes.DigiPoint or eRewardTypes.GoldPoint)
        {
            string reward = achievementRef.coinType == eRewardTypes.DigiPoint ? "achivement_digi_reward_txt" : "achivement_reward_txt";
            _rewardText.Text = Texts.Say($"{reward}|{achievementRef.GetPendingReward}");
        }

        _collectReward.On = IsWaiting;
        _progressBar.On = !IsWaiting && !isDone;
        _achievementCompletedText.On = isDone;
        _rewardText.Node.On = !isDone;
        if (!isDone)
            return;

        Node.Own<Sprite>().Name = "achievement_bg_completed";
        CbAchievementCompleted?.Invoke();
    }

    protected override void OnEnable()
    {
        Hear(() => ref Achievement.missionAccomplished, OnChanged);
        Hear(() => ref Achievement.achievementUpdated, OnChanged);
    }

    [Press("collect_button")]
    void CollectReward()
    {
        Presents.ClaimAchievement((ACHIEVEMENTS)achievementRef.missionId);
        UpdateAchievementData();
        MainMenuContoller.Instance?.obj_UserDataScreen.UpdateAchievementBadge();
    }

    void OnChanged(ACHIEVEMENTS achievement)
    {
        if (achievement == (ACHIEVEMENTS)achievementRef.missionId)
            UpdateAchievementData();
    }

    sealed class Events
    {
        public Action? Completed;
    }
}
