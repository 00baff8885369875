namespace Clankdown.Game;

/// <summary>The analytics events of buttons. Pages only send events that depend on more than the press.</summary>
static class ButtonEvents
{
    static string Page => MainMenuContoller.Instance?.CurrentScreenName ?? "";
    static string Place => $"{Career.Playing}";

    /// <summary>Called before the button does anything.</summary>
    public static void Send(Node button)
    {
        (string name, string text) = (button.Above<BaseScreen>(), button.Name) switch
        {
            (LandingScreen, "career_img") => ("Mode_selection", "Career Selected"),
            (LandingScreen, "challenge_img") => ("Mode_selection", "Challenge Selected"),
            (LandingScreen, "quest_img") => ("Mode_selection", "Quest Selected"),
            (LandingScreen, "MainButton") => ("Mode_selection", "DailyExhibition Selected"),
            (LandingScreen, "settingbtn") => ("Tier_Select", "Settings"),
            (LandingScreen, "news_feed_banner") => ("News", Page),
            (UserDataScreen, "button_news") => ("News", Page),
            (UserDataScreen, "button_inbox") => ("Inbox", MainMenuContoller.Instance!.GetPreviousScreen),
            (UserDataScreen, "button_achievement") => ("Achievement", Page),
            (UserDataScreen, "button_deck") => ("Deck", Page),
            (UserDataScreen, "button_store") => ("Shop", Page + Sale("store_badge")),
            (UserDataScreen, "button_plus") => ("Store", Page + Sale("coin_badge")),
            (BeforeFightScreen, "EditButton") => ("Fight_Screen", $"{Place};Edit_Team"),
            (BeforeFightScreen, "Recharge") => ("Fight_Screen", $"{Place};Recharge"),
            (BeforeFightScreen, "OverClock") => ("Fight_Screen", $"{Place};Overclock"),
            (BeforeFightScreen, "PlayerSynBg") => ("Fight_Screen", $"{Place};Synergy_Edit_Team"),
            (SynergyEditTeam, "reset_button") => ("Synergy_Edit_Team", "Reset"),
            _ => ("", ""),
        };
        if (name != "")
            Analytics.Send(name, text);
    }

    static string Sale(string variable) => GameVariables.IsOn(variable) ? ";Sale_On" : ";Sale_Off";
}
