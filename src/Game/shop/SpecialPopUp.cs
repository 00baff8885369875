namespace Clankdown.Game;

/// <summary>The pop-ups about the levels of a robot's special: how much damage it does now, and how much it will do.</summary>
sealed class SpecialPopUp(PlayerRobotCardInfo card, ShopData.ShopItemData item)
{
    const string Effect = "screens/parts/sp_upgrade_vfx", Animated = "_anim";

    static readonly string[] EffectHolders = ["vfx_holder1", "vfx_holder2"];

    readonly int _special = (int)item.Special!;

    int Level => card.m_objSpecialPower.GetDamageLevel(_special);

    /// <summary>Offers the next level for digi points, or all remaining ones for gold.</summary>
    /// <param name="showGain">Whether a level has just been bought. Then the pop-up first shows what was gained.</param>
    public void Offer(PopUpMessage offer, bool showGain)
    {
        Node body = Show("SpUpgradePurchasePopUp", offer, showGain);
        int next = item.IsForAllLevels ? SpecialPowerData.MaxDamageLevel : Level + 1;
        if (item.IsForAllLevels)
            body.Write("popMsg1", Texts.Of("full_sp_upgrade_msg"));
        body.Write("popMsg2", offer.Note);
        body["deal_tag"].On = item.IsForAllLevels;
        WriteDamage(body, "proj", next);
        body.Find<Slider>("sp_progressBar_anim").Value = (float)next / SpecialPowerData.MaxDamageLevel;
        MenuSounds.Play(eSoundName.X5_sfx_special_led_blink);
    }

    /// <summary>Says that nothing is left to upgrade.</summary>
    public void TellComplete(PopUpMessage message, bool showGain) =>
        Show("SpUpgradeCompletePopUp", message, showGain).Find<TweenScale>("upgrade_full_text").Replay();

    /// <summary>Shows what the special is and does now.</summary>
    Node Show(string name, PopUpMessage message, bool showGain)
    {
        string term = $"{card.m_eRobotName}_sp{_special + 1}";
        Node body = PopUpController.Show(name, message with { Title = Texts.Of(term + "_title") }, isBig: true);
        body.Write("popMsg1", Texts.Of(term + "_text"));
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
        WriteDamage(body, "old", item.IsForAllLevels ? 1 : Level - 1, Animated);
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
        float[] range = GameCalculation.Instance.GetSP_MinMaxDamage(card.CurrentAPS.Power, (eSpecialPowerType)_special, level);
        Label least = body.Find<Label>($"minDamage_{column}{ending}"), most = body.Find<Label>($"maxDamage_{column}{ending}");
        least.Text = $"{(int)range[0]}";
        most.Text = $"{(int)range[1]}";
        Node both = body[$"range_{column}{ending}"];
        both.Position = both.Position with { X = (least.Width - most.Width) / 2 };
    }
}
