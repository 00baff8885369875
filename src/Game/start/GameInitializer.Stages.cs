namespace Clankdown.Game;

/// <content>The stages of the start.</content>
public sealed partial class GameInitializer
{
    const string TextsPath = "LocalizationData/Localization.csv";
    const int PriceSeconds = 20, PartsPerStep = 2;

    /// <summary>Runs a stage, unless it has already run.</summary>
    public static void Initialize(eInitialize stage)
    {
        foreach (Action start in Take(stage))
            start();
    }

    /// <summary>The same, a few parts per step, so that animations stay smooth.</summary>
    public static IEnumerable<Wait> InitializeSmoothly(eInitialize stage)
    {
        foreach (Action[] parts in Take(stage).Chunk(PartsPerStep))
        {
            foreach (Action start in parts)
                start();
            yield return Wait.Step;
        }
    }

    /// <summary>Imports the texts that the live services have sent.</summary>
    public static void RefreshOnlineLocalizationData()
    {
        if (PluginsManager.GetFileData(TextsPath) is { } table && Texts.Import(table.Replace("\r\n", "\n")) is { } mistake)
            Log.Error("$$$$ sError ==> " + mistake);
    }

    /// <summary>The parts of a stage, in this order: each depends on those before it.</summary>
    static Action[] Parts(eInitialize stage) => stage switch
    {
        eInitialize.QN_PLUGINS => [RefreshOnlineLocalizationData],
        eInitialize.INITIAL_FEATURES => [PlayerGameData.Init],
        eInitialize.FEATURES =>
        [
            PassiveSkills.Init, PlayerGameData.Init, FightRewardSystem.Init,
            GameProgressionController.Init, PurchaseData.Init, Categories.Init, RobotVisiblityHandler.Init,
            BuffSystem.Init, SupportCardInfo.Init, GachaSystem.Init, SmartSystem.Init, AchievementsController.Init,
            () => ShopData.Init(), InAppPurchase.Init, QuestSystem.Init, DailyExhibitionSystem.Init, PromotionalDeals.Init,
        ],
        eInitialize.PRICING => [() => Pricing.Instance.RefreshPricingItems(null, PriceSeconds)],
        _ => [],
    };

    /// <summary>Returns the parts of a stage the first time, and nothing after that.</summary>
    static Action[] Take(eInitialize stage)
    {
        bool[] initializations = App.State<Stages>().Done;
        if (initializations[(int)stage])
            return [];

        Action[] parts = Parts(stage);
        initializations[(int)stage] = parts.Length > 0;
        return parts;
    }

    /// <summary>Resets the stages: the next start runs everything again.</summary>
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
