using System.ComponentModel;
using System.Numerics;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for single pages and the start of the game.</summary>
[EditorBrowsable(Never)]
public static class PageNames
{
    extension(InboxRewardScreen)
    {
        [EditorBrowsable(Never)] public static void ShowNoRewardMsg() => PopUpController.Instance.TellWithGuide("no_reward_text", Texts.Of("no_reward_msg"));
    }

    extension(NewsFeedScreen)
    {
        [EditorBrowsable(Never)] public static bool IsNewNewsFeedPresent => NewsFeedScreen.NewNewsCount > 0;
    }

    extension(ShopScreen shop)
    {
        /// <summary>Puts a hand on each of the three robots that a new player may choose.</summary>
        [EditorBrowsable(Never)] public void SetFtueHandAnimationPosition() => FtueController.Instance.m_FtueMenu?.TapAt([.. shop.RecommendedPlaces()]);
    }

    extension(QuestMenuController)
    {
        [EditorBrowsable(Never)] public static bool IsAutoOpenPaneActivated() => QuestMenuController.bAutoOpenPaneActivated;
    }

    extension(FtueController lessons)
    {
        [EditorBrowsable(Never)] public FTUE_CHECKPOINT ftueCheckPoint => lessons.m_FtueCheckPoint;
        [EditorBrowsable(Never)] public void ShowIndicatingImage() { }
        [EditorBrowsable(Never)] public void Print() { }
    }

    extension(FtueIngame task)
    {
        [EditorBrowsable(Never)] public void UpdateHeavyCombo() => task.UpdateLightCombo();
    }

    extension(AchievementScreen)
    {
        [EditorBrowsable(Never)] public static void FaceBookShareBtnPressed() => Log.Debug("An achievement is to be shared");
    }

    extension(QNFirebaseManager)
    {
        [EditorBrowsable(Never)] public static void PrintFirebaseInitError() => Debug.Log("Firebase is not initialized, NULL");
        [EditorBrowsable(Never)] public static void LogFirebaseCampaignEvent(Dictionary<string, object?> parameters) { }
    }

    extension(QNOfferwall wall)
    {
        /// <summary>Does nothing: the reels are always at hand.</summary>
        [EditorBrowsable(Never)] public void Preloadofferwall(string placementName) { }
    }

    extension(GameInitializer)
    {
        /// <summary>Width and height of the window in the measure of the interface.</summary>
        [EditorBrowsable(Never)] public static Vector4 RelativeSize => new(MathF.Round(Screen.Size.X), MathF.Round(Screen.Size.Y), 0, 0);

        /// <summary>One typeface knows all languages, and pictures are loaded as they are needed.</summary>
        [EditorBrowsable(Never)] public static void SwitchFont(eLangauges language) { }
        [EditorBrowsable(Never)] public static void HandleAtlas(eArena place) { }

        [EditorBrowsable(Never)] public static string? GetGameID() => PluginsManager.GetGameId();
        [EditorBrowsable(Never)] public static void ReleaseNewsFeedsImages() => News.Release();
    }

    extension(IScreen screen)
    {
        [EditorBrowsable(Never)] public void InitScreen() { }
        [EditorBrowsable(Never)] public void UpdateScreen() { }
        [EditorBrowsable(Never)] public void ShowPanel(string strPanelName) { }
        [EditorBrowsable(Never)] public string GetBackScreenName() => "";
    }

    extension(LandingScreen it)
    {
        [EditorBrowsable(Never)] public void ResetNewsFeedBanner() => it.newsFeedBannerIndex = -1;
    }

    extension(Loading it)
    {
        [EditorBrowsable(Never)] public void LoadNextLevelForIOS() => it.NextScene();
    }
}
