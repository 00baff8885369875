namespace Clankdown.Game;

/// <summary>Sounds of a fight that no clip calls: tags, and specials in slow motion.</summary>
static class RingSounds
{
    public const string Crowd = "Crowd";
    const string SpecialSounds = "Specials_Sounds";
    const int Specials = 3;

    public static void PlayTag() => Globals.PlayButtionClickSounds(eGroopName.Attack_Connect, eSoundName.X5_sfx_tag_in_sound);

    /// <summary>The robot's own and its family's, which are made before they are needed.</summary>
    public static void Prepare(string robot, eRobotSoundType family)
    {
        string word = family.ToString().ToLowerInvariant();
        foreach (string owner in (ReadOnlySpan<string>)[robot, word, word.Replace("_", "", StringComparison.Ordinal)])
            Sounds.Expect($"X5_sfx_{owner}_");
        if (QualityLevel.m_DisableSoundAndVFX)
            return;

        for (int special = 1; special <= Specials; special++)
            Sounds.Add(SpecialSounds, $"X5_sfx_{robot}_sp{special}", $"sounds/specialmove/X5_sfx_{robot}_sp{special}");
        Sounds.Add(SpecialSounds, $"X5_sfx_{robot}_win", $"sounds/win/X5_sfx_{robot}_win");
    }

    public static void PlaySlowMotion(AnimationController attacker)
    {
        string? family = attacker.robotConfiguration.m_objRobotInfo.RobotSoundType switch
        {
            eRobotSoundType.Sleek => "sleek",
            eRobotSoundType.Sci_Fi => "scifi",
            eRobotSoundType.Grungy => "grungy",
            _ => null,
        };
        if (family != null)
            Globals.PlaySpecialsSounds($"X5_sfx_sp_{family}_slow_motion");
    }

    public static void PlaySpecial(AnimationController attacker)
    {
        Sounds.Stop(SpecialSounds);
        if (!QualityLevel.m_DisableSoundAndVFX)
            Globals.PlaySpecialsSounds($"X5_sfx_{attacker.robotConfiguration.m_objRobotInfo.m_strRobotName}_{attacker.state.Word()}");
    }
}
