using System.Numerics;

namespace Clankdown.Tests;

public sealed class FloatingTextTests : EngineTest
{
    /// <summary>Steps until the text is gone: its seconds, at least half a second.</summary>
    [Theory]
    [InlineData(0.2f, 30)]
    [InlineData(1, 60)]
    public void A_text_ends_by_itself_in_real_time(float seconds, int steps)
    {
        floatingText text = floatingText.Instantiate();
        text.SetParam(100, 50, seconds);
        text.Text = "42";
        Clock.Game.Scale = 0;
        Run(steps - 2);
        Assert.True(text.Alive);
        Run(4);
        Assert.False(text.Alive);
        Assert.Empty(floatingText.All);
    }

    [Fact]
    public void A_number_begins_at_its_robot_and_goes_along()
    {
        Node robot = new("robot") { Position = new Vector3(1, 0, 0) }, eye = new("camera") { Position = new Vector3(0, 0, -5) };
        Camera camera = eye.Add<Camera>();
        floatingText text = floatingText.Instantiate();
        text.FollowTarget(robot, Vector3.UnitY, robot.World, camera, 0.7f);
        Assert.Equal(camera.ToScreen(robot.World) with { Z = 0 }, text.Node.World);
        Run(30);
        Assert.InRange(text.Node.World.Y, 1, camera.ToScreen(robot.World + Vector3.UnitY).Y);
    }

    [Fact]
    public void A_number_stays_with_its_robot_when_the_picture_changes()
    {
        Node robot = new("robot"), eye = new("camera") { Position = new Vector3(0, 0, -5) };
        Camera camera = eye.Add<Camera>();
        floatingText text = floatingText.Instantiate();
        text.FollowTarget(robot, Vector3.UnitY, robot.World, camera, 0.7f);
        Run(2);
        eye.Position = new Vector3(1, 0, -4);
        Run(1);
        Assert.Equal(camera.ToScreen(robot.World).X, text.Node.World.X, 1f);

        text.Body = robot.Add<Model>();
        text.Body.Hips = new Vector2(-200, 0);      // drawn farther to the left than it stands
        Run(1);
        Assert.Equal(-200, text.Node.World.X, 1f);
    }

    [Fact]
    public void Texts_of_one_style_end_at_one_robot_or_at_all()
    {
        Camera camera = new Node("camera") { Position = new Vector3(0, 1, -3) }.Add<Camera>();
        Node robot = new("robot"), rival = new("rival");
        floatingText own = Float(robot, "damage"), word = Float(robot, "combo"), rivals = Float(rival, "damage");
        floatingText.End("damage", robot);
        Assert.Equal([false, true, true], new[] { own, word, rivals }.Select(text => text.Alive));
        floatingText.End("damage");
        Assert.Equal([true, false], new[] { word, rivals }.Select(text => text.Alive));

        floatingText Float(Node over, string style)
        {
            floatingText text = floatingText.Instantiate();
            text.Style = style;
            text.FollowTarget(over, Vector3.UnitY, over.World, camera, 0.7f);
            return text;
        }
    }

    [Fact]
    public void All_texts_go_at_once()
    {
        floatingText[] texts = [floatingText.Instantiate(), floatingText.Instantiate()];
        texts[0].OnFinish();
        floatingText.ClearAll();
        Assert.DoesNotContain(texts, text => text.Alive);
        Assert.Empty(floatingText.All);
    }
}
