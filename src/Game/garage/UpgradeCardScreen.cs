/*
 * Shows one robot with its current, next and highest values, and lets the player promote it,
 * unlock or upgrade its specials and get its support cards. ShowScreen sets Robot, and ShowCard
 * then draws the whole page from it; purchases come back through ShowBought, which redraws what
 * they changed or goes on with a promotion. OnCreate must record the positions of the columns
 * before ShowRanks moves any of them. A running promotion animation is stopped whenever the page
 * is redrawn or left.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <summary>The workbench of one robot: its values and what they can become, its specials and its support cards.</summary>
public sealed partial class UpgradeCardScreen : BaseScreen<eRobotCardName>
{
    const float BigCardScale = 1.46f;
    const int Specials = (int)eSpecialPowerType.Max_COUNT;

    static readonly Vector4 Grey = new(0.66f, 0.66f, 0.66f, 1);

    /// <summary>
    /// Null until MakeBigCard has run for the first time.
    /// </summary>
    BigRobotCardHandler? robot_card_handler;

    /// <summary>
    /// Where the layout puts the headings and columns of the next and the highest values; ShowRanks
    /// moves the latter between these places.
    /// </summary>
    Vector3 nextHeadingPos, maxHeadingPos, nextPos, maxPos;

    /// <summary>
    /// The columns are looked up at first use and then kept.
    /// </summary>
    RankColumn Now => field ??= new(Node["grid_param_value"]);
    RankColumn Next => field ??= new(Node["grid_upgrade_value"]);
    RankColumn Most => field ??= new(Node["grid_max_value"]);
    Node Titles => Node["grid_param"];
    Node Arrows => Node["grid_arrow"];
    Node NextHeading => Node["upgrade_heading"];
    Node MostHeading => Node["max_heading"];
    Node PromoteButton => Node["promote_button"];
    Node Holder => Node["card_holder"];

    /// <summary>The robot on the workbench; at first one of the team.</summary>
    public PlayerRobotCardInfo Robot { get => field ??= Saved.Game.Team[0]; private set; }

    eRobotCardName Name => Robot.m_eRobotName;

    /// <summary>
    /// Elite5 is the last rank; code that uses RobotRank + 1 has to check this first.
    /// </summary>
    bool IsAtTheTop => Robot.RobotRank >= eRobotRanks.Elite5;

    public override MenuParts Around => MenuParts.Bar | MenuParts.WayBack | MenuParts.Coins;

    protected override void OnCreate()
    {
        // Read once, while everything is still where the layout put it. Read later, the highest
        // values might already be in the place of the next ones.
        nextHeadingPos = NextHeading.Position;
        maxHeadingPos = MostHeading.Position;
        nextPos = Next.Node.Position;
        maxPos = Most.Node.Position;
    }

    public static void Open(eRobotCardName robot) => MainMenuContoller.Open<UpgradeCardScreen, eRobotCardName>(robot);

    /// <summary>
    /// The robot already on the workbench.
    /// </summary>
    protected override eRobotCardName Usual => Name;

    public override void ShowScreen(eRobotCardName robot)
    {
        base.ShowScreen(robot);
        // A robot for which there is no card is replaced by the first of the team, so Robot is
        // never null.
        Robot = robot.Card ?? Saved.Game.Team[0];
        ShowCard(isNew: true);
        // Coming back to the page is not counted as another visit.
        if (!m_MainMenuController.IsBack)
            Statistics.Note("Upgrade_Robot", m_MainMenuController.PageBehind?.Node.Name);
    }

    public override void HideScreen()
    {
        // Stops the routine, which would otherwise go on playing sounds and changing the page
        // after it was left.
        HideRankUp();
        base.HideScreen();
    }

    protected override void OnEnable() => Hear(Checkout.Bought, ShowBought);

    /// <param name="isNew">Whether to create the cards again as well.</param>
    void ShowCard(bool isNew)
    {
        // Comes first, because the specials shown further down depend on it.
        Robot.UpdateSpecialPowerLevel();
        // Stops a promotion that is still being shown; ShowRanks then brings back the columns it
        // had hidden. Promote therefore starts its animation only after ShowCard, or it would be
        // stopped here.
        HideRankUp();
        ShowNames();
        ShowExperience();
        ShowValues();
        ShowRanks();
        ShowSpares(Robot.ExtraCards);
        ShowSpecials();
        Node["synergy_button"].On = Name.Synergies.Any();
        if (isNew)
        {
            MakeBigCard();
            MakeSupportCards();
        }
        ShowSupportCount();
    }

    void ShowNames()
    {
        Node.Find<Label>("robot_name").Term = Name.NameTerm;
        string ability = Texts.Say(Name.SkillsTerm);
        Node.Find<Label>("robot_ability_disp").Term = $"ui_labelled|[ffc441]{Texts.Of("ability_text")}[-]|{ability}";
        Node.Find<Label>("level").Term = $"level_no_upgrade_card_text|{Robot.CurrentLevel}/{Robot.m_iMaxLevel}";
    }

    /// <summary>
    /// Below the highest level, the experience is measured against the next level: at level 4 it
    /// asks for the requirement of 5. At the highest level there is no next one, so the text shows
    /// the requirement as fully met and the bar is full.
    /// </summary>
    void ShowExperience()
    {
        bool isFull = Robot.isMaxLevelReach();
        int shownLevel = isFull ? Robot.CurrentLevel : Robot.CurrentLevel + 1;
        int required = (int)GameCalculation.Instance.GetXpRequiredForLevelUp(shownLevel);
        // Capped, so that the text never shows more than is required.
        int gained = isFull ? required : Math.Min(required, (int)Robot.CurrentXP);
        Node.Find<Label>("xp_progress").Text = $"{Texts.Number(gained)}/{Texts.Number(required)}";
        Node.Find<Slider>("xp_bar").Value = isFull ? 1 : Robot.CurrentXP / required;
    }

    /// <summary>The robot's current values, those after the next promotion, and the maximum.</summary>
    void ShowValues()
    {
        // The three columns differ in level and rank: the current pair, the highest level with the
        // last rank, and the current level with one rank more. So the next column shows what the
        // promotion alone brings.
        Show(Now, Robot.CurrentLevel, Robot.RobotRank);
        Show(Most, Robot.m_iMaxLevel, eRobotRanks.Elite5);
        // At the top there is no further rank to work out; ShowRanks hides that column.
        if (!IsAtTheTop)
            Show(Next, Robot.CurrentLevel, Robot.RobotRank + 1);

        void Show(RankColumn column, int level, eRobotRanks rank) => column.Write(rank, Robot.StrengthAt(level, rank));
    }

    /// <summary>Shows the next rank; at the top there is none, and the highest values take its place.</summary>
    void ShowRanks()
    {
        // The promotion animation hides both of these, so they are switched on again here.
        Titles.On = Now.Node.On = true;
        Arrows.On = Next.Node.On = NextHeading.On = PromoteButton.On = !IsAtTheTop;
        // At the top the highest values move into the place left empty by the next ones. Otherwise
        // they go back, as the same page is used again for other robots.
        MostHeading.Position = IsAtTheTop ? nextHeadingPos : maxHeadingPos;
        Most.Node.Position = IsAtTheTop ? nextPos : maxPos;
        Node["max_rankup_achieved"].On = IsAtTheTop;
    }

    void ShowSpares(int spares)
    {
        Label title = Node.Find<Label>("extra_cards"), value = Node.Find<Label>("extra_cards_value");
        value.Text = $"{spares}";
        title.Color = value.Color = spares < 1 ? Theme.Current.Color("red-hi") : Vector4.One;
        // The parent holds the title and the number, so both vanish at the top, where spare cards
        // no longer pay for anything.
        title.Node.Parent!.On = !IsAtTheTop;
        Node["button_anim"].On = spares > 0 && !IsAtTheTop;
        Invite(spares > 0);
    }

    /// <summary>Without a spare card the button only leads to an offer, and is not highlighted.</summary>
    void Invite(bool isReady)
    {
        PromoteButton.Own<Sprite>().Name = isReady ? "buy_btn" : "normal_btn";
        // The animated part is left out, so that only the captions change colour with the button.
        foreach (Widget caption in PromoteButton.Children.Where(part => part.Name != "button_anim").Select(part => part.Own<Widget>()))
            caption.Color = Theme.Current.Color(isReady ? "ink" : "text");
    }

    void MakeBigCard()
    {
        // The old card has to go first, or two cards would lie in the holder; at the first call
        // there is none.
        robot_card_handler?.Node.Destroy();
        robot_card_handler = CardMaker.BigRobotCard(RobotFace.Alone(Robot), Holder);
        robot_card_handler.card_title.Node.On = false;         // the page has the name already
        robot_card_handler.Node.Scale = new Vector3(BigCardScale);
        robot_card_handler.LoadRankUpVFX();
        robot_card_handler.Node.Get<Button>()?.Pressed = _ => ShowCaseScreen.Open(Name);
    }

    [Press("synergy_button")]
    public void SynergyPressed()
    {
        MenuSounds.Play(eSoundName.X5_sfx_synergy_active);
        OwnRobotSynergyScreen.Open(Name);
    }


    // the three specials: unlocked by the robot's level or by a purchase, then upgraded step by step

    void ShowSpecials()
    {
        // Specials open in order, so comparing each with the highest open one is enough: a highest
        // value of 1 opens rows 0 and 1 and locks row 2.
        for (int i = 0; i < Specials; i++)
            SetSkill(i, Robot.m_objSpecialPower.MaxSPUnlockLevel >= (eSpecialPowerType)i);
    }

    /// <summary>
    /// Also called alone after an unlock is bought, with isOpen given by the caller, so one row can
    /// open without redrawing the page.
    /// </summary>
    void SetSkill(int special, bool isOpen)
    {
        Node row = Node[$"skill_{special + 1}"];
        int level = Robot.m_objSpecialPower.GetDamageLevel(special);
        // The cast avoids whole-number division, which would show an empty bar at each level below
        // the highest.
        row.Find<Slider>("bar").Value = level / (float)SpecialPowerData.MaxDamageLevel;
        row.Find<Sprite>("skill_upgrade_tag").Name = level < SpecialPowerData.MaxDamageLevel ? "plus" : "check";
        int unlockedAt = GameCalculation.Instance.GetUnlockLevel((eSpecialPowerType)special, Robot.RobotCardType);
        row.Find<Label>("skill_unlock").Term = $"unlock_at_level_text|{unlockedAt}";
        row.Find<Label>("skill_name").Term = $"{Name}_sp{special + 1}_title";
        row.Find<Label>("skill_name").Color = row.Find<Sprite>("line").Color = isOpen ? Vector4.One : Grey;
        // What an open special shows and what a locked one shows are two separate sets; exactly
        // one of them is switched on.
        foreach (string part in (string[])["bar", "skill_icon_enabled", "skill_upgrade_tag"])
            row.Search(part)?.On = isOpen;
        foreach (string part in (string[])["skill_unlock", "skill_icon_disabled", "skill_unlock_tag"])
            row.Search(part)?.On = !isOpen;
    }

    /// <summary>
    /// One handler serves the three rows and gets the name of the pressed one. Its last character
    /// gives the special, counted from 0: skill_3 gives '3' - '1' = 2.
    /// </summary>
    [Press("skill_1"), Press("skill_2"), Press("skill_3")]
    void SkillPressed(string row)
    {
        eSpecialPowerType special = (eSpecialPowerType)(row[^1] - '1');
        eSpecialPowerType highest = Robot.m_objSpecialPower.MaxSPUnlockLevel;
        // One step beyond the highest open special is allowed, as that is the one to unlock next.
        // With a highest value of 0, pressing 1 makes an offer and pressing 2 explains the order.
        if (special > highest + 1)
        {
            ExplainOrder();
            return;
        }

        AchievementReports.TellSeen(Total.SpecialsSeen);
        // The item name ends in _UNLOCK for a special that is still locked; an open one is offered
        // its upgrade under the plain name.
        if (special > highest)
            Offer($"{special}_UNLOCK");
        else
        {
            MenuSounds.Play(eSoundName.X5_sfx_upgrade_sp1);
            Offer($"{special}");
        }
    }

    /// <summary>
    /// A name the catalogue does not know is logged, and no popup opens.
    /// </summary>
    void Offer(string itemName)
    {
        if (ShopData.Find(itemName) is { } item)
            SpecialPopUp.Offer(item, Robot);
        else
            Log.Error($"The catalogue has no {itemName}");
    }

    /// <summary>Explains that the second special has to be unlocked before the third.</summary>
    void ExplainOrder()
    {
        string message = Texts.Say($"sp2_locked_msg|{Texts.Of($"{Name}_sp2_title")}");
        PopUpController.TellWithGuide("sp2_locked_title", message);
    }

    /// <summary>
    /// Runs for purchases made while the page is enabled; categories without a case here change
    /// nothing.
    /// </summary>
    void ShowBought(ShopData.ShopItemData item, ePurchaseType way)
    {
        switch (item.m_ProductCategory)
        {
            case eProductCategory.SP_UPGRADE:
                // Redrawn before the popup opens, so the page behind it already shows the new
                // level.
                ShowCard(isNew: false);
                SpecialPopUp.Offer(item, Robot, showGain: true);
                break;
            // The row opens at once, and the full upgrade of the same special is offered next.
            // SP_1 is left out and changes nothing.
            case eProductCategory.SP_UNLOCK when item.Special is { } special and not eSpecialPowerType.SP_1:
                SetSkill((int)special, isOpen: true);
                Offer($"{special}_FULL");
                break;
            // Only a card of the robot on the workbench counts. It was bought to pay for a
            // promotion, so that starts without another press.
            case eProductCategory.ROBOT_CARD when item.Robot == Name:
                PromotePressed();
                break;
            case eProductCategory.SUPPORT_CARD:
                // The icons are made again so that the bought card is shown as owned, and the big
                // card along with them.
                ShowCard(isNew: true);
                break;
        }
    }


    // the support cards that were made for the robot

    void MakeSupportCards()
    {
        Grid grid = Node.Find<Grid>("support_cards_holder");
        // Without this, each redraw would add the same icons once more.
        grid.Node.Clear();
        foreach (StructSupportCard card in Robot.SupportCards)
        {
            SupportCardHandler? icon = CardMaker.SupportCardIcon(card.m_eSupportCardId, grid.Node);
            // Each icon's press keeps its own card, as the loop variable is new in each round. A
            // card for which no icon is made is passed over.
            icon?.Node.Get<Button>()?.Pressed = _ => SupportCardSelect(card);
        }
        grid.Reposition();
    }

    void ShowSupportCount()
    {
        List<StructSupportCard> cards = Robot.SupportCards;
        // Both numbers come from the same list, so a robot with 4 cards of which 1 is owned shows
        // 1/4.
        Node.Find<Label>("support_cards").Term = $"=@active_powercard_text@ [ffc441]{cards.Count(card => card.IsOwned)}/{cards.Count}[-]";
    }

    void SupportCardSelect(StructSupportCard card)
    {
        // Looked up before the check because the statistics name the item for owned cards too. A
        // missing card that is not for sale opens nothing but is still noted.
        ShopData.ShopItemData? item = ShopData.Find(card.m_eSupportCardId);
        if (card.IsOwned)
            SupportCardDetails.Show(card);
        else if (item != null)
            InAppPurchase.ShowProductPurchasePopup(item);
        Statistics.Note("Upgrade_Robot", Name, "SupportCard", item?.m_ItemName, "", Robot.CurrentLevel);
    }
}
