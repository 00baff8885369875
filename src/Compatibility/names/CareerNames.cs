using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the career.</summary>
[EditorBrowsable(Never)]
public static class CareerNames
{
    static SmartSystemScreen? HelpPage => MainMenuContoller.Instance?.Screen<SmartSystemScreen>();

    extension(Achievement achievement)
    {
        [EditorBrowsable(Never)] public bool IsInSequenceAchievement() => achievement.HasRule;
        [EditorBrowsable(Never)] public static void ReportGameCenterAchievement(string id, double progress) => GameCenter.ReportProgress(id, progress);
        [EditorBrowsable(Never)] public static void UnhideAchievements(string id) => GameCenter.UnhideAchievement(id);
    }

    extension(AchievementsController)
    {
        [EditorBrowsable(Never)] public static int GetNoOfAchievementCompleted() => AchievementsController.achievements.Count(achievement => achievement.IsCompleted);
        [EditorBrowsable(Never)] public static int GetRecentMissionsAccomplished() => AchievementsController.recentAchievementsAccomplished.Count;

        [EditorBrowsable(Never)]
        public static bool IsMissionCompleted(ACHIEVEMENTS achievement) =>
            AchievementsController.GetAchievementInfo(achievement) is { pendingReward: -1, curlevel: Achievement.Levels - 1 };

        /// <summary>Forgets what is stored; what is loaded goes on.</summary>
        [EditorBrowsable(Never)] public static void ClearPrevMissions() => AchievementsController.achievements.ForEach(achievement => Prefs.Delete(Achievement.Key + achievement.name));

        [EditorBrowsable(Never)] public static void ClearRecentMissionsAccomplished() => AchievementsController.recentAchievementsAccomplished.Clear();
    }

    extension(GameCenter)
    {
        /// <summary>A profile on the player's own machine stays open.</summary>
        [EditorBrowsable(Never)] public static void SignOutGoogleServices() { }

        [EditorBrowsable(Never)] public static void ShowAchievementUI() => GameCenterPages.Open(GameServiceScreen.Page.Achievements);
    }

    extension(GameProgressionController career)
    {
        [EditorBrowsable(Never)] public ref Dictionary<eRobotCardName, PlayerRobotCardInfo> m_objPlayerRobotCardInfoList => ref Garage.Instance.Robots;
        [EditorBrowsable(Never)] public ref List<PlayerRobotCardInfo> m_objCurrentPlayerRobotCardInfoList => ref Garage.Instance.Team;
        [EditorBrowsable(Never)] public Dictionary<eRobotCardName, PlayerRobotCardInfo> OwnedRobotCardInfoList => Garage.Instance.Robots;
        [EditorBrowsable(Never)] public List<eRobotCardName> OwnedRobotCardNameList => PlayerGameData.Instance.OwnedRobotCardNameList;
        [EditorBrowsable(Never)] public List<eSupportCardID> OwnSupportCardNameList => PlayerGameData.Instance.OwnSupportCardNameList;
        [EditorBrowsable(Never)] public PlayerRobotCardInfo? GetOwnedRobotCardInfo(eRobotCardName robot) => Garage.Instance.Find(robot);
        [EditorBrowsable(Never)] public ref List<eSupportCardID> m_eBoostSupportCardNameList => ref Preparation.Instance.Boosts;
        [EditorBrowsable(Never)] public ref List<eSupportCardID> BoostSupportCardNameList => ref Preparation.Instance.Boosts;
        [EditorBrowsable(Never)] public ref bool IsEqualizeActive => ref Preparation.Instance.IsEqualized;
        [EditorBrowsable(Never)] public Dictionary<eRobotCardName, StructRobotBasicInfo> m_objRobotBasicInfoList => RobotCatalogue.Instance.Robots;
        [EditorBrowsable(Never)] public StructRobotBasicInfo? GetRobotCardBasicInfo(eRobotCardName robot) => RobotCatalogue.Instance.Find(robot);
        [EditorBrowsable(Never)] public List<eRobotCardName> m_objGoldRobotList => RobotCatalogue.Instance.Of(eRobotCardTypes.gold);
        [EditorBrowsable(Never)] public List<eRobotCardName> m_objSilverRobotList => RobotCatalogue.Instance.Of(eRobotCardTypes.silver);
        [EditorBrowsable(Never)] public List<eRobotCardName> m_objBronzeRobotList => RobotCatalogue.Instance.Of(eRobotCardTypes.bronze);
        [EditorBrowsable(Never)] public List<ACHIEVEMENTS> m_InGameAchieventsAccomplished => AchievementsController.EarnedInFight;
        /// <summary>The music of menu and fight.</summary>
        [EditorBrowsable(Never)] public Music m_controller => Sounds.Music;

