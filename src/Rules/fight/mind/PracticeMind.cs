using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>The AI of a sparring partner, who also does what the lessons need.</summary>
public sealed class PracticeMind(AnimationController self) : NewAIController(self, NewAISettings.Load(LessonFight.PracticeMind))
{
    static readonly eCharacterState[] Punch = [HP1];

    /// <summary>It neither strikes nor guards.</summary>
    public bool StandsStill;

    /// <summary>It strikes whenever the player can guard that.</summary>
    public bool StrikesNow;

    internal override void Step()
    {
        if (StandsStill)
            (Next, RestSeconds) = (Act.Rest, 1);
        else if (StrikesNow && Next != Act.Strike && !DrawsBack)
            (Next, RestSeconds, Combo) = (Act.Rest, DrawBackSeconds, Punch);
        base.Step();
    }
}
