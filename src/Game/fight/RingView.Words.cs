using System.Numerics;

namespace Clankdown.Game;

/// <content>A word and a sound for blows whose result is not obvious.</content>
public sealed partial class RingView
{
    internal const string WordStyle = "combo";   // dark round the letters: many words are as white as some robots
    const int WordSize = 50;
    const float WordSeconds = 1.8f;
    const float GuardSeconds = 2;       // several guarded blows in a row are announced once
    const float NearlyThere = 0.5f;     // metres: so near the robots seem to touch, and the word is not "too far"
    const float WordsApart = 0.8f;      // the same word is not repeated sooner

    static readonly Vector2 AtFeet = new(-0.3f, 0), AboveFallen = new(0.3f, 0.9f);

    static readonly (Vector4 Top, Vector4 Bottom)
        Gold = (new(1, 0.93f, 0.6f, 1), new(1, 0.7f, 0.2f, 1)), Red = (new(1, 0.72f, 0.6f, 1), new(1, 0.3f, 0.2f, 1)), Blue = (new(0.75f, 0.93f, 1, 1), new(0.25f, 0.65f, 1, 1)),
        White = (new(1, 1, 1, 1), new(0.7f, 0.76f, 0.82f, 1)),
        Green = (new(0.95f, 1, 0.75f, 1), new(0.45f, 1, 0.2f, 1));

    const float RestSeconds = 2;        // a rest that was announced by the last blow of a combo is not announced again

    double _guardToldAt = double.NegativeInfinity, _restToldAt = double.NegativeInfinity;
    (string What, double At) _said = ("", double.NegativeInfinity);

    public override void Judge(AnimationController attacker, BlowOutcome outcome)
    {
        if (attacker.IsPlayers && outcome is not (BlowOutcome.Landed or BlowOutcome.Interrupts))
            QTEManager.Instance?.Hush();
        if (_fight.FirstFight != null)
            return;         // only the lessons have words there

        AnimationController rival = attacker.Rival;
        switch (outcome)
        {
            case BlowOutcome.Guarded or BlowOutcome.FallsShort when attacker.m_objAIComponent is { IsResting: true }:
                AnnounceRest(attacker);
                break;
            case BlowOutcome.Interrupts when attacker.IsPlayers:
                Say(attacker, "blow_first", Gold, sound: "blow_interrupted");
                break;
            case BlowOutcome.Interrupts:
                Say(rival, "blow_interrupted", Red);
                break;
            case BlowOutcome.Countered:
                Say(attacker, "blow_countered", Blue);
                break;
            case BlowOutcome.Guarded when attacker.IsPlayers && Clock.Game.Since(_guardToldAt) > GuardSeconds:
                _guardToldAt = Clock.Game.Now;
                Write(rival, "blow_guarded", White);        // the guard itself is heard
                break;
            case BlowOutcome.Landed when _fight.Terms.SparesPlayer && !attacker.IsPlayers && rival.state.IsDown():
                Write(rival, "blow_spared", White, AboveFallen);        // its bar is still full
                break;
            case BlowOutcome.ShruggedOff:
                Say(rival, "blow_shrugged_off", rival.IsPlayers ? Gold : Red);
                break;
            case BlowOutcome.FallsShort when attacker.IsPlayers && rival.IsAlive:
                bool isNear = attacker.BlowGiven.Distance < attacker.Row.hitDist + NearlyThere;
                Say(attacker, isNear ? "blow_short" : "blow_too_far", White, sound: "blow_too_far");
                break;
        }
    }

    public override void Miss()
    {
        if (_fight.FirstFight == null)
            QTEManager.Instance?.PlayLp4MissAnimation();
    }

    public override void Praise(eCharacterState blow)
    {
        if (_fight.FirstFight == null)
            QTEManager.Instance?.PlaySucessTextAnimation(blow);
    }

    public override void Open(AnimationController rival)
    {
        if (_fight.FirstFight == null && Clock.Game.Since(_restToldAt) > RestSeconds)
            AnnounceRest(rival);
    }

    /// <summary>The rival's combo is over: plays a sound and, early in the career, also shows a word.</summary>
    void AnnounceRest(AnimationController rival)
    {
        _restToldAt = Clock.Game.Now;
        Sounds.Play("Attack_Connect", "blow_now");
        if (_fight.Terms is { Mode: eGameModes.LADDER, Place.Works: 0 })
            Write(rival, "blow_now", Green);
    }

    void Say(AnimationController robot, string what, (Vector4 Top, Vector4 Bottom) colours, string? sound = null)
    {
        Sounds.Play("Attack_Connect", sound ?? what);
        if (what == _said.What && Clock.Game.Since(_said.At) < WordsApart)
            return;

        _said = (what, Clock.Game.Now);
        Write(robot, what, colours);
    }

    /// <summary>All words of a fight have one row, above the buttons: a new one ends the last.</summary>
    static void EndWords()
    {
        floatingText.End(WordStyle);
        QTEManager.Instance?.Hush();
    }

    /// <summary>Shows a word in place of the last one, as the two would overlap.</summary>
    void Write(AnimationController robot, string what, (Vector4 Top, Vector4 Bottom) colours, Vector2? from = null)
    {
        if (!robot.IsAlive || !robot.Rival.IsAlive)
            return;         // "Switched off" stands there

        EndWords();
        Float(robot, Texts.Of(what + "_text"), WordStyle, WordSize, WordSeconds, colours, from ?? AtFeet);
    }
}