        /// <summary>Each piece of music follows the last by itself.</summary>
        [EditorBrowsable(Never)] public void SongEnded(string newSongName) { }

        [EditorBrowsable(Never)] public void CurrentMusicEnded(string clipName) { }
        [EditorBrowsable(Never)] public int NoOfLadderInCurrentTier { get => career.m_iNoOfLadderInCurrentTier; set => career.m_iNoOfLadderInCurrentTier = value; }
        [EditorBrowsable(Never)] public int NoOfFightsInCurrentLadder { get => career.m_iNoOfFightsInCurrentLadder; set => career.m_iNoOfFightsInCurrentLadder = value; }
        [EditorBrowsable(Never)] public int NoOfOpponentInCurrentFight { get => career.m_iNoOfOpponentInCurrentFight; set => career.m_iNoOfOpponentInCurrentFight = value; }

        [EditorBrowsable(Never)] public eRobotCardName GetownedRobortCardList(int index) => PlayerGameData.Instance.OwnedRobotCardNameList[index];
        [EditorBrowsable(Never)] public List<eRobotCardName> m_objAllRobotList => RobotCatalogue.Instance.Of(eRobotCardTypes.any);
        [EditorBrowsable(Never)] public void PopulateRobotCardNameList() { }
    }

    extension(StructOpponentTeam it)
    {
        [EditorBrowsable(Never)] public void clearOpponentTeamData() => it.m_objOpponentRobotTeamList.Clear();
    }

    extension(TierDataLoader it)
    {
        [EditorBrowsable(Never)] public StructTierInfo m_objCurrentTierInfo => it.CurrentTierInfo;
        [EditorBrowsable(Never)] public void ClearData() { }
    }

    extension(Categories it)
    {
        [EditorBrowsable(Never)] public int CategoryCount() => it.m_categories.Count;
        [EditorBrowsable(Never)] public bool IsModeVisible() => true;
        [EditorBrowsable(Never)] public List<CCategory> GetCategoriesData() => it.m_categories;
        [EditorBrowsable(Never)] public int NoOfCategoriesVisible() => it.ListOfCategoriesVisible().Count;

        /// <summary>Looks through everything, and leaves it as it is.</summary>
        [EditorBrowsable(Never)] public void GetAllCategories() { }

        [EditorBrowsable(Never)] public List<List<CChallenge>> GroupsInCategory(string key) => [.. it.Named(key)?.m_groups ?? []];
        [EditorBrowsable(Never)] public List<CChallenge> ChallengesInGroup(string catkey, int groupID) => it.Named(catkey)?.GetChallengesInGroup(groupID) ?? [];
        [EditorBrowsable(Never)] public List<CCategory> ListOfCategoriesVisible() => it.m_categories.FindAll(category => category.IsVisible);
        [EditorBrowsable(Never)] public bool IsCategoryUnlocked(string key) => it.Named(key)?.IsUnlocked == true;
        CCategory? Named(string key) => it.m_categories.Find(category => Globals.Equals(category.m_sKey, key));
    }

    extension(CCategory it)
    {
        [EditorBrowsable(Never)] public string GetUnlockConditionText() => Texts.Of(it.m_sUnlockConditioinTxtId);

        [EditorBrowsable(Never)] public bool IsVisible => it.CheckVisibility();
        [EditorBrowsable(Never)] public bool IsUnlocked => it.CheckUnlockLockCondition();
    }

    extension(CChallenge it)
    {
        [EditorBrowsable(Never)] public bool IsVisible => it.CheckVisibility();
    }

    extension(SmartSystem it)
    {
        [EditorBrowsable(Never)] public static void Release() => SmartSystem.ClearInstance();
        [EditorBrowsable(Never)] public void ResetRecentlyChecked() => it.bRecentlyChecked = false;

        // what the help page does
        [EditorBrowsable(Never)]
        public void ShowPopUp(eSmartSystemConditions condition, SmartSystem.eSmartSystemSubConditions help, eRobotCardName robot, string item) =>
            HelpPage?.ShowPopUp(condition, help, robot, item);
        [EditorBrowsable(Never)] public void NavigateToEditTeam(PopUpController.ButtonType pressed, int type) => HelpPage?.NavigateToEditTeam(pressed, type);
        [EditorBrowsable(Never)] public void NavigateToSynergyPacks(PopUpController.ButtonType pressed, int type) => HelpPage?.NavigateToSynergyPacks(pressed, type);
        [EditorBrowsable(Never)] public void NavigateToUpgrade(PopUpController.ButtonType pressed, int type) => HelpPage?.NavigateToUpgrade(pressed, type);
        [EditorBrowsable(Never)] public void DismissScreen() => HelpPage?.DismissScreen();
    }

