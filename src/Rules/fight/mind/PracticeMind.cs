using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>The AI of a sparring partner. It often waits several times in a row, and does what it is told.</summary>
public sealed class PracticeMind(AnimationController self) : NewAIController(self, NewAISettings.Load(Row))
{
    /// <summary>Its row in minds.csv.</summary>
    public const string Row = "Practice";

    const float WaitsAgain = 84;        // per cent

    /// <summary>It neither strikes nor guards.</summary>
    public bool StandsStill;

    /// <summary>It strikes whenever it can.</summary>
    public bool StrikesNow;

    private protected override Act Decide(Act last)
    {
        if (last.Phase == Phase.Wait && Happens(WaitsAgain))
            last = default;
        if (StandsStill)
            return StandStill();
        return StrikesNow && PlayerModel.HasRecovered && !ShouldComeNearer ? Begin(HP1) : base.Decide(last);
    }

    Act StandStill() => Self.state == UpperBlock ? Enter(Stance, default) : default;
}
