namespace Clankdown.Game;

/// <content>Offers to buy, sell and upgrade.</content>
public sealed partial class PopUpController
{
    const string Effect = "screens/parts/sp_upgrade_vfx", Animated = "_anim";

    static readonly string[] EffectHolders = ["vfx_holder1", "vfx_holder2"];

    public void ShowPurchasePopUp(PopUpMessage offer)
    {
        Node body = Open("PurchasePopUp", offer.Title);
        Write(body, "popMsg1", offer.Text);
        Write(body, "popMsg2", offer.Note);
        ButtonSetup(offer, ButtonPlacement.SMALL_POPUP, isImagePopup: true);
    }

    /// <summary>Offers to sell something.</summary>
    public void ShowSellPopUp(PopUpMessage message, int price)
    {
        Node body = Open("SellPopUp", message.Title);
        Write(body, "pop5Msg1", message.Text);
        Write(body, "coin_value", Currency.DigiPoints(price));
        ButtonSetup(message, ButtonPlacement.SMALL_POPUP, isImagePopup: true);
    }

    /// <summary>Adds to the offer that is shown how a promotion would change the robot.</summary>
    public void ShowRankUpDetails(PlayerRobotCardInfo? cardInfo)
    {
        if (cardInfo is not { ExtraCards: <= 0, RobotRank: <= eRobotRanks.Elite4 })
            return;

        eRobotRanks next = cardInfo.RobotRank + 1;
        Node body = Center["PurchasePopUp"];
        body["rankup"].On = true;
        WriteRank(body["grid_param_value"], cardInfo.RobotRank, cardInfo.CurrentAPS);
        WriteRank(body["grid_upgrade_value"], next, cardInfo.Overclocked(cardInfo.StrengthAt(cardInfo.CurrentLevel, next)));

        Label message = body.Find<Label>("popMsg1");
        body.Find<Label>("rankup/msg").Text = message.Text;
        message.Text = "";
    }

    /// <summary>Adds the robot's skills to the offer that is shown.</summary>
    public void ShowSkills(eRobotCardName robot)
    {
        Node body = Center["PurchasePopUp"], skills = body["skills"];
        skills.On = true;
        for (int i = 1; i <= 3; i++)
            Write(skills, $"sp{i}", Texts.Of($"{robot}_sp{i}_title"));
        Write(skills, "msg", Texts.Say(PassiveSkills.Instance.TermOf(robot)));

        Label message = body.Find<Label>("popMsg1");
        if (!body["popMsg2"].On)
            Write(body, "popMsg2", message.Text);
        message.Text = "";
    }

    /// <summary>Marks the offer that is shown as a one-time deal. It opens by itself, so whoever presses Enter to go on must not buy anything.</summary>
    public void ShowOneTimeDealTag()
    {
        Center["one_time_tag"].On = true;
        foreach (string name in Names)
            Button(name).Own<Button>().IsNext = false;
    }

    static void WriteRank(Node grid, eRobotRanks rank, APS strength)
    {
        Write(grid, "0_rank_value", Texts.Of($"{rank}_text".ToLowerInvariant()));
        Write(grid, "1_damage_value", Whole(strength.Power));
        Write(grid, "2_health_value", Whole(strength.Armor));
    }

    static string Whole(float value) => $"{(long)MathF.Floor(value)}";


    // packs: the offer to buy one, and the contents of one that was opened

    /// <summary>Offers a pack whose contents are known.</summary>
    public void ShowCustomPackPurchasePopUp(PopUpMessage offer, ePackCardID packId)
    {
        Node body = Open("customPackPurchasePopUp", offer.Title, BigBackground);
        StructPackInfo? pack = PackTable.Instance.Find(packId);
        bool hasBuffs = pack?.m_objPackContentsList.Exists(item => item.categoryName == eProductCategory.BUFF) == true;
        Write(body, "popMsg1", hasBuffs ? Texts.Of("add_buff_msg") : offer.Text);
        Write(body, "popMsg2", offer.Note);
        Write(body, "Label1", PackContentsText.Of(pack));
        ButtonSetup(offer, ButtonPlacement.BIG_POPUP, isImagePopup: true);
    }

    /// <summary>Shows the contents of a pack as cards.</summary>
    /// <param name="opened">Called when everything is visible, or the pop-up was closed before.</param>
    public void ShowPackContentPopUp(PopUpMessage message, StructPackInfo packInfo, Action? opened = null)
    {
        Node body = Open("packContentPopup", message.Title, BigBackground);
        Write(body, "popMsg1", message.Text);
        Grid grid = packContentGrid = body.Search<Grid>("Grid");
        foreach (StructPackItem item in packInfo.m_objPackContentsList)
            item.Gift.MakeCard(grid.Node);
        DisablePresses(grid.Node);
        grid.Reposition();
        grid.Node.Enclosing<ScrollView>().ResetPosition();
        ButtonSetup(message, ButtonPlacement.BIG_POPUP, isImagePopup: false);
        if (ShopData.Instance.GetItemDataFromItemName($"{packInfo.packId}") is { } pack)
            body.Own<CrateOpening>().Play(pack.Picture, [.. grid.Node.Children], Button("Center_Btn"), opened);
        else
            opened?.Invoke();
    }


