using System.Numerics;

namespace Clankdown.Tests;

/// <summary>What fingers and keys press, and what they must not.</summary>
public sealed class PressTests : WidgetTest
{
    const int StepsToSee = 30;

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
        popUp["next"].Add<Sprite>().Name = "primary";

        Press(Key.Right, Key.Right, Key.Right, Key.Enter);
        popUp.On = true;
        Press(Key.Enter);
        popUp.On = false;
        page.On = true;
        Press(Key.Left, Key.Enter);
        Assert.Equal("right next left", Journal);
    }

    /// <summary>Else its frame would stay over the fight.</summary>
    [Fact]
    public void The_focus_goes_when_the_fight_needs_the_keys()
    {
        App.Input.MovesFocus = true;
        Button("resume");
        Press(Key.Right);
        Assert.NotNull(App.Input.Chosen);
        App.Input.MovesFocus = false;
        Press(Key.Right);
        Assert.Null(App.Input.Chosen);
    }

    /// <summary>Also past something nearer that lies a little above or below.</summary>
    [Fact]
    public void Arrows_keep_to_their_row_and_column()
    {
        App.Input.MovesFocus = true;
        foreach ((string name, float x, float y) in ((string, float, float)[])
            [("first", -500, 0), ("beside", 500, 0), ("below", -500, -320), ("near", -380, -160)])
            Button(name).Position = new(x, y, 0);
        Press(Key.Right, Key.Enter, Key.Right, Key.Enter, Key.Left, Key.Enter, Key.Down, Key.Enter);
        Assert.Equal("first beside first below", Journal);
    }

    [Fact]
    public void A_list_follows_the_keys()
    {
        App.Input.MovesFocus = true;
        Node list = new("list");
        list.Add<ScrollView>();
        list.Add<Panel>().Window = (default, new(600, 200));
        for (int i = 0; i < 6; i++)
            Button($"{i}", parent: list).Position = new(i * 200 - 200, 0, 0);
        for (int i = 0; i < 6; i++)
            Press(Key.Right);
        Press(Key.Enter);
        Assert.Equal("5", Journal);
        Assert.InRange(list["5"].World.X, -300, 300);
    }

    [Fact]
    public void What_has_faded_away_cannot_be_pressed()
    {
        Panel page = new Node("page").Add<Panel>();
        Button("button", parent: page.Node);
        foreach (float alpha in (float[])[1, 0])
        {
            page.Color = page.Color with { W = alpha };
            Tap();
        }
        Assert.Equal("button", Journal);
    }

    [Fact]
    public void Arrows_move_a_slider_by_tenths()
    {
        App.Input.MovesFocus = true;
        Slider slider = Box("volume", 200).Add<Slider>();
        slider.Value = 0.5f;
        Press(Key.Down, Key.Right, Key.Right, Key.Left);
        Assert.Equal(0.6f, slider.Value, 3);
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

    [Fact]
    public void Where_only_the_top_bar_has_buttons_keys_begin_with_one_that_spends_nothing()
    {
        App.Input.MovesFocus = true;
        foreach (string name in (string[])["buy", "back"])
        {
            Node button = Button(name);
            (button.Position, button.Own<Button>().Binds) = (new(name == "buy" ? 0 : -600, 340, 0), name == "buy");
        }
        Press(Key.Enter, Key.Enter);
        Assert.Equal("back", Journal);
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

    /// <summary>Neither leads back to where the page begins.</summary>
    [Theory]
    [InlineData("page", "chosen")]
    [InlineData("chosen", "beside")]
    public void Keys_keep_their_place_when_a_page_comes_back_or_a_button_goes(string gone, string pressed)
    {
        App.Input.MovesFocus = true;
        App.Input.TurnPage("cards", isBack: false);
        Node page = new("page");
        foreach ((string name, float x) in ((string, float)[])[("first", -300), ("chosen", 0), ("beside", 120)])
            Button(name, parent: page).Position = new(x, 0, 0);
        Press(Key.Right, Key.Right);
        Shown(gone).On = false;
        if (gone == "page")
        {
            App.Input.TurnPage("shop", isBack: false);
            Press();
            App.Input.TurnPage("cards", isBack: true);
            page.On = true;
        }
        Press(Key.Enter);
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

    /// <summary>An offer that opens by itself, just as the player clicks at the page below.</summary>
    [Fact]
    public void What_has_only_just_appeared_takes_no_press()
    {
        App.Input.MovesFocus = true;
        Button("page");
        Node offer = Button("offer");
        offer.On = false;
        Run(StepsToSee);
        offer.On = true;
        Run(2);
        Touch(0);
        Assert.False(offer.Own<Button>().IsHeld);       // nor does it look pressed
        Lift(0);
        Run(1);
        Assert.Equal("", Journal);
        Run(StepsToSee);
        Tap();
        Assert.Equal("offer", Journal);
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

    sealed class Recharge : Component
    {
        [Press("recharge")]
        void Fill() => Say("filled");
    }
}
