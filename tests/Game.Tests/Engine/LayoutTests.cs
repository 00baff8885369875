/*
 * Checks how layouts written as XML become nodes, and how these follow the window, their
 * parameters and their tweens. Write puts a layout into the host's content folder and lets the
 * game read from there; Try makes a screen of it or returns null, and Make turns that null into an
 * exception with the logged errors. A test that uses a part must write the part before it makes
 * the screen. Tests of mistakes announce the error first, because one that is not expected fails
 * the test when it is disposed.
 */
using System.Numerics;

namespace Clankdown.Tests;

public sealed class LayoutTests : EngineTest
{
    [Theory]
    [InlineData(960, 430, 340)]
    [InlineData(1280, 590, 340)]
    [InlineData(1680, 702, 340)]        // a notch may cover its edge
    public void Places_follow_the_windows_shape(int width, float x, float y)
    {
        Host.Window = new(width, 720);
        // The origin is the middle of the window. At a width of 960 the coin's centre is at 480 -
        // 10 - 40 = 430 and 360 - 10 - 10 = 340. At 1680 the same sum gives 790, and the expected
        // 702 keeps 88 free at the side.
        Node screen = Make("<screen><TopRight><node name='coin' size='80,20' at='-10,-10' pivot='TopRight'/></TopRight><node name='half' size='50%-40,100' max='700'/></screen>");

        Assert.Equal(new Vector3(x, y, 0), screen["coin"].World);
        App.Step();
        Host.Window = new(1200, 720);
        App.Step();
        Assert.Equal(new Vector3(550, 340, 0), screen["coin"].World);
    }

    [Fact]
    public void What_is_as_large_as_its_node_grows_and_shrinks_with_it()
    {
        Node half = Make("<screen><node name='half' size='50%,100' sprite='plate'/></screen>")["half"];
        // 640 is half of a window 1280 wide. The hit box and the panel get just the node's size
        // and so must follow it to 480; the label gets 70 and must keep it.
        Vector2 size = new(640, 100), other = new(70, 100);
        (half.Add<HitBox>().Size, half.Add<Panel>().Window) = (size, (default, size));
        Label words = half.Add<Label>();
        words.Size = other;                                                 // code has given it another one
        App.Step();
        Host.Window = new(960, 720);
        App.Step();
        size.X = 480;
        Assert.Equal((size, size, (default, size), other), (half.Own<Sprite>().Size, half.Own<HitBox>().Size, half.Own<Panel>().Window, words.Size));
    }

    /// <summary>As the cards of the news do: the first is in the layout, the others are made like it.</summary>
    [Fact]
    public void A_copy_follows_the_window_like_the_first()
    {
        Node first = Make("<screen><node name='card' size='50%-40,100' at='20,-10' from='TopLeft' pivot='Top' max='500' sprite='plate'/></screen>")["card"], copy = first.Copy(first.Parent!);
        // 50%-40 is 440 at the first width, and 600 at the second, which is beyond the max of 500.
        // So the copy is compared both with and without that limit.
        foreach (int width in (int[])[960, 1280])
        {
            Host.Window = new(width, 720);
            App.Step();
            Assert.Equal((first.Position, first.Own<Sprite>().Size), (copy.Position, copy.Own<Sprite>().Size));
        }
    }

    [Fact]
    public void A_part_takes_its_parameters_and_samples_only_show_on_sample_pages()
    {
        // The word after the bar is used when no robot is given. The node with the need is on as
        // soon as one of the named parameters is there: card b gives gold but no price, and its
        // sale shows.
        Write("screens/parts/card", "<node><node name='face' sprite='{robot|bubbles}'/><node name='sale' need='price gold'/><sample><node name='example'/></sample></node>");
        const string Layout = "<screen><use part='card' name='a'/><use part='card' name='b' robot='razor' gold='5'/></screen>";

        Assert.Equal("bubbles False False, razor True False", Seen(Make(Layout)));
        Clankdown.Engine.Layout.ShowsSamples = true;
        // The layout is made anew, since a sample that was left out is not in the nodes at all:
        // Search finds null, not a node that is off.
        Assert.Equal("bubbles False True, razor True True", Seen(Make(Layout)));

        static string Seen(Node screen) => string.Join(", ", new[] { "a", "b" }.Select(name => screen[name]).Select(card =>
            $"{card.Find<Sprite>("face").Name} {card["sale"].On} {card.Search("example") != null}"));
    }

    [Theory]
    [InlineData("<node at='5'/>", "at: \"5\" is not two numbers with a comma")]
    [InlineData("<node max='1,5'/>", "max: \"1,5\" is not a number (write 1.5)")]
    [InlineData("<node colour='red'/>", "colour: this means nothing here")]
    [InlineData("<nod/>", "there is no element <nod>")]
    [InlineData("<Playtween/>", "there is no component Playtween")]
    [InlineData("<DropArea Off='front'/>", "DropArea has no value Off")]
    [InlineData("<node name='{robot'/>", "\"{robot\" opens a parameter and never closes it")]
    [InlineData("<use part='nobody'/>", "there is no layout \"screens/parts/nobody\"")]
    [InlineData("<use screen='test'/>", "content/screens/test.xml would use itself")]
    public void A_mistake_is_named_by_its_line(string line, string mistake)
    {
        ExpectedErrors.Add($"content/screens/test.xml:2: {mistake}");

        Assert.Null(Try($"<screen>\n{line}\n</screen>"));
    }

