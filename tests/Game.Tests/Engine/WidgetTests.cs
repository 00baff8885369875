using System.Numerics;

namespace Clankdown.Tests;

public sealed class WidgetTests : EngineTest
{
    const int StepsToSee = 30;

    sealed class Fade : Tween
    {
        public float Value { get; private set; }

        protected override void Show(float factor) => Value = factor;
    }

    Node Box(string name, float size = 100, Node? parent = null, Vector2 at = default)
    {
        Node node = new(name, parent) { Position = new(at, 0) };
        node.Add<HitBox>().Size = new(size);
        return node;
    }

    Node Button(string name, float size = 100, Node? parent = null)
    {
        Node node = Box(name, size, parent);
        node.Add<Button>().Pressed = pressed => Say(pressed.Name);
        return node;
    }

    void Tap(float x = 0, float y = 0)
    {
        Touch(x, y);
        Lift(x, y);
        Run(1);
    }

    [Fact]
    public void Keys_never_press_what_lies_under_something_else_or_outside_of_the_window_and_begin_anew_on_a_new_page()
    {
        App.Input.MovesFocus = true;
        Node page = new("page"), popUp = new("pop-up") { On = false };
        Button("left", parent: page).Position = new(-300, 0, 0);
        Button("right", parent: page).Position = new(300, 0, 0);
        Button("slid away", parent: page).Position = new(900, 0, 0);
        Box("shade", 700, popUp);
        Button("yes", parent: popUp).Position = new(-250, -200, 0);
        Button("next", parent: popUp).Position = new(250, -200, 0);
        popUp["next"].Add<Sprite>().Name = "amber";

        Press(Key.Right, Key.Right, Key.Right, Key.Enter);
        popUp.On = true;
        Press(Key.Enter);
        popUp.On = false;
        page.On = true;
        Press(Key.Left, Key.Enter);
        Assert.Equal("right next left", Journal);
    }

    /// <summary>Else the first arrow would choose the way back in the top bar, and Enter would take it.</summary>
    [Fact]
    public void An_arrow_presses_words_that_lie_over_the_page_and_wait_for_any_press()
    {
        App.Input.MovesFocus = true;
        Button("back").Position = new(-600, 340, 0);
        Button("card");
        Node words = Box("words", 700);
        words.Add<Button>().Pressed = _ => words.On = false;
        Press(Key.Right);
        Press(Key.Right, Key.Enter);
        Assert.Equal("card", Journal);
    }

    /// <summary>A page that still counts has nothing to go on to. The keys that the player has used until then wait for what comes.</summary>
    [Fact]
    public void Keys_go_over_to_the_next_step_when_it_comes_unless_the_player_has_chosen()
    {
        App.Input.MovesFocus = true;
        Button("card").Position = new(-300, 0, 0);
        Button("other card").Position = new(-300, -200, 0);
        Node next = Button("next");
        (next.Position, next.On, next.Own<Button>().IsNext) = (new(300, 0, 0), false, true);

        Press(Key.Down);
        next.On = true;
        Press(Key.Enter);
        next.On = false;
        Press(Key.Down);
        next.On = true;
        Press(Key.Enter);
        Assert.Equal("next other card", Journal);
    }

    void Press(params Key[] keys)
    {
        for (int i = 0; i < StepsToSee; i++)
            App.Step(new(new Vector2(0, 300)));
        foreach (Key key in keys)
        {
            App.Step(new(new Vector2(0, 300), Keys: [key]));
            App.Step(new(new Vector2(0, 300)));
        }
    }

    /// <summary>Two presses on one spot, so many steps apart. The first one opens or closes an offer, or buys.</summary>
    [Theory]
    [InlineData("opener", 10, "opener")]            // what has just come was not meant
    [InlineData("opener", 40, "opener offer")]
    [InlineData("closer", 10, "closer")]            // nor what has just been uncovered
    [InlineData("closer", 40, "closer page")]
    [InlineData("buyer", 10, "buyer")]              // and nobody buys by a double click
    [InlineData("buyer", 40, "buyer buyer")]
    [InlineData("page", 10, "page page")]
    public void A_press_counts_for_what_the_player_could_see(string first, int steps, string pressed)
    {
        App.Input.MovesFocus = true;
        Button("page");
        Node offer = Button("offer"), top = first == "page" ? offer : Button(first);
        top.Own<Button>().Binds = first == "buyer";
        top.Own<Button>().Pressed += _ => (top.On, offer.On) = (first == "buyer", first == "opener");
        offer.On = false;
        Run(StepsToSee);
        Tap();
        Run(steps - 3);
        Tap();
        Assert.Equal(pressed, Journal);
    }

