using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Tests;

public sealed class InboxTests : MenuTest
{
    [Fact]
    public void A_parcel_without_an_end_has_a_button_of_its_own()
    {
        Globals.FreeInboxRewardGiven = 0;
        WelcomeParcel.AddFTUEInboxReward();
        Menu.PushScreen(INBOX_REWARD_SCREEN);
        Inbox.GetRewardList(Menu.Node.All<InboxRewardScreen>().Single().OnRewardListDownload);

        Assert.True(Menu.Node.All<InboxPanel>().Single().Node["collect_button"].Active);
    }

    [Fact]
    public void Without_an_answer_it_does_not_say_that_nothing_came()
    {
        Menu.PushScreen(INBOX_REWARD_SCREEN);
        Label said = Menu.Node.All<InboxRewardScreen>().Single().Node.Search<Label>("nothing");
        Until(() => said.Node.Active);
        Assert.Equal("no_network_msg", said.Term);
    }
}
