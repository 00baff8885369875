using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>The AI of the first fight's rival. It makes room for the lessons, and often waits several times in a row.</summary>
public sealed class PracticeMind : NewAIController
{
    const float WaitsAgain = 84;        // per cent

    protected override void Decide()
    {
        FirstFight lessons = Self.Fight.FirstFight!;
        if (Next == Turn.Attack && Happens(WaitsAgain))
            Next = Turn.Wait;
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
            Enter(Stance, next: Turn.Wait);
        BeginAnew();
    }
}