    extension(AdmonetizationRewardSystem it)
    {
        [EditorBrowsable(Never)] public void print(int list) => it.m_AdMonetizationRewardList[list].ForEach(row => row.PrintData());
        [EditorBrowsable(Never)] public void ReadProbabiltyRewardData() { }

        [EditorBrowsable(Never)]
        public List<AdmonetizationRewardStructure> GetRewardList(int tier, int ladder, int fight, int list) =>
            it.m_AdMonetizationRewardList[list].FindAll(row => ((int)row.m_eTierNumber, (int)row.m_eLadderNumber, (int)row.m_eFightNumber) == (tier, ladder, fight));
    }

    extension(StructFightInfo it)
    {
        [EditorBrowsable(Never)] public void ClearData() => it.m_ListOpponenetRobotInfo.Clear();
    }

    extension(GameProfile)
    {
        [EditorBrowsable(Never)] public static string Id => DeviceInfoManager.GetDeviceUniqueIdentifier();
    }

    extension(ChallengesQNA)
    {
        [EditorBrowsable(Never)]
        public static string GetOppoRobotName(int id) =>
            GameProgressionController.Instance.m_objCurrentOpponentRobotCardInfiList.ElementAtOrDefault(id)?.m_strRobotName.ToLowerInvariant() ?? "";
        [EditorBrowsable(Never)] public static string GetOppRobotLevel(int id) => $"{GameProgressionController.Instance.m_objCurrentOpponentRobotCardInfiList.ElementAtOrDefault(id)?.CurrentLevel}";
        [EditorBrowsable(Never)] public static string IsOppInSynergy() => GameProgressionController.Instance.GetChallengeCurrentOpponentSynergy() == ePassiveSkills.None ? "No" : "Yes";
    }

    extension(GoogleConsentParams it)
    {
        [EditorBrowsable(Never)] public bool IsMinor => it.PlayerAge < it.MinimumAgeForConsent;
    }

    extension(EqualizeCost it)
    {
        [EditorBrowsable(Never)] public void Init() { }
    }

    extension(TierDataLoader it)
    {
        [EditorBrowsable(Never)] public static void ClearInstance() => Single<TierDataLoader>.It = null;
        [EditorBrowsable(Never)] public void print() { }
    }

    extension(Categories it)
    {
        [EditorBrowsable(Never)] public int GetTotalFights(string challangeKey) => it.Find(challangeKey)?.NoOfFights() ?? 0;
    }

    extension(CChallenge it)
    {
        [EditorBrowsable(Never)] public bool IsEnrtyAllowed { get => Attached.Get(it, default(bool)); set => Attached.Set(it, value); }
    }

    extension(ChallengePrefs)
    {
        [EditorBrowsable(Never)] public static bool HaveWonAllRewardsFor(string aChKey, int aFtIdx) => !ChallengePrefs.Read(aChKey)[aFtIdx].Contains(ChallengePrefs.Open);
    }

    extension(DisplayParam it)
    {
        [EditorBrowsable(Never)] public int m_NoOfLevelIncreased { get => Attached.Get(it, default(int)); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public bool isLevelUp { get => Attached.Get(it, default(bool)); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public bool isPlayingLevelUp { get => Attached.Get(it, default(bool)); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public bool isPauseBarAnim { get => Attached.Get(it, default(bool)); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public bool isAnimOver { get => Attached.Get(it, default(bool)); set => Attached.Set(it, value); }
    }

    extension(AdmonetizationRewardSystem it)
    {
        [EditorBrowsable(Never)] public eRewardTypes m_eCurrentRewardType { get => Attached.Get(it, default(eRewardTypes)); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public eTiers GetButtonAppearnce() => it.m_ButtonApperanceData[it.List];
    }

    extension(Reward it)
    {
        [EditorBrowsable(Never)] public string m_sSubType { get => Attached.Get(it, ""); set => Attached.Set(it, value); }
    }

    extension(TotalLadderReward it)
    {
        [EditorBrowsable(Never)] public void Init() { }
    }

    extension(TotalTierReward it)
    {
        [EditorBrowsable(Never)] public void Init() { }
    }
}
