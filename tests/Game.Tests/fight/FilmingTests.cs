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
            farthest = Math.Max(farthest, MathF.Abs(Camera().ToScreen(Rival.Node.Search("Robot Head")!.World).X));
            return Rival.state == eCharacterState.Stance;
        });
        Assert.InRange(farthest, 0, width / 2);
    }

    static Camera Camera() => Node.Named("Game Camera")!.Get<Camera>()!;
}
