
namespace Clankdown.Tests;

public sealed class InboxTests : MenuTest
{
    [Theory]
    [InlineData("inbox_0")]
    [InlineData("TopRight")]        // collects all
    public void The_welcome_parcel_pays(string place)
    {
        Inbox.Parcels.ForEach(parcel => parcel.SetIsRewardCollected(true));
        int before = Saved.Wallet.DigiPoint;
        Prefs.Delete("FreeInboxRewardGiven");
        WelcomeParcel.AddFTUEInboxReward();
        MainMenuContoller.Open<InboxRewardScreen>();
        Menu.Node.All<InboxRewardScreen>().Single().RefreshList();
        Run(60);
        Press(Menu.Screen<InboxRewardScreen>().Node[place]["collect_button"]);
        Assert.Equal(before + 100, Saved.Wallet.DigiPoint);
        Assert.Empty(Inbox.Parcels);
    }
}
