namespace Clankdown.Game;

/// <summary>Shows the achievements earned in the last fight, side by side.</summary>
public sealed class AchievementUnlockScreen : BaseScreen
{
    const int MostInWideCells = 3;
    const float WideCell = 370, NarrowCell = 318;
    const string NoLine = "z", End = "Z", Line = "line";

    Grid Medals => Node.Find<Grid>("Grid");

    static List<ACHIEVEMENTS> Earned => Fights.Last?.Medals ?? [];

    public override MenuParts Around => MenuParts.Nothing;

    public override bool MayReturn => false;

    public override void ShowScreen()
    {
        base.ShowScreen();
        new RewardCounters(Node["TopRight"]).SetPoints(Saved.Wallet.DigiPoint, Saved.Wallet.GoldPoint);
        Medals.Node.Clear();
        for (int i = 0; i < Earned.Count; i++)
            if (AchievementsController.GetAchievementInfo(Earned[i]) is { } achievement)
                AddMedal(achievement, i);
        Medals.Cell = Medals.Cell with { X = Earned.Count > MostInWideCells ? NarrowCell : WideCell };
        Medals.Reposition();
        After(0, Medals.Node.Enclosing<ScrollView>().ResetPosition);       // the window's width is only known after the first step
        MenuSounds.Play(eSoundName.X5_sfx_reward_popup);
    }

    void AddMedal(Achievement achievement, int place)
    {
        Node item = Content.MakePart("screens/parts/Achievement/achievement_unlock_item", Medals.Node);
        Content.Make("screens/parts/store_robot_intro", item);
        AchievementPanel.ShowMedals(item, achievement.curlevel);
        int level = EarnedLevel(achievement);
        string key = $"{achievement.name.ToLowerInvariant()}_{level}";
        item.Find<Label>("achievement_name").Text = Texts.Capitals($"title_{key}");
        item.Find<Label>("achievement_description").Text = Texts.Say($"unlock_achievement_{key}|{Texts.Number(achievement.levelTargets[level])}");
        item.Find<Sprite>("achievement_img").Name = "Achievement_Images/trophy_icon_1";
        if (Earned.Count > 2)
            return;

        bool isLinked = Earned.Count == 2;
        string toLeft = place == 0 ? End : Line;
        item.Find<Sprite>("left_line").Name = isLinked ? toLeft : NoLine;
        item.Find<Sprite>("right_line").Name = isLinked ? End : NoLine;
    }

    static int EarnedLevel(Achievement achievement)
    {
        if (achievement.HasReward)
            return achievement.pendingReward;

        return achievement.curlevel == Achievement.Levels - 1 ? achievement.curlevel : 0;
    }

    [Press("collect_button")]
    void ClameRewardsBtnPressed()
    {
        Earned.Clear();
        MainMenuContoller.Open<AchievementScreen>();
    }

    [Press("NextBtn")]
    public override void BackButtonPressed()
    {
        Earned.Clear();
        base.BackButtonPressed();
    }
}
