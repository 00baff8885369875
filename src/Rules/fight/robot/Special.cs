using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// A robot's special: both robots stand on fixed marks, each in a clip that was made for the other's.
/// The first two hurt when their quick-time event ends, the third as soon as it strikes.
/// </summary>
public sealed class Special(AnimationController robot)
{
    /// <summary>The share of a special's distance at which the rival is put.</summary>
    public const float Nearness = 0.95f;

    const float ThroughGuard = 0.7f;

    /// <summary>The share of the rival's special that gets through to this robot: less than 1 if it guards that. <see cref="Stage"/> sets it for each special.</summary>
    public float ShareTaken = 1;

    /// <summary>Whether the robot has the points for a special, and neither robot is knocked out.</summary>
    public bool IsPossible => robot.specialMeter.IsInSpecial && robot.IsAlive && robot.Rival.IsAlive;

    /// <summary>The robot uses a special, if it can now.</summary>
    public bool Try(eCharacterState special)
    {
        AnimationController rival = robot.Rival;
        bool begins = robot.Fight.IsRunning && !robot.Fight.QuickTime.IsActive && robot.bIsReadyToAct
            && IsPossible && (!rival.state.IsGetUp() || rival.bIsReadyToAct);
        if (begins)
            Begin(special);
        return begins;
    }

    /// <summary>Begins a special, for which everything has been checked.</summary>
    public void Begin(eCharacterState special)
    {
        Stage(special);
        Announce(special);
        if (robot.IsPlayers)
            robot.Fight.Reporter.CountSpecial(special.SpecialIndex());
    }

    /// <summary>The clip has reached its quick-time event, after which the special hurts.</summary>
    public void BeginQuickTime(string key, float seconds, float speed)
    {
        float[] damage = DamageOf(robot.state);
        robot.Fight.QuickTime.Begin(robot, key, seconds, speed, onEnd: () => Strike(damage));
        if (robot.IsPlayers && robot.Rival.Special.ShareTaken < 1)
            robot.Fight.View.Shield(robot.Rival, isUp: true);
    }

    public void End()
    {
        robot.Fight.View.EndSpecial(robot);
        robot.Footwork.ReturnHome();
        robot.Footwork.ResetRival();
        robot.Fight.View.Cut();
    }

    /// <summary>Puts both robots on their marks and starts the clips. The third special hurts at once.</summary>
    internal void Stage(eCharacterState special)
    {
        robot.Rival.m_objHealthSystem.m_fDamageTakenInSpMove = 0;
        robot.Footwork.ReturnHome();
        robot.Footwork.PutRivalAhead(Nearness * (robot.animInfoList[(int)special]?.hitDist ?? 0));
        robot.SetState(special, AnimationController.Blend);
        bool isGuarded = special != SP3 && robot.Rival.m_objAIComponent?.GuardsSpecial() == true;
        robot.Rival.Special.ShareTaken = isGuarded ? ThroughGuard : 1;
        robot.Rival.SetState(special.SpecialReaction(), AnimationController.Blend);
        robot.Fight.Tell(new Attack(robot, special, BlowOutcome.Landed, Reaction: robot.Rival.state));
        if (robot.Rival.state == SP3Reaction)
            StrikeThird();
        robot.Fight.View.BeginSpecial(robot, special);
    }

    /// <summary>The least and the most damage of one of the robot's specials. Inputs in its quick-time event decide between them.</summary>
    internal float[] DamageOf(eCharacterState special)
    {
        int index = special.SpecialIndex();
        return GameCalculation.Instance.GetSP_MinMaxDamage(robot.Power * robot.Fight.Terms.SpecialStrength, (eSpecialPowerType)index, robot.Card.m_objSpecialPower.GetDamageLevel(index));
    }

    void Announce(eCharacterState special)
    {
        string title = $"{robot.Card.m_strRobotName}_{special.Word()}_title";
        robot.Fight.View.Announce(robot, Texts.Of(title), Texts.Say($"sp_no_active_text|{special.SpecialIndex() + 1}"), isLast: false);
    }

    /// <summary>The quick-time event is over: the player's inputs have increased the damage of the own special, or reduced that of the rival's.</summary>
    void Strike(float[] range)
    {
        float inputs = robot.Fight.QuickTime.InputPercentage;
        float success = robot.IsPlayers ? inputs : 1 - inputs;
        float least = range[0], most = range[1];
        float damage = least + (most - least) * success;
        if (damage <= 0)
            return;

        damage *= robot.Rival.Special.ShareTaken * Limited(most) / most;        // a limit lowers the whole range, so that inputs still count
        robot.Fight.Skills.Tell(new(FightMoment.QuickTimeEnd, robot, robot.state));
        Deal(damage, Wound.Special);
        robot.Fight.Reporter.EndQuickTime(inputs, isDefence: !robot.IsPlayers);
    }

    void StrikeThird()
    {
        const float KnockOut = 2;       // times the health that is left: surely enough
        float damage = DamageOf(SP3)[0];
        if (damage <= 0)
            return;

        float share = ShareOfThird();
        RobotHealthSystem victim = robot.Rival.m_objHealthSystem;
        float dealt = robot.Fight.Terms.ThirdSpecialKnocksOut ? KnockOut * victim.CurrentHealth : Limited(damage * share);
        Deal(dealt, Wound.ThirdSpecial);
        if (share < 1)
            robot.Fight.View.Judge(robot, BlowOutcome.ShruggedOff);
    }

    /// <summary>The share of its damage that the third special deals: all of it to a team that it strikes for the first time in this fight.</summary>
    float ShareOfThird()
    {
        TagTeam victims = robot.Rival.Team;
        bool isRepeated = victims.HasTakenThirdSpecial;
        victims.HasTakenThirdSpecial = true;
        bool isOnlyWeapon = robot.IsPlayers && robot.Fight.Terms.OnlySpecialsHurt;
        return isRepeated && !isOnlyWeapon ? Balance.ThirdSpecialAgain : 1;
    }

    /// <summary>A rival's special has a limit. Guard, inputs and skills reduce it from there, or they would not help against the strongest ones.</summary>
    float Limited(float damage)
    {
        if (robot.IsPlayers)
            return damage;

        float most = Balance.RivalSpecialMost * robot.Rival.m_objHealthSystem.MaxHealth;
        return Math.Min(damage, most);
    }

    /// <param name="wound">What the player is told after a defeat, if it hits the player's robot.</param>
    void Deal(float damage, Wound wound)
    {
        float skills = robot.Fight.Skills.SpendOnSpecial(robot.Rival);
        float taken = Hit.OfSpecial(robot.Rival, damage, skills);
        robot.Rival.m_objHealthSystem.SetDamageInflicted(taken, eDamageType.special, bShowDamage: true);
        if (!robot.IsPlayers)
            robot.Fight.Reporter.CountWound(taken, wound);
    }
}
