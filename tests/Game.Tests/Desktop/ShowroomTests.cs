using System.Numerics;
using Clankdown.Art;
using Clankdown.Desktop.Picture;
using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class ShowroomTests
{
    const float Step = 1 / 30f;

    /// <summary>Where the processor draws, the place behind a robot that hardly moves would cost more than the robot.</summary>
    [Fact]
    public void While_a_robot_is_looked_at_two_pictures_of_three_only_show_what_moves()
    {
        Fighter shown = new(Cast.Dummy("khan"), Cast.Moves("khan")["stance"], Post.InLine(0, facesLeft: false));
        Arena place = ArenaReader.Load(Cast.Folder, "garage_arena");
        LightKey light = place.Light(0);
        FightEffects effects = new(EffectBook.Of(Cast.Folder));
        Showroom room = new(DrawingLimits.Of("llvmpipe"));
        shown.Step(1);                                  // what hangs on it comes to rest
        View near = Viewpoint.Fight.View(16 / 9f), aside = (Viewpoint.Fight with { Fov = 31 }).View(16 / 9f);
        Assert.Null(Follow(near));
        Assert.Null(Follow(near));                      // it has not seen joints before
        Assert.Equal(0, room.Rest);
        bool[] parts = [.. Enumerable.Range(0, 6).Select(_ => Follow(near) is { } part && Enumerable.Range(0, Rig.Count).All(bone => IsIn(part, near.OnScreen(shown.Joint(bone)))))];
        Assert.Equal([true, true, false, true, true, false], parts);
        Assert.InRange(room.Rest, 0.001, 0.05);
        Assert.Null(Follow(aside));

        Assert.NotNull(Follow(aside));
        room.End();
        Assert.Equal(0, room.Rest);
        Assert.Null(Follow(aside));

        Area? Follow(View view)
        {
            shown.Step(Step);
            return room.Follow(null!, new(view, place, light, [shown], effects), Step);
        }
    }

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

    static bool IsIn(Area part, Vector2 joint) => part.Holds(new(joint, joint)) && part.Size < 0.5f;
}
