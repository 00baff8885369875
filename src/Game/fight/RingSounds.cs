using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>Sounds of a fight that no animation event plays: tags, and specials in slow motion.</summary>
static class RingSounds
{
    const string SpecialSounds = "Specials_Sounds";
    const int ChargeSteps = 5;

    public static void PlayTag() => Sounds.Play("X5_sfx_tag_in_sound");

    /// <summary>An input of a quick-time event has filled its bar up to this share.</summary>
    /// <param name="share">From 0 to 1.</param>
    public static void PlayCharge(float share) =>
        Sounds.Play(share >= 1 ? "charge_full" : $"charge_{1 + (int)(share * ChargeSteps)}");

    /// <summary>An event was missed.</summary>
    public static void PlayMiss() => Sounds.Play("event_missed");

    /// <summary>The player has pressed something that is not available yet.</summary>
    public static void Refuse() => MenuSounds.Play(eSoundName.X5_sfx_tap_negative);

    /// <summary>Preloads the robot's own sounds, and those of its family, its fighting style and its blows.</summary>
    public static void Prepare(RobotCardInfo robot)
    {
        string word = robot.Info.Sound.ToString().ToLowerInvariant();
        foreach (string owner in (ReadOnlySpan<string>)[robot.m_strRobotName, word, word.Replace("_", "", StringComparison.Ordinal)])
            Sounds.Expect($"X5_sfx_{owner}_");
        Sounds.Expect($"{Roster.Of(ContentFolder.Shipped)[robot.m_strRobotName].Style}_touch");
        Sounds.Expect("blow_");
    }

    public static void PlaySlowMotion(AnimationController attacker)
    {
        if (WordOf(attacker.Card.Info.Sound) is { } family)
            Sounds.Play($"X5_sfx_sp_{family}_slow_motion");
    }

    /// <summary>How the sounds of a family are named; null for the two families that have none.</summary>
    public static string? WordOf(eRobotSoundType family) => family switch
    {
        eRobotSoundType.Sleek => "sleek",
        eRobotSoundType.Grungy => "grungy",
        eRobotSoundType.Sci_Fi => "scifi",
        _ => null,
    };

    public static void PlaySpecial(AnimationController attacker)
    {
        Sounds.Stop(SpecialSounds);
        Sounds.Play($"X5_sfx_{attacker.Card.m_strRobotName}_{attacker.state.Word()}");
    }
}
