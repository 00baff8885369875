namespace Clankdown.Rules;

/// <summary>The two sides of a fight have two names each: the teams call them <see cref="RobotType"/>, a robot in the ring <see cref="ePlayerType"/>.</summary>
static class Sides
{
    public static RobotType Side(this ePlayerType robot) => (RobotType)robot;

    public static ePlayerType InRing(this RobotType side) => (ePlayerType)side;
}
