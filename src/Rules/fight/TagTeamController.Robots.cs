namespace Clankdown.Rules;

/// <content>What the robots in the ring ask their fight, and how it reacts to their reports.</content>
public sealed partial class TagTeamController : IFight
{
    const float RepeatedThirdSpecial = 0.25f;       // three cards that fill the meter must not win a fight

    public int GetCurrentPlayerIndex() => Players.Current;

    /// <summary>Whether somebody on the bench of this side can still fight.</summary>
    public bool CanSwap(RobotType side) => Team(side).HasRelief;

    AnimationController IFight.RivalOf(RobotType side) => Team(side).Rivals.InRing.m_acRobot;

    int IFight.CountBeaten(RobotType side) => Team(side).CountBeaten();

    float IFight.SafeDistance => m_autoAlignManager.m_minDistanceFactor;

    /// <summary>The player's buff hurts a rival more, and a rule may heal its team at each hit (lifesteal).</summary>
    public float ExtraDamage(AnimationController hurt, float damage, eDamageType type) => hurt.IsPlayers ? 0
        : damage * (BuffSystem.Instance.GetActiveBuff()?.DamageBonus(type) ?? 0)
            - (GameModifier.InForce(eGameModifiers.OPPONENT_TEAM_GAIN_HEALTH_ON_DAMAGE)?.param ?? 0);

    bool IFight.IsTagWaiting => pendingSwapIndex >= 0;

    void IFight.Replace(AnimationController beaten, eCharacterState leaving)
    {
        _reporter.CountOut(beaten);
        if (beaten.IsPlayers)
            SwapRobot(RobotType.PLAYER, pendingSwapIndex >= 0 ? pendingSwapIndex : GetNextPlayerIndex(), leaving);
        else if (Opponents.Reserve is { } healthiest)
            SwapRobot(RobotType.OPPONENT, healthiest.robotIndex, leaving);
    }

    void IFight.Lose(AnimationController beaten)
    {
        _reporter.CountOut(beaten);
        Decide(isWon: !beaten.IsPlayers);
    }

    void IFight.Hide(RobotType side)
    {
        if (Team(side) is { Previous: >= 0 } team)
            team.Robots[team.Previous].m_goParent.On = false;
    }

    void IFight.CountSpecial(int number) => _reporter.CountSpecial(number);

    float IFight.ShareOfThird(RobotType victims)
    {
        TagTeam team = Team(victims);
        bool isRepeated = team.KnowsThirdSpecial;
        team.KnowsThirdSpecial = true;
        return isRepeated && !(victims == RobotType.OPPONENT && Handicap.OnlySpecialsHurt) ? RepeatedThirdSpecial : 1;
    }

    void IFight.SettleSpecial(AnimationController attacker, float damage, float? share)
    {
        AnimationController defender = attacker.Rival;
        if (attacker.IsPlayers)
            StatsData.Instance.IncrementPlayerDamageDone(Players.Current, damage);
        if (share != null)
            PassiveSkills.Instance.OnHitSetState(attacker, attacker.state, afterEvent: true);
        PassiveSkills.Instance.ProcessSPDamage(attacker, damage);
        if (share is { } made)
            _reporter.EndQuickTime(made, isDefence: !attacker.IsPlayers);
        defender.m_objHealthSystem.SetDamageInflicted(ExtraDamage(defender, damage, eDamageType.special), eDamageType.special, bShowDamage: false);
    }

    void IFight.TellSkills(AnimationController robot)
    {
        PassiveSkills skills = PassiveSkills.Instance;
        eCharacterState state = robot.state;
        if (robot.BlowTaken.IsGuarded || state.IsCorpse() || state.IsGetOut())
            skills.OnHitSetState(robot, state, afterEvent: false);
        else if (state.IsHitReaction() || state.IsSpecialReaction())
            skills.OnHitSetState(robot.Rival, robot.Rival.state, afterEvent: false);
    }

    void IFight.TellQuests(AnimationController robot) => _reporter.Follow(robot);
}
