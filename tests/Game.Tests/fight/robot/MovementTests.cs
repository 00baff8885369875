using System.Numerics;

namespace Clankdown.Tests;

public sealed class MovementTests : FightTest
{
    [Theory]
    [InlineData(1, true)]
    [InlineData(0.15f, false)]      // not worth the way
    public void After_two_seconds_too_far_off_a_robot_dashes_back_into_reach(float excess, bool dashes)
    {
        Fight();
        Teams.m_autoAlignManager.m_alignTimer = 2;
        Player.Node.World -= Player.Node.Forward * excess;
        if (!dashes)
        {
            Run(300);
            Assert.Equal(eCharacterState.Stance, Player.state);
            return;
        }
        Assert.InRange(Until(() => Player.state == eCharacterState.DashForward), 117, 123);
        Until(() => Player.state == eCharacterState.Stance);
        Assert.Equal(Player.Footwork.SafeDistance, Distance, 0.11f);       // but for the last step of the dash
    }

    [Fact]
    public void A_dash_ends_before_the_rival()
    {
        Fight();
        Player.Node.World -= Player.Node.Forward;
        Player.animInfoList[(int)eCharacterState.DashForward]!.dashBackDistance = -3;
        Player.SetState(eCharacterState.DashForward, 0);
        Until(() => Player.state == eCharacterState.Stance, atMost: 12);
        Assert.InRange(Distance, 1.6f, 1.95f);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(39, true)]
    [InlineData(45, false)]
    public void A_blow_lands_only_ahead(float degrees, bool lands)
    {
        Fight();
        Player.SetState(eCharacterState.LP1, 0);
        Player.Node.WorldRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(degrees)) * Player.Node.WorldRotation;
        Run(15);
        Assert.Equal(lands, Rival.state.IsHitReaction());
    }

    [Fact]
    public void A_robot_hit_at_the_ring_stays_and_the_attacker_slides_back()
    {
        Fight();
        Vector3 way = Player.Node.Forward * (5.17f - Rival.Node.World.X);       // the rival touches the ring
        Player.Node.World += way;
        Rival.Node.World += way;
        (float attacker, float hit) = (Player.Node.World.X, Rival.Node.World.X);
        Player.SetState(eCharacterState.HP1, 0);
        Until(() => Rival.state.IsHitReaction());
        Run(12);
        Assert.Equal(hit, Rival.Node.World.X, 0.02f);
        Assert.Equal(Player.animInfoList[(int)eCharacterState.HP1]!.pushBackDistance, attacker - Player.Node.World.X, 0.03f);
    }

    [Fact]
    public void A_robot_that_tags_in_at_the_ring_gets_room_behind_it()
    {
        Fight("bubbles kawaii", "bubbles");
        Player.Node.World -= Player.Node.Forward * 4.3f;
        Rival.Node.World -= Player.Node.Forward * 4.3f;
        Teams.SwapRobot(RobotType.PLAYER, 1, eCharacterState.GetOut);
        float apart = Player.Footwork.SafeDistance;
        Assert.InRange(Player.Node.World.X, -4.5f, -3);
        Assert.Equal(apart,
            Vector2.Distance(new(Player.Node.World.X, Player.Node.World.Z), new(Rival.Node.World.X, Rival.Node.World.Z)), 0.01f);
    }
}
