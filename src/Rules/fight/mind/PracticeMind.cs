using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>The AI of a sparring partner. It often waits several times in a row, and does what it is told.</summary>
public sealed class PracticeMind(AnimationController self) : NewAIController(self)
{
    const float WaitsAgain = 84;        // per cent

    /// <summary>It neither strikes nor guards.</summary>
    public bool StandsStill;

    /// <summary>It strikes whenever it can.</summary>
    public bool StrikesNow;

    protected override void Decide()
    {
        if (Next == Turn.Attack && Happens(WaitsAgain))
            Next = Turn.Wait;
        if (StandsStill)
            StandStill();
        else if (StrikesNow && PlayerModel.HasRecovered && !ShouldComeNearer)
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
