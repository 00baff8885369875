namespace Clankdown.Compatibility;

/// <summary>Older names for sounds.</summary>
public static class SoundNames
{
    extension(Globals)
    {
        /// <summary>Plays a sound of any group, not only clicks. Some groups play only their own; those of the result screen are music.</summary>
        public static void PlayButtionClickSounds(eGroopName group, eSoundName sound)
        {
            if (group == eGroopName.Result_Screen)
                Sounds.Music.Play(Belongs(group, sound) ? sound.ToString() : Music.Silence);
            else if (Belongs(group, sound))
                Sounds.Play(sound.ToString());
        }

        public static void PlaySpecialsSounds(string name) => Sounds.Play(name);
        public static void PlaySoundsByNameMotionSound(string name, Speaker? from = null) => Sounds.Play(name, from);
        public static void PlaySoundsByNameGroundImpactSound(string name, Speaker? from = null) => Sounds.Play(name, from);

        /// <summary>The music never stopped for an advert.</summary>
        public static void ResumeAudio() { }
    }

    static bool Belongs(eGroopName group, eSoundName sound) => group switch
    {
        eGroopName.MenuSFX or eGroopName.Attack_Connect or eGroopName.Reaction_Sounds
            or eGroopName.Ground_Impact or eGroopName.Robot_Translation or eGroopName.Block => true,
        eGroopName.Level_Up => sound == eSoundName.X5_sfx_level_up,
        eGroopName.Xp_Bar_Fill => sound == eSoundName.X5_sfx_xp_bar_fill,
        eGroopName.Result_Slam => sound == eSoundName.X5_sfx_result_slam,
        eGroopName.Result_Counter => sound == eSoundName.X5_sfx_counter,
        eGroopName.Result_Screen => sound is eSoundName.X5_music_result_win or eSoundName.X5_music_result_lose,
        _ => false,
    };
}

/// <summary>Sound groups; the member names are the names of the groups.</summary>
public enum eGroopName
{
    MenuSFX, Attack_Connect, Reaction_Sounds, Ground_Impact, Robot_Translation, Level_Up, Xp_Bar_Fill, Result_Slam, Block, Slow_Motion, Result_Screen, Result_Counter,
}

/// <summary>What the arena's music plays.</summary>
public enum eMusicStates { NONE = -1, STATE_INTRO, STATE_ACTION, STATE_WIN, STATE_LOSE }
