/*
 * Stands a robot on a film set, starts a clip on it by its short name and checks 30 steps later
 * that the robot's own clip runs and its position is unchanged.
 */
using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tests;

public sealed class FilmTests : EngineTest
{
    [Fact]
    public void An_actor_stays_where_it_was_put_while_it_plays_a_clip()
    {
        ArtContent.Register();
        Vector3 place = new(2, 0, 1);
        Node actor = Game.Film.Stand(eRobotCardName.kawaii, place, Vector3.UnitZ, new Node("set"));
        Game.Film.Act(actor, "ease");
        Run(30);
        Assert.True(actor.Own<ClipPlayer>().IsPlaying("kawaii_ease"));
        Assert.Equal(place, actor.Position);
    }
}
