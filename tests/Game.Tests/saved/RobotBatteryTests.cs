namespace Clankdown.Tests;

public sealed class RobotBatteryTests : GameTest
{
    const int FillingTime = 600;

    [Theory]
    [InlineData(600, 3, 0, 0)]              // exactly one filling time is not enough yet
    [InlineData(601, 4, 1, 0)]
    [InlineData(1200, 4, 600, 0)]
    [InlineData(1250, 5, 50, 0)]
    [InlineData(540, 3, 0, 60)]
    [InlineData(100000, 10, 0, 0)]
    [InlineData(-3600, 3, 0, 600)]          // the machine's clock was set back
    public void Levels_return_with_time(int seconds, int level, int begun, int wait)
    {
        Start();
        RobotBattery battery = eRobotCardName.ghostface.Card!.Energy;
        List<int> told = [];
        battery.ConsumeBatteryLevelByValue(7);
        RobotBattery.EnergyChanged.Listeners += (robot, now) => told.Add(robot == eRobotCardName.ghostface ? now : -1);
        Clock.Real.Advance(seconds);

        Assert.Equal(level > 3, battery.UpdateBatteryLevel());

        Assert.Equal(level, battery.Level);
        Assert.Equal(Enumerable.Range(4, level - 3), told);
        if (wait > 0)
            Assert.Equal(wait, battery.m_waitSec);
        if (level is > 3 and < 10)
            Assert.Equal(begun, (Clock.Wall.GetUtcNow().Ticks - battery.LastFillingTick) / TimeSpan.TicksPerSecond);
        Assert.Equal($$"""{"level":"{{level}}","since":"{{battery.LastFillingTick}}"}""", Prefs.GetText("ghostface_Energy"));
    }

    [Fact]
    public void Changing_the_time_zone_does_not_charge_a_battery()
    {
        Start();
        RobotBattery battery = new(eRobotCardName.ghostface);
        battery.ConsumeBatteryLevelByValue(7);
        Clock.Wall = new Abroad(Clock.Wall);
        Assert.False(battery.UpdateBatteryLevel());
    }

    [Fact]
    public void Battery_with_too_few_levels_is_not_drained()
    {
        Start();
        RobotBattery battery = new(eRobotCardName.ronin);
        battery.ConsumeBatteryLevelByValue(8);
        battery.ConsumeBatteryLevelByValue(3);
        Assert.Equal(2, battery.Level);
        Assert.Equal(FillingTime * 8, battery.GiveFullBatteryWaitSecs());
        Assert.Equal("10:00", battery.WaitTime);
    }

    /// <summary>Else whoever plays on would never see it charge.</summary>
    [Fact]
    public void Another_fight_does_not_start_the_charging_anew()
    {
        Start();
        RobotBattery battery = new(eRobotCardName.ghostface);
        battery.ConsumeBatteryLevelByValue(3);
        Clock.Real.Advance(FillingTime - 100);
        battery.ConsumeBatteryLevelByValue(1);
        Clock.Real.Advance(101);
        Assert.True(battery.UpdateBatteryLevel());
        Assert.Equal(7, battery.Level);
    }

    [Fact]
    public void Chosen_support_cards_fill_it_faster()
    {
        Start();
        RobotBattery battery = new(eRobotCardName.ghostface);
        Saved.Game.Boosts.Add(eSupportCardID.ghostface_BatteryRegenCard);
        Assert.Equal(450, battery.BatteryLevelFillingTime);
    }

    sealed class Abroad(TimeProvider home) : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("east",
            home.LocalTimeZone.BaseUtcOffset + TimeSpan.FromHours(9), null, null);

        public override DateTimeOffset GetUtcNow() => home.GetUtcNow();
    }
}
