namespace Clankdown.Game;

/// <content>Who may tag, and when.</content>
public sealed partial class TagTeamController
{
    public bool IsSwapLocked(RobotType side) => false;
    public bool IsRobotAlive(RobotType side, int index) => IsAlive(Team(side)[index]);
    public void SetPendingSwapIndex(int index) { }
    public void SetSwapTime(RobotType side, float seconds) { }
}
