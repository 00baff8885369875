namespace Clankdown.Rules;

/// <content>Who is in the ring: the first two robots, and then tags.</content>
public sealed partial class TagTeamController
{
    const float TagSeconds = 0.6f;      // until both robots may act again

    /// <summary>The player's robot that will come in as soon as possible; -1: none.</summary>
    public int pendingSwapIndex = -1;

    /// <summary>Whether the player has asked for a tag. The robot in the ring then begins no more blows, which would delay it.</summary>
    public bool IsTagWaiting => pendingSwapIndex >= 0;

    /// <summary>A special rule: the player's team tags automatically, every so many seconds. 0: the player decides.</summary>
    public float auto_tag_time_sec => Rules.GetValueOrDefault(SpecialRule.PlayerTagsEvery);

    /// <summary>Game seconds since the last automatic tag.</summary>
    public float temp_tag_sec;

    public bool bAutoTagInTagOut => auto_tag_time_sec > 0;

    /// <summary>Whether this side has to wait before it may tag again (the tag cooldown), or may not tag at all.</summary>
    public bool IsSwapLocked(RobotType side) =>
        Team(side).IsLocked || (side == RobotType.PLAYER ? bAutoTagInTagOut : Buffs.KeepRivalsOut);

    /// <summary>Builds both teams in the loaded arena, and puts the first two robots into the ring. Null if nobody is there to fight.</summary>
    public static TagTeamController? Begin(ChosenFight? chosen, Func<TagTeamController, FightView> show)
    {
        if (chosen is not { Players.Count: > 0, Rivals.Count: > 0 })
            return null;

        TagTeamController fight = new(chosen);
        fight.PutOneToSleep();
        fight.InitTeam(player: fight.Players.Robots.FindIndex(robot => robot.IsAlive), opponent: 0, show);
        return fight;
    }

    /// <summary>Puts the first two robots into the ring.</summary>
    /// <param name="show">Makes the display. Without one, the fight ends the same way.</param>
    public void InitTeam(int player, int opponent, Func<TagTeamController, FightView>? show = null)
    {
        (Players.Current, Opponents.Current) = (player, opponent);
        (AnimationController own, AnimationController rival) = (Players.Fighter, Opponents.Fighter);
        own.IsShown = rival.IsShown = true;
        Link();
        rival.Footwork.StandReady();
        own.Footwork.ResetHeight();
        rival.Footwork.ResetHeight();
        View = show?.Invoke(this) ?? View;
        Tell(own.News(RingMoment.Start));
    }

    /// <summary>Applies the special rule by which one robot of the player sleeps.</summary>
    void PutOneToSleep()
    {
        List<AnimationController> team = Players.Robots;
        if (team.Count > 1 && Rules.ContainsKey(SpecialRule.PlayerHasSleeper))
            team[FightChance.Random.Next(team.Count)].m_objHealthSystem.SetInitialHealth(0);
    }

    /// <summary>Prepares the two robots in the ring for each other.</summary>
    void Link()
    {
        (AnimationController player, AnimationController opponent) = (Players.Fighter, Opponents.Fighter);
        player.PrepareFor(opponent.robotConfiguration);
        opponent.PrepareFor(player.robotConfiguration);
    }

    /// <summary>The one after the robot in the ring, else the first that can fight, else the one in the ring.</summary>
    public int GetNextPlayerIndex()
    {
        int next = Players.Current < Players.Robots.Count - 1 ? Players.Current + 1 : 0;
        if (Players.Robots[next].IsAlive)
            return next;

        int any = Players.Robots.FindIndex(robot => robot.robotIndex != Players.Current && robot.IsAlive);
        return any >= 0 ? any : Players.Current;
    }

    /// <summary>The player wants this robot in the ring: it comes in now, or as soon as a tag interrupts nothing. Only the first request waits.</summary>
    public void SetPendingSwapIndex(int index)
    {
        if (IsRunning && CanTagNow(index))
            SwapRobot(RobotType.PLAYER, index, eCharacterState.GetOut);
        else if (!IsTagWaiting)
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
            team.LockSeconds = Balance.TagLock + Rules.GetValueOrDefault(SpecialRule.PlayerTagLock);
        }
        else
        {
            team.LockSeconds = Balance.RivalTagLock;
        }
        Input.Drop();
        AnimationController fresh = team.Robots[index];
        SendOut(team.Fighter, leaving);
        fresh.IsShown = true;
        team.Enter(index);
        Link();
        SendIn(fresh);
        SetState(GameState.GetIn_GetOut);
        _pulse.Call(EndTag, TagSeconds);
    }

    /// <summary>A robot leaves because it is knocked out: another one of its team comes in, unless the last rival is falling, too.</summary>
    internal void Replace(AnimationController beaten, eCharacterState leaving)
    {
        if (beaten.IsPlayers)
            SwapRobot(RobotType.PLAYER, IsTagWaiting ? pendingSwapIndex : GetNextPlayerIndex(), leaving);
        else if (Opponents.Reserve is { } healthiest)
            SwapRobot(RobotType.OPPONENT, healthiest.robotIndex, leaving);
    }

    /// <summary>Whether a robot of the player is on the bench and can fight, and nobody in the ring is being knocked out for good.</summary>
    public bool IsAvailable(int index) =>
        (IsRunning || IsTagging) && index != Players.Current && Players.Robots[index].IsAlive && Players.Fighter.IsAlive && !Opponents.IsBeaten;

    /// <summary>Whether the tag can happen now: it would interrupt nothing.</summary>
    bool CanTagNow(int index) => IsAvailable(index) && Players.IsFreeToTag && !QuickTime.IsActive;

    void StepTags()
    {
        if (bAutoTagInTagOut)
            TagAutomatically();
        else if (IsTagWaiting && !Players.IsLocked && CanTagNow(pendingSwapIndex))
            SwapRobot(RobotType.PLAYER, pendingSwapIndex, eCharacterState.GetOut);
    }

    void TagAutomatically()
    {
        temp_tag_sec += Clock.Game.Step;
        if (temp_tag_sec < auto_tag_time_sec || !CanTagNow(GetNextPlayerIndex()))
            return;

        SwapRobot(RobotType.PLAYER, GetNextPlayerIndex(), eCharacterState.GetOut);
        temp_tag_sec = 0;
    }

    void SendOut(AnimationController robot, eCharacterState leaving)
    {
        robot.SetState(leaving, 0);
        if (robot.IsAlive)
            Tell(robot.News(RingMoment.Tagged));
    }

    static void SendIn(AnimationController robot)
    {
        robot.Footwork.StepUp();
        robot.SetState(eCharacterState.GetIn, 0);
        robot.Footwork.ResetHeight();
    }

    void EndTag()
    {
        if (IsTagging)       // the match clock may have run out meanwhile
            Resume();
    }
}
