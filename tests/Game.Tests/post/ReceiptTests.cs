namespace Clankdown.Tests;

public sealed class ReceiptTests : GameTest
{
    const string Tin = """{"REWARD":{"rwd":"DigiPoint","qty":"200","card":"","type":"","status":"","stats":"","spt":""}}""";

    /// <summary>The program may end, the disk be full or the services' folder be locked right after the money has come.</summary>
    [Fact]
    public void A_parcel_pays_once_even_if_the_services_forget_it()
    {
        Start();
        Assert.True(InboxRewardScreen.CollectReward(Parcel()));
        File.Delete(Path.Combine(Host.Folder, "zembratoli/QNPlayerPref.bin"));
        File.Delete(Path.Combine(Host.Folder, "zembratoli/QNPlayerPref.bin.old"));

        Restart();
        Start();
        Assert.False(InboxRewardScreen.CollectReward(Parcel()));
        Assert.Equal(200, PlayerGameData.Instance.m_Wallet.m_DigiPoints);

        static Inbox.Reward Parcel() => new() { rewardId = 2950, rewardData = Tin };
    }
}