    /// <summary>Else a key could change the page under the finger, and its lift would press what has been covered since.</summary>
    [Fact]
    public void Keys_press_nothing_while_a_finger_is_down()
    {
        App.Input.MovesFocus = true;
        Button("left").Position = new(-300, 0, 0);
        Button("right").Position = new(300, 0, 0);
        Run(StepsToSee);
        Hands finger = new(new Vector2(-300, 0), Left: true);
        foreach (Key key in (Key[])[Key.Right, Key.Right, Key.Space])
        {
            App.Step(finger with { Keys = [key] });
            App.Step(finger);
        }
        App.Step(finger with { Left = false });
        Assert.Equal("left", Journal);
    }

    [Fact]
    public void A_tween_ends_both_ways_and_its_listener_may_go_in_the_middle()
    {
        Fade fade = new Node().Add<Fade>();
        (fade.Enabled, fade.Duration, fade.Delay) = (false, 0.2f, 0.1f);
        fade.Reset();
        fade.Finished = Once;
        fade.PlayForward();
        Run(40);
        Assert.Equal("True@18 back@30", Journal);
        Assert.Equal(0, fade.Value);
        Assert.False(fade.Enabled);

        void Once()
        {
            Say($"{fade.Forward}@{Steps}");
            fade.Finished -= Once;
            fade.Finished += () => Say($"back@{Steps}");
            fade.Delay = 0;
            fade.PlayReverse();
        }
    }

    [Fact]
    public void A_tween_runs_in_a_pause_and_finishes_where_it_stood_already()
    {
        Clock.Game.Scale = 0;
        Fade fade = new Node().Add<Fade>();
        fade.Finished = () => Say(Steps);
        fade.PlayReverse();
        Run(3);
        Assert.Equal("1", Journal);
    }

    [Fact]
    public void Of_a_group_the_others_go_off_first_and_each_tells()
    {
        Toggle a = Box("a").Add<Toggle>(), b = Box("b").Add<Toggle>();
        a.Group = b.Group = 1;
        a.Changed = b.Changed = toggle => Say($"{toggle.Node.Name}{(toggle.IsOn ? "+" : "-")}");
        a.IsOn = true;
        b.IsOn = true;
        b.IsOn = true;
        Tap();
        Assert.Equal("a+ a- b+", Journal);
        b.MayBeOff = true;
        Tap();
        Assert.Equal("b-", Journal);
    }

    [Fact]
    public void A_slider_tells_a_new_value_also_from_code()
    {
        Slider slider = new Node().Add<Slider>();
        slider.Changed = value => Say(value);
        slider.Value = 0.5f;
        slider.Value = 0.5f;
        slider.Value = 7;
        Assert.Equal("0.5 1", Journal);
    }

    [Fact]
    public void A_grid_leaves_no_place_for_what_is_off_and_orders_by_the_letters_codes()
    {
        Grid grid = new Node("grid").Add<Grid>();
        (grid.Cell, grid.PerLine, grid.ByName) = (new(10, 20), 2, true);
        foreach (string name in new[] { "b", "a", "Z", "0", "gone" })
            new Node(name, grid.Node) { On = name != "0" };
        grid.Node["gone"].Destroy();
        grid.Reposition();
        Vector3 first = grid.Node["Z"].Position;
        Assert.Equal(new(10, 0, 0), grid.Node["a"].Position - first);
        Assert.Equal(new(0, -20, 0), grid.Node["b"].Position - first);
    }

    [Fact]
    public void A_spring_slows_down_towards_its_place_and_a_strong_one_jumps()
    {
        ScrollView view = new Node().Add<ScrollView>();
        view.Arrived = () => Say(Steps);
        view.SpringTo(new(500, 0, 0));
        Run(60);
        view.SpringTo(default, 100000);
        Run(1);
        Assert.Equal("52 61", Journal);
    }

    [Fact]
    public void A_tap_goes_to_the_topmost_box_that_is_on_large_and_in_its_window()
    {
        Node low = new("low panel"), high = new("high panel");
        low.Add<Panel>().Depth = 78;
        high.Add<Panel>().Depth = 380;
        Node top = Button("top", parent: high);
        Button("under", parent: low);
        Button("empty", size: 0, parent: high);
        Tap();
        top.On = false;
        Tap();
        top.On = true;
        high.Own<Panel>().Window = (new(0, 300), new(100, 100));
        Tap();
        Tap(400);
        Assert.Equal("top under under", Journal);
    }

