/*
 * Checks the order in which components are created, enabled, started, stepped, disabled and
 * destroyed, and what reaches them meanwhile. Small components write each call into the journal or
 * run an action given as Stepping, and the tests compare the journal after a counted number of
 * steps. Reading the journal clears it, which some tests do just to forget what the setup has
 * said. Calls made by adding, switching or destroying come at once; starting and stepping need a
 * Run.
 */
namespace Clankdown.Tests;

public sealed class LifeTests : EngineTest
{
    [Fact]
    public void Created_and_enabled_at_once_then_started_and_stepped()
    {
        new Node("n").Add<Loud>();
        Assert.Equal("n.create n.enable", Journal);
        Run(1);
        Assert.Equal("n.resume n.start n.step n.late", Journal);
        Run(1);
        Assert.Equal("n.step n.late", Journal);
    }

    [Fact]
    public void Off_it_is_created_but_enabled_and_started_only_when_on()
    {
        Node off = new("off") { On = false };
        new Node("n", off).Add<Loud>();
        Run(2);
        Assert.Equal("n.create", Journal);
        // Being switched on again later enables the component once more but does not start it a
        // second time.
        off.On = true;
        Run(1);
        Assert.Equal("n.enable n.start n.step n.late", Journal);
        off.On = false;
        Run(1);
        off.On = true;
        Run(1);
        Assert.Equal("n.disable n.enable n.step n.late", Journal);
    }

    [Fact]
    public void Component_receives_events_only_while_it_is_enabled()
    {
        Node a = new("a"), b = new("b");
        a.Add<Ear>();
        b.Add<Ear>();
        a.On = false;
        Ear.Called.Send("one");
        // Enabling puts the component at the end of the listeners, so from "two" on b hears first,
        // although a is older.
        a.On = true;
        Ear.Called.Send("two");
        b.Destroy();
        Ear.Called.Send("three");
        Assert.Equal("b:one b:two a:two a:three", Journal);
    }

    [Fact]
    public void A_scene_is_built_whole_then_created_in_order_then_enabled()
    {
        // Outside a scene, adding a component creates it at once. Here creation waits until the
        // whole scene stands, so a can already find b, which is made after it.
        App.DefineScene("two friends", top =>
        {
            new Node("a", top).Add<Loud>().Friend = "b";
            new Node("b", top).Add<Loud>().Friend = "a";
        });
        App.Load("two friends");
        // This step builds the scene; its components are not yet started or stepped in it.
        Run(1);
        Assert.Equal("a.create(b) b.create(a) a.enable b.enable", Journal);
    }

    [Fact]
    public void Steps_go_by_order_then_by_age()
    {
        // The four are made in another order than they must run in: the early kind comes first and
        // the late kind last, and the two of one kind keep the order of their making.
        new Node("gestures").Add<LateSpy>().Stepping = () => Say("gestures");
        new Node("robot").Add<Spy>().Stepping = () => Say("robot1");
        new Node("buffer").Add<EarlySpy>().Stepping = () => Say("buffer");
        new Node("robot").Add<Spy>().Stepping = () => Say("robot2");
        Run(1);
        Assert.Equal("buffer robot1 robot2 gestures", Journal);
    }

    [Fact]
    public void What_is_made_in_a_step_starts_in_the_next()
    {
        bool made = false;
        new Node().Add<Spy>().Stepping = () =>
        {
            Say("a");
            // The new component is of the early kind and would run before this one. It is silent
            // in the first step and comes first in the second, hence "a b a".
            if (!made)
                new Node().Add<EarlySpy>().Stepping = () => Say("b");
            made = true;
        };
        Run(2);
        Assert.Equal("a b a", Journal);
    }

    [Fact]
    public void Destroying_detaches_disables_and_destroys_before_it_returns()
    {
        Node grid = new("grid"), card = new("card", grid);
        Loud loud = card.Add<Loud>();
        new Node("picture", card).Add<Loud>();
        Run(1);
        _ = Journal;
        // An early component destroys the card before the card's own step, so no step of it is in
        // the journal. The counts are said last, which shows that all the calls were over when
        // Destroy returned.
        new Node().Add<EarlySpy>().Stepping = () =>
        {
            card.Destroy();
            Say($"{grid.Children.Count} {card.Alive} {loud.Alive}");
        };
        Run(1);
        Assert.Equal("card.disable picture.disable card.destroy picture.destroy 0 False False", Journal);
    }

    /// <summary>Who reads it wants to mend the file, not the code.</summary>
    [Fact]
    public void A_mistake_in_content_takes_one_line()
    {
        ExpectedErrors.Add("x.txt:3");
        ContentError mistake = new("content/x.txt:3", "no number", new FormatException());
        // The content error is wrapped in another one and has a cause itself. The log shows
        // neither of these two, just the place and the message.
        new Node("robot").Add<Spy>().Stepping = () => throw new InvalidOperationException("broken", mistake);
        Run(1);
        Assert.Equal("robot: content/x.txt:3: no number", Assert.Single(Host.Errors));
    }

    [Fact]
    public void An_error_names_its_node_and_stops_nothing_else()
    {
        ExpectedErrors.Add("fight/robot: System.InvalidOperationException: broken");
        new Node("robot", new Node("fight")).Add<Spy>().Stepping = () => throw new InvalidOperationException("broken");
        new Node("other").Add<Spy>().Stepping = () => Say("other");
        Run(1);
        Assert.Equal("other", Journal);
    }

    [Fact]
    public void Pause_is_told_at_a_step_and_resume_once_after_launch()
    {
        new Node("n").Add<Loud>();
        new Node("off") { On = false }.Add<Loud>();
        _ = Journal;
        Run(1);
        // Nothing is told until the next step, where the pause comes before the step itself. The
        // component that is off hears neither resume nor pause.
        App.Pause(true);
        Run(1);
        Assert.Equal("n.resume n.start n.step n.late n.pause n.step n.late", Journal);
    }

    [Fact]
    public void One_is_the_same_while_it_lives_and_a_new_one_after()
    {
        Spy first = Component.One<Spy>("QTEManager");
        Assert.Same(first, Component.One<Spy>("QTEManager"));
        first.Node.Destroy();
        Spy second = Component.One<Spy>("QTEManager");
        Assert.NotSame(first, second);
        Assert.Equal("QTEManager", second.Node.Name);

        // A node of that name is already there, so it gets the component and no second node is
        // made.
        Node placed = new("Arena");
        Assert.Same(placed, Component.One<EarlySpy>("Arena").Node);
    }
}
