namespace Clankdown.Tests;

/// <summary>The game is closed while the player buys. In the saved game either nothing has happened yet, or all of it.</summary>
public sealed class ClosedShopTests : ShopTest
{
    const string Robot = "zerog", Special = "SP_1", Crate = "GACHA_PACK_2";

    readonly List<string> _saves = [];

    [Theory]
    [InlineData(Robot, "Left_Btn")]
    [InlineData(Robot, "Right_Btn")]
    [InlineData("PassiveSkill_1", "Left_Btn")]
    [InlineData("gold_pouch_3", "Left_Btn")]
    [InlineData(Crate, "Right_Btn")]
    [InlineData(Special, "Right_Btn")]
    public void A_purchase_is_saved_whole_or_not_at_all(string name, string button)
    {
        Own(eRobotCardName.bubbles);
        if (name == Special)
            Open(typeof(UpgradeCardScreen), eRobotCardName.bubbles);
        if (name == Special)
            SpecialPopUp.Offer(Item(name), eRobotCardName.bubbles.Card!);
        else
            Offer(name);
        Run(30);
        Await(() => Prefs.Has("LastSeen"));       // what the menu saves by itself, a moment after it has opened
        Prefs.CatchUp();
        string before = Saves();
        Watch();
        Press(button);
        Run(60);
        Prefs.CatchUp();
        Assert.NotEqual(before, Saves());
        Assert.True(_saves.Count > 1);
        Assert.All(_saves, during => Assert.Equal(before, during));
    }

    /// <summary>Looks at the saved game whenever anybody hears of money or goods.</summary>
    void Watch()
    {
        void Look() => _saves.Add(Saves());
        Wallet.Spent.Listeners += (_, _, _) => Look();
        Wallet.Earned.Listeners += (_, _, _) => Look();
        Checkout.Bought.Listeners += (_, _) => Look();
    }

    string Saves() => File.ReadAllText(Path.Combine(Host.Folder, "settings.txt"));
}
