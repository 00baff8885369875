namespace Clankdown.Game;

/// <content>Sounds of moves and blows, in the voice of the robot's family.</content>
public sealed partial class AnimationEvents
{
    const string Prefix = "X5_sfx_";

    /// <summary>Of this robot, by the part that tables name.</summary>
    readonly Dictionary<string, string> _moveSounds = [];

    RobotCardInfo Card => Robot!.robotConfiguration!.m_objRobotInfo;
    eRobotSoundType Family => Card.m_eRoboSoundtype;

    [ClipEvent]
    public void PlaySoundByName(string part)
    {
        string sound = MoveSound(part);
        if (part == "ground_attack")
            Globals.PlaySoundsByNameGroundImpactSound(sound);
        else
            Globals.PlaySoundsByNameMotionSound(sound);
    }

    [ClipEvent]
    public void PlayRobotSpecificSound(string sfx)
    {
        if (sfx != "sp3" || !QualityLevel.m_DisableSoundAndVFX)
            Globals.PlaySpecialsSounds($"{Prefix}{Card.m_eRobotName}_{sfx}");
    }

    /// <summary>What strikes, then what is struck. The heaviest blows drown any answer.</summary>
    public void PlayActionReactionSound(eVFXNames blow)
    {
        (string? strike, string? answer) = blow switch
        {
            eVFXNames.m_tinyAttack1 or eVFXNames.m_tinyAttack2 => ("extra_light", "light"),
            eVFXNames.m_smallAttack1 or eVFXNames.m_smallAttack2 => ("light", "light"),
            eVFXNames.m_mediumAttack1 or eVFXNames.m_mediumAttack2 => ("medium", "medium"),
            eVFXNames.m_heavyAttack1 or eVFXNames.m_heavyAttack2 => ("heavy", "heavy"),
            eVFXNames.m_superHeavyAttack1 or eVFXNames.m_superHeavyAttack2 => ("super_heavy", "heavy"),
            eVFXNames.m_extremeAttack1 or eVFXNames.m_extremeAttack2 => ("extreme", null),
            _ => default((string?, string?)),
        };
        if (strike != null && opponentAnimController?.robotConfiguration is { } attacker)
            PlayFamily(eGroopName.Attack_Connect, strike + "_attack", attacker.m_objRobotInfo.m_eRoboSoundtype);
        if (answer != null)
            PlayFamily(eGroopName.Reaction_Sounds, "reaction_" + answer, Family);
    }

    /// <summary>Puts the names together before the robot moves: it will ask for them all the time.</summary>
    void NameMoveSounds()
    {
        foreach (AnimationEventDetail found in Node.Get<ClipOrders>()!.animEvents.SelectMany(state => state.list))
            if (found.eventName == nameof(PlaySoundByName))
                MoveSound(found.param);
    }

    string MoveSound(string part)
    {
        if (!_moveSounds.TryGetValue(part, out string? sound))
            sound = _moveSounds[part] = $"{Prefix}{Family.ToString().ToLowerInvariant()}_{part}";
        return sound;
    }

    /// <summary>Two families have no such sounds of their own and stay silent.</summary>
    static void PlayFamily(eGroopName group, string part, eRobotSoundType family)
    {
        string? word = family switch
        {
            eRobotSoundType.Sleek => "sleek",
            eRobotSoundType.Grungy => "grungy",
            eRobotSoundType.Sci_Fi => "scifi",
            _ => null,
        };
        if (word != null && Strings.TryParseMember($"{Prefix}{word}_{part}", out eSoundName sound))
            Globals.PlayButtionClickSounds(group, sound);
    }
}
