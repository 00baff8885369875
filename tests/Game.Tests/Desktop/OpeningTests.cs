using System.Numerics;
using Clankdown.Art;
using Clankdown.Desktop.Picture;
using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class OpeningTests
{
    const float Step = 0.1f, Wide = 16 / 9f, Corner = 0.85f;

    [Fact]
    public void A_fight_opens_with_the_rival_then_the_player_s_robot_then_both_and_none_stands_beside_the_picture()
    {
        Fighter own = Waiting("jackhammer", -Corner), rival = Waiting("khan", Corner);
        Opening opening = new();
        Assert.Equal(Viewpoint.Fight, opening.Film(Viewpoint.Fight, [own, rival]));

        opening.Begin();
        List<string> shown = [];
        for (int step = 0; step < 50; step++, opening.Follow(isWaiting: true, Step))
        {
            IReadOnlyList<Fighter> seen = opening.Seen([own, rival]);
            View view = opening.Film(Viewpoint.Fight, [own, rival]).View(Wide);
            Assert.All(seen, robot =>
            {
                Vector2 waist = view.OnScreen(robot.Joint(Rig.Pelvis));
                Assert.InRange(waist.X, 0, 1f);
                Assert.InRange(waist.Y, 0, 1f);
            });
            shown.Add(string.Join(" and ", seen.Select(robot => robot == own ? "own" : "rival")));
        }
        Assert.Equal(["rival", "own", "own and rival"], shown.Distinct());
        Assert.Equal(Viewpoint.Fight, opening.Film(Viewpoint.Fight, [own, rival]));
    }

    static Fighter Waiting(string robot, float place)
    {
        Fighter fighter = new(Cast.Dummy(robot), Cast.Moves(robot)["stance"], Post.InLine(place, facesLeft: place > 0));
        fighter.Step(1);
        return fighter;
    }
}
