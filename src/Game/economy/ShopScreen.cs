namespace Clankdown.Game;

/// <summary>Everything for sale, in five tabs. A tab is filled when it is first looked at, and stays so until the menu is loaded anew.</summary>
public sealed partial class ShopScreen : BaseScreen, IScreen
{
    const string Counted = "Shop";

    readonly Dictionary<ShopType, Tab> _tabs = [];

    /// <summary>The tab to show next, and the one shown last.</summary>
    ShopType s_Type, m_CurrentSubScreen;

    static PlayerGameData Saved => PlayerGameData.Instance;

    public override void GetAllHandler()
    {
        _tabs[ShopType.shopPacks] = new(this, "PacksButton", "grid_pack", AddPacks);
        _tabs[ShopType.shopRobots] = new(this, "RobotsButton", "grid_robot", AddRobots);
        _tabs[ShopType.shopSupportCard] = new(this, "SupportCardsButton", "grid_support", AddSupportCards);
        _tabs[ShopType.synergyPacks] = new(this, "SynergyPacksButton", "grid_synergy", AddSynergies);
        _tabs[ShopType.buffCard] = new(this, "BuffCardsButton", "grid_buff", AddBuffs);
        foreach ((ShopType type, Tab tab) in _tabs)
            tab.Toggle.Changed = toggle =>
            {
                if (toggle.IsOn)
                    ShowShopSubScreen(type);
            };
    }

    /// <param name="obj">The tab; who comes back finds the one he left.</param>
    public override void ShowScreen(object? obj, int index, int subIndex)
    {
        s_Type = m_MainMenuController?.ScreenAppearedThrough switch
        {
            ScreenAppear.THROUGH_POP => m_CurrentSubScreen,
            ScreenAppear.THROUGH_PUSH => obj is ShopType asked ? asked : ShopType.shopPacks,
            _ => s_Type,
        };
        base.ShowScreen(obj, index, subIndex);
        if (ShowLesson())
            return;
        RefreshGifts();
        if (_tabs[s_Type].Toggle.IsOn)
            ShowShopSubScreen(s_Type);
        else
            _tabs[s_Type].Toggle.IsOn = true;
    }

    public override void BackButtonPressed() => m_MainMenuController?.PopScreen();

    public void ShowShopSubScreen(ShopType type)
    {
        PlayTap();
        m_CurrentSubScreen = type;
        if (type == ShopType.synergyPacks)
            SynergyList.Introduce();

        Tab tab = _tabs[type];
        bool isNew = tab.IsEmpty || type == ShopType.shopSupportCard && Globals.bRecreateSupportCards;
        if (isNew)
            tab.Fill();

        switch (type)
        {
            case ShopType.shopPacks:
                Count("Packs");
                break;
            case ShopType.shopRobots when isNew:
                Count("Robots");
                break;
            case ShopType.shopSupportCard:
                Globals.bRecreateSupportCards = false;
                if (Globals.SecretToSupportCardShown == 0)
                {
                    Globals.SecretToSupportCardShown = 1;
                    PopUpController.Instance.Tell("SecretPowerCard_heading", Texts.Of("SecretPowerCard"));
                }
                Count("Powercard");
                break;
            case ShopType.synergyPacks:
                Count("Synergy");
                break;
        }
    }

    static void Count(string tab) => QNPluginsManager.SendAnalyticsEvent(Counted, tab);

    /// <summary>A page of the shop.</summary>
    sealed class Tab(ShopScreen screen, string button, string grid, Action<Node> add)
    {
        public Toggle Toggle { get; } = screen.m_Bottom.Part<Toggle>(button)!;

        public Grid Grid { get; } = screen.m_Center.Part<Grid>(grid)!;

        public bool IsEmpty => Grid.Node.Children.Count == 0;

        public void Fill()
        {
            Grid.Node.Clear();
            add(Grid.Node);
            Grid.Reposition();
            Grid.Node.Above<ScrollView>()?.ResetPosition();
        }
    }
}
