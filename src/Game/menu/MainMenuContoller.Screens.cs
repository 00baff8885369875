using System.Collections.Frozen;
using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Game;

/// <content>The screens of the menu, and what is shown around each of them.</content>
public sealed partial class MainMenuContoller
{
    const string UsualPlace = "2D UI/2Dmenuscreens";

    /// <summary>What is shown with a screen: the top bar, and the button that opens the quests.</summary>
    enum Around
    {
        Nothing,
        Bar,
        BarAndQuests,
    }

    /// <summary>All screens that can be opened.</summary>
    static readonly FrozenDictionary<string, Around> Surroundings = new Dictionary<string, Around>
    {
        [LADDER_SELECTION_SCREEN] = Around.BarAndQuests,
        [PREFIGHT_SCREEN] = Around.BarAndQuests,
        [EDIT_TEAM_SCREEN] = Around.BarAndQuests,
        [SHOP_SCREEN] = Around.BarAndQuests,
        [DECK_SCREEN] = Around.BarAndQuests,
        [SYNERGY_SCREEN] = Around.BarAndQuests,
        [SYNERGY_EDIT_TEAM] = Around.BarAndQuests,
        [OWN_ROBOT_SYNERGY_SCREEN] = Around.BarAndQuests,
        [BOOST_SUPPORT_CARD_SCREEN] = Around.BarAndQuests,
        [LANDING_SCREEN] = Around.Bar,
        [TIER_SELECTION_SCREEN] = Around.Bar,
        [RECHARGE_ROBOT_SCREEN] = Around.Bar,
        [UPGRADE_CARD_SCREEN] = Around.Bar,
        [SETTING_SCREEN] = Around.Bar,
        [ACHIEVEMENT_SCREEN] = Around.Bar,
        [GAME_SERVICE_SCREEN] = Around.Bar,
        [ENERGY_BUY_SCREEN] = Around.Bar,
        [COINS_BUY_SCREEN] = Around.Bar,
        [FREE_COINS_SCREEN] = Around.Bar,
        [FREE_ENERY_SCREEN] = Around.Bar,
        [SMART_SYSTEM_SCREEN] = Around.Bar,
        [EDIT_BUFF_SCREEN] = Around.Bar,
        [TIER_UNLOCK_SCREEN] = Around.Bar,
        [CHALLENGE_CATEGORY_SCREEN] = Around.Bar,
        [CHALLENGE_SELECTION_SCREEN] = Around.Bar,
        [CHALLENGE_PREFIGHT_SCREEN] = Around.Bar,
        [ACHIEVEMENT_UNLOCK_SCREEN] = Around.Nothing,
        [DAILY_REWARD_SCREEN] = Around.Nothing,
        [NEWS_FEED_SYSTEM_SCREEN] = Around.Nothing,
        [FIGHT_REWARD_SCREEN] = Around.Nothing,
        [SHOWCASE_SCREEN] = Around.Nothing,
        [CHALLENGE_RESULT_SCREEN] = Around.Nothing,
        [INBOX_REWARD_SCREEN] = Around.Nothing,
    }.ToFrozenDictionary();

    /// <summary>The pages of this menu by their names.</summary>
    readonly Dictionary<string, Node> screens = [];

    /// <summary>The top bar.</summary>
    public UserDataScreen obj_UserDataScreen => Screen<UserDataScreen>();

    /// <summary>A page by its type, for callers that need more than its name.</summary>
    public T Screen<T>() where T : BaseScreen
    {
        foreach (Node screen in screens.Values)
            if (screen.Get<T>() is { } found)
                return found;
        throw new KeyNotFoundException($"The menu has no {typeof(T).Name}: it belongs into content/scenes/GameMenu.xml.");
    }

    /// <summary>
    /// A new menu begins with all screens on. Each is switched off before it is told to hide, because a screen that is on then saves the player's choices.
    /// </summary>
    public void HideALLScreen()
    {
        foreach (Node screen in screens.Values)
            try
            {
                screen.On = false;
                screen.Own<IScreen>().HideScreen();
            }
            catch (Exception e)
            {
                Log.Failure($"{screen}: ", e);          // one broken layout must not cost the whole menu
            }
    }

    /// <summary>Finds all screens, and logs any that is missing or there twice.</summary>
    void GetAllScreens()
    {
        foreach (BaseScreen page in Node.All<BaseScreen>(off: true))
            if (page is IScreen && !screens.TryAdd(page.Node.Name, page.Node))
                Tell($"{page.Node.Name} stands there twice");
        foreach (string lost in Surroundings.Keys.Append(USER_DATA_SCREEN).Where(name => !screens.ContainsKey(name)))
            Tell($"{lost} is missing");
        Need<UserDataScreen>(USER_DATA_SCREEN);
    }

    /// <summary>Creates a screen without which the menu does not work, if the scene's file lacks it.</summary>
    internal void Need<T>(string name) where T : Component, new()
    {
        if (screens.ContainsKey(name) || Content.Make($"screens/{name}", Node.Find(UsualPlace) ?? Node) is not { } screen)
            return;

        screen.Add<T>();
        screens.Add(name, screen);
    }

    /// <summary>Logs a mistake in the file of the menu's scene.</summary>
    static void Tell(string mistake) => Log.Error($"content/scenes/{App.Current.Scene}.xml:1: {mistake}");
}
