using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tests;

/// <summary>The flights that film specials and victories.</summary>
public sealed class CameraClipTests : EngineTest
{
    public CameraClipTests() => ArtContent.Register();

    [Theory]
    [InlineData("spcam", -1)]       // the fight's camera is on the right of the robot on the left
    [InlineData("spcam_opp", 1)]
    public void All_flights_begin_on_the_side_of_the_fights_camera(string asset, int side)
    {
        foreach (Roster.Entry robot in Roster.Of(ContentFolder.Shipped).All)
            foreach (string clip in new[] { "sp1", "sp2", "sp3", "spotlight" })
            {
                Node rig = new("rig");
                ClipPlayer player = rig.Add<ClipPlayer>();
                player.Add(Engine.Content.Load<Clip>($"robots_ab/{robot.Id}/animation/specialcamera/{asset}@{robot.Id}_{clip}")!);
                player.Play($"{robot.Id}_{clip}");
                Run(1);
                Assert.Equal(side, MathF.Sign(rig.World.X));
                Assert.Equal(-side, MathF.Sign(rig.Forward.X));
                rig.Destroy();
            }
    }

    [Fact]
    public void A_special_is_filmed_for_the_distance_at_which_the_rules_put_the_rival() => Assert.Equal(Special.Nearness, CameraClip.Nearness);

    [Fact]
    public void A_new_robot_shows_its_boots_then_its_face_and_then_all_of_itself()
    {
        Node rig = new("spcam");
        ClipPlayer player = rig.Add<ClipPlayer>();
        player.Add(Engine.Content.Load<Clip>("robots/animation/showcase/showcaseCamera/spcam@duhh_showcase")!);
        player.Play("duhh_showcase");
        Run(1);
        Vector3 boots = rig.World;
        Run(230);
        Vector3 face = rig.World;
        Run(65);
        Assert.True(boots.Y < 0.5f && face is { Y: > 1, Z: < 2.2f } && rig.World is { Y: < 1, Z: > 4 }, $"{boots} {face} {rig.World}");
    }

    [Fact]
    public void A_node_stretched_along_its_view_looks_through_a_longer_lens()
    {
        Camera camera = new Node("rig") { Scale = new(1, 1, 2) }.Add<Camera>();
        camera.FieldOfView = 90;
        Assert.Equal(53.13f, camera.Angle, 0.01f);
        Assert.Equal(360 * 2, camera.ToScreen(new Vector3(0, 1, 1)).Y, 0.1f);
    }

    [Theory]
    [InlineData(0, 0, 12)]
    [InlineData(2.5f, 0.4f, 12)]        // from aside and above
    [InlineData(-1, -0.3f, -30)]
    public void A_camera_that_leans_sees_a_picture_that_leans_as_much(float yaw, float pitch, float degrees)
    {
        Camera camera = new Node("rig") { WorldRotation = Quaternion.CreateFromYawPitchRoll(yaw, pitch, float.DegreesToRadians(degrees)) }.Add<Camera>();
        View view = new Viewpoint(default, camera.Node.Forward, 40, camera.Tilt).View(aspect: 1);
        Assert.Equal(degrees, camera.Tilt, 0.01f);
        Assert.Equal(0, Vector3.Distance(Vector3.Transform(Vector3.UnitY, camera.Node.WorldRotation), view.Up), 0.001f);
    }
}
