namespace Clankdown.Game;

/// <content>The names by which the rest of the game asks for either team, and for what a robot does.</content>
public sealed partial class TagTeamController
{
    public List<RobotData> m_objPlayerRobots => _players.Robots;
    public List<RobotData> m_objOpponentRobots => _opponents.Robots;
    public ref int currentPlayerIndex => ref _players.Current;
    public ref int currentOpponenetIndex => ref _opponents.Current;
    public ref int previousPlayerIndex => ref _players.Previous;
    public ref int previousOppenentIndex => ref _opponents.Previous;
    public ref float playerSwapLockTime => ref _players.LockSeconds;
    public ref float opponentSwapLockTime => ref _opponents.LockSeconds;
    public ref double playerPrevSwapTime => ref _players.LockCountedAt;
    public ref double opponentPrevSwapTime => ref _opponents.LockCountedAt;

    public List<RobotData> GetPlayerList() => _players.Robots;
    public List<RobotData> GetOpponentList() => _opponents.Robots;
    public int GetCurrentPlayerIndex() => _players.Current;
    public int GetCurrentOpponentIndex() => _opponents.Current;
    public int GetPrevPlayerIndex() => _players.Previous;
    public int GetPrevOpponentIndex() => _opponents.Previous;
    public RobotData GetPlayer(int index) => _players.Robots[index];
    public RobotData GetOpponent(int index) => _opponents.Robots[index];
    public RobotData GetCurrentPlayer() => _players.InRing;
    public RobotData GetCurrentOpponent() => _opponents.InRing;
    public RobotData? GetRobotData(RobotType side, int index) => Team(side).Robots.ElementAtOrDefault(index);

    public bool IsRobotAlive(RobotType side, int index) => Team(side).Robots[index].IsAlive;
    public bool CanSwap(RobotType side) => Team(side).HasRelief;
    public bool AreAllDead(RobotType side) => Team(side).IsBeaten;
    public bool IsSwapLocked(RobotType side) => Team(side).IsLocked || side == RobotType.OPPONENT && HasBuffs && BuffSystem.Instance.KeepRivalsOut;
    public void SetSwapTime(RobotType side, float seconds) => Team(side).Lock(seconds);

    public bool IsThisReaction(eCharacterState state) => state.IsHitReaction() || state.IsSpecialReaction();
    public bool IsThisAction(eCharacterState state) => state.IsBlow();
    public bool IsThisSpecial(eCharacterState state) => state.IsSpecial() || state.IsFailedSpecial() || state.IsSpecialReaction();
    public bool IsThisHp(eCharacterState state) => state.IsHeavy();
}