    // upgrades of specials: what they do now and what they will do

    /// <summary>Offers the next level of a special for digi points, or all remaining ones for gold.</summary>
    /// <param name="showGain">Whether a level has just been bought. Then the pop-up first shows what was gained.</param>
    public void ShowSpUpgradePurchasePopUp(PopUpMessage offer, ShopData.ShopItemData item, PlayerRobotCardInfo card, bool showGain = false)
    {
        Node body = ShowSpecial("SpUpgradePurchasePopUp", offer, item, card, showGain);
        int next = item.IsForAllLevels ? SpecialPowerData.MaxDamageLevel : card.m_objSpecialPower.GetDamageLevel((int)item.Special!) + 1;
        if (item.IsForAllLevels)
            Write(body, "popMsg1", Texts.Of("full_sp_upgrade_msg"));
        Write(body, "popMsg2", offer.Note);
        body["deal_tag"].On = item.IsForAllLevels;
        new DamageRange(card, (int)item.Special!).Write(body, "proj", next);
        body.Find<Slider>("sp_progressBar_anim").Value = (float)next / SpecialPowerData.MaxDamageLevel;
        MenuSounds.Play(eSoundName.X5_sfx_special_led_blink);
    }

    /// <summary>Says that nothing is left to upgrade. Only has a close button.</summary>
    public void ShowSpUpgradeCompletePopUp(PopUpMessage message, ShopData.ShopItemData item, PlayerRobotCardInfo card, bool showGain = false) =>
        ShowSpecial("SpUpgradeCompletePopUp", message, item, card, showGain).Search<TweenScale>("upgrade_full_text").Replay();

    /// <summary>Shows what a special is and does now.</summary>
    Node ShowSpecial(string name, PopUpMessage message, ShopData.ShopItemData item, PlayerRobotCardInfo card, bool showGain)
    {
        int special = (int)item.Special!, level = card.m_objSpecialPower.GetDamageLevel(special);
        string term = $"{card.m_eRobotName}_sp{special + 1}";
        Node body = Open(name, title: null, BigBackground);
        Write(Center[BigBackground], "header_text", Texts.Of(term + "_title"));
        Write(body, "popMsg1", Texts.Of(term + "_text"));
        DamageRange damage = new(card, special);
        damage.Write(body, "old", level);
        ShowGain(body, showGain, damage, item.IsForAllLevels ? 1 : level - 1, level);
        body.Find<Slider>("sp_progressBar").Value = (float)level / SpecialPowerData.MaxDamageLevel;
        ButtonSetup(message, ButtonPlacement.BIG_POPUP, isImagePopup: true);
        if (showGain)
            Scaling.Factor = 1;                                // without the opening animation, it seems to have stayed open
        return body;
    }

    /// <summary>After a purchase, animates the change from the old damage to the new one.</summary>
    static void ShowGain(Node body, bool isPlayed, DamageRange damage, int from, int to)
    {
        foreach (string holder in EffectHolders)
            if (body[holder].Children is [var old, ..])
                old.Destroy();
        body["values"].On = !isPlayed;
        Node played = body["anim"];
        played.On = isPlayed;
        if (!isPlayed)
            return;

        damage.Write(body, "old", from, Animated);
        damage.Write(body, "proj", to, Animated);
        foreach (string holder in EffectHolders)
        {
            Content.Make(Effect, body.Search(holder));
            body[holder].On = false;
        }
        PlayTween play = played.Own<PlayTween>();
        play.Finished = () => EndGain(body, played);
        play.Play(true);
    }

    static void EndGain(Node body, Node played)
    {
        body["values"].On = true;
        played.On = false;
        foreach (string holder in EffectHolders)
            body[holder].On = true;
    }

    /// <summary>The least and most damage of a robot's special at its levels.</summary>
    readonly record struct DamageRange(PlayerRobotCardInfo Card, int Special)
    {
        public void Write(Node body, string column, int level, string ending = "")
        {
            float[] range = GameCalculation.Instance.GetSP_MinMaxDamage(Card.CurrentAPS.Power, (eSpecialPowerType)Special, level);
            Label least = body.Search<Label>($"minDamage_{column}{ending}"), most = body.Search<Label>($"maxDamage_{column}{ending}");
            least.Text = Whole(range[0]);
            most.Text = Whole(range[1]);
            Node both = body[$"range_{column}{ending}"];
            both.Position = both.Position with { X = (least.Width - most.Width) / 2 };
        }
    }
}
