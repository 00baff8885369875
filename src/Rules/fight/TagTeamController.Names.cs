namespace Clankdown.Rules;

/// <content>Properties and methods by which the rest of the game asks for either team.</content>
public sealed partial class TagTeamController
{
    public List<RobotData> m_objPlayerRobots => _players.Robots;
    public List<RobotData> m_objOpponentRobots => _opponents.Robots;
    public ref int currentPlayerIndex => ref _players.Current;
    public ref int currentOpponenetIndex => ref _opponents.Current;
    public ref int previousPlayerIndex => ref _players.Previous;

    public int GetCurrentPlayerIndex() => _players.Current;
    public RobotData GetPlayer(int index) => _players.Robots[index];
    public RobotData GetCurrentPlayer() => _players.InRing;
    public RobotData GetCurrentOpponent() => _opponents.InRing;
    public RobotData? GetRobotData(RobotType side, int index) => Team(side).Robots.ElementAtOrDefault(index);
    public bool CanSwap(RobotType side) => Team(side).HasRelief;
    public int CountBeaten(RobotType side) => Team(side).CountBeaten();
    public float HealthOf(RobotType side) => Team(side).Health;
    public bool IsIdle(RobotType side) => Team(side).IsIdle;
    public bool IsSwapLocked(RobotType side) =>
        Team(side).IsLocked || (side == RobotType.OPPONENT && HasBuffs && BuffSystem.Instance.KeepRivalsOut);

    public bool IsThisReaction(eCharacterState state) => state.IsHitReaction() || state.IsSpecialReaction();
}
