using System.Numerics;
using Clankdown.Art;
using Clankdown.Desktop.Picture;
using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class SceneViewTests
{
    /// <summary>What would hide a robot grows thin: the interface has to know where it is.</summary>
    [Fact]
    public void All_of_a_robot_lies_in_its_box_and_little_else()
    {
        using HeadlessHost host = new();
        using App app = new(host);
        Fighter shown = new(Cast.Dummy("khan"), Cast.Moves("khan")["stance"], Post.InLine(0, facesLeft: false));
        shown.Step(1);
        View view = Viewpoint.Fight.View(16 / 9f);
        (Vector2 low, Vector2 high) = SceneView.BoxOf(shown, view, 16 / 9f);
        Vector2[] joints = [.. Enumerable.Range(0, Rig.Count).Select(bone => (view.OnScreen(shown.Joint(bone)) - new Vector2(0.5f)) * new Vector2(Screen.Height * 16 / 9, Screen.Height))];
        Assert.All(joints, joint => Assert.Equal(joint, Vector2.Clamp(joint, low, high)));
        Assert.InRange((high - low).Y, 200, 400);
    }
}
