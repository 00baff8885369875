namespace Clankdown.Compatibility;

/// <summary>Values that one scene or screen could leave for the next. None does.</summary>
public static class Remembered
{
    const int FirstArena = (int)eScenes.TEMPLE_RUINED, Arenas = 9;

    extension(Globals)
    {
        public static ref Dictionary<string, CurrentScreenInfo> currentScreenInfo => ref App.State<Data>().OpenedFrom;
        /// <summary>The part of the shop that a fight has opened.</summary>
        public static ref int gInAppScreen => ref App.State<Data>().ShopPart;
        public static ref bool bIsInAppProcessStart => ref App.State<Data>().IsPaying;
        public static ref int consecutive_loss_count => ref App.State<Data>().LossesInARow;
        public static ref float gCrowdVol => ref App.State<Data>().CrowdVolume;
        public static ref string? gGameId => ref App.State<Data>().GameId;
        public static ref bool bIsDailyRewardButtonClickMM => ref App.State<Data>().IsRewardAskedFor;
        public static ref bool usingLDAsset => ref App.State<Data>().IsArenaSmall;
        public static ref bool gIsLDBuild => ref App.State<Data>().IsBuildSmall;
        public static ref bool bShowPendingAnimation => ref App.State<Data>().IsTagPending;
        public static ref bool b_GameCameraSwitch => ref App.State<Data>().HasCameraSwitched;
        public static ref eMusicStates m_MusicSoundCurrentState => ref App.State<Data>().Music;

        public static ref bool gIsEqualizeFromWarningPopup => ref App.State<Data>().IsEqualizedFromWarning;
        public static ref bool bIsCustomPopUpActive => ref App.State<Data>().IsPopUpOpen;

        /// <summary>The version before this one; null until this one has been saved.</summary>
        public static ref string? PrevGameVersion => ref App.State<Data>().VersionBefore;

        /// <summary>The game's version at the last launch.</summary>
        public static string PrefsGameVersion
        {
            get => Prefs.GetText("PrefsGameVersion");
            set
            {
                Globals.PrevGameVersion ??= Prefs.GetText("PrefsGameVersion", value);
                Prefs.Set("PrefsGameVersion", value);
            }
        }

        /// <summary>Remembers from where a screen was opened.</summary>
        public static void SetCurrentScreenInfo(string currentScreen, string previousScreen, int index)
        {
            Log.Debug("Current Screen " + currentScreen);
            Log.Debug("previous_screen  " + previousScreen);
            if (!Globals.currentScreenInfo.TryGetValue(currentScreen, out CurrentScreenInfo? info))
                Globals.currentScreenInfo[currentScreen] = info = new CurrentScreenInfo();
            info.m_PreviousScreen = previousScreen;
        }
    }

    extension(QualityLevel)
    {
        public static ref bool m_DisableSoundAndVFX => ref App.State<Data>().IsMute;
        public static ref bool ForceHighQuality => ref App.State<Data>().IsQualityForced;
    }

    extension(Strings)
    {
        /// <summary>The name of one of the nine arenas, chosen at random.</summary>
        public static string GetSceneName() => Strings.GetSceneString((eScenes)(App.Current.Random.Next(1, 100) % Arenas + FirstArena))!;
    }

    sealed class Data
    {
        public Dictionary<string, CurrentScreenInfo> OpenedFrom = [];
        public int ShopPart;
        public bool IsPaying;
        public int LossesInARow;
        public float CrowdVolume = 0.5f;
        public string? GameId;
        public bool IsArenaSmall, IsBuildSmall, IsRewardAskedFor;
        public bool IsEqualizedFromWarning, IsPopUpOpen;
        public string? VersionBefore;
        public bool IsMute, IsQualityForced;
        public bool IsTagPending, HasCameraSwitched;
        public eMusicStates Music = eMusicStates.NONE;
    }
}
