using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>What some pages and the start of the game could do as well, and nobody asks for.</summary>
public static class PageNames
{
    extension(TierSelectScreen)
    {
        /// <summary>The answer to an invitation to be told of news.</summary>
        public static void PushNotificationRewardPopUp(PopUpController.ButtonType pressed, int type)
        {
            Globals.RemotePushNotiRewardPopupShown = 1;
            QNPluginsManager.RegisterQNPushNotification();
        }
    }

    extension(InboxRewardScreen)
    {
        public static void ShowNoRewardMsg() => PopUpController.Instance.TellWithGuide("no_reward_text", Texts.Of("no_reward_msg"));
    }

    extension(NewsFeedScreen)
    {
        public static bool IsNewNewsFeedPresent => NewsFeedScreen.NewNewsCount > 0;
    }

    extension(ShopScreen shop)
    {
        /// <summary>Puts a hand on each of the three robots that a new player may choose.</summary>
        public void SetFtueHandAnimationPosition() => FtueController.Instance.m_FtueMenu?.TapAt([.. shop.RecommendedPlaces()]);
    }

    extension(QuestMenuController)
    {
        public static bool IsAutoOpenPaneActivated() => QuestMenuController.bAutoOpenPaneActivated;
    }

    extension(FtueController lessons)
    {
        public FTUE_CHECKPOINT ftueCheckPoint => lessons.m_FtueCheckPoint;
        public void ShowIndicatingImage() { }
        public void Print() { }
    }

    extension(FtueIngame task)
    {
        public void UpdateHeavyCombo() => task.UpdateLightCombo();
    }

    extension(AchievementScreen)
    {
        public static void FaceBookShareBtnPressed() => Log.Debug("An achievement is to be shared");
    }

    // both stores have a button for further games, which no layout shows
    extension(CoinsBuyScreen shop)
    {
        public void MoreGamesBtnPressed()
        {
            BaseScreen.PlayTap();
            if (Utility.CheckInternetConnection())
                QNOfferwall.Instance.ShowOfferwall("Free_Gold_Offerwall", null);
            else
                PopUpController.NoteNoNetwork();
        }
    }

    extension(EnergyBuyScreen shop)
    {
        public void MoreGamesBtnPressed()
        {
            BaseScreen.PlayTap();
            if (!Utility.CheckInternetConnection())
                PopUpController.NoteNoNetwork();
        }
    }

    extension(Loading)
    {
        public static void QualitySetting()
        {
            QualityLevel.Choose(EQualityLevel.EQualityLevel_Low);
            Log.Debug($"{DeviceInfoManager.GetDeviceModel()}: {Globals.m_iQualityLevel}");
        }
    }

    extension(GameCenter)
    {
        /// <summary>The player is signed in, or is not.</summary>
        public static void ConfirmAuthenticated(bool success)
        {
            Log.Debug(success ? "SUCESS  GAME CENTER SUCESS  " : "FAILED  GAME CENTER FAILED  ");
            if (success)
                GameCenter.AutoSync();
        }
    }

    extension(QNFirebaseManager)
    {
        public static void PrintFirebaseInitError() => Debug.Log("Firebase is not initialized, NULL");
        public static void LogFirebaseCampaignEvent(Dictionary<string, object?> parameters) { }
    }

    extension(QNOfferwall wall)
    {
        /// <summary>Does nothing: the reels are always at hand.</summary>
        public void Preloadofferwall(string placementName) { }
    }

    extension(GameInitializer)
    {
        /// <summary>Width and height of the window in the measure of the interface.</summary>
        public static Vector4 RelativeSize => new(MathF.Round(Screen.Size.X), MathF.Round(Screen.Size.Y), 0, 0);

        /// <summary>One typeface knows all languages, and pictures are loaded as they are needed.</summary>
        public static void SwitchFont(eLangauges language) { }
        public static void HandleAtlas(eArena place) { }

        public static string? GetGameID() => PluginsManager.GetGameId();
        public static void ReleaseNewsFeedsImages() => News.Release();

        /// <summary>Asks for the live variables again, and for what depends on them.</summary>
        public static void LoadGamevariable() => GameBalancingPlugin.Initialize(DeviceInfoManager.SystemLanguage, shouldDownloadNewsFeedImages: false, () =>
        {
            QNAdMediationManager.Initialize(-1);
            ShopData.Init();
            InAppPurchase.Init();
        }, isNewsFeedsEnabled: false);
    }

    extension(IScreen screen)
    {
        public void InitScreen() { }
        public void UpdateScreen() { }
        public void ShowPanel(string strPanelName) { }
        public string GetBackScreenName() => "";
    }
}
