namespace Clankdown.Tests;

public sealed class QuickTimeEventTests : FightTest
{
    QTEventManager Events => Teams.QuickTime;

    /// <summary>The event then begins so many seconds after it was asked for.</summary>
    void Delay(float seconds) => Events.QTEventAnalyser.RequestQTE("QTESpecialTap")!.m_timeToInit = 100 * seconds / Player.animState!.Clip.Length;

    [Fact]
    public void An_event_waits_for_its_part_of_the_clip_and_ends_with_its_time()
    {
        Fight();
        string told = "";
        QTEventManager.OnQTEStarted += key => told += "+" + key;
        QTEventManager.OnQTEStopped += key => told += "-" + key;
        Delay(0.6f);
        Events.Begin(Player, "QTESpecialTap", seconds: 0.5f);
        Assert.True(Events.IsActive);
        Assert.Equal(36, Until(() => Teams.Input.State == InputState.Event));
        Assert.Equal(30, Until(() => !Events.IsActive));
        Run(1);
        Assert.Equal(("+QTESpecialTap-QTESpecialTap", false, false), (told, Events.IsFull, Teams.Input.State == InputState.Event));
    }

    [Fact]
    public void A_new_event_takes_the_place_of_one_that_has_not_begun()
    {
        Fight();
        Delay(0.5f);
        Events.Begin(Player, "QTESpecialTap");
        Run(10);
        Delay(1);
        Events.Begin(Player, "QTESpecialTap");
        Assert.Equal(60, Until(() => Teams.Input.State == InputState.Event));
    }

    [Theory]
    [InlineData("QTELeft", SwipeDirection.Up, false)]        // a wrong swipe breaks the one that needs a single input
    [InlineData("QTELeft", SwipeDirection.Tap, true)]
    [InlineData("QTESpecialLeft", SwipeDirection.Up, true)]
    public void Wrong_input_may_break_an_event(string key, SwipeDirection wrong, bool goesOn)
    {
        Fight();
        Events.Begin(Player, key);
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
        QTEStructure definition = Events.QTEventAnalyser.RequestQTE("QTESpecialTap")!;
        (definition.m_depletionStatus, definition.m_depletionRate) = ("YES", 0.01f);
        Events.Begin(Player, "QTESpecialTap");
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
            Events.Begin(Player, "QTESwipeRand");
            drawn[Events.CurrentCode] = drawn.GetValueOrDefault(Events.CurrentCode) + 1;
        }
        Assert.Equal([SwipeDirection.Right, SwipeDirection.Left, SwipeDirection.Up, SwipeDirection.Down], drawn.Keys.Order());
        Assert.All(drawn.Values, count => Assert.InRange(count, 900, 1100));
    }
}
