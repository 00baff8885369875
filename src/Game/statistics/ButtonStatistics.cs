/*
 * Turns the press of a button into an event, if the button is one of those listed. HeardStatistics
 * hooks Note into the input, so it runs for buttons of different screens, and the pair of screen
 * and button name picks the event. The same name on another screen therefore notes nothing. Some
 * texts depend on the moment: the current page, the page behind the menu or the career fight being
 * played, which is why Note has to run before the button changes them.
 */
namespace Clankdown.Game;

/// <summary>What is written down of buttons. Pages only note what depends on more than the press.</summary>
static class ButtonStatistics
{
    /// <summary>Called before the button does anything.</summary>
    public static void Note(Node button)
    {
        (string name, string text) = (button.Above<BaseScreen>(), button.Name) switch
        {
            (LandingScreen, "career_img") => ("Mode_selection", "Career Selected"),
            (LandingScreen, "challenge_img") => ("Mode_selection", "Challenge Selected"),
            (LandingScreen, "quest_img") => ("Mode_selection", "Quest Selected"),
            (LandingScreen, "MainButton") => ("Mode_selection", "DailyExhibition Selected"),
            (LandingScreen, "settingbtn") => ("Tier_Select", "Settings"),
            (LandingScreen, "gamecenterbtn") => ("Tier_Select", "Game_Center"),
            (LandingScreen, "news_feed_banner") => ("News", Statistics.Page),
            (UserDataScreen, "button_news") => ("News", Statistics.Page),
            (UserDataScreen, "button_inbox") => ("Inbox", MainMenuContoller.Instance?.PageBehind?.Node.Name ?? ""),
            (UserDataScreen, "button_achievement") => ("Achievement", Statistics.Page),
            (UserDataScreen, "button_deck") => ("Deck", Statistics.Page),
            (UserDataScreen, "button_store") => ("Shop", Statistics.Page),
            (UserDataScreen, "button_plus") => ("Store", Statistics.Page),
            (BeforeFightScreen, "EditButton") => ("Fight_Screen", $"{Career.Playing};Edit_Team"),
            (BeforeFightScreen, "Recharge") => ("Fight_Screen", $"{Career.Playing};Recharge"),
            (BeforeFightScreen, "OverClock") => ("Fight_Screen", $"{Career.Playing};Overclock"),
            (BeforeFightScreen, "PlayerSynBg") => ("Fight_Screen", $"{Career.Playing};Synergy_Edit_Team"),
            (EditTeamScreen, "get_more_card") => ("Edit_Team", "Get_More_Cards"),
            (SynergyEditTeam, "reset_button") => ("Synergy_Edit_Team", "Reset"),
            (UpgradeCardScreen { Robot.m_eRobotName: var robot }, var card) when card == $"{robot}" => ("Upgrade_Showcase", card),
            (InboxRewardScreen, "collect_button") when button.Above<InboxPanel>() == null => ("Inbox", "Collect_All"),
            (PauseScreen, "4_Help") => ("FTUE", $"{(eFightNumber)Career.Playing.Fight}_PauseHelp"),
            _ => ("", ""),
        };
        // An empty name marks a button without an event. Only the name is tested, because the text
        // may be empty for a real event, as for the inbox with no page behind.
        if (name != "")
            Statistics.Note(name, text);
    }
}
