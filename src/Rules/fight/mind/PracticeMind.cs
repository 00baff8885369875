using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>The AI of the first fight's rival. It makes room for the lessons, and may wait several times in a row.</summary>
public sealed class PracticeMind : NewAIController
{
    protected override void Decide()
    {
        FirstFight lessons = Self.Fight.FirstFight!;
        if (Memory.Last == Event.Waited)
            Memory.Last = Event.Nothing;        // so it may wait again
        if (lessons.NeedsPeace)
            StandStill();
        else if (lessons.NeedsBlow && PlayerModel.HasRecovered && !ShouldComeNearer)
            Begin([HP1]);
        else
            base.Decide();
    }

    void StandStill()
    {
        if (Self.state == UpperBlock)
            Enter(Stance);
        Plan.Drop();
        Memory.Last = Event.Nothing;
    }
}
