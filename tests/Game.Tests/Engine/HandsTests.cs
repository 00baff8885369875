/*
 * Checks how the pointer and keys given to single steps turn into taps, drags, swipes and key
 * presses. The constructor adds a listener that writes the gestures it hears into the journal, and
 * the tests compare that text. Touch and Lift take one step each; Look spreads one reading of the
 * hands over several steps, as when the game steps faster than the mouse is read. Reading the
 * journal empties it, so a second comparison sees only what came since.
 */
using System.Numerics;

namespace Clankdown.Tests;

public sealed class HandsTests : EngineTest
{
    sealed class Ears : Component, IGestures
    {
        public void OnTap(Node? selection) => Say("tap");

        public void OnDrag(Drag drag) => Say(drag.Phase == DragPhase.Started ? "start" : $"{drag.Phase}{drag.Move.X}".ToLowerInvariant());

        public void OnSwipe(Drag swipe) => Say($"swipe{swipe.Move.X}");
    }

    public HandsTests() => new Node("ears").Add<Ears>();

    [Fact]
    public void A_finger_that_hardly_moves_taps()
    {
        Touch(0);
        Touch(15);
        Lift(15);
        Run(2);
        Assert.Equal("tap", Journal);
    }

    [Fact]
    public void However_long_a_finger_rests_its_lift_is_a_tap()
    {
        for (int i = 0; i < 60; i++)
            Touch(i % 4);
        Assert.Equal("", Journal);
        Lift(0);
        Assert.Equal("tap", Journal);
    }

    [Fact]
    public void Twenty_away_it_is_a_drag_and_never_a_tap()
    {
        // The second Touch(30) moves nothing and adds no word. The end lies just 20 from the
        // start, but a drag that has begun does not turn back into a tap.
        Touch(0);
        Touch(30);
        Touch(30);
        Touch(50);
        Touch(20);
        Lift(20);
        Run(1);
        Assert.Equal("start updated30 updated20 updated-30 ended0", Journal);
    }

    [Fact]
    public void A_quick_long_drag_is_also_a_swipe_at_its_end()
    {
        Touch(0);
        Touch(40);
        // The lift still moves by 40, so it gives an update and an end with that step's move,
        // while the swipe carries the whole way of 80.
        Lift(80);
        Assert.Equal("start updated40 updated40 ended40 swipe80", Journal);

        // This way is longer, 120, but takes 40 steps, which is too slow for a swipe.
        for (int i = 0; i < 40; i++)
            Touch(i * 3);
        Lift(120);
        Assert.DoesNotContain("swipe", Journal);
    }

    /// <summary>On a slow computer all of this lies between two looks at the mouse.</summary>
    [Theory]
    [InlineData(200, 1, "start updated200 ended200 swipe200")]
    [InlineData(200, 5, "start updated200 ended0 swipe200")]
    [InlineData(30, 5, "tap")]
    public void A_drag_that_was_seen_late_counts_with_its_whole_way(float way, int steps, string gestures)
    {
        // The press counts at From, not where the pointer is by now. A way of 30 seen late like
        // this remains a tap, though the same way between two touches starts a drag.
        Look(new(new(way, 0), Left: true, IsNew: true, From: Vector2.Zero), steps);
        Look(new(new(way, 0)), steps);
        Assert.Equal(gestures, Journal);
    }

    [Fact]
    public void Click_between_two_steps_still_presses_the_button_under_it()
    {
        Node button = new("button");
        button.Add<HitBox>().Size = new(100);
        button.Add<Button>().Pressed = _ => Say("pressed");
        Run(60);
        Look(new(Left: true, IsNew: true, From: Vector2.Zero), 1);
        Look(new(new(300, 0)), 2);
        // IsNew without Left is a button that went down and up again between two looks. It presses
        // at From, where the button is, though the pointer is already 300 away.
        Look(new(new(300, 0), IsNew: true, From: Vector2.Zero), 5);
        Assert.Equal("pressed tap pressed tap", Journal);
    }

    [Fact]
    public void A_click_in_each_look_is_a_tap_each()
    {
        for (int i = 0; i < 3; i++)
            Look(new(IsNew: true), 5);
        Assert.Equal("tap tap tap", Journal);
    }

    [Fact]
    public void A_key_struck_in_each_look_counts_each_time()
    {
        // Struck tells of a new stroke even if the key was never seen up, so the key counts as
        // pressed again in the next round.
        Hands hands = new(Keys: [Key.J], Struck: [Key.J]);
        for (int i = 0; i < 3; i++)
        {
            App.Step(hands);
            Assert.True(App.Input.Pressed(Key.J));
            Look(hands.Held, 4);
            Assert.False(App.Input.Pressed(Key.J));
        }
    }

    void Look(Hands hands, int steps)
    {
        // The first step gets the hands as they are, the others what is merely held, so that one
        // click or stroke does not count again in each step.
        for (; steps > 0; steps--, hands = hands.Held)
            App.Step(hands);
    }

    [Fact]
    public void The_right_button_never_taps_and_leaves_the_left_one_alone()
    {
        App.Step(new(Right: true));
        Assert.Equal((true, null, true), (App.Input.IsRightDown, App.Input.Touch, App.Input.PressedAny));
        App.Step();
        Assert.Equal("", Journal);
        Assert.False(App.Input.IsRightDown);

        App.Step(new(Right: true));
        App.Step(new(Left: true, Right: true));
        // The left button is up while the right one stays down, and that alone completes the tap.
        App.Step(new(Right: true));
        Assert.Equal("tap", Journal);
        App.Step(new(Left: true));
        App.Step();
        Assert.Equal("tap", Journal);
    }

    [Fact]
    public void Keys_are_pressed_held_and_released_in_their_steps()
    {
        string State() => $"{App.Input.Pressed(Key.Escape)} {App.Input.Held(Key.Escape)} {App.Input.Released(Key.Escape)}";

        App.Step(new(Keys: [Key.Escape]));
        Assert.Equal("True True False", State());
        App.Step(new(Keys: [Key.Escape]));
        Assert.Equal("False True False", State());
        // A step without the key is its release, which lasts for that one step.
        Run(1);
        Assert.Equal("False False True", State());
        Run(1);
        Assert.Equal("False False False", State());
    }
}