    sealed class Recharge : Component
    {
        [Press("recharge")]
        void Fill() => Say("filled");
    }

    [Fact]
    public void Press_marks_the_method_of_the_button_below_and_a_grey_one_calls_nothing()
    {
        Node screen = new("screen"), panel = new("panel", screen);
        screen.Add<Recharge>();
        Node button = Button("recharge", parent: panel);
        Tap();
        Assert.Equal("recharge filled", Journal);
        button.Own<Button>().Enabled = false;
        Tap();
        Assert.Equal("", Journal);
    }

    sealed class Card : DragItem
    {
        public override void OnDragDropStart() => Say("lifted");

        public override void OnDragDropRelease(Node? surface)
        {
            Say($"on:{surface?.Name}");
            base.OnDragDropRelease(surface);
        }
    }

    [Fact]
    public void A_card_drawn_upward_is_lifted_sideways_it_scrolls_the_list()
    {
        Node list = new("list"), slot = Box("slot", at: new(0, 200));
        list.Add<ScrollView>();
        slot.Add<DropArea>();
        Card card = Box("card", parent: list).Add<Card>();
        card.Lift = Clankdown.Engine.Lift.Upward;

        Touch(0);
        Touch(60);
        Assert.Equal("", Journal);
        Lift(60);
        Run(60);
        Assert.Equal("", Journal);
        list.Own<ScrollView>().ResetPosition();

        Touch(0);
        Touch(0, 60);
        Touch(0, 200);
        Lift(0, 200);
        Run(1);
        Assert.Equal("lifted on:slot", Journal);
        Assert.Same(slot, card.Node.Parent);
    }

    [Fact]
    public void A_list_that_has_gone_far_can_still_be_drawn_by_its_gaps()
    {
        Node list = Box("list");
        ScrollView view = list.Add<ScrollView>();
        list.Add<Panel>().Window = (default, new(600, 100));
        Box("far", at: new(2000, 0), parent: list);
        view.SpringTo(new(-1000, 0, 0), 100000);
        Run(2);

        Touch(0);
        Touch(-60);
        Touch(-100);
        Assert.Equal(-1040, view.Node.Position.X, 1f);
        Lift(-100);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(200)]       // beside its item
    public void A_list_that_is_switched_off_stands_still(float at)
    {
        Node list = new();
        ScrollView view = list.Add<ScrollView>();
        list.Add<Panel>().Window = (default, new(600, 100));
        Box("item", parent: list);
        view.Enabled = false;

        Touch(at);
        Touch(at - 60);
        Touch(at - 100);
        Assert.Equal(0, list.Position.X);
        Lift(at - 100);
    }

    [Fact]
    public void A_card_drawn_aslant_scrolls_until_the_finger_leaves_the_list_which_then_goes_back()
    {
        Node list = new("list"), slot = Box("slot", at: new(-200, 200));
        list.Add<ScrollView>();
        list.Add<Panel>().Window = (default, new(600, 100));
        slot.Add<DropArea>();
        Box("card", parent: list).Add<Card>().Lift = Clankdown.Engine.Lift.Upward;
        Box("far", at: new(2000, 0), parent: list);

        Touch(0);
        Touch(-60, 30);
        Assert.Equal("", Journal);
        Touch(-90, 45);
        Assert.InRange(list.Position.X, -100, -20);
        Touch(-150, 100);
        Touch(-200, 200);
        Lift(-200, 200);
        Run(60);
        Assert.Equal("lifted on:slot", Journal);
        Assert.Equal(0, list.Position.X, 1f);
    }

    [Fact]
    public void Texts_fall_back_to_English_then_to_nothing_and_an_import_tells_its_mistake()
    {
        Assert.Null(Texts.Import("Key,English,German\nhi,Hello,\nbye,Bye,Ade"));
        Texts.Changed += () => Say("changed");
        Texts.Language = "German";
        Assert.Equal(("Hello", "Ade", ""), (Texts.Of("hi"), Texts.Of("bye"), Texts.Of("no such term")));
        Assert.Equal("changed", Journal);
        Assert.Contains("2: 1 fields in place of 2", Texts.Import("Key,English\nx"));
    }
}
