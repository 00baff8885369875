using System.Numerics;
using Clankdown.Art;
using Clankdown.Desktop.Picture;

namespace Clankdown.Tests;

public sealed class MirrorImageTests
{
    const float Surface = 0.5f, Cut = -0.07f;

    static readonly View Camera = Viewpoint.Fight.View(16 / 9f);

    [Theory]
    [InlineData(0.3f, 1.5f, -2, true)]
    [InlineData(-4, 9, -60, true)]
    [InlineData(1, 0.45f, 0, true)]         // feet that stand a little lower leave no gap
    [InlineData(1, 0.3f, 0, false)]
    [InlineData(-4, -2, -60, false)]
    public void A_mirror_shows_what_is_above_it_upside_down(float x, float y, float z, bool isSeen)
    {
        Vector4 seen = Vector4.Transform(new Vector4(x, y, z, 1), MirrorImage.See(Camera.ViewProj, Surface, Cut));
        Assert.Equal(isSeen, seen.Z > -seen.W && seen.Z < seen.W);
        Vector2 place = Camera.OnScreen(new(x, 2 * Surface - y, z)), shown = new Vector2(seen.X, seen.Y) / (seen.W * 2) + new Vector2(0.5f);
        Assert.InRange(Vector2.Distance(place, shown), 0, 1e-4f);
    }
}
