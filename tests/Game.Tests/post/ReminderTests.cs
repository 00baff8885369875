namespace Clankdown.Tests;

public sealed class ReminderTests : MenuTest
{
    static IEnumerable<string> Noticed => DropDownNotification.Instance.Waiting.Select(notice => notice.msg);

    /// <summary>What a message promises is paid from its place, once; what cannot be true is not paid.</summary>
    [Theory]
    [InlineData("inactivereward,300,1,7,0", 300, "0,-1,2")]
    [InlineData("inactivereward,300,9,7,0", 0, "0,1,2")]
    [InlineData("inactivereward,-300,1,7,0", 0, "0,1,2")]
    [InlineData("inactivereward,lots,1,7,0", 0, "0,1,2")]
    [InlineData("inactiveday,0,0,3,4", 0, "0,1,2")]
    [InlineData("rubbish", 0, "0,1,2")]
    public void A_message_that_is_due_is_opened_once(string payload, int pays, string left)
    {
        _ = GameInitializer.Instance;
        Run(1);
        Wallet wallet = Saved.Wallet;
        int before = wallet.DigiPoint;
        foreach (int id in (int[])[7001, 7002])
            QNPushNotification.ScheduleLocalNotification(new() { pnid = id, message = "Back again?", pushData = payload }, 1000);

        MainMenuContoller.Open<DeckScreen>();
        Assert.Equal(before, wallet.DigiPoint);
        Run(70);
        Menu.PopScreen();
        MainMenuContoller.Open<DeckScreen>();

        Assert.Equal(before + pays, wallet.DigiPoint);
        Assert.Equal(left, string.Join(',', ReturnReward.Places));
    }

    /// <summary>All wages together, else the latest message; the others are where they belong.</summary>
    [Theory]
    [InlineData("=@local_notification_inactive_user_msg8@< [ffffff]500[-]", "inactivereward,300,1,7,0", "inactiveday,0,0,7,2", "inactivereward,200,2,11,0", "inactiveday,0,0,17,4")]
    [InlineData("=Message 2", "inactiveday,0,0,2,2", "battery,0,0,0,0", "inactiveday,0,0,5,4")]
    public void After_weeks_away_the_player_hears_one_notice(string told, params string[] payloads)
    {
        _ = GameInitializer.Instance;
        Run(1);
        foreach ((int i, string payload) in payloads.Index())
            QNPushNotification.ScheduleLocalNotification(new() { pnid = 7001 + i, message = $"Message {i}", pushData = payload },
                (i + 1) * (long)TimeSpan.FromDays(1).TotalMilliseconds);

        Clock.Wall = new MovedDate(Clock.Wall, TimeSpan.FromDays(21));
        MainMenuContoller.Open<DeckScreen>();
        Menu.PopScreen();
        MainMenuContoller.Open<DeckScreen>();

        Assert.Equal([Texts.Say(told)], Noticed);
    }

    /// <summary>Whoever has tired the team out learns on the next day that it can fight again.</summary>
    [Fact]
    public void Full_batteries_are_told()
    {
        _ = GameInitializer.Instance;
        Run(1);
        Balance.Numbers["BatteryLevel"] = 120;
        Fights.Drain(Saved.Game.Team, 9);

        Clock.Wall = new MovedDate(Clock.Wall, TimeSpan.FromDays(1));
        MainMenuContoller.Open<DeckScreen>();
        Menu.PopScreen();
        MainMenuContoller.Open<DeckScreen>();

        Assert.Equal([Texts.Of("local_notification_energy_full")], Noticed);
    }

    [Fact]
    public void A_newer_message_takes_the_place_of_its_elder_while_the_menu_is_open()
    {
        _ = GameInitializer.Instance;
        Run(1);
        Wallet wallet = Saved.Wallet;
        int before = wallet.DigiPoint;
        QNPushNotification.ScheduleLocalNotification(new() { pnid = 7001, pushData = "inactivereward,300,1,7,0" }, 1000);
        QNPushNotification.ScheduleLocalNotification(new() { pnid = 7001, pushData = "inactivereward,200,1,7,0" }, 1000);
        Run(200);
        Assert.Equal(before + 200, wallet.DigiPoint);
    }
}
