/*
 * Hangs particle effects on body parts of this robot or its rival. Each Show method picks the
 * parts and passes them to Attach, which makes the effect under the part and returns null if there
 * is no part or no particles. Missing pieces never stop the fight: they are skipped or logged.
 */
namespace Clankdown.Game;

/// <content>How a used buff looks on the robots.</content>
public sealed partial class AnimationController
{
    const string BuffEffects = "effects/buff/";

    public void ShowSP_OverKillEffect(float seconds)
    {
        if (robotConfiguration is not { } body)
            return;

        foreach (Node? part in (ReadOnlySpan<Node?>)[body.R_Hand, body.L_Hand, body.m_UpperSpine, body.L_Foot, body.R_Foot])
            Attach("sp_overkill", part, seconds);
    }

    public void ShowDoyble_ThreatEffect(float seconds)
    {
        // Without a configuration both hands are null, so the error is logged twice.
        foreach (Node? hand in (ReadOnlySpan<Node?>)[robotConfiguration?.R_Hand, robotConfiguration?.L_Hand])
            if (Attach("double_threat", hand, seconds) == null)
                Log.Error(" ==========  ShowDoyble_ThreatEffect is null==============");
    }

    public void ShowDiminisherEffect()
    {
        if (Attach("diminisher", opponentAnimController?.robotConfiguration?.m_UpperSpine) == null)
            Log.Error(" ==========  ShowDiminisherEffect is null==============");
    }

    public void Showlethal_strikeEffect()
    {
        if (Attach("lethal_strike", robotConfiguration?.m_UpperSpine) == null)
            Log.Error(" ==========  Showlethal_strikeEffect is null==============");
    }

    /// <summary>Something travels from the rival to this robot, and does it good.</summary>
    public void ShowThung_WaysEffect()
    {
        // The first effect starts at the rival's spine. If it cannot be made, the healing effect
        // on this robot is not tried either.
        Particles? stolen = Attach("thug_ways_anchor_opponent", opponentAnimController?.robotConfiguration?.m_UpperSpine);
        if (stolen == null || Attach("thug_ways_heal", robotConfiguration?.m_UpperSpine) == null)
            Log.Error(" ==========  ShowThung_WaysEffect is null==============");
        // Still set when only the healing effect failed, so the stolen particles have somewhere to
        // travel.
        stolen?.Target = robotConfiguration?.m_UpperSpine;
    }

    /// <summary>The effect stays on the part for some seconds, or for its own time.</summary>
    static Particles? Attach(string effect, Node? part, float seconds = 0)
    {
        if (part == null || Content.Make(BuffEffects + effect, part)?.Get<Particles>() is not { } particles)
            return null;

        particles.Bone = part;
        if (seconds > 0)
            particles.Length = seconds;
        return particles;
    }
}
