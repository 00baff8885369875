using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>The AI of the first fight's rival: it makes room for the lessons, and otherwise thinks like any other. But it raises no shield behind its guard, and may wait again and again.</summary>
public sealed class PracticeMind : NewAIController
{
    protected override void Decide()
    {
        FirstFight lessons = Self.Fight.FirstFight!;
        Memory.Caught = 0;
        if (Memory.Last == Event.Waited)
            Memory.Forget(but: Event.Nothing);
        if (lessons.NeedsPeace)
            StandStill();
        else if (lessons.NeedsBlow && Habits.HasRecovered && !ShouldComeNearer)
            Attack(Situation.HeavyCombo);
        else
            base.Decide();
    }

    void StandStill()
    {
        if (Self.state == UpperBlock)
            Enter(Stance);
        Memory.Forget(but: Event.Nothing);
    }
}
