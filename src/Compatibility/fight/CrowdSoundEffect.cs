namespace Clankdown.Compatibility;

/// <summary>What the crowd can be heard doing.</summary>
public enum CrowdSoundEffect
{
    NoSound = -1,
    Crowd_Intro,
    Crowd_Ingame,
    Crowd_Chant,
}
