using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>The pop-ups in which a robot's special is upgraded, or unlocked early: how much damage it does now, and how much it will do.</summary>
public sealed class SpecialPopUp
{
    const string Effect = "screens/parts/sp_upgrade_vfx", Animated = "_anim";
    const string AllLevels = "full_sp_upgrade_title", OneLevel = "only_upgrade_txt";       // what gold and digi points buy

    static readonly string[] EffectHolders = ["vfx_holder1", "vfx_holder2"];

    readonly PlayerRobotCardInfo _robot;
    readonly ShopItemData _item;
    readonly int _special;

    SpecialPopUp(ShopItemData item, PlayerRobotCardInfo robot) => (_item, _robot, _special) = (item, robot, (int)item.Special!);

    int Level => _robot.m_objSpecialPower.GetDamageLevel(_special);

    string Title => Texts.Of($"{_robot.m_eRobotName}_sp{_special + 1}_title");

    /// <param name="showGain">Whether a level has just been bought. Then the pop-up first shows what was gained.</param>
    public static void Offer(ShopItemData item, PlayerRobotCardInfo robot, bool showGain = false)
    {
        SpecialPopUp popUp = new(item, robot);
        if (item.m_ProductCategory == eProductCategory.SP_UNLOCK)
            popUp.OfferUnlock();
        else if (popUp.Level < SpecialPowerData.MaxDamageLevel)
            popUp.OfferUpgrade(popUp.AskForLevels(), showGain);
        else
            popUp.TellComplete(new() { Picture = popUp.Picture(), CanClose = true }, showGain);
    }

    void OfferUnlock()
    {
        int number = _special + 1;
        string message = Texts.Say($"unlock_sp_msg|{number}|{Texts.Capitals(_robot.m_eRobotName.NameTerm)}|{Title}");
        PopUpMessage offer = InAppPurchase.Ask(new(_item, Price.OfOpening(_item, _robot), _robot), message, Content.Make("screens/parts/OrlyneImage"));
        PurchasePopUp.Show(offer with { Title = Texts.Say($"unlock_sp_title|{number}") });
    }

    /// <summary>Asks whether to buy the next level for digi points, or all remaining ones for gold.</summary>
    PopUpMessage AskForLevels()
    {
        PopUpMessage offer = InAppPurchase.Ask(new(_item, Price.OfUpgrade(_item, _robot, _special), _robot), message: null, Picture());
        bool isGoldShort = offer.Note != null;
        return offer with
        {
            Note = isGoldShort ? Texts.Say($"ui_labelled|{Texts.Of(AllLevels)}|{offer.Note}") : null,
            Buttons = [.. offer.Buttons.Select(NameLevels)],
        };

        // how many levels the button buys, unless it leads to more gold
        PopUpButton NameLevels(PopUpButton button)
        {
            if (button.PaysWith == ePurchaseType.DIGI_POINTS)
                return button with { Text = Texts.Capitals(OneLevel) };

            return isGoldShort ? button : button with { Text = Texts.Capitals(AllLevels) };
        }
    }

    void OfferUpgrade(PopUpMessage offer, bool showGain)
    {
        Node body = Show("SpUpgradePurchasePopUp", offer, showGain);
        int next = _item.IsForAllLevels ? SpecialPowerData.MaxDamageLevel : Level + 1;
        if (_item.IsForAllLevels)
            body.Write("popMsg1", Texts.Of("full_sp_upgrade_msg"));
        body.Write("popMsg2", offer.Note);
        body["deal_tag"].On = _item.IsForAllLevels;
        WriteDamage(body, "proj", next);
        body.Find<Slider>("sp_progressBar_anim").Value = (float)next / SpecialPowerData.MaxDamageLevel;
        MenuSounds.Play(eSoundName.X5_sfx_special_led_blink);
    }

    /// <summary>Says that nothing is left to upgrade.</summary>
    void TellComplete(PopUpMessage message, bool showGain) =>
        Show("SpUpgradeCompletePopUp", message, showGain).Find<TweenScale>("upgrade_full_text").Replay();

    Node Picture()
    {
        Node image = Content.MakePart("screens/parts/SpUpgradeCard");
        image.Find<Label>("sp_no").Text = $"{_special + 1}";
        image.Find<Label>("sp_name").Text = Title;
        image.Find<Label>("robot_name").Text = _item.IsForAllLevels
            ? Texts.Say($"special_assault_text|{_special + 1}") : Texts.Capitals(_robot.m_eRobotName.NameTerm);
        return image;
    }

    /// <summary>Shows what the special is and does now.</summary>
    Node Show(string name, PopUpMessage message, bool showGain)
    {
        Node body = PopUpController.Show(name, message with { Title = Title }, isBig: true);
        body.Write("popMsg1", Texts.Of($"{_robot.m_eRobotName}_sp{_special + 1}_text"));
        WriteDamage(body, "old", Level);
        body.Find<Slider>("sp_progressBar").Value = (float)Level / SpecialPowerData.MaxDamageLevel;
        ShowGain(body, showGain);
        return body;
    }

    /// <summary>After a purchase, animates the change from the old damage to the new one.</summary>
    void ShowGain(Node body, bool isPlayed)
    {
        foreach (string holder in EffectHolders)
            body[holder].Clear();
        Node played = body["anim"];
        played.On = isPlayed;
        body["values"].On = !isPlayed;
        if (!isPlayed)
            return;

        PopUpController.Instance.SkipOpening();                 // it seems to have stayed open
        WriteDamage(body, "old", _item.IsForAllLevels ? 1 : Level - 1, Animated);
        WriteDamage(body, "proj", Level, Animated);
        foreach (string holder in EffectHolders)
        {
            Content.Make(Effect, body.Search(holder));
            body[holder].On = false;
        }
        TweenScale growth = played.Own<TweenScale>();
        growth.Finished = () => EndGain(body, played);
        growth.PlayForward();
    }

    static void EndGain(Node body, Node played)
    {
        body["values"].On = true;
        played.On = false;
        foreach (string holder in EffectHolders)
            body[holder].On = true;
    }

    /// <summary>Writes the least and most damage at a level into a column.</summary>
    void WriteDamage(Node body, string column, int level, string ending = "")
    {
        float[] range = GameCalculation.Instance.GetSP_MinMaxDamage(_robot.CurrentAPS.Power, (eSpecialPowerType)_special, level);
        Label least = body.Find<Label>($"minDamage_{column}{ending}"), most = body.Find<Label>($"maxDamage_{column}{ending}");
        least.Text = $"{(int)range[0]}";
        most.Text = $"{(int)range[1]}";
        Node both = body[$"range_{column}{ending}"];
        both.Position = both.Position with { X = (least.Width - most.Width) / 2 };
    }
}
