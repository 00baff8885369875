using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>Its draws, with weights from the tables of its works (the choices of a utility AI).</content>
public sealed partial class NewAIController
{
    static readonly eCharacterState[] Answers = [CounterBlock, UpperBlock, SP1, Stance];

    /// <summary>The column that a random draw picks; -1 if the odds do not reach it.</summary>
    int Draw(Situation situation) => Weights.Column(settings.Odds(situation, smartLevel, Self.specialMeter.IsInSpecial));

    eMajorChoice DrawChoice() =>
        (eMajorChoice)Draw(bOpponentAttacking ? Situation.Attacked : Player.state.IsGuard() ? Situation.Guarded : Situation.Free);

    /// <summary>Queues a combo from its first move to the drawn one.</summary>
    bool DrawCombo(Situation combo)
    {
        int column = Draw(combo);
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
        if (!DrawCombo(Situation.CounterCombo))
            return false;

        while (m_CachedMoveList.Count > 1 && m_CachedMoveList.Sum(Damage) > MostReturned * Player.m_objHealthSystem.MaxHealth)
            m_CachedMoveList.RemoveAt(m_CachedMoveList.Count - 1);
        return true;

        float Damage(eCharacterState blow) => GameCalculation.Instance.GetDamageValue(Self.m_objHealthSystem.m_objAPS.Power, blow, bIsOpponentInBlock: false);
    }

    /// <summary>
    /// How it covers up: with a shield, its guard, a special or not at all. A guard that is up strikes back instead.
    /// Against a player who never pauses it always chooses the shield.
    /// </summary>
    /// <param name="draws">It draws so often, and takes the safest answer.</param>
    eCharacterState DrawAnswer(int draws = 1)
    {
        if (Habits.Unpaused >= settings.Forgives)
            return CounterBlock;

        int safest = Answers.Length - 1;
        for (; draws > 0; draws--)
            if (Draw(Situation.FreeAgain) is >= 0 and var answer)
                safest = Math.Min(safest, answer);
        return Answers[safest];
    }

    static float Between((float Min, float Max) span) => span.Min + FightChance.Random.Unit() * (span.Max - span.Min);
}
