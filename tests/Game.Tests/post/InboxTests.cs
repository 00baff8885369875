using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Tests;

public sealed class InboxTests : MenuTest
{
    [Fact]
    public void The_welcome_parcel_has_a_button_of_its_own_and_pays()
    {
        int before = PlayerGameData.Instance.m_Wallet.DigiPoint;
        Prefs.Delete("FreeInboxRewardGiven");
        WelcomeParcel.AddFTUEInboxReward();
        Menu.PushScreen(INBOX_REWARD_SCREEN);
        Menu.Node.All<InboxRewardScreen>().Single().RefreshList();
        Run(60);
        Press(Menu.Node.All<InboxPanel>().ElementAt(Inbox.Parcels.FindIndex(parcel => parcel.isLocal)).Node["collect_button"]);
        Assert.Equal(before + 100, PlayerGameData.Instance.m_Wallet.DigiPoint);
    }
}
