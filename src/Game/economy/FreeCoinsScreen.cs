namespace Clankdown.Game;

/// <summary>Gold points for nothing.</summary>
public sealed class FreeCoinsScreen : LaterScreen
{
    /// <summary>Gold that was earned on the wall of offers comes in whatever the player is doing.</summary>
    public static void TakeFromOfferwall(string currency, float amount)
    {
        Wallet wallet = PlayerGameData.Instance.m_Wallet;
        wallet.IncreaseCoinsByValue((int)amount, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
        QNPluginsManager.SendAnalyticsEvent("Free_Coins", $"{MainMenuContoller.Instance?.GetPopScreen()};OFFERWALL;;;;;;;;;Source", "2", $"{(int)amount}", $"{wallet.GoldPoint}");
    }
}
