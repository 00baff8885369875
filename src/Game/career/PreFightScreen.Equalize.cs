namespace Clankdown.Game;

/// <content>Equal chances for gold.</content>
public sealed partial class PreFightScreen
{
    EqualizeOffer? _equalize;

    string EqualizeText => $"{Texts.Of("equalize_text")} {Globals.sym_gold_coin}{_equalize!.Cost(Saved.m_PlayingTier)}";

    void ShowEqualizeOffer()
    {
        _equalize = new(Team.PlayerRobotHandlers, Rivals.OpponentRobotHandlers);
        Node button = Node.Find("BottomRight/EqualizeButton")!;
        button.On = _equalize.Count > 0 && IsEnergySufficientForFight() && Saved.m_PlayingTier != (int)eTiers.Tier1;
        button.Find<Label>("Label").Text = EqualizeText;
    }

    [Press("EqualizeButton")]
    void EqualizeBtnClicked()
    {
        PlayTap();
        string fight = $"{Texts.Of("fight_text")}   {Globals.sym_energy}{Ladder.m_iEnergyCost}";
        PopUpController.Instance.ShowImgMsgPopUp(new(Texts.Of("equalize_popup_header"), Texts.Of("equalize_popup_msg"))
        {
            Buttons = [fight, EqualizeText],
            CanClose = true,
            Picture = Content.Make("Prefabs/OrlyneImage"),
            Answer = EqualizePopup,
        });
        QNPluginsManager.SendCoinsEvent("Equalize_Fight", MoneyLine.Spent(Career.Place), ePurchaseType.GOLD_POINTS, _equalize!.Cost(Saved.m_PlayingTier));
    }

    void EqualizePopup(PopUpController.ButtonType pressed, int type)
    {
        if (pressed == PopUpController.ButtonType.LEFT || pressed == PopUpController.ButtonType.RIGHT && PayForEqualChances())
            GoToFight();
    }

    bool PayForEqualChances()
    {
        int cost = _equalize!.Cost(Saved.m_PlayingTier);
        if (cost > 0 && Saved.m_Wallet.m_GoldPoints >= cost)
        {
            Saved.m_Wallet.DecreaseCoinsByValue(cost, ePurchaseType.GOLD_POINTS, eProcessType.SPENDED);
            _equalize.Raise();
            return true;
        }
        Globals.SecretToBoostShown = 1;
        PopUpController.Instance.Tell("insufficient_gold_warning", Texts.Of("no_gold_msg"));
        return false;
    }
}
