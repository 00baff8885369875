/*
 * Checks the tree of nodes: how names and paths are looked up, how places follow from the parents,
 * and which way a node and a camera face. Search returns null for what it does not find, while the
 * indexer, Find and Own throw an exception that names the path. Rotated places are compared by
 * distance, as floats do not come out exact.
 */
using System.Numerics;

namespace Clankdown.Tests;

public sealed class NodeTests : EngineTest
{
    [Fact]
    public void Paths_and_searches_see_what_is_off_All_and_Named_do_not()
    {
        // The hidden flame is older but lies deeper and below a node that is off, so the plain
        // name must give the other one.
        Node robot = new("robot"), spine = new("spine", robot) { On = false }, hidden = new("flame", spine), seen = new("flame", robot);
        hidden.Add<Spy>();
        seen.Add<Spy>();
        Assert.Same(hidden, robot.Search("spine/flame"));
        Assert.Same(seen, robot.Search("flame"));
        Assert.Same(robot, robot.Search("robot"));
        Assert.Same(seen, Node.Named("flame"));
        Assert.Null(robot.Search("spine/none/flame"));
        Assert.Null(robot.Search("Spine"));
        Assert.Equal([seen], robot.All<Spy>().Select(s => s.Node));
        Assert.Equal(2, robot.All<Spy>(off: true).Count());
    }

    [Fact]
    public void What_must_be_there_is_found_by_path_or_name_and_named_if_it_is_missing()
    {
        Node screen = new("screen"), deep = new("title", new Node("Top", screen)), near = new("title", screen), only = new("price", deep);
        // A plain name prefers the nearer title, though the deeper one was made first; a path
        // reaches the deeper one.
        Assert.Equal([near, deep, only], [screen["title"], screen["Top/title"], screen["price"]]);
        foreach ((string missing, Func<object> look) in new (string, Func<object>)[]
        {
            ("screen has no name", () => screen["name"]),
            ("screen has no name", () => screen.Find<Label>("name")),
            ("screen/title has no Label", () => screen.Find<Label>("title")),
            ("screen/Top has no Label", () => screen["Top"].Own<Label>()),
        })
            Assert.Equal(missing, Assert.Throws<KeyNotFoundException>(look).Message);
    }

    [Fact]
    public void Places_follow_the_parents_also_after_moving_elsewhere()
    {
        Node hall = new("hall") { Position = new(10, 0, 0), Scale = new(2) }, robot = new("robot", hall) { Position = new(0, 1, 0) };
        Node hand = new("hand", robot) { Position = new(1, 0, 0) };
        // The hall doubles what is below it: 10 + 2 * 1 = 12 across and 2 * 1 = 2 up.
        Assert.Equal(new(12, 2, 0), hand.World);
        hall.Position = default;
        Assert.Equal(new(2, 2, 0), hand.World);
        // A quarter turn about Y takes X to -Z, so the hand goes from (2, 2, 0) to (0, 2, -2).
        robot.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2);
        Assert.InRange(Vector3.Distance(new(0, 2, -2), hand.World), 0, 1e-5f);
        hand.MoveTo(App.Top, keepWorld: true);
        Assert.InRange(Vector3.Distance(new(0, 2, -2), hand.World), 0, 1e-5f);
        // Forward is Z and up is Y, so a node's right is its own -X, which the turn has brought to
        // +Z.
        Assert.InRange(Vector3.Distance(Vector3.UnitZ, hand.Right), 0, 1e-5f);
    }

    [Fact]
    public void Below_a_scale_of_zero_a_place_stays_a_number()
    {
        Node hidden = new("hidden") { Scale = Vector3.Zero }, label = new("label", hidden) { Position = Vector3.One };
        // With a scale of zero no position could lead to this place, and dividing by it would give
        // no number. The old position is kept.
        label.World = new(5, 5, 5);
        Assert.Equal(Vector3.One, label.Position);
    }

    [Fact]
    public void Forward_is_Z_and_a_camera_sees_its_right_on_the_right()
    {
        Node node = new("camera") { World = new(0, 0, 5) };
        node.LookAt(default);
        Camera camera = node.Add<Camera>();
        Vector3 above = camera.ToScreen(new(0, 1, 0)), right = camera.ToScreen(node.Right);
        Assert.True(above.Y > 0 && right.X > 0, $"{above} {right}");
        // Z is the depth along the view, which is 5, and not the distance to the point, which is
        // about 5.1.
        Assert.Equal(5, above.Z, 1e-5f);

        // The orbit turns the camera along with its place, so it still faces the middle.
        node.Orbit(default, Vector3.UnitY, 90);
        Assert.InRange(Vector3.Distance(new(5, 0, 0), node.World), 0, 1e-5f);
        Assert.InRange(Vector3.Distance(-Vector3.UnitX, node.Forward), 0, 1e-5f);
    }
}
