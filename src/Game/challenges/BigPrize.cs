using System.Numerics;

namespace Clankdown.Game;

/// <summary>Shows the robot that is the prize for a whole group of challenges, on a large card.</summary>
static class BigPrize
{
    const float Size = 1.5f;

    public static void Show(eRobotCardName robot, Node place)
    {
        BigRobotCardHandler card = CardMaker.BigRobotCard(RobotFace.Plain(robot) with { Level = null }, place);
        card.Untouchable();
        card.Node.Scale = new Vector3(Size);
    }
}
