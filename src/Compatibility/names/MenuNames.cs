using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the menu's pages.</summary>
[EditorBrowsable(Never)]
public static class MenuNames
{
    extension(MainMenuContoller menu)
    {
        [EditorBrowsable(Never)] public IScreen? m_objCurrentScreen => menu.Page;
        [EditorBrowsable(Never)] public TierSelectScreen obj_TierSelection => menu.Screen<TierSelectScreen>();
        [EditorBrowsable(Never)] public LadderScreen obj_LadderSelection => menu.Screen<LadderScreen>();
        [EditorBrowsable(Never)] public ShopScreen obj_ShopScreen => menu.Screen<ShopScreen>();
        [EditorBrowsable(Never)] public PreFightScreen obj_PreFightScreen => menu.Screen<PreFightScreen>();
        [EditorBrowsable(Never)] public EditTeamScreen obj_EditTeamScreen => menu.Screen<EditTeamScreen>();
        [EditorBrowsable(Never)] public RechargeRobotScreen obj_RechargeRobotScreen => menu.Screen<RechargeRobotScreen>();
        [EditorBrowsable(Never)] public SettingScreen obj_SettingScreen => menu.Screen<SettingScreen>();
        [EditorBrowsable(Never)] public AchievementScreen obj_Achievement => menu.Screen<AchievementScreen>();
        [EditorBrowsable(Never)] public EnergyBuyScreen obj_EnergyBuyScreen => menu.Screen<EnergyBuyScreen>();
        [EditorBrowsable(Never)] public CoinsBuyScreen obj_CoinsBuyScreen => menu.Screen<CoinsBuyScreen>();
        [EditorBrowsable(Never)] public ShowCaseScreen obj_ShowcaseScreen => menu.Screen<ShowCaseScreen>();
        [EditorBrowsable(Never)] public SynergyScreen obj_SynergyScreen => menu.Screen<SynergyScreen>();
        [EditorBrowsable(Never)] public BoostSupportCardScreen obj_BoostSupportCardScreen => menu.Screen<BoostSupportCardScreen>();
        [EditorBrowsable(Never)] public UpgradeCardScreen obj_UpgradeCardScreen => menu.Screen<UpgradeCardScreen>();
        [EditorBrowsable(Never)] public SmartSystemScreen obj_SmartSystemScreen => menu.Screen<SmartSystemScreen>();
        [EditorBrowsable(Never)] public FightRewardScreen obj_FightRewardScreen => menu.Screen<FightRewardScreen>();
        [EditorBrowsable(Never)] public OwnRobotSynergyScreen obj_OwnRobotSynergyScreen => menu.Screen<OwnRobotSynergyScreen>();
        [EditorBrowsable(Never)] public DeckScreen obj_DeckScreen => menu.Screen<DeckScreen>();
        [EditorBrowsable(Never)] public FreeCoinsScreen obj_FreeCoinsScreen => menu.Screen<FreeCoinsScreen>();
        [EditorBrowsable(Never)] public FreeEnergyScreen obj_FreeEnergyScreen => menu.Screen<FreeEnergyScreen>();
        [EditorBrowsable(Never)] public AchievementUnlockScreen obj_AchievementUnlockScreen => menu.Screen<AchievementUnlockScreen>();
        [EditorBrowsable(Never)] public TierUnlockScreen obj_TierUnlockScreen => menu.Screen<TierUnlockScreen>();
        [EditorBrowsable(Never)] public TierTauntScreen obj_TierTauntScreen => menu.Screen<TierTauntScreen>();
        [EditorBrowsable(Never)] public NewsFeedScreen obj_NewsFeedScreen => menu.Screen<NewsFeedScreen>();
        [EditorBrowsable(Never)] public SynergyEditTeam obj_SynergyEditTeam => menu.Screen<SynergyEditTeam>();
        [EditorBrowsable(Never)] public EditBuffScreen obj_EditBuffScreen => menu.Screen<EditBuffScreen>();
        [EditorBrowsable(Never)] public LandingScreen obj_LandingScreen => menu.Screen<LandingScreen>();
        [EditorBrowsable(Never)] public ChallengeCategoryScreen obj_ChallengeCategoryScreen => menu.Screen<ChallengeCategoryScreen>();
        [EditorBrowsable(Never)] public ChallengeSelectionScreen obj_ChallengeSelectionScreen => menu.Screen<ChallengeSelectionScreen>();
        [EditorBrowsable(Never)] public ChallengePrefightScreen obj_ChallengePrefightScreen => menu.Screen<ChallengePrefightScreen>();
        [EditorBrowsable(Never)] public ChallengeResultScreen obj_ChallengeResultScreen => menu.Screen<ChallengeResultScreen>();
        [EditorBrowsable(Never)] public DailyRewardScreen obj_DailyRewardScreen => menu.Screen<DailyRewardScreen>();
        [EditorBrowsable(Never)] public InboxRewardScreen obj_InboxRewardScreen => menu.Screen<InboxRewardScreen>();

