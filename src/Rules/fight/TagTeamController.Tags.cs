namespace Clankdown.Rules;

/// <content>Tags: when they are allowed, and what happens then.</content>
public sealed partial class TagTeamController
{
    /// <summary>The player's robot that will come in as soon as possible; -1: none.</summary>
    public int pendingSwapIndex = -1;

    /// <summary>Whether the player has asked for a tag. The robot in the ring then begins no more blows, which would delay it.</summary>
    internal bool IsTagWaiting => pendingSwapIndex >= 0;

    /// <summary>A special rule: the player's team tags automatically, every so many seconds. 0: the player decides.</summary>
    public float auto_tag_time_sec => Terms.AutoTagSeconds;

    /// <summary>Game seconds since the last automatic tag.</summary>
    public float temp_tag_sec;

    public bool bAutoTagInTagOut => auto_tag_time_sec > 0;

    /// <summary>Whether this side has to wait before it may tag again (the tag cooldown), or may not tag at all.</summary>
    public bool IsSwapLocked(RobotType side) =>
        Team(side).IsLocked || (side == RobotType.PLAYER ? bAutoTagInTagOut : Buffs.KeepRivalsOut);

    /// <summary>The one after the robot in the ring, else the first that can fight, else the one in the ring.</summary>
    public int GetNextPlayerIndex()
    {
        int next = Players.Current < Players.Robots.Count - 1 ? Players.Current + 1 : 0;
        if (Players.Robots[next].IsAlive)
            return next;

        int any = Players.Robots.FindIndex(robot => robot.robotIndex != Players.Current && robot.IsAlive);
        return any >= 0 ? any : Players.Current;
    }

    /// <summary>Remembers whom the player wants to tag in. Only the first request counts.</summary>
    public void SetPendingSwapIndex(int index)
    {
        if (pendingSwapIndex < 0)
            pendingSwapIndex = index;
    }

    /// <summary>The tag: one robot leaves in this state and another one of its team comes in.</summary>
    public void SwapRobot(RobotType side, int index, eCharacterState leaving)
    {
        TagTeam team = Team(side);
        if (index == team.Current || team.Rivals.IsBeaten)
            return;

        if (side == RobotType.PLAYER)
        {
            pendingSwapIndex = -1;
            Input.Special = null;
        }
        Input.Drop();
        if (side == RobotType.PLAYER && team.InRing.IsAlive)
            Reporter.Count(Tally.Tags);
        RobotData fresh = team.Robots[index];
        SendOut(team.InRing, leaving);
        fresh.m_goParent.On = true;
        team.Enter(index);
        if (side == RobotType.PLAYER)
            Players.LockSeconds = GameCalculation.Instance.Number("tag_lock") + Terms.ExtraTagLock;
        else
            Opponents.LockSeconds = GameCalculation.Instance.Number("rival_tag_lock");
        Link();
        SendIn(fresh);

        View.Enter(Players.InRing, Opponents.InRing);
        SetState(GameState.GetIn_GetOut);
    }

    /// <summary>The player wants this robot in the ring: it comes in now, or as soon as a tag interrupts nothing.</summary>
    public TagAnswer AskForTag(int index)
    {
        if (!IsRunning && !IsTagging || !IsOnBench(index))
            return TagAnswer.Never;
        if (IsSwapLocked(RobotType.PLAYER))
            return TagAnswer.BenchIsShut;
        if (IsRunning && MayTagIn(index))
        {
            SwapRobot(RobotType.PLAYER, index, eCharacterState.GetOut);
            return TagAnswer.Now;
        }
        SetPendingSwapIndex(index);
        return TagAnswer.Soon;
    }

    /// <summary>Whether the player can ask for this robot: it is on the bench and can fight.</summary>
    bool IsOnBench(int index) =>
        index != Players.Current && Players.Robots[index].IsAlive && Players.InRing.IsAlive && !Opponents.IsBeaten;

    /// <summary>Whether a tag would interrupt nothing now.</summary>
    bool MayTagIn(int index) => IsOnBench(index) && Players.IsIdle && !QuickTime.IsActive;

    void StepTags()
    {
        if (bAutoTagInTagOut)
            TagAutomatically();
        else if (pendingSwapIndex >= 0 && !Players.IsLocked && MayTagIn(pendingSwapIndex))
            SwapRobot(RobotType.PLAYER, pendingSwapIndex, eCharacterState.GetOut);
    }

    void TagAutomatically()
    {
        temp_tag_sec += Clock.Game.Step;
        if (temp_tag_sec < auto_tag_time_sec || !MayTagIn(GetNextPlayerIndex()))
            return;

        SwapRobot(RobotType.PLAYER, GetNextPlayerIndex(), eCharacterState.GetOut);
        View.TagItself();
        temp_tag_sec = 0;
    }

    static void SendOut(RobotData old, eCharacterState leaving)
    {
        old.m_objCapsuleCollider.Enabled = false;
        old.m_acRobot.SetState(leaving, 0);
    }

    static void SendIn(RobotData fresh)
    {
        AnimationController robot = fresh.m_acRobot;
        robot.Marks.StepUp();
        fresh.m_objCapsuleCollider.Enabled = true;
        robot.SetState(eCharacterState.GetIn, 0);
        robot.EndTagSoon();
        robot.Footwork.Stand();
    }

    public enum TagAnswer
    {
        Never,
        BenchIsShut,
        Now,
        Soon,
    }
}
