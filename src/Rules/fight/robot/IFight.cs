namespace Clankdown.Rules;

/// <summary>The fight that a robot is in, as far as the robot knows it: what it asks there, and what it tells.</summary>
interface IFight
{
    /// <summary>Whether both teams stand ready.</summary>
    bool IsReady { get; }

    /// <summary>How close two robots come on their own feet.</summary>
    float SafeDistance { get; }

    /// <summary>The place of the player's robot in the ring.</summary>
    int GetCurrentPlayerIndex();

    /// <summary>Whether somebody on the bench of this side can still fight.</summary>
    bool CanSwap(RobotType side);

    /// <summary>Whether this side has to wait before it may tag again.</summary>
    bool IsSwapLocked(RobotType side);

    /// <summary>The player has called another robot: the one in the ring begins nothing more that would keep it there.</summary>
    bool IsTagWaiting { get; }

    /// <summary>Lets one robot leave in this state and another one of its team come in.</summary>
    void SwapRobot(RobotType side, int index, eCharacterState leaving);

    /// <summary>Hides the robot that left the ring last.</summary>
    void DisableRobot(RobotType side);

    /// <summary>Rewrites what a robot without health is about to do; false refuses it.</summary>
    bool Allows(AnimationController beaten, ref eCharacterState next);

    /// <summary>A blow has hurt a robot: rules and buffs may add to it.</summary>
    void AddExtras(AnimationController hurt, float damage, eDamageType type);

    /// <summary>The player's robot begins a special, counted from 1.</summary>
    void CountSpecial(int number);

    /// <summary>A special has done its damage, from which more follows. A share tells what the player has made of its event, if it had one.</summary>
    void SettleSpecial(AnimationController attacker, float damage, float? share);

    /// <summary>A robot has entered a state that may set off skills.</summary>
    void TellSkills(AnimationController robot);

    /// <summary>The same, for tasks that ask for it.</summary>
    void TellQuests(AnimationController robot);
}
