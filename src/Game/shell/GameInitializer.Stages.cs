namespace Clankdown.Game;

/// <content>The stages of the start.</content>
public sealed partial class GameInitializer
{
    const string TextsPath = "LocalizationData/Localization.csv", ConfigFile = "QNPluginsConfig.txt", StagingMark = "stagingserver";
    const int PriceSeconds = 20;

    /// <summary>Runs one stage. Each runs once, whoever asks for it.</summary>
    public static void Initialize(eInitialize stage)
    {
        bool[] initializations = App.State<Stages>().Done;
        if (initializations[(int)stage])
            return;
        initializations[(int)stage] = true;
        switch (stage)
        {
            case eInitialize.QN_PLUGINS:
                QNPluginsManager.RegisterQNPushNotification();
                RefreshOnlineLocalizationData();
                ReadConfigFile();
                break;
            case eInitialize.INITIAL_FEATURES:
                PlayerGameData.Init();
                break;
            case eInitialize.PLUGINS:
                FireBaseAnalyticsManager.Init();
                new Node(nameof(ImmersiveUIControl)).Add<ImmersiveUIControl>();
                break;
            case eInitialize.FEATURES:
                StartFeatures();
                break;
            case eInitialize.PRICING:
                PricingPlugin.Instance.RefreshPricingItems(null, PriceSeconds);
                break;
            default:
                initializations[(int)stage] = false;
                break;
        }
    }

    /// <summary>Takes over the texts that came with the live data.</summary>
    public static void RefreshOnlineLocalizationData()
    {
        if (PluginsManager.GetFileData(TextsPath) is { } table && Texts.Import(table.Replace("\r\n", "\n")) is { } mistake)
            Log.Error("$$$$ sError ==> " + mistake);
    }

    public static void ReadConfigFile()
    {
        string? config = QNPluginsManager.ReadFromExternalStorage(ConfigFile);
        Log.Info(string.IsNullOrEmpty(config) ? $">>>> Error : {ConfigFile} file Not Found...........!"
            : config.Contains(StagingMark) ? ">>>> pointing to STAGING server. " : ">>>> pointing to LIVE server. ");
    }

    /// <summary>In this order: each finds ready what it builds on.</summary>
    static void StartFeatures()
    {
        PassiveSkills.Init();
        PlayerGameData.Init();
        GameProgressionController.Init();
        Categories.Init();
        RobotVisiblityHandler.Init();
        BuffSystem.Init();
        SupportCardInfo.Init();
        GachaSystem.Init();
        SmartSystem.Init();
        AchievementsController.Init();
        ShopData.Init();
        InAppPurchase.Init();
        QuestSystem.Init();
        DailyExhibitionSystem.Init();
        PromotionalDeals.Init();
    }

    /// <summary>The next start makes everything anew.</summary>
    static void ClearStages()
    {
        PromotionalDeals.ClearInstance();
        PlayerGameData.ClearInstance();
        GameProgressionController.ClearInstance();
        PassiveSkills.ClearInstance();
        SupportCardInfo.ClearInstance();
        GachaSystem.ClearInstance();
        SmartSystem.ClearInstance();
        AchievementsController.ClearInstance();
        ShopData.ClearInstance();
        InAppPurchase.ClearInstance();
        Array.Clear(App.State<Stages>().Done);
    }

    sealed class Stages
    {
        public readonly bool[] Done = new bool[(int)eInitialize.MAX];
    }
}
