using static Clankdown.Compatibility.MenuScreenNames;

namespace Clankdown.Compatibility;

/// <summary>An empty page below the advice after several defeats. Today that stands over the page before the next fight.</summary>
public sealed class SmartSystemScreen : BaseScreen;

// pages that never came to show anything
public sealed class GameVideo : BaseScreen;

public sealed class LogoVideo : BaseScreen;

public sealed class Tier2DSelectScreen : BaseScreen;

public sealed class IngameTutorialScreen : BaseScreen;

public sealed class Leaderboardmanager : BaseScreen
{
    public void SetFlags(List<bool> flags) { }
}

/// <summary>A panel that covers the menu while something loads.</summary>
public sealed class Loading_Screen : BaseScreen
{
    public string GetBackScreenName() => NONE;
    public override void BackButtonPressed() { }
}

/// <summary>Base of plain panels that only appear and vanish.</summary>
public abstract class PopupMessageScreen : BaseScreen
{
    public string GetBackScreenName() => NONE;
    public override void BackButtonPressed() { }
}

public sealed class GenericPanelScreen : PopupMessageScreen;

/// <summary>A panel that slides out and back.</summary>
public sealed class Scroll_Panel_Screen : PopupMessageScreen
{
    TranslateItem? m_objScrollPanelTranslate => Node.All<TranslateItem>(off: true).FirstOrDefault();

    public void InvokeScrollPanelOUTTransition() => m_objScrollPanelTranslate?.InvokeFwdTransition();
    public void InvokeScrollPanelINTransition() => m_objScrollPanelTranslate?.InvokeBkTransition();
    public void ResetToHomePosition() => m_objScrollPanelTranslate?.ResetToHomePosition();
}

/// <summary>A plain map of all ladders without locks. No menu leads here; a layout may show it.</summary>
public sealed class LadderSelectionScreen : BaseScreen
{
    const int Maps = 6, Ladders = 7;

    protected override void OnCreate()
    {
        for (int map = 1; map <= Maps; map++)
            for (int ladder = 1; ladder <= Ladders; ladder++)
                if (Node.Search($"Center/ScrollView/Grid/tier_map{map}/ladder_btn{ladder}")?.Get<Button>() is { } button)
                    (button.Index, button.Pressed) = (ladder - 1, LadderBtnPressed);
    }

    public override void ShowScreen()
    {
        Node.On = true;
        int tier = GameProgressionController.Instance.CurrentTierNumber;
        Node.Find<ScrollView>("Center/ScrollView").SpringTo(new(-Node.Find<Grid>("Center/ScrollView/Grid").Cell.X * tier, 0, 0), 15);
        Node.Find<Label>("Top/Label").Text = $" LADDER SELECTION  - {(eTiers)tier}";
    }

    public override void BackButtonPressed() { }

    void LadderBtnPressed(Node button)
    {
        GameProgressionController career = GameProgressionController.Instance;
        career.UpdateCurrentLadderData(button.Own<Button>().Index);
        m_MainMenuController.PushScreen(PREFIGHT_SCREEN);
    }
}

/// <summary>A flat picture behind the menu for scenes without a place to show: dimmer behind cards, with a foot under lists.</summary>
public sealed class BackgroundScreen : BaseScreen
{
    public enum NavigationState { HIDE, SHOW }

    /// <summary>What colours all behind the picture in the nine works.</summary>
    static readonly Vector4[] Tints =
    [
        new(0.0901f, 0.0745f, 0.0509f, 1), new(0.0784f, 0.0117f, 0.098f, 1), new(0.0588f, 0.0431f, 0.0235f, 1), new(0.0274f, 0.0549f, 0.0784f, 1), new(0.0941f, 0.0549f, 0.0588f, 1),
        new(0.0823f, 0.0509f, 0.0392f, 1), new(0.1137f, 0.0392f, 0.0509f, 1), new(0.0352f, 0.0156f, 0.0274f, 1), new(0.0666f, 0.0666f, 0.0627f, 1),
    ];

