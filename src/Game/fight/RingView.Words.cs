using System.Numerics;

namespace Clankdown.Game;

/// <content>What became of a blow, where it does not tell by itself: a word and a sound.</content>
public sealed partial class RingView
{
    const string WordStyle = "combo";   // dark round the letters: many words are as white as some robots
    const int WordSize = 36;
    const float OverHead = 1.1f;        // metres: nobody's face lies under a word
    const float WordSeconds = 0.8f;
    const float GuardSeconds = 2;       // a string of guarded blows is told once

    static readonly (Vector4 Top, Vector4 Bottom) Good = (new(1, 0.93f, 0.6f, 1), new(1, 0.7f, 0.2f, 1)), Dull = (new(1, 1, 1, 1), new(0.7f, 0.76f, 0.82f, 1));

    double _guardToldAt = double.NegativeInfinity;

    public override void Judge(AnimationController attacker, BlowOutcome outcome)
    {
        if (attacker.IsPlayers && outcome is not (BlowOutcome.Landed or BlowOutcome.Interrupts))
            QTEManager.Instance?.Hush();
        if (Globals.m_IsFirstFight)         // one lesson at a time
            return;

        AnimationController rival = attacker.opponentAnimController;
        switch (outcome)
        {
            case BlowOutcome.Interrupts:
                Say(rival, "blow_interrupted", attacker.IsPlayers ? Good : Dull);
                break;
            case BlowOutcome.Countered:
                Say(attacker, "blow_countered", Dull);
                break;
            case BlowOutcome.Guarded when attacker.IsPlayers && Clock.Game.Since(_guardToldAt) > GuardSeconds:
                _guardToldAt = Clock.Game.Now;
                Float(rival, Texts.Of("blow_guarded_text"), WordSize, WordSeconds, Dull, WordStyle, OverHead);      // the guard itself is heard
                break;
            case BlowOutcome.ShruggedOff:
                Say(rival, "blow_shrugged_off", Dull);
                break;
            case BlowOutcome.FallsShort when attacker.IsPlayers:
                Say(attacker, "blow_too_far", Dull);
                break;
        }
    }

    void Say(AnimationController robot, string what, (Vector4 Top, Vector4 Bottom) colours)
    {
        Float(robot, Texts.Of(what + "_text"), WordSize, WordSeconds, colours, WordStyle, OverHead);
        Sounds.Play($"{eGroopName.Attack_Connect}", what);
    }
}
