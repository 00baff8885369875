namespace Clankdown.Tests;

public sealed class QuickTimeEventTests : FightTest
{
    QTEventManager Events => Teams.QuickTime;

    [Fact]
    public void An_event_takes_the_input_until_its_time_is_up()
    {
        Fight();
        Events.Begin(Player, "QTESpecialTap", seconds: 0.5f);
        Assert.True(Events.IsActive);
        Until(() => Teams.QuickTime.IsRunning, atMost: 2);
        Assert.Equal("QTESpecialTap", Events.CurrentKey);
        Assert.Equal(30, Until(() => !Events.IsActive));
        Run(1);
        Assert.Equal(("", false, false), (Events.CurrentKey, Events.IsFull, Teams.QuickTime.IsRunning));
    }

    [Theory]
    [InlineData("QTELeft", SwipeDirection.Up, false)]        // a wrong swipe breaks the one that needs a single input
    [InlineData("QTELeft", SwipeDirection.Tap, true)]
    [InlineData("QTESpecialLeft", SwipeDirection.Up, true)]
    public void Wrong_input_may_break_an_event(string key, SwipeDirection wrong, bool goesOn)
    {
        Fight();
        Events.Begin(Player, key, seconds: 1);
        Run(2);
        Events.ReceiveInputs(wrong);
        Assert.Equal((goesOn, 0f), (Events.IsActive, Events.InputPercentage));
    }

    [Fact]
    public void A_random_event_asks_for_each_direction_equally_often()
    {
        Fight();
        Dictionary<SwipeDirection, int> drawn = [];
        for (int i = 0; i < 4000; i++)
        {
            Events.Begin(Player, "QTESwipeRand", seconds: 1);
            drawn[Events.CurrentCode] = drawn.GetValueOrDefault(Events.CurrentCode) + 1;
        }
        Assert.Equal([SwipeDirection.Right, SwipeDirection.Left, SwipeDirection.Up, SwipeDirection.Down], drawn.Keys.Order());
        Assert.All(drawn.Values, count => Assert.InRange(count, 900, 1100));
    }
}
