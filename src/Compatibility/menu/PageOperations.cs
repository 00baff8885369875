namespace Clankdown.Compatibility;

/// <summary>Older operations on single pages and the start of the game.</summary>
public static class PageOperations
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

    extension(GameInitializer)
    {
        /// <summary>Asks for the live variables again, and for what depends on them.</summary>
        public static void LoadGamevariable() => GameBalancingPlugin.Initialize(DeviceInfoManager.SystemLanguage, () =>
        {
            QNAdMediationManager.Initialize(-1);
            ShopData.Init();
            InAppPurchase.Init();
        });
    }

    extension(GameInitializer it)
    {
        /// <summary>Called when the player opens a notice that the game itself has sent.</summary>
        public void onLocalNotificationOpened(PushNotificationData? notification)
        {
            if (notification is { pushData: not "" })
                GameInitializer.Open(notification.pushData);
            it.OnRewardNotificationOpened(notification);
        }

        public void OnRewardNotificationOpened(PushNotificationData? notification)
        {
            if (notification != null)
                it.OnRemoteNotificationOpened(notification);
        }
    }
}
