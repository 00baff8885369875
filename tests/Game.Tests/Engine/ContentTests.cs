/*
 * Checks how a path asked for leads to a file, and what is made of the file: texts, objects,
 * templates and scenes. The constructor writes a small content folder with an alias table and lets
 * it stand in for the shipped one, so Content and ContentFolder.Shipped look there. Put only
 * writes to the disk. A test that adds scenes or templates therefore puts up a new ContentFolder
 * over the same place before it loads them.
 */
namespace Clankdown.Tests;

public sealed class ContentTests : EngineTest
{
    readonly string _place;
    /// <summary>
    /// Disposing it brings the shipped folder back, which the test of all shipped scenes needs.
    /// </summary>
    readonly IDisposable _small;        // a small folder in place of the shipped one

    public ContentTests()
    {
        _place = Path.Combine(Host.Folder, "content");
        // Holds the three kinds of alias: one file, a whole folder, and a pattern whose {robot} is
        // filled in on the right. Popup_1 fits the first two, and the line for the one file has to
        // win.
        Put("aliases.txt", """
            # asked = lies at
            Prefabs/PopUp/Popup_1 = screens/parts/popup
            Prefabs/ = screens/parts/
            robots_ab/{robot}/fbx/prefab/{robot} = robots/{robot}
            """);
        Put("robots/ronin.txt", "ronin");
        Put("screens/parts/popup.txt", "popup");
        Put("screens/parts/Gesture Input.txt", "gesture");
        // Lies beside the content folder and really exists, so a path that leads out finds nothing
        // because it is refused, not because the file is missing.
        Put("../secret.txt", "secret");
        _small = new ContentFolder(_place).StandIn();
    }

