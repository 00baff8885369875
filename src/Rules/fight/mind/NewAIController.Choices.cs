using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>What it leaves to chance, with weights from its mind's table (the choices of a utility AI).</content>
public sealed partial class NewAIController
{
    const float SpecialCooldown = 20;     // between two specials of the same team
    const float MostReturned = 0.35f;   // of the health of the player's robot
    const int MostDoublings = 6;
    const int MostBrokenOff = 2;
    const float FreeMoment = 0.2f;      // so many seconds the player has to be able to guard before the next blow

    static readonly float[] SpecialBlockFactors = [0.9f, 0.8f, 0.7f, 0.6f, 0.5f];
    static readonly eCharacterState[] SpecialMoves = [SP1, SP2, SP3];
    static readonly eCharacterState[] InstantAttackMoves = [CounterBlock, UpperBlock, SP1, Stance];

    /// <summary>Rows of the main tables, one for each smart level.</summary>
    enum Situation
    {
        Attacked = 10,
        AttackedFromAfar = 20,
        PlayerGuards = 25,
        Quiet = 30,

        /// <summary>Row offset while its meter holds a special.</summary>
        WithSpecial = 35,
    }

    /// <summary>Neither a combo nor a special begins while the player has had no free moment since the last.</summary>
    bool IsPlayerFree => _playerFree > FreeMoment;

    /// <summary>Whether it may break off its combo, for a special or a shield: only on a guard, and only so often before it rests. So whoever goes on guarding gets to strike.</summary>
    bool MayBreakOff => _brokenOff < MostBrokenOff && Player.state is UpperBlock or UpperBlockReaction;

    /// <summary>What it does of its own accord. A robot that was struck, gets up or comes in does not come here first, but to <see cref="DrawAnswer"/>.</summary>
    void Decide()
    {
        switch (FightLessons.NeedsBlow ? eMajorChoice.HP : DrawChoice())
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
                Block(Between(settings.BlockHoldMinMax));
                break;
            case eMajorChoice.DashForward:
                Enter(DashForward);
                break;
            case eMajorChoice.Idle:
                Enter(Stance, Between(settings.IdleHoldMinMax));
                break;
        }
    }

    eMajorChoice DrawChoice()
    {
        int draw = Weights.Draw();
        if (draw == 0)
            return eMajorChoice.Idle;

        float[][] likings = IsAggressive ? settings.AggressiveProbabilities : settings.DefensiveProbabilities;
        int choice = Weights.Column(likings[(int)Judge() + smartLevel], draw);
        return choice < 0 ? eMajorChoice.LP : (eMajorChoice)choice;         // the weights are below 100 per cent: better strike than only stand there
    }

    Situation Judge()
    {
        Situation seen = bOpponentAttacking ? Player.state.IsLight() || Player.IsAttackAbleToHit ? Situation.Attacked : Situation.AttackedFromAfar
            : Player.state.IsGuard() ? Situation.PlayerGuards
            : Situation.Quiet;
        return seen + (Self.specialMeter.IsInSpecial ? (int)Situation.WithSpecial : 0);
    }

    /// <summary>A mixed character would change over only once it is beaten.</summary>
    bool IsAggressive => m_eRobotBehavior is eRobotBehavior.Agg or eRobotBehavior.AggDef;

    void Attack(bool isHeavy)
    {
        if (!IsPlayerFree || !DrawCombo(settings.AttackChoicesLP_HP_HPFar[smartLevel + (isHeavy ? NewAISettings.MAX_SMART_LEVEL : 0)]))
            return;

        if (NextBlow == HP1)        // now and then the draw for a heavy combo picks a light one
        {
            Begin();
        }
        else
        {
            Enter(Stance);      // a light blow is too quick to be seen: the robot announces it
            Follow(Plan.Strike);
        }
    }

    /// <summary>Enters the next move of the combo that it has drawn.</summary>
    void Begin()
    {
        eCharacterState next = m_CachedMoveList[0];
        m_CachedMoveList.RemoveAt(0);
        Enter(next);
    }

    void Block(float seconds)
    {
        m_CachedMoveList.Clear();
        Enter(UpperBlock, seconds);
        _plan = Plan.Guard;         // also if its guard was up already
    }

    /// <summary>Raises a shield; a combo follows. Beginners meet none in their first fight.</summary>
    bool Counter()
    {
        if (Globals.m_IsFirstFight || !DrawReturn())
            return false;

        Enter(CounterBlock, Between(settings.BlockHoldMinMax));
        return true;
    }

    /// <summary>True if it uses one: often it saves them.</summary>
    bool UseSpecial()
    {
        SpecialPowerMeter meter = Self.specialMeter;
        if (!IsPlayerFree || !meter.IsInSpecial || Clock.Game.Since(AITaggingController.Instance.LastSpecial) < SpecialCooldown)
            return false;

        bool wasTaggedIn = AITaggingController.IsSpecialPending;
        int row = ((int)meter.sp_level / (int)SpecialPowerMeter.SP_LEVEL.LEVEL_1 - 1) * NewAISettings.MAX_SMART_LEVEL + smartLevel;
        int special = Weights.Column((wasTaggedIn ? settings.SpecialsAfterTag : settings.SpecialsOtherwise)[row]);
        if (special < 0)
            return false;

        m_CachedMoveList.Clear();
        AITaggingController.IsSpecialPending = false;
        AITaggingController.Instance.LastSpecial = Clock.Game.Now;
        Self.PerformSpecialMove(SpecialMoves[special]);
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

    /// <summary>Queues the combo that returns a blow on its guard or shield. The player cannot guard it, so it ends before it costs too much of a robot.</summary>
    bool DrawReturn()
    {
        if (!DrawCombo(settings.CounterBlockAttackChoices[smartLevel]))
            return false;

        while (m_CachedMoveList.Count > 1 && m_CachedMoveList.Sum(Damage) > MostReturned * Player.m_objHealthSystem.MaxHealth)
            m_CachedMoveList.RemoveAt(m_CachedMoveList.Count - 1);
        return true;

        float Damage(eCharacterState blow) => GameCalculation.Instance.GetDamageValue(Self.m_objHealthSystem.m_objAPS.Power, blow, bIsOpponentInBlock: false);
    }

    /// <summary>
    /// What it will do as soon as it is free again: shield, guard, special or nothing. A guard that is up already strikes back unless this is nothing.
    /// Against a player who hammers it draws several times, and takes the safest answer: the draws double after as many combos without a pause as it forgives.
    /// A player who begins alike again and again meets a shield, once.
    /// </summary>
    eCharacterState DrawAnswer()
    {
        if (Habits.UseForesight(settings.CombosUntilKnown))
            return CounterBlock;

        int safest = InstantAttackMoves.Length - 1;
        for (int draws = 1 << Math.Min((int)(Habits.Unpaused / settings.Forgives), MostDoublings); draws > 0; draws--)
            if (Weights.Column(settings.InstantAttackChoices[smartLevel]) is >= 0 and var answer)
                safest = Math.Min(safest, answer);
        return InstantAttackMoves[safest];
    }

    void GuardSpecial()
    {
        if (!Globals.m_IsFirstFight && DrawChoice() == eMajorChoice.Block && Weights.Column(settings.SpecialBlockChoices[0]) is >= 0 and var strength)
            Self.SpecialScene.Guard(SpecialBlockFactors[strength]);
    }

    static float Between((float Min, float Max) span) => span.Min + FightChance.Random.Unit() * (span.Max - span.Min);
}
