namespace Clankdown.Rules;

/// <summary>Rewards for achievements and for signing the visitors' book.</summary>
public static class Presents
{
    /// <summary>Raised when the player has collected the reward of an achievement.</summary>
    public static readonly Signal<Achievement, Gift> Claimed = new();

    /// <summary>Pays the lowest reward that was not collected.</summary>
    public static void ClaimAchievement(ACHIEVEMENTS achievement)
    {
        if (AchievementsController.GetAchievementInfo(achievement) is not { HasReward: true } claimed)
            return;

        Gift gift = new(claimed.coinType, Amount: claimed.GetPendingReward);
        bool isPaid = gift.Give(eProcessType.GRINDED);
        claimed.DropPendingReward();
        claimed.SaveToPrefs();
        if (isPaid)
            Claimed.Send(claimed, gift);
    }

    /// <summary>Gives a robot to a player who has signed for the first time. Returns what to say to the player.</summary>
    public static string WelcomeVisitor()
    {
        string welcome = Texts.Of("fb_login_success");
        SettingData settings = Saved.Settings;
        if (settings.DoneFB_Login || !VisitorsBook.IsSigned)
            return welcome;

        settings.DoneFB_Login = true;
        eRobotCardName gift = RobotCatalogue.Instance.Robots.Values.First(robot => robot.IsGift).robotName;
        new Gift(eRewardTypes.RobotCard, Robot: gift).Give(eProcessType.FREE);
        return $"{welcome}\n{Texts.Of("fb_duhh_unlocked")}";
    }
}
