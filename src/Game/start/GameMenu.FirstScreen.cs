using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Game;

/// <content>Chooses the first screen: the main menu, or what follows the last fight.</content>
public sealed partial class GameMenu
{
    void InitScreen()
    {
        if (SceneChange.Page == "")
            RewardsDue.Resume();
        Clock.Game.Scale = 1;
        if (Course.IsActive && Career.Reached >= new CareerPlace(0, 1))
            Course.Now.End();          // a player who has come this far does not need the tutorial
        FtueController.Instance.SetMenuController(_pages);
        if (Explained.IsFirstLaunch)
            Explained.DailyExhibitionFtueShown = 1;
        if (!Course.IsActive || !GoOnWithTutorial())
            ShowFirstScreen();
        Herald.TellOfMedals();
        TellOfDamagedRecords();
        WatchSaves();
    }

    /// <summary>
    /// Continues the tutorial, after the rewards of the last fight. A lost fight restarts its chapter. Returns false when the tutorial is over.
    /// </summary>
    bool GoOnWithTutorial()
    {
        WelcomeParcel.AddFTUEInboxReward();
        if (SceneChange.Page != "" && FightAnalysisData.Last.Won != null)
        {
            if (Course.Now.Lesson < Lesson.FirstReward)
                Course.Now.Lesson = Lesson.FirstReward;         // the game was closed before it was paid
            if (FightRewardSystem.Instance.isThereAnyRewardForThisCatagery(eFightRewardCatagery.FightReward))
            {
                _pages.PushScreen(FIGHT_REWARD_SCREEN, updateList: false);
                return true;
            }
            MenuLesson.DidFight();
        }
        if (!Course.IsActive)
            return false;

        MenuLesson.BeginChapter();
        if (_pages.CurrentScreenName == NONE)
            Course.Now.End();
        return Course.IsActive;
    }

    void ShowFirstScreen()
    {
        PromotionalDeals.Instance.RefreshDeals();
        string wanted = SceneChange.Page;
        if (wanted == "")
            ShowHome();
        else if (ChosenFight.Now.Mode == eGameModes.EXHIBITION)
            ReturnFromExhibition(wanted);
        else if (ChosenFight.Now.Mode == eGameModes.CHALLENGES)
            _pages.PushScreen(wanted, updateList: false);
        else if (FightAnalysisData.Last.Won != null)
            _pages.GoOnAfterWin();
        else
            _pages.PushScreen(wanted);
        if (_pages.CurrentScreenName == NONE)
            _pages.PushScreen(LANDING_SCREEN);     // never an empty menu
    }

    /// <summary>Shows the daily reward, which leads to the main menu, or the main menu at once.</summary>
    void ShowHome()
    {
        DailyCalendar.PutRight(GameDate.Today);
        if (GameVariables.IsOn("daily_rewards") && !DailyCalendar.IsCollected(GameDate.Today) && _pages.CurrentScreenName == NONE)
            _pages.PushScreen(DAILY_REWARD_SCREEN, updateList: false);
        else
            _pages.PushScreen(LANDING_SCREEN);
    }

    /// <summary>A lost exhibition is sometimes followed by an offer of the robot that was borrowed for it.</summary>
    void ReturnFromExhibition(string screen)
    {
        DailyExhibitionSystem exhibitions = DailyExhibitionSystem.instance;
        eRobotCardName? offered = exhibitions.IsSpecialDiscountAvailable() ? exhibitions.currentExhibition?.playerCardInfo?.m_eRobotName : null;
        exhibitions.CheckForInTransistExpiry();
        RefreshExhibition();
        _pages.PushScreen(screen);
        if (offered is { } robot && ShopData.Instance.GetItemDataFromItemName($"{robot}") is { } item)
            InAppPurchase.Instance.ShowProductPurchasePopup(item.m_ProductID, payload: "EXHIBITION");
    }

    static void RefreshExhibition() => ExhibitionOfTheDay.Instance?.Tile.UpdateDailyExhibitionQuest();
}
