/*
 * Checks when Space.Stops bars a way: if it leads closer into a solid thing or out past a fence,
 * but not if that thing is switched off.
 */
namespace Clankdown.Tests;

public sealed class GroundTests : EngineTest
{
    [Theory]
    [InlineData(0, 0, 0, 0, "Robots", false)]       // no way meets nothing
    [InlineData(0, 0, 0, 0.6f, "Robots", true)]     // into another
    [InlineData(0, 0, 0, 0.4f, "Robots", false)]    // not quite
    [InlineData(0, 0, 0, 9, "Robots", true)]        // through another
    [InlineData(0, 0.8f, 0, -0.1f, "Robots", false)]    // away from an overlap
    [InlineData(0, 0.8f, 0, 0.1f, "Robots", true)]  // on into it
    [InlineData(2.4f, 0, 0.2f, 0, "Ring", true)]    // past the fence
    [InlineData(2.6f, 0, -0.1f, 0, "Ring", false)]  // back from it
    [InlineData(2.5f, 0, 0, 0.1f, "Ring", false)]   // along it
    public void Solid_things_stop_only_what_comes_closer(float x, float z, float wayX, float wayZ, string layer, bool stops)
    {
        // The height of 7 makes no difference. Two radii of 0.5 need a distance of 1: from z = 0 a
        // way of 0.6 leaves 0.9 and is stopped, 0.4 leaves 1.1 and is not.
        Node other = new("other") { Position = new(0, 7, 1.5f), Layer = "Robots" };
        other.Add<Capsule>().Radius = 0.5f;
        Fence fence = new Node("ring") { Layer = "Ring" }.Add<Fence>();
        // Less the mover's radius this lets its centre go 2.5 out, so 2.4 + 0.2 is too far.
        fence.Reach = 3;
        Node mover = new("mover") { World = new(x, 0, z), Layer = "Robots" };
        mover.Add<Capsule>().Radius = 0.5f;

        Assert.Equal(stops, Space.Stops(mover, new(wayX, 0, wayZ), 0.5f, layer));
        // The mover stays on the layer that is asked about, and does not count as its own
        // obstacle.
        other.On = fence.Node.On = false;
        Assert.False(Space.Stops(mover, new(wayX, 0, wayZ), 0.5f, layer));
    }
}
