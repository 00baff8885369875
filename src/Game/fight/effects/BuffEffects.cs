using System.Runtime.CompilerServices;

namespace Clankdown.Game;

/// <summary>The effects of a used buff on the robots.</summary>
public static class BuffEffects
{
    const string Folder = "effects/buff/";

    public static void ShowSP_OverKillEffect(this AnimationController robot, float seconds)
    {
        RobotConfig body = robot.robotConfiguration;
        foreach (Node? part in (ReadOnlySpan<Node?>)[body.R_Hand, body.L_Hand, body.m_UpperSpine, body.L_Foot, body.R_Foot])
            Attach("sp_overkill", part, seconds);
    }

    public static void ShowDoyble_ThreatEffect(this AnimationController robot, float seconds)
    {
        foreach (Node? hand in (ReadOnlySpan<Node?>)[robot.robotConfiguration.R_Hand, robot.robotConfiguration.L_Hand])
            Attach("double_threat", hand, seconds);
    }

    public static void ShowDiminisherEffect(this AnimationController robot)
    {
        Attach("diminisher", robot.Rival.robotConfiguration.m_UpperSpine);
    }

    public static void Showlethal_strikeEffect(this AnimationController robot)
    {
        Attach("lethal_strike", robot.robotConfiguration.m_UpperSpine);
    }

    /// <summary>Shows something travelling from the rival to this robot, which benefits from it.</summary>
    public static void ShowThung_WaysEffect(this AnimationController robot)
    {
        Particles? stolen = Attach("thug_ways_anchor_opponent", robot.Rival.robotConfiguration.m_UpperSpine);
        if (stolen != null && Attach("thug_ways_heal", robot.robotConfiguration.m_UpperSpine) != null)
            stolen.Target = robot.robotConfiguration.m_UpperSpine;
        else
            stolen?.Node.Destroy();
    }

    /// <summary>The effect stays on the part for some seconds, or for its own duration.</summary>
    static Particles? Attach(string effect, Node? part, float seconds = 0, [CallerMemberName] string caller = "")
    {
        if (part == null || Content.Make(Folder + effect, part)?.Get<Particles>() is not { } particles)
        {
            Log.Error($" ==========  {caller} is null==============");
            return null;
        }

        if (seconds > 0)
            particles.Length = seconds;
        return particles;
    }
}
