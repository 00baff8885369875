namespace Clankdown.Tests;

public sealed class QuickTimeEventTests : FightTest
{
    QTEventManager Events => Teams.QuickTime;

    [Fact]
    public void An_event_waits_for_its_part_of_the_clip_and_ends_with_its_time()
    {
        Fight();
        string told = "";
        QTEventManager.OnQTEStarted += key => told += "+" + key;
        QTEventManager.OnQTEStopped += key => told += "-" + key;
        Events.RequestQTE("QTESpecialTap")!.m_timeToInit = 50;
        Events.Init(1.2f, 0.5f, -1);
        Assert.True(Events.IsActive);
        Assert.Equal(36, Until(() => Teams.Input.State == InputState.Event));
        Assert.Equal(30, Until(() => !Events.IsActive));
        Run(1);
        Assert.Equal(("+QTESpecialTap-QTESpecialTap", false, false), (told, Events.Result, Teams.Input.State == InputState.Event));
    }

    [Fact]
    public void A_new_event_takes_the_place_of_one_that_has_not_begun()
    {
        Fight();
        Events.RequestQTE("QTESpecialTap")!.m_timeToInit = 50;
        Events.Init(1, -1, -1);
        Run(10);
        Events.Init(2, -1, -1);
        Assert.Equal(60, Until(() => Teams.Input.State == InputState.Event));
    }

    [Theory]
    [InlineData("QTELeft", 1, SwipeDirection.Up, false)]        // a wrong swipe breaks the one that needs a single input
    [InlineData("QTELeft", 1, SwipeDirection.Tap, true)]
    [InlineData("QTESpecialLeft", -1, SwipeDirection.Up, true)]
    public void Wrong_input_may_break_an_event(string key, int inputs, SwipeDirection wrong, bool goesOn)
    {
        Fight();
        Events.RequestQTE(key);
        Events.Init(1, -1, inputs);
        Run(2);
        Events.ReceiveInputs(wrong);
        Assert.Equal((goesOn, 0f), (Events.IsActive, Events.InputPercentage));
    }

    [Fact]
    public void A_bar_that_drains_has_to_be_filled_faster()
    {
        Fight();
        int first = 0;
        QTEventManager.OnFirstInputReceived += _ => first++;
        Events.RequestQTE("QTESpecialTap");
        Events.Init(1, -1, -1);
        Events.InitProgressDepletion(true, 0.01f);
        Run(2);
        Events.ReceiveInputs(SwipeDirection.Tap);
        float filled = Events.InputPercentage;
        Run(5);
        Assert.Equal(filled - 0.05f, Events.InputPercentage, 0.001f);
        Run(10);
        Events.ReceiveInputs(SwipeDirection.Tap);
        Assert.Equal(2, first);
    }

    [Fact]
    public void A_random_event_asks_for_each_direction_equally_often()
    {
        Fight();
        Dictionary<SwipeDirection, int> drawn = [];
        for (int i = 0; i < 4000; i++)
        {
            Events.RequestQTE("QTESwipeRand");
            Events.Init(1, -1, 1);
            drawn[Events.CurrentCode] = drawn.GetValueOrDefault(Events.CurrentCode) + 1;
        }
        Assert.Equal([SwipeDirection.Right, SwipeDirection.Left, SwipeDirection.Up, SwipeDirection.Down], drawn.Keys.Order());
        Assert.All(drawn.Values, count => Assert.InRange(count, 900, 1100));
    }
}
