using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>How a robot takes the rival's blows: chooses its reaction, which is a state like any other.</summary>
sealed class BlowTaken(AnimationController robot)
{
    const float CounterSeconds = 0.5f;

    /// <summary>The blow to which the robot's state is the answer; null if none has led there.</summary>
    public Hit? Now;

    /// <summary>Whether that blow has met a guard.</summary>
    public bool IsGuarded => Now != null && robot.state.IsGuardedHit();

    /// <summary>The rival strikes. Null if that does not move the robot now. A shield also blocks the player's input for a moment.</summary>
    public Hit? Take()
    {
        if (robot.state == CounterBlock)
            robot.Fight.Input.Close(CounterSeconds);
        eCharacterState reaction = PrepareReaction(robot.Rival.Row, robot.state);
        if (reaction == None || reaction.IsReaction() && !robot.IsReadyToReactState())
            return null;

        Hit hit = Hit.OfBlow(robot, reaction);
        return robot.SetState(reaction, AnimationController.Blend, hit) ? hit : null;
    }

    /// <summary>The robot has entered its reaction, and loses the health now.</summary>
    public void Settle()
    {
        if (Now is not { } hit)
            return;

        robot.m_objHealthSystem.SetDamageInflicted(hit.Damage, eDamageType.lp_hp, bShowDamage: true);
        if (!robot.IsPlayers)
            robot.Fight.Reporter.CountDamage(hit.Damage);
    }

    /// <summary>The attacker's frame data name the reaction; it gets the distance that the robot slides and its duration.</summary>
    public eCharacterState PrepareReaction(AnimationInfo blow, eCharacterState during)
    {
        if (during.IsTagging())
            return None;

        return during switch
        {
            UpperBlock or UpperBlockReaction =>
                robot.Prepare(blow.opponentBlockReactionState, blow.blockReactionPushBackDistance, blow.opponentBlockReactionStateAnimOver),
            CounterBlock => robot.Prepare(blow.oppoentCounterBlockReactionState, blow.blockReactionPushBackDistance, null),
            _ => robot.Prepare(blow.opponentReactionState, blow.pushBackDistance, blow.opponentReactionStateAnimOver),
        };
    }
}
