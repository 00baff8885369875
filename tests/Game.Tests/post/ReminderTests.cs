namespace Clankdown.Tests;

public sealed class ReminderTests : MenuTest
{
    const string Greeting = "local_notification_inactive_user_msg", Wages = Greeting + "8";
    const int StepsToWelcome = 120;

    /// <summary>Each of the three wages is paid once: after a week the first that is left, after longer more of them.</summary>
    [Theory]
    [InlineData(1, "0,1,2", 0, "0,1,2", null)]
    [InlineData(3, "0,1,2", 0, "0,1,2", Greeting)]
    [InlineData(8, "0,1,2", 100, "-1,1,2", Wages)]
    [InlineData(8, "-1,1,2", 200, "-1,-1,2", Wages)]
    [InlineData(21, "0,1,2", 600, "-1,-1,-1", Wages)]
    [InlineData(21, "-1,-1,-1", 0, "-1,-1,-1", Greeting)]
    [InlineData(-21, "0,1,2", 0, "0,1,2", null)]
    public void Who_comes_back_after_days_is_greeted_and_paid_once(int days, string places, int pay, string left, string? told)
    {
        foreach (int place in (int[])[0, 1, 2])
            Balance.Numbers[$"ReminderPoints_{place + 1}"] = 100 * (place + 1);
        Prefs.Set("LocalPushRewardArray", places);
        Run(StepsToWelcome);
        Wallet wallet = Saved.Wallet;
        int before = wallet.DigiPoint;
        Clock.Wall = new MovedDate(Clock.Wall, TimeSpan.FromDays(days));
        Open();
        Run(StepsToWelcome);
        string? heard = DropDownNotification.Instance.Waiting.SingleOrDefault()?.msg;
        Assert.StartsWith(told == Wages ? Texts.Of(Wages) : told ?? "", heard ?? "");
        Assert.Equal(told == null, heard == null);

        Open();
        Run(StepsToWelcome);
        Assert.Equal((before + pay, left), (wallet.DigiPoint, string.Join(',', ReturnReward.Places)));
    }

    /// <summary>Whoever has tired the team out, and comes back, learns that it can fight again; on the next day, of a new exhibition, if that is known.</summary>
    [Theory]
    [InlineData(0.1f, false, null)]
    [InlineData(1, false, "local_notification_energy_full")]
    [InlineData(25, false, "local_notification_energy_full")]
    [InlineData(25, true, "exhibition_notification")]
    public void Who_comes_back_learns_what_has_happened_meanwhile(float hours, bool knowsExhibitions, string? told)
    {
        Run(StepsToWelcome);
        Balance.Numbers["BatteryLevel"] = 120;
        Fights.Drain(Saved.Game.Team, 9);
        Explained.Exhibitions = knowsExhibitions;
        Clock.Wall = new MovedDate(Clock.Wall, TimeSpan.FromHours(hours));
        Open();
        Run(StepsToWelcome);
        Assert.Equal(told, DropDownNotification.Instance.Waiting.SingleOrDefault()?.msg);
    }
}
