namespace Clankdown.Rules;

/// <content>Tags: who may leave and come in, when, and how.</content>
public sealed partial class TagTeamController
{
    public const float PLAYER_SWAP_LOCK_SEC = 8.5f;
    public const float OPPONENT_SWAP_LOCK_SEC = 5;

    const float TagBlock = 0.5f;

    /// <summary>The player's robot that will come in as soon as possible; -1: none.</summary>
    public int pendingSwapIndex = -1;

    /// <summary>The one after the robot in the ring, else the first that can fight, else the one in the ring.</summary>
    public int GetNextPlayerIndex()
    {
        int next = _players.Current < _players.Robots.Count - 1 ? _players.Current + 1 : 0;
        if (_players.Robots[next].IsAlive)
            return next;

        int any = _players.Robots.FindIndex(robot => robot.robotIndex != _players.Current && robot.IsAlive);
        return any >= 0 ? any : _players.Current;
    }

    /// <summary>Remembers whom the player wants to tag in. Only the first request counts.</summary>
    public void SetPendingSwapIndex(int index)
    {
        if (pendingSwapIndex < 0)
            pendingSwapIndex = index;
    }

    /// <summary>Hides the robot that left the ring last.</summary>
    public void DisableRobot(RobotType side)
    {
        if (Team(side) is { Previous: >= 0 } team)
            team.Robots[team.Previous].m_goParent.On = false;
    }

    /// <summary>Whether the player can ask for this robot: it is on the bench and can fight.</summary>
    internal bool IsOnBench(int index) =>
        index != _players.Current && _players.Robots[index].IsAlive && _players.InRing.IsAlive && !_opponents.IsBeaten;

    /// <summary>Whether it could come in now.</summary>
    internal bool MayTagIn(int index) => IsOnBench(index) && !_players.IsLocked && !QTEventManager.Instance.IsActive;

    /// <summary>Replaces the robot in the ring, which cannot fight any more; it leaves in this state.</summary>
    internal void ReplaceKnockedOut(RobotType side, eCharacterState leaving)
    {
        if (side == RobotType.PLAYER)
            SwapRobot(side, pendingSwapIndex >= 0 ? pendingSwapIndex : GetNextPlayerIndex(), leaving);
        else if (_opponents.Reserve is { } healthiest)
            SwapRobot(side, healthiest.robotIndex, leaving);
    }

    /// <summary>The tag: one robot leaves in this state and another one of its team comes in.</summary>
    public void SwapRobot(RobotType side, int index, eCharacterState leaving)
    {
        TagTeam team = Team(side);
        if (index == team.Current)
            return;

        if (side == RobotType.PLAYER)
            pendingSwapIndex = -1;
        SwipeInputBuffer input = SwipeInputBuffer.Instance;
        input.ShouldRecordTap = true;
        input.ClearAndBlockAllInputs(TagBlock);
        if (team.Rivals.IsBeaten)
            return;

        if (side == RobotType.PLAYER && team.InRing.IsAlive)
            FightAnalysisData.Instance.Tags++;
        RobotData fresh = team.Robots[index];
        SendOut(team.InRing, leaving);
        fresh.m_goParent.On = true;
        team.Enter(index);
        if (side == RobotType.PLAYER)
            TakePlayersPlace(index, fresh.m_acRobot);
        else
            _opponents.Lock(OPPONENT_SWAP_LOCK_SEC);
        Link();
        SendIn(fresh);

        (RobotData player, RobotData opponent) = (_players.InRing, _opponents.InRing);
        PassiveSkills.Instance.Bind(player, opponent);
        PassiveSkills.Instance.Bind(opponent, player);
        View.Enter(player, opponent);
        View.Tag(side, index, team.LockSeconds);
        GameStateMachine.SetState(GameState.GetIn_GetOut);
        input.UnBlockInput();
    }

    static void SendOut(RobotData old, eCharacterState leaving)
    {
        if (!old.IsAlive)
            old.m_acRobot.m_objHealthSystem.ResetHealthToZero();
        old.m_objCapsuleCollider.Enabled = false;
        old.m_acRobot.rootMotionComputer.Enabled = false;
        old.m_acRobot.SetState(leaving, 0);
    }

    void TakePlayersPlace(int index, AnimationController fresh)
    {
        float longer = GameModifier.InForce(eGameModifiers.PLAYER_TEAM_INCREASE_TAG_INACTIVITY_TIME)?.param ?? 0;
        _players.Lock(PLAYER_SWAP_LOCK_SEC + longer);
        SwipeInputBuffer.Instance.Serve(fresh);
        SwapeBuffButtons(index);
    }

    void SendIn(RobotData fresh)
    {
        AnimationController robot = fresh.m_acRobot;
        robot.Marks.StepUp();
        robot.rootMotionComputer.Enabled = false;
        fresh.m_objCapsuleCollider.Enabled = true;
        robot.SetState(eCharacterState.GetIn, 0);
        robot.InvokeTimeScale();
        robot.SpecialScene.DropGuard();
        robot.m_objHealthSystem.ResetAffectedHealth();     // what it has lost, it lost earlier
        robot.Footwork.Stand(fresh.m_objRobotInfo.m_eRobotName);
    }

    void ForgetTags()
    {
        (bAutoTagInTagOut, pendingSwapIndex) = (false, -1);
        _players.Unlock();
        _opponents.Unlock();
    }

    void UpdateSwapLockTime()
    {
        if (!bAutoTagInTagOut && _players.CountLock())
            View.Unlock();
        _opponents.CountLock();
    }

    void SwapPendingRobot()
    {
        if (MayTagIn(pendingSwapIndex) && IsIdle(RobotType.PLAYER))
            SwapRobot(RobotType.PLAYER, pendingSwapIndex, eCharacterState.GetOut);
    }

    bool MayPlayerTag() => !QTEventManager.Instance.IsActive && _players.InRing.IsAlive && _players.HasRelief && !_opponents.IsBeaten;
}
