namespace Clankdown.Game;

/// <summary>The effects of a used buff on the robots.</summary>
public static class BuffEffects
{
    const string Folder = "effects/buff/";

    /// <param name="robot">The player's, which has the buff.</param>
    /// <param name="seconds">How long the buff works; 0: it works at once.</param>
    public static void Show(eBuffs buff, AnimationController robot, float seconds = 0)
    {
        (RobotConfig own, RobotConfig rival) = (robot.robotConfiguration, robot.Rival.robotConfiguration);
        switch (buff)
        {
            case eBuffs.SP_OVERKILL:
                foreach (Node? part in (ReadOnlySpan<Node?>)[own.R_Hand, own.L_Hand, own.m_UpperSpine, own.L_Foot, own.R_Foot])
                    Attach("sp_overkill", part, seconds);
                break;
            case eBuffs.DOUBLE_THREAT:
                Attach("double_threat", own.R_Hand, seconds);
                Attach("double_threat", own.L_Hand, seconds);
                break;
            case eBuffs.DIMINISHER:
                Attach("diminisher", rival.m_UpperSpine);
                break;
            case eBuffs.LETHAL_STRIKE:
                Attach("lethal_strike", own.m_UpperSpine);
                break;
            case eBuffs.THUG_WAYS:      // something travels from the rival to this robot
                Attach("thug_ways_anchor_opponent", rival.m_UpperSpine).Target = own.m_UpperSpine;
                Attach("thug_ways_heal", own.m_UpperSpine);
                break;
        }
    }

    /// <summary>The effect stays on the part for some seconds, or for its own duration.</summary>
    static Particles Attach(string effect, Node? part, float seconds = 0)
    {
        Particles particles = Content.MakePart(Folder + effect, part).Own<Particles>();
        if (seconds > 0)
            particles.Length = seconds;
        return particles;
    }
}