    [Fact]
    public void A_missing_part_is_told_with_the_place_it_belongs_in()
    {
        Write("screens/parts/card", "<node><node name='face'/></node>");
        Node card = Make("<screen><Top><use part='card' name='first'/></Top></screen>")["first"];

        // The file named is the one that the searched node comes from: the card's nodes point to
        // the part, Top points to the screen. The path starts at the screen's name in both cases.
        Assert.Equal("content/screens/parts/card.xml:1: test/Top/first has no sale", Assert.Throws<ContentError>(() => card.Find<Label>("sale")).Message);
        Assert.Equal("content/screens/parts/card.xml:1: test/Top/first/face has no Label", Assert.Throws<ContentError>(() => card.Find<Label>("face")).Message);
        Assert.Equal("content/screens/test.xml:1: test/Top has no second", Assert.Throws<ContentError>(() => card.Parent!["second"]).Message);
    }

    /// <summary>It shows where it begins even while it waits, and plays each time that its node appears.</summary>
    [Theory]
    [InlineData("of='Scale' from='0.5' to='2'", "0.5 2")]
    [InlineData("of='Scale' from='1' to='0.25,3'", "1 0.25")]
    [InlineData("of='X' from='100' to='30'", "100 30")]
    [InlineData("of='Y' from='-50' to='40'", "-50 40")]
    [InlineData("of='Rotation' from='0' to='90'", "0 90")]
    [InlineData("of='Alpha' from='0.2' to='0.8'", "0.2 0.8")]
    [InlineData("of='Value' from='0.1' to='0.7'", "0.1 0.7")]
    public void Each_kind_of_tween_changes_what_it_is_named_after(string tween, string way)
    {
        // Delay and time make 0.3 seconds. One step of 1/60 second is still within the delay and
        // must show the first value; 30 more steps are half a second and must show the last.
        Node thing = Make($"<screen><node name='thing' sprite='plate' at='10,20' size='40,40'><tween {tween} delay='0.1' time='0.2'/></node></screen>")["thing"];
        // The second round shows that switching the node off and on starts the tween from its
        // beginning.
        for (int times = 0; times < 2; times++)
        {
            thing.On = false;
            Run(1);
            thing.On = true;
            Run(1);
            string begins = Seen();
            Run(30);
            Assert.Equal(way, $"{begins} {Seen()}");
        }

        // The text between the first two quotes is the kind, as in of='Scale'. A turn about Z by
        // an angle has the sine of half of it in the quaternion's Z, so 0.7071 gives back 90
        // degrees. Rounding to two digits hides the noise of floats.
        string Seen() => FormattableString.Invariant($"{MathF.Round(tween.Split('\'')[1] switch
        {
            "Scale" => thing.Scale.X,
            "X" => thing.Position.X,
            "Y" => thing.Position.Y,
            "Rotation" => float.RadiansToDegrees(2 * MathF.Asin(thing.Rotation.Z)),
            "Alpha" => thing.Own<Sprite>().Color.W,
            _ => thing.Own<Sprite>().Fill,
        }, 2)}");
    }

    [Fact]
    public void What_unfolds_in_a_column_pushes_the_next_down()
    {
        Node screen = Make("""
            <screen><row name='list' down='1' gap='10' start='1' size='100,400'>
              <node name='a' size='0,0'><node size='100,40'/><node name='more' size='100,60'/></node>
              <node name='b' size='100,40'/>
            </row></screen>
            """);
        Node more = screen["more"], next = screen["b"];

        // The list is 400 high, so its top is at 200. Node a has no size of its own and takes the
        // 40 + 60 of its children; then come the gap of 10 and half of b's height.
        Assert.Equal(200 - 100 - 10 - 20, next.Position.Y);
        // Folded to a height of zero, the 60 no longer count and b moves up by as much.
        more.Scale = new(1, 0, 1);
        Run(1);
        Assert.Equal(200 - 40 - 10 - 20, next.Position.Y);
    }

    Node Make(string layout) => Try(layout) ?? throw new InvalidOperationException(string.Join('\n', Host.Errors));

    Node? Try(string layout)
    {
        Write("screens/test", layout);
        return Content.Make("screens/test");
    }

    void Write(string path, string layout)
    {
        string folder = Path.Combine(Host.Folder, "content"), file = Path.Combine(folder, path + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // Layouts are written with single quotes to be readable in C# strings. All of them are
        // replaced, so a text in a layout cannot contain an apostrophe.
        File.WriteAllText(file, layout.Replace('\'', '"'));
        new ContentFolder(folder).StandIn();
    }
}
