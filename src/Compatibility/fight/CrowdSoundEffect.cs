namespace Clankdown.Compatibility;

/// <summary>The sounds of the crowd.</summary>
public enum CrowdSoundEffect
{
    NoSound = -1,
    Crowd_Intro,
    Crowd_Ingame,
    Crowd_Chant,
}