    void Put(string path, string text)
    {
        string file = Path.Combine(_place, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    string Warnings => string.Join('\n', Host.Lines.Where(l => l.Level == LogLevel.Warning).Select(l => l.Text));

    /// <summary>
    /// Upper and lower case do not matter, and the ending may be left out. The paths with ".." try
    /// to get out directly, behind an alias and through {robot}: Prefabs/../../../secret becomes
    /// screens/parts/../../../secret, which would be the file beside the folder.
    /// </summary>
    [Theory]
    [InlineData("robots/ronin", "ronin")]
    [InlineData("robots/ronin.txt", "ronin")]
    [InlineData("Robots/Ronin", "ronin")]
    [InlineData("Prefabs/PopUp/Popup_1", "popup")]
    [InlineData("prefabs/Gesture Input", "gesture")]
    [InlineData("robots_ab/ronin/fbx/prefab/ronin", "ronin")]
    [InlineData("robots_ab/ronin/fbx/prefab/hanzo", null)]
    [InlineData("../secret", null)]
    [InlineData("robots/../../secret.txt", null)]
    [InlineData("Prefabs/../../../secret", null)]
    [InlineData("robots_ab/../fbx/prefab/..", null)]
    [InlineData("/etc/passwd", null)]
    [InlineData("robots\\ronin", null)]
    [InlineData("", null)]
    public void A_path_leads_through_the_table_or_nowhere(string path, string? text)
    {
        Assert.Equal(text, Content.Load<string>(path));
        Assert.Equal(text != null, Content.Has<string>(path));
        // A path that leads nowhere is told in a warning that names it as it was asked for. One
        // that is found leaves none.
        Assert.Equal(text == null, Warnings.Contains($"\"{path}\""));
    }

    [Fact]
    public void A_folder_lists_its_names_in_order_under_either_name()
    {
        // The names come back as they lie in the folder, without their ending, even when an alias
        // was asked for. A place outside gives an empty list and no error.
        Assert.Equal(["screens/parts/Gesture Input", "screens/parts/popup"], ContentFolder.Shipped.List("Prefabs"));
        Assert.Equal(["robots/ronin"], ContentFolder.Shipped.List("robots/"));
        Assert.Empty(ContentFolder.Shipped.List(".."));
    }

    [Fact]
    public void One_object_a_scene_and_a_fresh_one_in_the_next()
    {
        // Has the reader make a new list at each reading, so the test can tell a kept object from
        // one read again.
        Content.Reads<List<string>>(".txt", (path, _) => [path]);
        List<string> first = Content.Load<List<string>>("robots/ronin")!;
        // The change shows to whoever asks again in this scene, as they get the same object, and
        // is gone in the next scene, where the file is read again.
        first.Add("changed");
        Assert.Same(first, Content.Load<List<string>>("robots/ronin"));
        App.DefineScene("next", _ => { });
        App.Load("next");
        Run(1);
        Assert.Equal(["robots/ronin"], Content.Load<List<string>>("robots/ronin")!);
    }

    [Fact]
    public void A_template_is_built_whole_then_created_then_enabled_inside_Make()
    {
        // Friend is set after Add, yet the expected popup.create(popup) already knows it: creating
        // waits until the whole template is built. All nodes are created before the first is
        // enabled, the child first, and no step has to run for it.
        Content.Reads<Action<Node>>(".txt", (_, _) => node =>
        {
            new Node("card", node).Add<Loud>();
            node.Add<Loud>().Friend = "popup";
        });
        Node made = Content.MakePart("Prefabs/popup");
        Assert.Equal("popup", made.Name);
        Assert.Equal("card.create popup.create(popup) card.enable popup.enable", Journal);
        Assert.Null(Content.Make("Prefabs/none"));
    }

    [Fact]
    public void A_template_that_fails_leaves_nothing_behind()
    {
        // The component is added before the failure, so the test shows that a half-built node is
        // dropped before anything in it is created.
        ExpectedErrors.Add("content/robots/ronin.txt: bad recipe");
        Content.Reads<Action<Node>>(".txt", (_, _) => node =>
        {
            node.Add<Loud>();
            throw new FormatException("bad recipe");
        });
        Assert.Null(Content.Make("robots/ronin"));
        Run(1);
        Assert.Equal("", Journal);
        Assert.Null(Node.Named("ronin"));
    }

    [Fact]
    public void A_scene_file_places_nodes_components_and_templates()
    {
        // The template stands in a file of its own and is renamed "first" where it is used. Its
        // off="true" applies to what the scene adds to it as well.
        Put("scenes/Hall.xml", """
            <scene>
              <node name="Game Camera" at="0 1.5 6" turn="0 180 0" survives="true"><Camera FieldOfView="50"/></node>
              <node name="menu" layer="UI">
                <use path="Prefabs/page" name="first" off="true"><Loud Friend="first"/></use>
              </node>
            </scene>
            """);
        Put("screens/parts/page.xml", "<node><node name='title'/></node>");
        new ContentFolder(_place).StandIn();
        App.Load("Hall");
        Run(1);
        Camera camera = Shown("Game Camera").Own<Camera>();
        Assert.Equal(50, camera.FieldOfView);
        // A node looks along positive Z, so a turn of 180 degrees leads to -1.
        Assert.Equal(-1, camera.Node.Forward.Z, 5);
        Assert.True(camera.Node.Survives);
        Assert.NotNull(Shown("menu").Search("first/title"));
        // Switched off, the component is still created but not enabled.
        Assert.Equal("first.create(first)", Journal);
    }

    [Fact]
    public void Every_shipped_scene_opens_without_a_mistake()
    {
        _small.Dispose();
        Clankdown.Art.ArtContent.Register();
        foreach (string scene in ContentFolder.Shipped.List("scenes").Where(s => !s.Contains("/parts/")))
        {
            // The folder lists whole paths, while App knows a scene by its name alone.
            string name = scene["scenes/".Length..];
            Until(() => IsOpen(name), atMost: 3);
            Run(9);
        }

        // Some scenes lead on by themselves, perhaps just when the next one is asked for.
        bool IsOpen(string name)
        {
            if (App.Scene == name)
                return true;

            if (Enum.TryParse(name, out eArena arena) && arena is >= eArena.temple_ruined and <= eArena.dojo)
                new TrialFight { Arena = name }.Start();
            else
                App.Load(name);
            return false;
        }
    }

    [Theory]
    [InlineData("<node><Nothing/></node>", "there is no component Nothing")]
    [InlineData("<node at=\"1 2\"/>", "at: \"1 2\" is no Vector3")]
    [InlineData("<node place=\"1 2\"/>", "place: a node has no such value")]
    [InlineData("<node><Camera FieldOfView=\"1,5\"/></node>", "FieldOfView: \"1,5\" is not a number (write 1.5)")]
    [InlineData("<node><Camera Colour=\"1\"/></node>", "Camera has no value Colour")]
    [InlineData("<node>", "'node' start tag")]
    [InlineData("<!DOCTYPE scene [<!ENTITY x SYSTEM \"/etc/passwd\">]><scene>&x;</scene>", "DTD is prohibited")]
    public void A_wrong_scene_names_its_line(string line, string mistake)
    {
        // A DOCTYPE has to stand at the beginning of the file, so that text is not wrapped. The
        // others come to stand in the second line, inside a proper scene.
        Put("scenes/Wrong.xml", line.StartsWith("<!") ? line : $"<scene>\n{line}\n</scene>");
        new ContentFolder(_place).StandIn();
        ExpectedErrors.Add("");
        App.Load("Wrong");
        Run(1);
        // The line number may be missing here, but the file's name may not.
        Assert.Matches($@"^content/scenes/Wrong\.xml(:\d)?: ", Host.Errors[0]);
        Assert.Contains(mistake, Host.Errors[0]);
    }

    [Theory]
    [InlineData("what", "\"what\" is no alias (write: asked = place)")]
    [InlineData("folder/ = file", "a folder can only stand for a folder (end both with /, or none)")]
    [InlineData("a = c", "a stands here twice")]
    public void An_alias_that_says_nothing_usable_is_told_with_its_line_and_left_out(string alias, string mistake)
    {
        Put("aliases.txt", $"a = robots/ronin\n\n{alias}");
        List<string> told = [];
        ContentFolder content = new(_place) { Flaws = told.Add };
        Assert.Equal("robots/ronin.txt", content.File("a", _ => true));
        Assert.Equal([$"content/aliases.txt:3: {mistake}"], told);
    }
}
