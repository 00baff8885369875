namespace Clankdown.Tests;

public sealed class RunningTests : EngineTest
{
    static class Globals
    {
        sealed class Data
        {
            public string Level = "Trailer";
            public int Count;
        }

        public static ref string NextLeveltoLoad => ref App.State<Data>().Level;
        public static ref int Count => ref App.State<Data>().Count;
        public static readonly Signal<string> Started = new();
    }

    [Fact]
    public void Posted_actions_run_at_the_next_step_in_order_and_what_they_post_later()
    {
        ExpectedErrors.Add("broken");
        new Node().Add<Spy>().Stepping = () => Say("step");
        Task.Run(() =>
        {
            App.Post(() =>
            {
                Say(1);
                App.Post(() => Say("later"));
            });
            App.Post(() => throw new InvalidOperationException("broken"));
            App.Post(() => Say(2));
        }).Wait();
        Run(2);
        Assert.Equal("1 2 step later step", Journal);
    }

    [Fact]
    public void Another_thread_may_not_touch_the_game()
    {
        string told = "";
        Thread other = new(() => told = Assert.Throws<InvalidOperationException>(() => Globals.NextLeveltoLoad).Message);
        other.Start();
        other.Join();
        Assert.Contains("App.Post", told);
    }

    [Fact]
    public void Static_names_are_fields_and_events_of_one_game()
    {
        List<string> heard = [];
        Globals.NextLeveltoLoad = "dojo";
        Globals.Started.Listeners += heard.Add;
        Globals.Started.Send("tap");
        using (App second = new(new HeadlessHost()))
        {
            Assert.Equal("Trailer", Globals.NextLeveltoLoad);
            Globals.Started.Send("in the second game");
        }
        App.Step();
        Assert.Equal("dojo", Globals.NextLeveltoLoad);
        Globals.Started.Send("swipe");
        Globals.Started.Listeners -= heard.Add;
        Globals.Started.Send("to nobody");
        Assert.Equal(["tap", "swipe"], heard);
    }

    [Fact]
    public void Games_side_by_side_do_not_meet()
    {
        int[] counted = new int[16];
        Parallel.For(0, counted.Length, i =>
        {
            using App app = new(new HeadlessHost(), i);
            Globals.Count = i;
            for (int step = 0; step < 1000; step++)
            {
                app.Step();
                Globals.Count++;
            }
            counted[i] = Globals.Count - i;
        });
        Assert.All(counted, c => Assert.Equal(1000, c));
    }

    [Fact]
    public void A_change_of_scene_waits_for_the_end_of_the_step_and_leaves_survivors_at_the_top()
    {
        App.DefineScene("two", top => new Node("new", top).Add<Loud>());
        Node keeper = new("keeper") { Survives = true }, old = new("old"), inner = new("inner", old) { Survives = true };
        Spy spy = old.Add<Spy>();
        spy.Stepping = () =>
        {
            App.Load("one");
            App.Load("two");
            Say(old.Alive);
        };
        Run(1);
        Assert.Equal("True new.create new.enable", Journal);
        Assert.Equal((true, false, false), (keeper.Alive, old.Alive, inner.Alive));
        Assert.Equal("two", App.Scene);
        Assert.False(App.IsSettled);
        Run(1);
        Assert.False(App.IsSettled);
        Run(1);
        Assert.True(App.IsSettled);
    }

    [Fact]
    public void An_unknown_scene_changes_nothing()
    {
        ExpectedErrors.Add("no scene \"nowhere\"");
        Node stays = new("stays");
        App.Load("nowhere");
        Run(1);
        Assert.True(stays.Alive);
    }

    [Fact]
    public void A_headless_run_ends_on_its_condition_or_when_the_games_time_is_up()
    {
        int asked = 0;
        Assert.True(Host.Run(App, 2, () => ++asked == 50));
        Assert.Equal(49, Steps);
        Assert.False(Host.Run(App, 1, () => false));
        Assert.Equal(109, Steps);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1 << 24, 1)]
    public void Draws_reach_both_ends(int drawn, float unit) => Assert.Equal(unit, new Fixed(drawn).Unit());

    sealed class Fixed(int drawn) : Random
    {
        public override int Next(int max) => drawn;
    }
}
