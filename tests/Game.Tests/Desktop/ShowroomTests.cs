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
        Showroom room = new(isSoftware: true);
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
            return room.Follow(null!, view, place, light, [shown], Step);
        }
    }

    static bool IsIn(Area part, Vector2 joint) => part.Holds(new(joint, joint)) && part.Size < 0.5f;
}
