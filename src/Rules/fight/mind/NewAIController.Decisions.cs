using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>How it decides (the choices of a utility AI, drawn from weighted tables).</content>
public sealed partial class NewAIController
{
    const float GatherSeconds = 0.25f;
    const float SpecialBreath = 20;     // between two specials of the same team

    static readonly float[] SpecialBlockFactors = [0.9f, 0.8f, 0.7f, 0.6f, 0.5f];
    static readonly eCharacterState[] SpecialMoves = [SP1, SP2, SP3];
    static readonly eCharacterState[] InstantAttackMoves = [CounterBlock, UpperBlock, SP1, Stance];

    /// <summary>Rows of the main tables, one for each smart level.</summary>
    enum Situation
    {
        Attacked = 10,
        SpecialDue = 15,
        AttackedFromAfar = 20,
        RivalGuards = 25,
        Quiet = 30,

        /// <summary>Row offset while its meter holds a special.</summary>
        WithSpecial = 35,
    }

    /// <summary>What it does of its own accord. A robot that was struck, gets up or comes in does not come here first, but to <see cref="DrawAnswer"/>.</summary>
    void Decide()
    {
        switch (DrawChoice())
        {
            case eMajorChoice.LP:
                Attack(isHeavy: false);
                break;
            case eMajorChoice.HP:
                Attack(isHeavy: true);
                break;
            case eMajorChoice.CounterBlock:
                Counter();
                break;
            case eMajorChoice.SpecialMove:
                UseSpecial();
                break;
            case eMajorChoice.Block when !IsSurprised:
                Block();
                break;
            case eMajorChoice.DashForward:
                Enter(DashForward);
                break;
            case eMajorChoice.Idle:
                holdTime = Between(settings.IdleHoldMinMax);
                Enter(Stance);
                break;
        }
    }

    eMajorChoice DrawChoice()
    {
        int draw = Weights.Draw();
        if (draw == 0)
            return eMajorChoice.Idle;

        float[][] likings = IsAggressive() ? settings.AggressiveProbabilities : settings.DefensiveProbabilities;
        int choice = Weights.Column(likings[(int)Judge() + smartLevel], draw);
        return choice < 0 ? eMajorChoice.LP : (eMajorChoice)choice;         // the weights are below 100 per cent: better strike than only stand there
    }

    Situation Judge()
    {
        AnimationController rival = oppAnimController;
        if (rival.state.IsSpecial() && _specialAlert.IsOn)
            return Situation.SpecialDue;

        Situation seen = bOpponentAttacking && (rival.state.IsLight() || rival.state.IsHeavy() && rival.IsAttackAbleToHit) ? Situation.Attacked
            : bOpponentAttacking && rival.state.IsHeavy() ? Situation.AttackedFromAfar
            : !bOpponentAttacking && rival.state.IsGuard() ? Situation.RivalGuards
            : Situation.Quiet;
        return seen + (myAnimController.specialMeter.IsInSpecial ? (int)Situation.WithSpecial : 0);
    }

    /// <summary>The two mixed characters change over only when hardly any health is left.</summary>
    bool IsAggressive() => m_eRobotBehavior switch
    {
        eRobotBehavior.Agg => true,
        eRobotBehavior.Def => false,
        eRobotBehavior.AggDef => HasHealth,
        _ => !HasHealth,
    };

    bool HasHealth => myAnimController.m_objHealthSystem.m_fCurrentHealth >= RobotHealthSystem.DeadBelow;

    /// <summary>Begins a combo; its other moves follow as soon as the robot may act. A light first blow is too quick to be seen, so the robot announces it.</summary>
    void Attack(bool isHeavy)
    {
        if (_reeling > LongestReeling)
            return;

        float[] combos = settings.AttackChoicesLP_HP_HPFar[smartLevel + (isHeavy ? NewAISettings.MAX_SMART_LEVEL : 0)];
        if (!DrawCombo(combos))
            return;

        if (m_CachedMoveList[0].IsHeavy())      // now and then the draw for a heavy combo picks a light one
            Begin();
        else
            Gather();
    }

    void Gather()
    {
        Enter(Stance);
        (_hasGathered, timeSinceLastUpdate, holdTime) = (true, 0, GatherSeconds);
    }

    /// <summary>Enters the first move of the combo that it has drawn.</summary>
    void Begin()
    {
        eCharacterState first = m_CachedMoveList[0];
        m_CachedMoveList.RemoveAt(0);
        Enter(first);
    }

    /// <summary>Never directly behind a blow or a fall, which nobody could guard, nor soon after the team's last one.</summary>
    bool CanUseSpecial => !QTEventManager.Instance.IsActive && myAnimController.specialMeter.IsInSpecial && _free > Chance && Player.SinceSpecial >= SpecialBreath;

    /// <summary>True if it uses one: often it saves them.</summary>
    bool UseSpecial()
    {
        if (!CanUseSpecial)
            return false;

        SpecialPowerMeter meter = myAnimController.specialMeter;
        bool wasTaggedIn = AITaggingController.IsSpecialPending;
        int row = ((int)meter.sp_level / (int)SpecialPowerMeter.SP_LEVEL.LEVEL_1 - 1) * NewAISettings.MAX_SMART_LEVEL + smartLevel;
        int special = Weights.Column((wasTaggedIn ? settings.SpecialsAfterTag : settings.SpecialsOtherwise)[row]);
        if (special < 0)
            return false;

        AITaggingController.IsSpecialPending = false;
        Player.SinceSpecial = 0;
        myAnimController.PerformSpecialMove(SpecialMoves[special]);
        return true;
    }

    /// <summary>Queues a combo from its first move to the drawn one.</summary>
    bool DrawCombo(float[] row)
    {
        int column = Weights.Column(row);
        if (column < 0)
            return false;

        eCharacterState last = LP1 + column;
        m_CachedMoveList.Clear();
        for (eCharacterState move = last.IsLight() ? LP1 : HP1; move <= last; move++)
            m_CachedMoveList.Add(move);
        return true;
    }

    void Enter(eCharacterState state) => myAnimController.SetState(state, Blend);

    static float Between((float Min, float Max) span) => span.Min + FightChance.Random.Unit() * (span.Max - span.Min);
}
