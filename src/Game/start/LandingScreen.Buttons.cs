namespace Clankdown.Game;

/// <content>Where the buttons lead.</content>
public sealed partial class LandingScreen
{
    static PopUpController PopUp => PopUpController.Instance;

    [Press("career_img")]
    void OpenCareer() => m_MainMenuController.PushScreen(MenuScreenNames.TIER_SELECTION_SCREEN);

    [Press("challenge_img")]
    void OpenChallenges()
    {
        Categories challenges = Categories.Instance;
        if (!IsChallengeModeUnlock())
            PopUp.Tell("ch_mode_unlock_title",
                Texts.Say($"ch_mode_unlock_descrition|{(int)challenges.m_ModeUnlockTier + 1}|{(int)challenges.m_ModeUnlockLadder + 1}"));
        else if (challenges.GetVisibleCategories().Count > 0)
            m_MainMenuController.PushScreen(MenuScreenNames.CHALLENGE_CATEGORY_SCREEN);
        else
            PopUp.Tell("no_challenge_header", Texts.Of("no_challenge_description"), canClose: true);
    }

    [Press("quest_img")]
    void OpenQuests() => QuestMenuController.Instance?.OpenQuestPanel(Career.Playing.Works);

    [Press("button_dailyreward")]
    void OpenDailyReward() => m_MainMenuController.PushScreen(MenuScreenNames.DAILY_REWARD_SCREEN);

    [Press("settingbtn")]
    void OpenSettings() => m_MainMenuController.PushScreen(MenuScreenNames.SETTING_SCREEN);

    [Press("news_feed_banner")]
    void OnNewsFeedBannerClick() => NewsFeedScreen.Open(newsFeedBannerIndex);

    [Press("gamecenterbtn")]
    void OpenServices()
    {
        Analytics.Send("Tier_Select", "Game_Center");
        GameServiceScreen.Open(GameServiceScreen.Page.Scoreboards);
    }
}
