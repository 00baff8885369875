namespace Clankdown.Rules;

/// <summary>What achievements and the visitors' book give.</summary>
public static class Presents
{
    extension(AchievementsController)
    {
        /// <summary>Pays the lowest reward that waits.</summary>
        public static void ClaimReward(ACHIEVEMENTS achievement)
        {
            if (AchievementsController.GetAchievementInfo(achievement) is not { pendingReward: >= 0 } claimed)
                return;

            using IDisposable one = Prefs.Together();              // paid and marked as paid at once
            Gift gift = new(claimed.coinType, Amount: claimed.GetPendingReward);
            if (gift.Give(eProcessType.GRINDED))
                QNPluginsManager.SendRewardEvent("Claim_Reward", MoneyLine.Earned(claimed.name), gift.Kind, $"{gift.Amount}");
            claimed.DropPendingReward();
            claimed.SaveToPrefs();
        }
    }

    extension(FacebookLogin)
    {
        /// <summary>Gives a robot to whoever signs for the first time; false when it has come before.</summary>
        public static bool GiveRobot()
        {
            SettingData settings = PlayerGameData.Instance.m_SettingData;
            if (settings.DoneFB_Login || !FacebookLogin.IsAutherizeForPublish)
                return false;

            using IDisposable one = Prefs.Together();
            settings.DoneFB_Login = true;
            return new Gift(eRewardTypes.RobotCard, Robot: eRobotCardName.duhh).Give(eProcessType.FREE);
        }
    }
}
