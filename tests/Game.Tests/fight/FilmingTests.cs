using System.Numerics;

namespace Clankdown.Tests;

/// <summary>What the camera of the fight has in view.</summary>
public sealed class FilmingTests : ArenaTest
{
    [Theory]
    [InlineData(1280)]
    [InlineData(960)]
    public void A_robot_knocked_to_the_floor_stays_in_view(int width)
    {
        Host.Window = new(width, 720);
        Fight();
        Player.SetState(eCharacterState.HP3, 0);
        Until(() => Rival.state == eCharacterState.FallBackReaction);
        float farthest = 0;
        Until(() =>
        {
            farthest = Math.Max(farthest, MathF.Abs(Camera().ToScreen(Rival.Node["Robot Head"].World).X));
            return Rival.state == eCharacterState.Stance;
        });
        Assert.InRange(farthest, 0, width / 2);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, -1)]
    [InlineData(-3, 1)]
    public void A_last_fall_near_a_border_is_filmed_from_the_middle_of_the_ring(float metres, int side)
    {
        const float Aside = 2.4f;       // metres
        Fight(new TrialFight { Players = ["bubbles"], Opponents = ["kawaii"] });
        Player.Node.World += new Vector3(metres, 0, 0);
        Rival.Node.World += new Vector3(metres, 0, 0);
        Run(60);
        Rival.m_objHealthSystem.CurrentHealth = 1;
        Player.SetState(eCharacterState.HP1, 0);
        Until(() => Rival.state.IsCorpse());
        Assert.Equal(side, MathF.Round((Camera().Node.World.X - (Player.Node.World.X + Rival.Node.World.X) / 2) / Aside));
    }

    static Camera Camera() => Shown("Game Camera").Own<Camera>();
}
