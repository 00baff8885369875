namespace Clankdown.Game;

/// <content>Upgrades of specials: what they do now and what they will do.</content>
public sealed partial class PopUpController
{
    const float BigCardScale = 1.4f;
    const string AllLevels = "full";                           // in the product ids that buy all remaining levels
    const string Effect = "Prefabs/sp_upgrade_vfx", Animated = "_anim";

    static readonly string[] EffectHolders = ["vfx_holder1", "vfx_holder2"];

    /// <summary>Offers the next level of a special for digi points, or all remaining ones for gold.</summary>
    /// <param name="payload">Not null if a level has just been bought. Then the pop-up first shows what was gained.</param>
    /// <param name="spUpgrade">The special, from 0.</param>
    public void ShowSpUpgradePurchasePopUp(PopUpMessage offer, string productId, string? payload, PlayerRobotCardInfo cardInfo, int spUpgrade)
    {
        bool isFull = productId.Contains(AllLevels, StringComparison.Ordinal);
        int level = cardInfo.m_objSpecialPower.GetDamageLevel(spUpgrade), next = isFull ? SpecialPowerData.MaxDamageLevel : level + 1;
        Node body = OpenSpecial("SpUpgradePurchasePopUp", cardInfo, spUpgrade);
        Write(body, "popMsg1", isFull ? Texts.Of("full_sp_upgrade_msg") : Texts.Of(Term(cardInfo, spUpgrade) + "_text"));
        Write(body, "popMsg2", offer.Note);
        body["deal_tag"].On = isFull;

        DamageRange damage = new(cardInfo, spUpgrade);
        damage.Write(body, "old", level);
        damage.Write(body, "proj", next);
        ShowGain(body, payload != null, damage, level - 1, level);
        body.Find<Slider>("sp_progressBar").Value = (float)level / SpecialPowerData.MaxDamageLevel;
        body.Find<Slider>("sp_progressBar_anim").Value = (float)next / SpecialPowerData.MaxDamageLevel;
        MenuSounds.Play(eSoundName.X5_sfx_special_led_blink);

        _prices.Show(offer.Write(Price.OfUpgrade(ShopData.Instance.GetItemData(productId)!, cardInfo, spUpgrade)));
        Offer(offer, BigCardScale, ButtonPlacement.BIG_POPUP);
        StayAfter(payload);
    }

    /// <summary>Says that nothing is left to upgrade. Only has a close button.</summary>
    public void ShowSpUpgradeCompletePopUp(Node? imageTrans, string productId, string? payload, PlayerRobotCardInfo cardInfo, int spUpgrade)
    {
        bool isFull = productId.Contains(AllLevels, StringComparison.Ordinal);
        int level = cardInfo.m_objSpecialPower.GetDamageLevel(spUpgrade);
        Node body = OpenSpecial("SpUpgradeCompletePopUp", cardInfo, spUpgrade);
        Write(body, "popMsg1", Texts.Of(Term(cardInfo, spUpgrade) + "_text"));
        TweenScale done = body.Search<TweenScale>("upgrade_full_text");
        done.Replay();

        DamageRange damage = new(cardInfo, spUpgrade);
        damage.Write(body, "old", level);
        ShowGain(body, payload != null, damage, isFull ? 1 : level - 1, SpecialPowerData.MaxDamageLevel);
        body.Find<Slider>("sp_progressBar").Value = (float)level / SpecialPowerData.MaxDamageLevel;
        Offer(new() { Picture = imageTrans, CanClose = true }, BigCardScale, ButtonPlacement.BIG_POPUP);
        StayAfter(payload);
    }

    Node OpenSpecial(string body, PlayerRobotCardInfo card, int special)
    {
        Node shown = Open(body, title: null, BigBackground);
        Write(_center[BigBackground], "header_text", Texts.Of(Term(card, special) + "_title"));
        return shown;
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

    /// <summary>Shows the pop-up without its opening animation after a purchase, so that it seems to stay open.</summary>
    void StayAfter(string? payload)
    {
        if (payload != null)
            _scaling.Factor = 1;
    }

    static string Term(PlayerRobotCardInfo card, int special) => $"{card.m_eRobotName}_sp{special + 1}";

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
