using System.Numerics;

namespace Clankdown.Game;

/// <summary>A word and a sound for blows whose result is not obvious, and for a rival that can be hit now.</summary>
sealed class BlowWords(TagTeamController fight, QTEManager arrows) : Component
{
    public const string Style = "combo";        // dark round the letters: many words are as white as some robots

    const int Size = 50;
    const float ShownSeconds = 1.8f;
    const float OnceSeconds = 2;        // a robot's word is not repeated sooner
    const float NearlyThere = 0.5f;     // metres: so near the robots seem to touch, and the word is not "too far"

    static readonly Vector2 AtFeet = new(-0.3f, 0), AboveFallen = new(0.3f, 0.9f);

    static readonly (Vector4 Top, Vector4 Bottom)
        Gold = (new(1, 0.93f, 0.6f, 1), new(1, 0.7f, 0.2f, 1)),
        Red = (new(1, 0.72f, 0.6f, 1), new(1, 0.3f, 0.2f, 1)),
        Blue = (new(0.75f, 0.93f, 1, 1), new(0.25f, 0.65f, 1, 1)),
        White = (new(1, 1, 1, 1), new(0.7f, 0.76f, 0.82f, 1)),
        Green = (new(0.95f, 1, 0.75f, 1), new(0.45f, 1, 0.2f, 1));

    (AnimationController? Robot, string Text) _said;
    double _saidAt;
    bool _rested;

    public void Judge(AnimationController attacker, BlowOutcome outcome)
    {
        AnimationController rival = attacker.Rival;
        switch (outcome)
        {
            case BlowOutcome.Interrupts when attacker.IsPlayers:
                Say(attacker, "blow_first_text", Gold, "blow_interrupted");
                break;
            case BlowOutcome.Interrupts:
                Say(rival, "blow_interrupted_text", Red, "blow_interrupted");
                break;
            case BlowOutcome.Countered:
                Say(attacker, "blow_countered_text", Blue, "blow_countered");
                break;
            case BlowOutcome.Guarded when attacker.IsPlayers:
                Say(rival, "blow_guarded_text", White);         // the guard itself is heard
                break;
            case BlowOutcome.Landed when fight.Rules.ContainsKey(SpecialRule.PlayerIsSpared) && !attacker.IsPlayers && rival.state.IsDown():
                Say(rival, "blow_spared_text", White, from: AboveFallen);       // its bar is still full
                break;
            case BlowOutcome.ShruggedOff:
                Say(rival, "blow_shrugged_off_text", rival.IsPlayers ? Gold : Red, "blow_shrugged_off");
                break;
            case BlowOutcome.FallsShort when attacker.IsPlayers && rival.IsAlive:
                bool isNear = attacker.Footwork.DistanceToRival < attacker.Frames.hitDist + NearlyThere;
                Say(attacker, isNear ? "blow_short_text" : "blow_too_far_text", White, "blow_too_far");
                break;
        }
    }

    protected override void OnStep()
    {
        AnimationController rival = fight.Opponents.Fighter;
        bool rests = rival.m_objAIComponent is { Intent: RivalIntent.Rests };
        if (rests && !_rested && !fight.Chosen.IsFirstLesson)
            AnnounceRest(rival);
        _rested = rests;
    }

    /// <summary>All words of a fight have one row, above the buttons: a new one ends the last.</summary>
    public void End()
    {
        floatingText.End(Style);
        arrows.HideWords();
    }

    /// <summary>The rival can be hit now: plays a sound and, early in the career, also shows a word.</summary>
    void AnnounceRest(AnimationController rival)
    {
        Sounds.Play("blow_now");
        if (!fight.Chosen.IsForBeginners)
            return;

        _said = default;        // each rest is announced
        floatingText? word = Say(rival, "blow_now_text", Green);
        word?.IsOver = () => rival.m_objAIComponent is not { Intent: RivalIntent.Rests };
    }

    /// <summary>Shows a word in place of the last one, as the two would overlap.</summary>
    floatingText? Say(AnimationController robot, string text, (Vector4 Top, Vector4 Bottom) colours, string? sound = null, Vector2? from = null)
    {
        if (sound != null)
            Sounds.Play(sound);
        bool isRepeated = _said == (robot, text) && Clock.Game.Since(_saidAt) < OnceSeconds;
        if (isRepeated || !robot.IsAlive || !robot.Rival.IsAlive)
            return null;        // of a beaten robot, "Switched off" stands there

        _said = (robot, text);
        _saidAt = Clock.Game.Now;
        End();
        floatingText word = floatingText.Make(Texts.Of(text), Style, Size, colours);
        word.RiseBeside(robot, robot.Node, from ?? AtFeet, ShownSeconds);
        return word;
    }
}
