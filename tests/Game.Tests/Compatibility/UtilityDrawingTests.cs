using System.Numerics;
using Clankdown.Compatibility;
using Clankdown.Desktop.Interface;

namespace Clankdown.Tests;

public sealed class UtilityDrawingTests : EngineTest
{
    [Fact]
    public void What_is_drawn_on_the_screen_lasts_for_one_picture_and_shows_the_part_that_was_asked_for()
    {
        using InterfaceView view = new(App, isDry: true);
        Camera camera = new Node("eye").Add<Camera>();
        Utility.DrawScreenLine(camera, new(-100, 0), new(100, 50));
        Utility.DrawTexture(new(20, 20, 200, 220), "jackhammer", new(50, 0, 100, 110));
        view.Draw(1280, 720);
        Assert.Equal(2, view.Quads);
        Sprite picture = App.Top.All<Sprite>().Single(sprite => sprite.Name == "jackhammer");
        Assert.Equal(new Vector2(400, 440), picture.Size);                                  // twice as large, so that half of it fills its place
        Assert.Equal(new Vector3(-520, 120, 0), picture.Node.World);                        // its upper edge lies on that of its place

        Run(1);
        view.Draw(1280, 720);
        Assert.Equal(0, view.Quads);
    }
}
