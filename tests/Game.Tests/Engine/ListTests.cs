/*
 * Checks lists that scroll by finger, wheel or spring, and cards that are drawn out of them and
 * dropped on places. Touch and Lift are single steps with the finger down or up, so the distance
 * between two calls is also the finger's speed. Run then gives springs and glides time to settle.
 * Cards write into the journal when they are lifted and dropped; an empty journal means that the
 * list took the gesture.
 */
namespace Clankdown.Tests;

/// <summary>Lists that scroll, and cards that are drawn out of them.</summary>
public sealed class ListTests : WidgetTest
{
    [Fact]
    public void A_spring_slows_down_towards_its_place_and_a_strong_one_jumps()
    {
        ScrollView view = new Node().Add<ScrollView>();
        view.SpringTo(new(500, 0, 0));
        // The spring gets slower as it nears its goal: after 51 steps between 0.1 and 1 of the 500
        // is left, and the next step lands on it exactly.
        Run(51);
        Assert.InRange(view.Moved.X, 499, 499.9f);
        Run(1);
        Assert.Equal(500, view.Moved.X);
        view.SpringTo(default, 100000);
        Run(1);
        Assert.Equal(0, view.Moved.X);
    }

    [Fact]
    public void A_card_drawn_upward_is_lifted_sideways_it_scrolls_the_list()
    {
        Node list = new("list"), slot = Box("slot", at: new(0, 200));
        list.Add<ScrollView>();
        slot.Add<DropArea>();
        Card card = Box("card", parent: list).Add<Card>();

        Touch(0);
        Touch(60);
        Assert.Equal("", Journal);
        Lift(60);
        Run(60);
        Assert.Equal("", Journal);
        // The list has been drawn aside, and the second half needs the card under the finger at 0
        // again.
        list.Own<ScrollView>().ResetPosition();

        Touch(0);
        // The first move decides: upward it lifts the card, sideways it would scroll.
        Touch(0, 60);
        Touch(0, 200);
        Lift(0, 200);
        Run(1);
        Assert.Equal("lifted on:slot", Journal);
        Assert.Same(slot, card.Node.Parent);
    }

    [Fact]
    public void A_button_by_which_a_list_is_drawn_is_no_longer_held()
    {
        Node list = new("list");
        list.Add<ScrollView>();
        Button card = Button("card", parent: list).Own<Button>();
        Touch(0);
        Assert.True(card.IsHeld);
        // The finger now moves the list, so the button lets go and the lift does not press it.
        Touch(60);
        Assert.False(card.IsHeld);
        Lift(60);
        Assert.Equal("", Journal);
    }

    [Fact]
    public void A_place_lights_up_as_long_as_a_card_is_over_it()
    {
        // The drop area switches its child of this name on while a card is held over it.
        Node slot = Box("slot", at: new(0, 200)), light = new("aimed", slot) { On = false };
        slot.Add<DropArea>();
        Box("card").Add<Card>();
        List<bool> lit = [];
        // 60 is still below the slot and 210 is still over it; 20 leaves it and 200 comes back.
        foreach (float y in (float[])[0, 60, 200, 210, 20, 200])
        {
            Touch(0, y);
            lit.Add(light.On);
        }
        Assert.Equal([false, false, true, true, false, true], lit);
        Lift(0, 200);
        Assert.False(light.On);
    }

    /// <summary>While it is carried it lies above everything, and its place in the list is kept.</summary>
    [Fact]
    public void A_card_let_go_over_nothing_glides_back_between_its_neighbours()
    {
        Node list = new("list"), above = new("DragDropRoot");
        foreach (string name in (string[])["first", "second", "third"])
            Box(name, parent: list, at: new(list.Children.Count() * 150, 0)).Add<Card>();
        Node card = list.Children.ElementAt(1);

        Touch(150);
        Touch(150, 100);
        Touch(150, 300);
        Assert.Same(above, card.Parent);
        Lift(150, 300);
        // The card is back in its old place among the children at once, while its position is
        // still on the way.
        Assert.Equal("first second third", string.Join(' ', list.Children.Select(child => child.Name)));
        Assert.InRange(card.Position.Y, 100, 300);
        Run(60);
        Assert.Equal(new(150, 0, 0), card.Position);
    }

    [Fact]
    public void A_card_drawn_aslant_scrolls_until_the_finger_leaves_the_list_which_then_goes_back()
    {
        Node list = new("list"), slot = Box("slot", at: new(-200, 200));
        list.Add<ScrollView>();
        // The window reaches 50 up and down from the middle. The finger at 45 is still inside and
        // scrolls; at 100 it has left, and the card is lifted.
        list.Add<Panel>().Window = (default, new(600, 100));
        slot.Add<DropArea>();
        Box("card", parent: list).Add<Card>();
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
    public void A_list_that_is_held_beyond_its_end_returns_when_the_finger_lets_go()
    {
        Node list = LongList();

        Touch(0);
        Touch(60);
        Touch(200);
        Touch(200);
        // The list gives way while it is held, though there is nothing to show on that side.
        Assert.InRange(list.Position.X, 20, 200);
        Lift(200);
        Run(120);
        Assert.Equal(0, list.Position.X, 1f);
    }

    [Fact]
    public void A_flicked_list_glides_on_and_comes_to_rest()
    {
        Node list = LongList();

        for (int x = 0; x >= -160; x -= 40)
            Touch(x);
        Lift(-200);
        // The finger moved 40 in each step up to the lift, and that speed must carry the list at
        // least 100 further.
        float left = list.Position.X;
        Run(120);
        float rests = list.Position.X;
        Assert.InRange(rests, -2000, left - 100);
        Run(60);
        Assert.Equal(rests, list.Position.X);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void Quick_notches_of_the_wheel_add_up(int notches)
    {
        const float Notch = 110;
        Node list = LongList();

        // The notches come in successive steps, before the list has come to rest. Each must add to
        // the goal of the one before, so three give -330.
        for (int i = 0; i < notches; i++)
            App.Step(new(default, Wheel: -1));
        Run(120);
        Assert.Equal(-notches * Notch, list.Position.X, 1f);
    }

    [Fact]
    public void A_list_that_has_gone_far_can_still_be_drawn_by_its_gaps()
    {
        Node list = LongList();
        list.Own<ScrollView>().SpringTo(new(-1000, 0, 0), 100000);
        Run(2);

        Touch(0);
        Touch(-60);
        Touch(-100);
        // The move to -60 only begins the drag. The list follows from there, by the 40 that are
        // left.
        Assert.Equal(-1040, list.Position.X, 1f);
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

    static Node LongList()
    {
        Node list = Box("list");
        list.Add<ScrollView>();
        list.Add<Panel>().Window = (default, new(600, 100));
        // A single item far away makes the list long and leaves a wide gap to touch.
        Box("far", at: new(9000, 0), parent: list);
        return list;
    }

    sealed class Card : DragItem
    {
        public override void OnDragDropStart() => Say("lifted");

        public override void OnDragDropRelease(Node? surface)
        {
            // This is said before the base class deals with the drop. Over nothing the surface is
            // null, and the text is just "on:".
            Say($"on:{surface?.Name}");
            base.OnDragDropRelease(surface);
        }
    }
}
