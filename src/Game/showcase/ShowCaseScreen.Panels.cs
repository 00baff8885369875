namespace Clankdown.Game;

/// <content>The texts about the robot, and its price.</content>
public sealed partial class ShowCaseScreen
{
    static readonly string[] Tabs = ["stats_button", "info_button", "synergy_button"], Pages = ["Stats", "Biography", "Synergy"];

    Node Panels => field ??= Left.Node;
    Node BuyTable => Node["buy_table"];
    Node LoginButton => Node["fbloginbtn"];

    /// <summary>Puts the panels back to their places at once, because the player cannot leave while they move.</summary>
    void ResetPanels()
    {
        isInFullSceen = false;
        CameraScript.rotateCamera = true;
        CameraScript.Node.Own<TweenPosition>().Enabled = false;
        foreach (Slide panel in (ReadOnlySpan<Slide>)[Left, Right])
        {
            panel.Enabled = false;
            panel.Reset();
        }
        ScreenButton.Children[0].Own<Sprite>().Name = IconOfWhole;
    }

    void ShowPanels()
    {
        BuyTable.Parent!.On = ScreenButton.On = Node["money"].On = showPanels;
        Node["camra_btn"].On = MenuRules.MayGoAnywhere;
        Panels.On = showPanels;
        Panels["robot_name"].On = Panels["robot_type"].On = !IsSecret;
        bool isGift = RobotVisibility.IsGift(_robotName);
        bool isSold = RobotVisibility.IsSold(_robotName);
        bool isPrize = !isSold && !isGift;
        Node["tyrant_lock_msg"].On = IsSecret || showPanels && isPrize;
        Node.Find<Label>("tyrant_lock_msg").Text = IsSecret ? Texts.Of($"{_robotName}_lock_msg") : InAppPurchase.PrizeText(_robotName);
        if (!showPanels)
            return;

        Panels.Find<Label>("robot_name").Term = _robotName.NameTerm;
        Panels.Find<Label>("robot_type").Term = $"{_robotName.Info.cardType}_card";
        CreateStatsPanel(_robotName.Info);
        Panels.Find<Label>("biograhy_text").Term = $"{_robotName}_biograhy_text";
        CreateSynergyPanel();
        ShowTab(0);

        LoginButton.On = Node["login_description"].On = isGift;
        BuyTable.On = !isGift && isSold;
        SetShowsceenData();
    }

    [Press("stats_button")] void ShowStatsPanel() => Choose(0, eSoundName.X5_sfx_button_tap);
    [Press("info_button")] void ShowBiographyPanel() => Choose(1, eSoundName.X5_sfx_button_tap);

    [Press("synergy_button")]
    void ShowSynergyPanel()
    {
        Choose(2, eSoundName.X5_sfx_synergy_active);
        AchievementReports.TellSeen(Total.SynergiesSeen);
    }

    void Choose(int tab, eSoundName sound)
    {
        MenuSounds.Play(sound);
        ShowTab(tab);
    }

    void ShowTab(int chosen)
    {
        for (int i = 0; i < Pages.Length; i++)
        {
            bool isUnknown = i == 0 && IsSecret;
            Panels[Pages[i]].On = i == chosen && !isUnknown;
            Panels[Tabs[i] + "_sel"].On = i == chosen;
        }
        Panels[Pages[chosen]].All<ScrollView>().FirstOrDefault()?.ResetPosition();
    }

    /// <summary>Compares the robot's values when it is new with the highest that it can reach.</summary>
    void CreateStatsPanel(StructRobotBasicInfo info)
    {
        APS most = info.GetMaxAPS();
        Panels.Find<Label>("rank_base_value").Term = "normal_text";
        Panels.Find<Label>("rank_max_value").Term = "elite5_text";
        Compare("level", 1, info.MaxLevel);
        Compare("damage", info.damage, most.Power);
        Compare("health", info.health, most.Armor);
        Panels.Find<Label>("stats_text").Term = _robotName.SkillsTerm;
    }

    void Compare(string what, float first, float most)
    {
        Panels.Find<Label>($"{what}_base_value").Text = $"{(int)first}";
        Panels.Find<Label>($"{what}_max_value").Text = $"{(int)most}";
    }

    void CreateSynergyPanel()
    {
        Grid grid = Panels.Find<Grid>("synergy_grid");
        grid.Node.Clear();
        foreach (ePassiveSkills synergy in _robotName.Synergies)
            if (synergy.Info?.robotList is { Count: > 0 } robots
                && Content.Make("screens/parts/showcase_synergy_card", grid.Node) is { } card)
                ShowSynergy(card, synergy, robots);
        Panels["no_synergy_msg"].On = grid.Node.Children.Count == 0;
        grid.Reposition();
    }

    static void ShowSynergy(Node card, ePassiveSkills synergy, List<eRobotCardName> robots)
    {
        card.Name = $"0_{synergy}";
        card.Find<Label>("synergy_heading").Term = $"{synergy}_text";
        card.Find<Label>("synergy_text").Term = synergy.Term;
        for (int i = 0; i < PlayerGameData.TeamSize; i++)
        {
            bool isThere = i < robots.Count;
            card[$"robot_{i}"].On = card[$"robot_frame_{i}"].On = card[$"robot_name_{i}"].On = isThere;
            if (!isThere)
                continue;
            card.Find<Sprite>($"robot_{i}").Name = $"{robots[i]}";
            card.Find<Sprite>($"robot_frame_{i}").Name = $"{robots[i].Info.cardType}";
            card.Find<Label>($"robot_name_{i}").Term = robots[i].NameTerm;
        }
    }

    /// <summary>Shows a button for each currency in which the robot has a price.</summary>
    void SetShowsceenData()
    {
        ShopData.ShopItemData? item = ShopData.Find(_robotName);
        Offer("1_digi_buy", "digi_point_value", "digi_offer_text", item?.FullDigiPrice > 0 && MenuRules.TakesDigiPoints,
            Currency.DigiPoints(item?.DigiPrice ?? 0), item?.DigiDiscount ?? 0);
        Offer("2_gold_buy", "gold_point_value", "gold_offer_text", item?.FullGoldPrice > 0,
            Currency.PlainGold(item?.GoldPrice ?? 0), item?.GoldDiscount ?? 0);
    }

    void Offer(string button, string value, string discount, bool isShown, string price, int percent)
    {
        Node offer = BuyTable[button];
        offer.On = isShown;
        offer.Find<Label>(value).Text = price;
        offer.Find<Label>(discount).ShowDiscount(percent);
        offer.Children[0].Own<Button>().Pressed = _ => OnBuyClick(button);
    }

    void OnBuyClick(string button)
    {
        ePurchaseType way = button.Contains("gold", StringComparison.Ordinal) ? ePurchaseType.GOLD_POINTS : ePurchaseType.DIGI_POINTS;
        if (ShopData.Find(_robotName) is { } item)
            InAppPurchase.ShowProductPurchasePopup(item, way);
    }
}
