using System.Numerics;

namespace Clankdown.Game;

/// <content>Words for what became of a blow, where its sparks alone do not tell.</content>
public sealed partial class RingView
{
    const int WordSize = 36;
    const float WordSeconds = 0.8f;

    static readonly (Vector4 Top, Vector4 Bottom) Good = (new(1, 0.93f, 0.6f, 1), new(1, 0.7f, 0.2f, 1)), Dull = (new(1, 1, 1, 1), new(0.7f, 0.76f, 0.82f, 1));

    public override void Judge(AnimationController attacker, BlowOutcome outcome)
    {
        AnimationController rival = attacker.opponentAnimController!;
        switch (outcome)
        {
            case BlowOutcome.Interrupts:
                Say(rival, "blow_interrupted_text", attacker.IsPlayers ? Good : Dull);
                break;
            case BlowOutcome.Countered:
                Say(attacker, "blow_countered_text", Dull);
                break;
            case BlowOutcome.ShruggedOff:
                Say(rival, "blow_shrugged_off_text", Dull);
                break;
            case BlowOutcome.FallsShort when attacker.IsPlayers:
                Say(attacker, "blow_too_far_text", Dull);
                break;
        }
    }

    void Say(AnimationController robot, string term, (Vector4 Top, Vector4 Bottom) colours) => Float(robot, Texts.Of(term), WordSize, WordSeconds, colours);
}