    public override void ShowScreen()
    {
        Node.On = true;
        Node.Get<TweenAlpha>()?.Replay();
        string page = m_MainMenuController.CurrentScreenName;
        bool hasFoot = page is SYNERGY_SCREEN or SHOP_SCREEN or LADDER_SELECTION_SCREEN;
        bool isDim = page is UPGRADE_CARD_SCREEN or FREE_COINS_SCREEN or EDIT_BUFF_SCREEN or ENERGY_BUY_SCREEN or OWN_ROBOT_SYNERGY_SCREEN or ACHIEVEMENT_SCREEN or FREE_ENERY_SCREEN
            or EDIT_TEAM_SCREEN or ACHIEVEMENT_UNLOCK_SCREEN or SYNERGY_SCREEN or SHOP_SCREEN
            or RECHARGE_ROBOT_SCREEN or NEWS_FEED_SYSTEM_SCREEN or DECK_SCREEN or BOOST_SUPPORT_CARD_SCREEN;
        SetFadeBackGround(isDim ? NavigationState.SHOW : NavigationState.HIDE);
        SetFooter(hasFoot ? NavigationState.SHOW : NavigationState.HIDE);
    }

    public override void BackButtonPressed() { }

    public void SetFadeBackGround(NavigationState state) => Node["Center"].Search("Background/fadebg")?.On = state == NavigationState.SHOW;

    public void SetFooter(NavigationState state)
    {
        Node["Bottom"].Search("bgfooter1")?.On = state == NavigationState.SHOW;
        Node["Bottom"].Search("bgfooter2")?.On = state == NavigationState.SHOW;
    }

    /// <summary>Dresses it for one of the works. Any other number leaves the picture and takes the colour away.</summary>
    public void UpdateBackground(int tier)
    {
        bool isWorks = tier >= 0 && tier < Tints.Length;
        foreach (string half in isWorks ? (string[])["bg1", "bg2"] : [])
            Node["TopLeft"].Search(half)?.Get<Sprite>()?.Name = $"bg0{tier + 1}";
        foreach (string part in (string[])["backbgrect", "bgolay"])
            Node["Center"].Search($"Background/{part}")?.Get<Sprite>()?.Color = isWorks ? Tints[tier] : Vector4.One;
    }
}

/// <summary>The page that a script wants to see first when the menu opens again.</summary>
public sealed class PageToShow : Component
{
    public string Page = "";

    bool _isAway;

    public static PageToShow Instance => One<PageToShow>(nameof(PageToShow));

    protected override void OnStep()
    {
        bool hasOpened = _isAway && MainMenuContoller.Instance is { Page: not null };
        _isAway = MainMenuContoller.Instance is not { Page: not null };
        if (!hasOpened || Page == "")
            return;

        MainMenuContoller.Instance!.PushScreen(Page, updateList: false);
        Page = "";
    }
}

/// <summary>Enables all anchors below its node, so that their parts follow the window's edges again.</summary>
public sealed class FtueAnchorReset : Component
{
    public void ResetAnchors()
    {
        foreach (LayoutBox anchor in Node.All<LayoutBox>(off: true))
            anchor.Enabled = true;
    }
}

/// <summary>A fight button on the page of the batteries. It is ready as soon as the whole team can pay for the next fight, and gone with the next page before a fight.</summary>
public sealed class FightAfterRecharge : Component
{
    static readonly Vector3 Place = new(-189, 66, 0);       // from the corner

    Node _fight = null!;

    MainMenuContoller Menu => Node.Own<MainMenuContoller>();

    protected override void OnCreate()
    {
        ChosenFight next = Menu.Page is BeforeFightScreen before ? before.Fight : Career.FightAt(Career.Playing);
        _fight = Content.MakePart("screens/parts/fight_button", Menu.obj_RechargeRobotScreen.Node["BottomRight"]);
        _fight.Name = "Fightbutton";
        _fight.Position = Place;
        _fight.Find<Label>("EnergyLabel/Sprite/Label").Text = Currency.EnergySign;
        _fight.Own<Button>().Pressed = _ => Node.Own<WayToFight>().Go(next);
    }

    protected override void OnStep()
    {
        if (Menu.Page is BeforeFightScreen)
        {
            Remove();
            return;
        }

        _fight.Find<Label>("EnergyLabel/Sprite/FightNoLabel").Text = $"{Career.Playing.LadderInfo.m_iEnergyCost}";
        _fight.Own<Button>().Enabled = _fight["fight_button_anim"].On = Fights.CanEnter(CurrentFight.InCareer);
        Menu.obj_RechargeRobotScreen.Node.Find<Label>("scr_description").Term =
            Fights.CanEnter(CurrentFight.InCareer) ? "recharge_screen_text_on_recharge_press" : "recharge_screen_text_on_fight_press";
    }

    protected override void OnDestroy()
    {
        if (_fight.Alive)
            _fight.Destroy();
    }
}
