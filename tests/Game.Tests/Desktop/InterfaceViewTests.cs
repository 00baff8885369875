/*
 * Draws the interface without a graphics card, as isDry is set, and checks what is painted, how
 * often, and what is let go. App.Step moves the game and its input on, and InterfaceView.Draw then
 * makes a picture of it. Drawings are painted by workers, so tests wait with AwaitWorkers and
 * DrawWhole until the view is complete before they judge it. Some tests take a part by itself,
 * such as Atlas, Veils, Scales or SkinBook.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Clankdown.Desktop.Interface;

namespace Clankdown.Tests;

public sealed class InterfaceViewTests : EngineTest
{
    const int ManyPictures = 1300;
    const int FrameQuads = 9;       // around what the keys have chosen

    [Fact]
    public void A_button_that_left_under_the_pointer_is_not_kept()
    {
        using InterfaceView view = new(App, isDry: true);
        // Only a weak reference comes back, so that this method does not keep the button alive
        // itself.
        WeakReference button = HoverAndDestroy(view);
        App.Step(new(new Vector2(300, 0)));
        // The button need not be free at once, but after this many pictures nothing in the view or
        // the input may hold it.
        for (int picture = 0; picture < ManyPictures; picture++)
            view.Draw(1280, 720);
        GC.Collect();

        Assert.False(button.IsAlive);
    }

    [Fact]
    public void An_icon_tells_its_name_to_whoever_rests_on_it_until_it_is_pressed_or_left()
    {
        Node icon = new("icon");
        (HitBox box, Button _) = (icon.Add<HitBox>(), icon.Add<Button>());
        (box.Size, box.Hint) = (new(50, 44), "ui_news");
        using InterfaceView view = new(App, isDry: true);
        Hands on = new(new Vector2(1, 0)), beside = new(new Vector2(300, 0));
        // Resting for 20 steps is too short and 10 more are enough. The time starts again once the
        // pointer has left, hence the 30 further down.
        Assert.False(IsNamed(on, 20));
        Assert.True(IsNamed(on, 10));
        AwaitWorkers(() => DrawWhole(view));
        // Gather answers whether there is something new to show. With the name standing still
        // there is not.
        Assert.False(view.Gather(1280, 720), "the name is drawn again and again");

        // A press takes the name away, and even 60 steps of rest do not bring it back until the
        // pointer has been elsewhere.
        Assert.False(IsNamed(on with { Left = true }, 1));
        Assert.False(IsNamed(on, 60));
        Assert.False(IsNamed(beside, 1));
        Assert.True(IsNamed(on, 30));
        Assert.False(IsNamed(beside, 1));

        // With the keys there is no resting: the name appears in the step that chooses the icon
        // and goes when Enter presses it.
        App.Input.MovesFocus = true;
        Assert.True(IsNamed(beside with { Keys = [Key.Left] }, 1));
        Assert.False(IsNamed(beside with { Keys = [Key.Enter] }, 1));

        bool IsNamed(Hands hands, int steps)
        {
            for (int step = 0; step < steps; step++)
                App.Step(hands);
            view.Draw(1280, 720);
            // Checks on each call that what the input says is also drawn. The icon has no picture
            // of its own, so any quads beyond the frame around the chosen one belong to the name.
            Assert.Equal(App.Input.Hinted != null, view.Quads > (App.Input.Chosen == null ? 0 : FrameQuads));
            return App.Input.Hinted != null;
        }
    }

    /// <summary>The buttons of a fight, and the drawn city that hides the team behind the title.</summary>
    [Theory]
    [InlineData(16, 12, 320, 104, -10, 60, 300, 200, true)]         // lies behind the buttons
    [InlineData(16, 12, 320, 104, 90, 85, 700, 288, true)]          // has an arm there
    [InlineData(16, 12, 320, 104, 190, 60, 500, 560, false)]        // stands at their edge
    [InlineData(-2000, -500, 4000, 1000, 190, 60, 500, 560, true)]  // stands behind the city
    public void Buttons_that_cover_a_robot_become_transparent(float x, float y, float width, float height, float left, float bottom, float right, float top, bool isThin)
    {
        Panel panel = new Node("buttons").Add<Panel>();
        panel.Covers = new(x, y, width, height);
        // The third case shares the stretch from 190 to 336 across with the buttons and still
        // expects them opaque, so a mere overlap is not enough.
        Veils veils = new() { Bodies = [new(new(left, bottom), new(right, top))] };
        // The change is given 60 steps to finish, with NextFrame before the panel is asked for in
        // each of them.
        for (int step = 0; step < 60; step++)
        {
            App.Step();
            veils.NextFrame();
            veils.Of(panel);
        }
        // The value 1 is opaque, and panel.Thin is what the panel itself allows.
        Assert.Equal(isThin ? panel.Thin : 1, veils.Of(panel), 0.01f);
    }

    /// <summary>
    /// Runs as a task with a time limit, so that drawing which never returns fails the test and
    /// does not hang it. One case has a window without any size; in the other, a text 100 wide
    /// shrinks to 0.1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(1280, 720, 0.001f)]
    public void Text_and_pictures_without_any_room_do_not_block_drawing(int width, int height, float scale) => Assert.True(Task.Run(() =>
    {
        using HeadlessHost host = new() { Window = new(width, height) };
        using App app = new(host);
        Node node = new("card") { Scale = new(scale) };
        (Label label, Sprite portrait) = (node.Add<Label>(), node.Add<Sprite>());
        (label.Text, label.Size) = ("Kettledrum", new(100, 20));
        (portrait.Name, portrait.Size) = ("jackhammer", new(100, 110));
        app.Step(new(new Vector2(1, 1)));
        using InterfaceView view = new(app, isDry: true);
        view.Draw(width, height);
    }).Wait(Timeout));

    [Fact]
    public void Letters_come_before_pictures_and_neither_holds_up_the_game()
    {
        const int Many = 200;
        using Atlas atlas = new(isDry: true);
        using CountdownEvent letters = new(Many);
        using ManualResetEventSlim mayEnd = new();
        // Each picture is added before its letter and holds its worker until all letters are done.
        // If pictures went first, they could take up the workers and the letters would never be
        // counted.
        for (int i = 0; i < Many; i++)
        {
            atlas.Add(10, 10, 0, _ => Assert.True(letters.Wait(Timeout) && mayEnd.Wait(Timeout)));
            atlas.Add(10, 10, 0, _ => letters.Signal(), isLetter: true);
        }
        Assert.True(atlas.Begin());
        // With no time to spend, this must return although the pictures cannot finish yet.
        atlas.Finish(TimeSpan.Zero);
        Assert.True(letters.Wait(Timeout));
        atlas.Finish(TimeSpan.Zero);
        // The 200 pictures are still held back, while the letters are painted but perhaps not yet
        // collected, so anything from 200 to 400 is right.
        Assert.InRange(atlas.Waiting, Many, 2 * Many);

        mayEnd.Set();
        AwaitWorkers(() => atlas.Finish(TimeSpan.Zero) && atlas.Waiting == 0);
    }

    [Fact]
    public void Pictures_fill_a_texture_without_touching_each_other()
    {
        using Atlas atlas = new(isDry: true);
        Random sizes = new(1);
        List<Patch> patches = [];
        // Stops with the patch that opens a second page. That one is left out, so the list
        // describes a single full page.
        for (Patch next = Add(); atlas.Pages == 1; next = Add())
            patches.Add(next);

        // At least three quarters of the page must be used before another one is begun.
        Assert.InRange(patches.Sum(patch => patch.Width * patch.Height), 0.75f * patches[0].PageWidth * patches[0].PageHeight, int.MaxValue);
        // Equal edges count as touching: a patch from 0 to 100 and one that starts at 100 would
        // fail. A gap keeps neighbours from bleeding into each other when a texture is smoothed.
        foreach (Patch one in patches)
            Assert.DoesNotContain(patches, other => other != one && one.X <= other.X + other.Width && other.X <= one.X + one.Width
                && one.Y <= other.Y + other.Height && other.Y <= one.Y + one.Height);

        Patch Add() => atlas.Add(sizes.Next(100, 300), sizes.Next(100, 200), 0, _ => { });
    }

    [Fact]
    public void A_page_finds_its_letters_and_looks_painted_when_it_opens()
    {
        Node page = new("page") { On = false };
        page.Add<ClosedPage>();
        Node card = new("card", page);
        (Label label, Sprite look) = (card.Add<Label>(), card.Add<Sprite>());
        (label.Text, label.Size, look.Name, look.Size) = ("Kettledrum", new(200, 30), "glow", new(120, 120));
        using InterfaceView view = new(App, isDry: true);
        // First everything that is open is finished, so that what is missing after Prepare can
        // only come from the closed page.
        AwaitWorkers(() => DrawWhole(view));
        view.Prepare(1280, 720);
        Assert.False(view.IsComplete);
        AwaitWorkers(() => DrawWhole(view));

        page.On = true;
        // Only gathers and waits for no worker: the page must be complete in the very picture in
        // which it opens.
        view.Gather(1280, 720);
        Assert.True(view.IsComplete);
        Assert.True(view.Quads > 0);
    }

    [Fact]
    public void A_page_that_was_painted_while_closed_leaves_with_its_scene()
    {
        using InterfaceView view = new(App, isDry: true);
        // The page was painted while closed, so the view has had it in hand although it was never
        // shown.
        WeakReference page = PaintClosed(view);
        App.DefineScene("other", _ => { });
        App.Load("other");
        Run(2);
        // One more picture after the change of scene gives the view the chance to drop what
        // belonged to the old one.
        view.Draw(1280, 720);
        GC.Collect();

        Assert.False(page.IsAlive);
    }

    /// <summary>Each picture asks for it, and a page has dozens.</summary>
    [Fact]
    public void A_portrait_is_read_from_the_disk_once()
    {
        DrawingBook drawings = new(Theme.Current);
        Assert.True(drawings.IsPortrait("jackhammer"));
        // Counts bytes and not time, which would vary from run to run. The first call has read the
        // portrait; reading it again would allocate far more than the 1000 bytes allowed.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.True(drawings.IsPortrait("jackhammer"));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
    }

    /// <summary>Without a graphics card, a menu that is drawn sixty times a second keeps two processor cores busy.</summary>
    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(0.6f, 0, 10, 20)]       // a soft glow
    [InlineData(0, 5, 4, 20)]           // something that grows with it
    [InlineData(0, 300, 60, 60)]        // follows the player's hand
    public void What_changes_slowly_asks_for_fewer_pictures(float fades, float moves, int least, int most)
    {
        Sprite lamp = new Node("lamp").Add<Sprite>();
        (lamp.Name, lamp.Size) = ("glow", new(120, 120));
        using InterfaceView view = new(App, isDry: true);
        AwaitWorkers(() => DrawWhole(view));
        view.Draw(1280, 720);
        int pictures = 0;
        // Sixty pictures make one second. In the second case the glow loses 0.01 of its opacity
        // with each, too little to see, so 10 to 20 pictures are enough; at 300 units a second
        // each step moves it by 5, and all 60 are needed.
        for (float second = 1 / 60f; second < 1.01f; second += 1 / 60f)
        {
            lamp.Color = Vector4.One with { W = 1 - fades * second };
            lamp.Node.Position = new(moves * second, 0, 0);
            // False means that the picture on the screen will still do, so nothing is sent or
            // counted.
            if (!view.Gather(1280, 720))
                continue;
            view.Send();
            pictures++;
        }
        Assert.InRange(pictures, least, most);
    }

    /// <summary>The next reward lies where the last one has shrunk away.</summary>
    [Fact]
    public void Enlarged_node_is_drawn_at_full_resolution_at_once()
    {
        Scales scales = new();
        Node holder = new("holder") { Scale = new(0.1f) };
        // Lets the small scale settle first. If the next call still went by it, the picture would
        // be drawn for 0.1 and stretched 14 times.
        for (int picture = 0; picture < 30; picture++)
            scales.Still(holder);
        holder.Scale = new(1.4f);

        Assert.Equal(1.4f, scales.Still(holder));
    }

    [Theory]
    [InlineData("skins", "fil amber", "there is no step \"fil\"")]
    [InlineData("skins", "fill ambr", "the theme has no colour \"ambr\"")]
    [InlineData("skins", "line amber 1,5", "\"1,5\" is not a number (write 1.5)")]
    [InlineData("skins", "line amber", "\"line amber\" needs more words")]
    [InlineData("icons", "fil disc 5 5 5", "there is no step \"fil\"")]
    [InlineData("icons", "fill dis 5 5 5", "there is no shape \"dis\"")]
    [InlineData("icons", "add fist", "there is no drawing \"fist\"")]
    [InlineData("icons", "add test", "\"test\" adds itself")]
    public void A_mistake_in_a_drawing_names_its_line(string file, string line, string mistake)
    {
        // A folder with just what drawing needs, so no shipped drawing can get in the way.
        string drawings = Directory.CreateDirectory(Path.Combine(Host.Folder, "content", "drawings")).FullName;
        foreach (string needed in (string[])["interface.theme", "interface.typeface"])
            File.Copy(Path.Combine(ContentFolder.Shipped.Place, needed), Path.Combine(drawings, "..", needed));
        // The skins are there even when the icons are tested; in the other case the next line
        // writes over this file.
        File.WriteAllText(Path.Combine(drawings, "skins.txt"), "");
        File.WriteAllText(Path.Combine(drawings, file + ".txt"), $"// a test\n{(file == "skins" ? "skin test" : "draw test 10 10")}\n{line}\n");
        new ContentFolder(Path.Combine(drawings, "..")).StandIn();
        Sprite sprite = new Node("sprite").Add<Sprite>();
        (sprite.Name, sprite.Size) = ("test", new(10, 10));
        using InterfaceView view = new(App, isDry: true);

        // The drawing is read or painted while the view works, so the error comes out of the
        // waiting. Its whole text is searched, as the mistake may lie in an inner exception.
        Exception error = Assert.ThrowsAny<Exception>(() => AwaitWorkers(() => DrawWhole(view)));
        Assert.Contains($"content/drawings/{file}.txt:3: {mistake}", $"{error}");
    }

    [Fact]
    public void A_skin_that_is_missing_is_told_once_and_the_rest_is_drawn()
    {
        SkinBook skins = new();
        // Asked twice on purpose: the missing skin is an empty one both times, but only the first
        // may write to the log.
        Assert.Empty(skins.Get("nobody").Steps);
        Assert.Empty(skins.Get("nobody").Steps);
        Assert.Equal("content/drawings/skins.txt: there is no skin \"nobody\"", Assert.Single(Host.Errors));
        ExpectedErrors.Add("nobody");
    }

    /// <summary>
    /// Made for AwaitWorkers, which asks again until it is true. Each call draws once more, since
    /// only drawing takes up what the workers have finished.
    /// </summary>
    static bool DrawWhole(InterfaceView view)
    {
        view.Draw(1280, 720);
        return view.IsComplete;
    }

    /// <summary>
    /// Not inlined, so that the page's local variable ends with this method. In the caller's frame
    /// it could keep the page alive through the collection and fail the test.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference PaintClosed(InterfaceView view)
    {
        Node page = new("page") { On = false };
        page.Add<ClosedPage>();
        _ = new Node("card", page) { Scale = new(0.5f) };
        AwaitWorkers(() => DrawWhole(view));
        view.Prepare(1280, 720);
        return new(page);
    }

    /// <summary>
    /// Kept apart for the same reason. The button is hovered and drawn before it is destroyed, so
    /// both the input and the view have come to know it.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference HoverAndDestroy(InterfaceView view)
    {
        Node node = new("button");
        node.Add<HitBox>().Size = new(100, 100);
        node.Add<Button>();
        Run(1);
        App.Step(new(new Vector2(1, 0)));
        // Makes sure that the pointer really is on the button, as the test would prove nothing
        // otherwise.
        Assert.Same(node, App.Input.Hot);
        view.Draw(1280, 720);
        node.Destroy();
        Run(1);
        return new(node);
    }

    /// <summary>
    /// A screen with nothing of its own, for pages that are switched off when the view prepares
    /// them.
    /// </summary>
    sealed class ClosedPage : BaseScreen;
}
