/*
 * Shakes the special camera during a fight and checks that its node has moved a little after 2
 * steps and rests exactly where it was 60 steps later.
 */
using System.Numerics;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class CameraShakeTests : ArenaTest
{
    [Fact]
    public void The_camera_of_specials_shakes_and_comes_back()
    {
        Fight();
        SpecialCamera camera = Player.MySpecialCamera!;
        Node lens = camera.MySpCam.Node;
        Vector3 rest = lens.Position;
        camera.ShakeArena();
        Run(2);
        Assert.InRange(Vector3.Distance(rest, lens.Position), 0.0001f, 0.25f);
        Run(60);
        Assert.Equal(rest, lens.Position);
    }
}
