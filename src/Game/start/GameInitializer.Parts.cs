namespace Clankdown.Game;

/// <content>The parts of the game, which are started during the opening.</content>
public sealed partial class GameInitializer
{
    /// <summary>In this order: each depends on those before it.</summary>
    static readonly Action[] Parts =
    [
        PassiveSkills.Init, PlayerGameData.Init, FightRewardSystem.Init,
        GameProgressionController.Init, PurchaseData.Init, Categories.Init, RobotVisiblityHandler.Init,
        BuffSystem.Init, SupportCardInfo.Init, GachaSystem.Init, SmartSystem.Init, AchievementsController.Init,
        () => ShopData.Init(), InAppPurchase.Init, QuestSystem.Init, DailyExhibitionSystem.Init, PromotionalDeals.Init,
    ];

    /// <summary>Starts all parts that do not run yet.</summary>
    public static void Initialize()
    {
        while (StartNext())
        {
        }
    }

    /// <summary>The same, two parts per step, so that animations stay smooth.</summary>
    public static IEnumerable<Wait> InitializeSmoothly()
    {
        while (StartNext())
        {
            StartNext();
            yield return Wait.Step;
        }
    }

    static bool StartNext()
    {
        ref int started = ref App.State<Progress>().Started;
        if (started == Parts.Length)
            return false;

        Parts[started++]();
        return true;
    }

    sealed class Progress
    {
        public int Started;
    }
}