        [EditorBrowsable(Never)] public EditTeamScreen GetEditTeamObj => menu.obj_EditTeamScreen;
        [EditorBrowsable(Never)] public bool IsTierTauntActive => menu.obj_TierTauntScreen.bTauntActive;

        [EditorBrowsable(Never)] public void ShowTierTaunt(string title, string message) => menu.obj_TierTauntScreen.ShowTauntMsg(title, message);
        [EditorBrowsable(Never)] public void ShowBottomTierTaunt(string title, string message) => menu.obj_TierTauntScreen.ShowBottomTauntMsg(title, message);
        [EditorBrowsable(Never)] public void HideTierTaunt() => menu.obj_TierTauntScreen.HideScreen();
        [EditorBrowsable(Never)] public void CloseTierTaunt() => menu.obj_TierTauntScreen.CloseTaunt();

        [EditorBrowsable(Never)] public void PlayTierIntroAnim() => menu.obj_TierSelection.PlayUnlockAnimation();
        [EditorBrowsable(Never)] public void AnimateCardFtueRankUpinPrefight() => menu.obj_PreFightScreen.AnimateCardFtueRankUp();
        [EditorBrowsable(Never)] public void AnimateFtueUpgradeBtnInUpgradeScreen() => menu.obj_UpgradeCardScreen.AnimateFtueUpgradeBtn();
        [EditorBrowsable(Never)] public void BlockTouchInEditTeamInFtue() => menu.obj_EditTeamScreen.DeactiveColliders();
        [EditorBrowsable(Never)] public void HideLadderScreenQuestInfo() => menu.obj_LadderSelection.QuestInfoClicked();

        /// <summary>Whether the last fight brought achievements.</summary>
        [EditorBrowsable(Never)] public bool CheckAchievement() => AchievementsController.EarnedInFight.Count > 0;

        [EditorBrowsable(Never)] public static string? SelectGameId() => GameInitializer.GetGameID();

        [EditorBrowsable(Never)]
        public static void OnWaterfallAdShown(bool isShown) =>
            Log.Debug(isShown ? "QN WaterFall Interstitials Ad Shown !!" : "QN WaterFall Interstitials No Ad Available !!");

        [EditorBrowsable(Never)] public void HideUserDataBar() => menu.obj_UserDataScreen.HideScreen();

        [EditorBrowsable(Never)] public void ShowPrefightAnimation() => menu.obj_PreFightScreen.ShowScreenAnimation();

        /// <summary>The pop-up itself knows whether it shows.</summary>
        [EditorBrowsable(Never)] public bool IsPopUpActive => false;

        /// <summary>The picture behind the menu follows the career by itself.</summary>
        [EditorBrowsable(Never)] public void UpdateMenuBg(int tier) { }

        /// <summary>Sparkles lie where their widgets lie: there is no camera to change.</summary>
        [EditorBrowsable(Never)] public void HandleVFXCamera(bool isMenu) { }
    }

    extension(Globals)
    {
        /// <summary>A reel has paid for the next exhibition.</summary>
        [EditorBrowsable(Never)] public static ref bool bIsFreeToPlay => ref DailyExhibitionSystem.instance.IsNextFree;
    }

    extension(SynergySystem)
    {
        /// <summary>The one on the team screen, while that is shown.</summary>
        [EditorBrowsable(Never)] public static SynergySystem? Instance => App.Current.Top.All<EditTeamScreen>().FirstOrDefault()?.m_SynergySystem;
    }
}
