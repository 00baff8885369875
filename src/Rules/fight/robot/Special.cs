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

    /// <summary>Begins a special, for which everything has been checked: puts both robots on their marks and starts the clips. The third special hurts at once.</summary>
    public void Begin(eCharacterState special)
    {
        AnimationController rival = robot.Rival;
        robot.Footwork.ReturnHome();
        rival.Footwork.StandAhead(Nearness * robot.FramesOf(special).hitDist);
        robot.SetState(special);

        rival.m_objHealthSystem.m_fDamageTakenInSpMove = 0;
        bool isGuarded = special != SP3 && rival.m_objAIComponent?.WantsCover() == true;
        rival.ShareOfSpecial = isGuarded ? ThroughGuard : 1;
        rival.SetState(special.SpecialReaction());

        bool isKnown = special == SP3 && Hit.IsThirdSpecialKnown(rival);
        robot.Fight.Tell(robot.News(RingMoment.Landed) with { Outcome = isKnown ? BlowOutcome.ShruggedOff : BlowOutcome.Landed });
        if (special == SP3)
            Hurt(SP3, inputs: 0);
    }

    /// <param name="inputs">How much of its quick-time event the player has done.</param>
    internal void Hurt(eCharacterState special, float inputs)
    {
        AnimationController rival = robot.Rival;
        float damage = Hit.OfSpecial(robot, rival, special, inputs, robot.Fight.Skills.SpendOnSpecial(rival));
        rival.m_objHealthSystem.SetDamageInflicted(damage, eDamageType.special, bShowDamage: true);
        if (rival.IsPlayers)
            robot.Fight.Report.Wounds.Add(special == SP3 ? Wound.ThirdSpecial : Wound.Special, damage);
        if (special == SP3)
            rival.Team.HasTakenThirdSpecial = true;
    }

    /// <summary>Its clip is over: the fight goes on from the middle of the ring.</summary>
    public void End()
    {
        robot.Footwork.ReturnHome();
        robot.Rival.Footwork.StandReady();
    }
}
