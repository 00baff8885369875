namespace Clankdown.Compatibility;

/// <summary>Records of older games, enciphered, under the keys that those games gave them.</summary>
public static partial class OldRecords
{
    extension(PlayerPrefData)
    {
        public static int MultiplayerFightsWon
        {
            get => CustomPlayerPref.GetInt("mp_fights_won");
            set => CustomPlayerPref.SetInt("mp_fights_won", value);
        }

        public static void SaveContinueSession(int tier, int gameMode, int difficulty)
        {
            CustomPlayerPref.SetInt("CONTINUE_SESSION_TIER", tier);
            CustomPlayerPref.SetInt("CONTINUE_SESSION_GAMEMODE", gameMode);
            CustomPlayerPref.SetInt("CONTINUE_SESSION_FSDIFFICULTY", difficulty);
        }

        public static void LoadContinueSession() { }

        public static void SaveAchievementData(eAchievement achievement) => CustomPlayerPref.SetInt($"{achievement}", 1);
        public static bool LoadAchievementData(eAchievement achievement) => CustomPlayerPref.GetInt($"{achievement}") != 0;
        public static void SetAchRewardColleted(eAchievement achievement) => CustomPlayerPref.SetInt($"{achievement}RewardColledted", 1);
        public static bool IsAchRewardColleted(eAchievement achievement) => CustomPlayerPref.GetInt($"{achievement}RewardColledted") != 0;

        public static void SaveHOFData(eHallofFame place) => CustomPlayerPref.SetInt($"{place}", 1);
        public static bool LoadHOFData(eHallofFame place) => CustomPlayerPref.GetInt($"{place}") == 1;
        public static void SetHOFRewardColleted(eHallofFame place) => CustomPlayerPref.SetInt($"{place}RewardColledted", 1);
        public static bool IsHOFRewardColleted(eHallofFame place) => CustomPlayerPref.GetInt($"{place}RewardColledted") != 0;
    }
}
