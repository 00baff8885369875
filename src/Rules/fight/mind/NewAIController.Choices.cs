using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>Its draws, with weights from the tables of its works (the choices of a utility AI).</content>
public sealed partial class NewAIController
{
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

    eMajorChoice DrawChoice()
    {
        int draw = Weights.Draw();
        if (draw == 0)
            return eMajorChoice.Idle;

        float[][] likings = IsAggressive ? settings.AggressiveProbabilities : settings.DefensiveProbabilities;
        int choice = Weights.Column(likings[(int)Judge() + Ease], draw);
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
        if (!DrawCombo(settings.CounterBlockAttackChoices[Ease]))
            return false;

        while (m_CachedMoveList.Count > 1 && m_CachedMoveList.Sum(Damage) > MostReturned * Player.m_objHealthSystem.MaxHealth)
            m_CachedMoveList.RemoveAt(m_CachedMoveList.Count - 1);
        return true;

        float Damage(eCharacterState blow) => GameCalculation.Instance.GetDamageValue(Self.m_objHealthSystem.m_objAPS.Power, blow, bIsOpponentInBlock: false);
    }

    /// <summary>
    /// How it covers up: with a shield, its guard, a special or not at all. A guard that is up strikes back instead.
    /// Against a player who hammers it draws more often, and takes the safest answer: the draws double after as many combos without a pause as it forgives.
    /// </summary>
    eCharacterState DrawAnswer(int draws = 1)
    {
        int safest = InstantAttackMoves.Length - 1;
        for (draws <<= Math.Min((int)(Habits.Unpaused / settings.Forgives), MostDoublings); draws > 0; draws--)
            if (Weights.Column(settings.InstantAttackChoices[Ease]) is >= 0 and var answer)
                safest = Math.Min(safest, answer);
        return InstantAttackMoves[safest];
    }

    static float Between((float Min, float Max) span) => span.Min + FightChance.Random.Unit() * (span.Max - span.Min);
}
