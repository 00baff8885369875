namespace Clankdown.Rules;

/// <summary>The fight, as a robot in it sees it.</summary>
interface IFight
{
    /// <summary>The minimum distance between two robots.</summary>
    float SafeDistance { get; }

    /// <summary>The index of the player's robot in the ring.</summary>
    int GetCurrentPlayerIndex();

    /// <summary>The robot in the ring that this side faces.</summary>
    AnimationController RivalOf(RobotType side);

    /// <summary>Whether somebody on the bench of this side can still fight.</summary>
    bool CanSwap(RobotType side);

    /// <summary>How many robots of this side are out of the fight.</summary>
    int CountBeaten(RobotType side);

    /// <summary>Whether the player has asked for a tag. The robot in the ring then begins no more blows, which would delay it.</summary>
    bool IsTagWaiting { get; }

    /// <summary>Hides the robot that left the ring last.</summary>
    void Hide(RobotType side);

    /// <summary>A robot is knocked out: it leaves in this state, and another one of its team comes in.</summary>
    void Replace(AnimationController beaten, eCharacterState leaving);

    /// <summary>The last robot of its team is knocked out: that team has lost the fight.</summary>
    void Lose(AnimationController beaten);

    /// <summary>What buffs and rules add to the damage of a blow or special that hits this robot; below 0 they heal it.</summary>
    float ExtraDamage(AnimationController hurt, float damage, eDamageType type);

    /// <summary>The player's robot begins a special, counted from 1.</summary>
    void CountSpecial(int number);

    /// <summary>A third special strikes this side. Returns the share of its damage that it deals: the first one in a fight deals more than later ones.</summary>
    float ShareOfThird(RobotType victims);

    /// <summary>A special has dealt its damage. The share is the player's result in its quick-time event, if it had one.</summary>
    void SettleSpecial(AnimationController attacker, float damage, float? share);

    /// <summary>A robot has entered a state that may trigger skills.</summary>
    void TellSkills(AnimationController robot);

    /// <summary>The same, for tasks that ask for it.</summary>
    void TellQuests(AnimationController robot);
}
