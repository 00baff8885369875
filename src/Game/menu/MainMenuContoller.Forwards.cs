namespace Clankdown.Game;

/// <content>Short ways to single screens, for other parts of the game.</content>
public sealed partial class MainMenuContoller
{
    public EditTeamScreen GetEditTeamObj => obj_EditTeamScreen;

    public bool IsTierTauntActive => obj_TierTauntScreen.bTauntActive;

    public void UpdateStoreBtnCTA(bool isShown) => obj_UserDataScreen.UpdateStoreBtnCTA(isShown);
    public void HideUserDataBar() => obj_UserDataScreen.HideScreen();

    public void ShowTierTaunt(string title, string message) => obj_TierTauntScreen.ShowTauntMsg(title, message);
    public void ShowBottomTierTaunt(string title, string message) => obj_TierTauntScreen.ShowBottomTauntMsg(title, message);
    public void HideTierTaunt() => obj_TierTauntScreen.HideScreen();
    public void CloseTierTaunt() => obj_TierTauntScreen.CloseTaunt();

    public void ShowPrefightAnimation()
    {
        obj_PreFightScreen.ShowScreenAnimation();
        obj_UserDataScreen.SetUserDataBar(UserDataScreen.NavigationState.HIDE, enableOptions: false, enableAddCoin: false);
    }

    // what the tutorial points at
    public void PlayTierIntroAnim() => obj_TierSelection.PlayUnlockAnimation();
    public void AnimateCardFtueRankUpinPrefight() => obj_PreFightScreen.AnimateCardFtueRankUp();
    public void AnimateFtueUpgradeBtnInUpgradeScreen() => obj_UpgradeCardScreen.AnimateFtueUpgradeBtn();
    public void BlockTouchInEditTeamInFtue() => obj_EditTeamScreen.DeactiveColliders();
    public void HideLadderScreenQuestInfo() => obj_LadderSelection.QuestInfoClicked();

    public static string? SelectGameId() => GameInitializer.GetGameID();

    public static void OnWaterfallAdShown(bool isShown) =>
        Log.Info(isShown ? "QN WaterFall Interstitials Ad Shown !!" : "QN WaterFall Interstitials No Ad Available !!");

    /// <summary>The picture behind the menu follows the career by itself.</summary>
    public void UpdateMenuBg(int tier) { }

    /// <summary>Sparkles lie where their widgets lie: there is no camera to change.</summary>
    public void HandleVFXCamera(bool isMenu) { }
}
