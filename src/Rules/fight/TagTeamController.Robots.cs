namespace Clankdown.Rules;

/// <content>What the robots in the ring ask their fight, and how it reacts to their reports.</content>
public sealed partial class TagTeamController
{
    const float RepeatedThirdSpecial = 0.25f;       // three cards that fill the meter must not win a fight

    /// <summary>What the player's buff adds to a blow or special that hits a rival. A rule may heal its team at each hit (lifesteal).</summary>
    public float ExtraDamage(AnimationController hurt, float damage, eDamageType type) => hurt.IsPlayers ? 0
        : damage * Buffs.DamageBonus(type) - (NextFight.Now.Rule(eGameModifiers.OPPONENT_TEAM_GAIN_HEALTH_ON_DAMAGE)?.param ?? 0);

    /// <summary>A robot is knocked out: it leaves in this state, and another one of its team comes in.</summary>
    internal void Replace(AnimationController beaten, eCharacterState leaving)
    {
        Reporter.CountOut(beaten);
        if (beaten.IsPlayers)
            SwapRobot(RobotType.PLAYER, pendingSwapIndex >= 0 ? pendingSwapIndex : GetNextPlayerIndex(), leaving);
        else if (Opponents.Reserve is { } healthiest)
            SwapRobot(RobotType.OPPONENT, healthiest.robotIndex, leaving);
    }

    /// <summary>The last robot of its team is knocked out: that team has lost the fight.</summary>
    internal void Lose(AnimationController beaten)
    {
        Reporter.CountOut(beaten);
        Decide(isWon: !beaten.IsPlayers);
    }

    /// <summary>A third special strikes this side. Returns the share of its damage that it deals: the first one in a fight deals more than later ones.</summary>
    internal float ShareOfThird(RobotType victims)
    {
        TagTeam team = Team(victims);
        bool isRepeated = team.KnowsThirdSpecial;
        team.KnowsThirdSpecial = true;
        return isRepeated && !(victims == RobotType.OPPONENT && Handicap.OnlySpecialsHurt) ? RepeatedThirdSpecial : 1;
    }

    /// <summary>A special has dealt its damage. The share is the player's result in its quick-time event, if it had one.</summary>
    internal void SettleSpecial(AnimationController attacker, float damage, float? share)
    {
        AnimationController defender = attacker.Rival;
        if (attacker.IsPlayers)
            Reporter.CountDamage(damage);
        else
            Reporter.CountWound(damage, share == null ? Wound.ThirdSpecial : Wound.Special);
        if (share != null)
            Skills.Tell(new(FightMoment.QuickTimeEnd, attacker, attacker.state));
        Skills.TellDamage(defender, damage);
        if (share is { } made)
            Reporter.EndQuickTime(made, isDefence: !attacker.IsPlayers);
        defender.m_objHealthSystem.SetDamageInflicted(ExtraDamage(defender, damage, eDamageType.special), eDamageType.special, bShowDamage: false);
    }

    /// <summary>A robot has entered a state that may trigger skills.</summary>
    internal void TellSkills(AnimationController robot)
    {
        eCharacterState state = robot.state;
        if (robot.BlowTaken.IsGuarded || state.IsCorpse() || state.IsGetOut())
            Skills.Tell(new(FightMoment.Deed, robot, state));
        else if (state.IsHitReaction() || state.IsSpecialReaction())
            Skills.Tell(new(FightMoment.Deed, robot.Rival, robot.Rival.state));
    }
}
