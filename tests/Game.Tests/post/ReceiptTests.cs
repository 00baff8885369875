/*
 * Checks that a parcel pays exactly once although the two records of it, the saved game and the
 * services' files, can be lost separately. The tests collect a parcel, damage or delete files in
 * the host's folder, then call Restart and Start to read back what is left. Money and the mark of
 * the payment stand in the same save, so they survive or vanish together. One test does this with
 * a second process that is killed while it collects.
 */
namespace Clankdown.Tests;

public sealed class ReceiptTests : GameTest
{
    /// <summary>
    /// Points in each parcel of these tests. Because it is the same for all, Money / Worth tells
    /// how many have been paid.
    /// </summary>
    const int Worth = 200;

    string Settings => Path.Combine(Host.Folder, "settings.txt");

    static int Money => PlayerGameData.Instance.m_Wallet.DigiPoint;

    /// <summary>The program may end, the disk be full or the services' folder be locked right after the money has come.</summary>
    [Fact]
    public void A_parcel_pays_once_even_if_the_services_forget_it()
    {
        Start();
        Assert.True(InboxRewardScreen.CollectReward(Parcel(2950)));
        // With both copies gone, only the mark in the saved game can stop the second payment.
        File.Delete(Path.Combine(Host.Folder, "zembratoli/QNPlayerPref.bin"));
        File.Delete(Path.Combine(Host.Folder, "zembratoli/QNPlayerPref.bin.old"));

        Restart();
        Start();
        Assert.False(InboxRewardScreen.CollectReward(Parcel(2950)));
        Assert.Equal(Worth, Money);
    }

    [Fact]
    public void Money_and_mark_come_in_one_write()
    {
        Start();
        byte[] before = File.ReadAllBytes(Settings);
        Assert.True(Receipts.Take("parcel 1", () => new Gift(eRewardTypes.DigiPoint, Amount: Worth).Give(eProcessType.FREE)));
        // The .old file holds the save before the last one. Had money and mark been written one
        // after the other, it would hold the state between them and differ from what was read
        // before.
        Assert.Equal(before, File.ReadAllBytes(Settings + ".old"));
    }

    [Fact]
    public void A_present_may_be_called_anything_and_is_still_paid_once()
    {
        Start();
        // "a;b" comes first on purpose: if names were joined with semicolons, "a" would seem to be
        // taken already.
        Assert.Equal([true, true, false, false], new[] { "a;b", "a", "a;b", "a" }.Select(present => Receipts.Take(present, () => true)));
    }

    /// <summary>The services' files would still say that it was opened.</summary>
    [Fact]
    public void A_parcel_outlives_the_save_that_it_came_with()
    {
        Start();
        Assert.True(InboxRewardScreen.CollectReward(Parcel(2950)));
        // Damages only the newest save, so the restart falls back on .old, from before the
        // payment.
        File.WriteAllText(Settings, "damaged");
        ExpectedErrors.Add("is damaged");

        Restart();
        Start();
        InboxRewardScreen.CollectReward(Parcel(2950));
        Assert.Equal(Worth, Money);
    }

    /// <summary>Nobody is paid twice: the money is lost as well.</summary>
    [Fact]
    public void Who_has_lost_all_saves_can_open_the_parcels_again()
    {
        Start();
        Assert.True(InboxRewardScreen.CollectReward(Parcel(2950)));
        File.WriteAllText(Settings, "damaged");
        File.WriteAllText(Settings + ".old", "damaged, too");
        ExpectedErrors.Add("is damaged");

        Restart();
        Prefs.Set("FTUEActive", 0);
        Start();
        Assert.Equal(0, Money);
        Assert.True(InboxRewardScreen.CollectReward(Parcel(2950)));
        Assert.Equal(Worth, Money);
    }

    /// <summary>The services' files may still find room on a disk that refuses the larger saved game.</summary>
    [Fact]
    public void A_parcel_whose_money_the_disk_refused_can_be_opened_again()
    {
        Start();
        ExpectedErrors.Add("could not be written");
        // A folder with the name of the file to be written makes the save fail.
        string obstacle = Directory.CreateDirectory(Settings + ".new").FullName;
        Assert.True(InboxRewardScreen.CollectReward(Parcel(2950)));
        // The mark still holds in memory, so the same session does not pay again; the restart
        // forgets it together with the money.
        Assert.False(InboxRewardScreen.CollectReward(Parcel(2950)));

        Restart();                      // before there is room
        Directory.Delete(obstacle);
        Start();
        Assert.True(InboxRewardScreen.CollectReward(Parcel(2950)));
        Assert.Equal(Worth, Money);
    }

    [Fact]
    public void The_welcome_parcel_comes_once_even_if_its_mark_is_lost()
    {
        for (int start = 0; start < 2; start++)
        {
            Restart();
            Start();
            // Takes the mark away while the parcel from the first round is already in the inbox;
            // the second round must not add another.
            Globals.FreeInboxRewardGiven = 0;
            WelcomeParcel.AddFTUEInboxReward();
            Assert.Single(Inbox.RefreshLocalInboxData(0)!);
        }
    }

    [Fact]
    public void Killed_at_any_moment_a_game_pays_each_parcel_once()
    {
        // A fixed seed repeats the same waits of 0 to 39 ms. The folder is kept between rounds, so
        // the money grows from kill to kill.
        Random random = new(1);
        for (int kills = Amount.Of(sample: 4, full: 300); kills > 0; kills--)
        {
            using Saver player = new(nameof(OpenForever), Host.Folder);
            Thread.Sleep(random.Next(40));
            player.Kill();

            Restart();
            Start();
            // An id is printed only after its parcel has paid, so a kill in between leaves one
            // payment unreported. With 5 reported, Money is 1000 or 1200; collecting parcel 6 must
            // end at 1200 either way.
            int next = player.Saved + 1;                // this one may have been paid already
            Assert.InRange(Money, player.Saved * Worth, next * Worth);
            InboxRewardScreen.CollectReward(Parcel(next));
            Assert.Equal(next * Worth, Money);
        }
    }

    /// <summary>Opens one parcel after the other.</summary>
    internal static void OpenForever(string folder)
    {
        using App app = new(new HeadlessHost { Folder = folder });
        Content.Folder = new ContentFolder(Path.Combine(folder, "tables"));
        Start();
        // Goes on behind the last parcel paid: 1200 points make 6 parcels, so the next is 7.
        for (int id = Money / Worth + 1; InboxRewardScreen.CollectReward(Parcel(id)); id++)
            Console.WriteLine(id);
    }

    static Inbox.Reward Parcel(int id) => new()
    {
        rewardId = id,
        rewardData = $$$"""{"REWARD":{"rwd":"DigiPoint","qty":"{{{Worth}}}","card":"","type":"","status":"","stats":"","spt":""}}""",
    };
}
