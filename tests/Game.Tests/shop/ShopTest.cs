using static Clankdown.Rules.eProductCategory;

namespace Clankdown.Tests;

/// <summary>A player with more money than sense, in the menu, with the prices that ship.</summary>
public abstract class ShopTest : CardTest
{
    protected const int Rich = 100_000;

    protected ShopTest()
    {
        Hold(Rich, Rich);
    }

    protected static Wallet Purse => Saved.Wallet;

    protected static void Hold(int gold, int digi)
    {
        (Purse.GoldPoint, Purse.DigiPoint) = (gold, digi);
        Purse.SaveToPrefs();
    }

    protected static ShopData.ShopItemData Item(string name) => ShopData.Find(name)!;

    /// <summary>How much of a thing the player has.</summary>
    protected static int Owned(string name) => Item(name).m_ProductCategory switch
    {
        ROBOT_CARD => Enum.Parse<eRobotCardName>(name).Copies,
        SUPPORT_CARD => Enum.Parse<eSupportCardID>(name).Copies,
        BUFF => Enum.Parse<eBuffs>(name).Copies,
        ENERGY => Purse.EnergyUnits,
        GOLD_POINTS => Purse.GoldPoint,
        _ => 0,
    };

    /// <summary>The pop-up that sells it.</summary>
    protected void Offer(string name)
    {
        InAppPurchase.ShowProductPurchasePopup(Item(name));
        Run(30);
    }

    protected static string[] Words() => [.. PopUpController.Instance.Node.All<Label>().Select(label => label.Text)];
}
