namespace Clankdown.Game;

/// <content>After a defeat: advice, and the offer to fight with equal chances for gold.</content>
public sealed partial class PreFightScreen
{
    EqualChances _equalize = null!;

    string EqualizeText => $"{Texts.Of("equalize_text")}\n{Currency.PlainGold(_equalize.Cost)}";

    void ShowEqualizeOffer()
    {
        _equalize = new(Team.PlayerRobotHandlers.Select(AsShown), Rivals.OpponentRobotHandlers.Select(AsShown));
        Node button = Node["BottomRight/EqualizeButton"];
        button.On = _equalize.Count > 0 && IsEnergySufficientForFight() && Saved.m_PlayingTier != (int)eTiers.Tier1;
        button.Find<Label>("Label").Text = EqualizeText;
    }

    /// <summary>After a defeat, shows advice instead of the notes on the ladder. Its special rule, if any, moves below the team.</summary>
    void SayWhatHelps()
    {
        bool hasLost = LastFight.End == eFightEndStatus.FIGHT_LOSE || Handicap.HasWeakenedRivals && !LastFight.IsWon;
        string advice = hasLost ? LostFight.Advice(_equalize) : "";
        _rule.Node.On = advice != "" && Career.AreGameModifiersPresent();
        if (advice == "")
            return;

        _rule.Text = _description.Whole;
        _description.Node.Own<TypeEffect>().Enabled = false;        // no typewriter effect: the player wants to try again
        _description.Text = $"{FightNumberColor}{advice}[-]";
    }

    [Press("EqualizeButton")]
    void EqualizeBtnClicked()
    {
        PlayTap();
        string fight = $"{Texts.Of("fight_text")}   {Currency.PlainEnergy(Ladder.m_iEnergyCost)}";
        string weaker = string.Join(", ", _equalize.Weaker.Select(robot => Texts.Of($"{robot}_name")));
        PopUpController.Instance.ShowImgMsgPopUp(new(Texts.Of("equalize_popup_header"), Texts.Say($"equalize_popup_msg|{weaker}"))
        {
            Buttons = [fight, new(EqualizeText, Agrees: true)],
            CanClose = true,
            Picture = Content.Make("Prefabs/OrlyneImage"),
            Answer = EqualizePopup,
        });
        QNPluginsManager.SendCoinsEvent("Equalize_Fight", MoneyLine.Spent(Career.Place), ePurchaseType.GOLD_POINTS, _equalize.Cost);
    }

    void EqualizePopup(PopUpController.ButtonType pressed, int type)
    {
        bool startsFight = pressed switch
        {
            PopUpController.ButtonType.LEFT => true,
            PopUpController.ButtonType.RIGHT => PayForEqualChances(),
            _ => false,
        };
        if (startsFight)
            GoToFight();
    }

    bool PayForEqualChances()
    {
        if (_equalize.Buy())
            return true;

        Globals.SecretToBoostShown = 1;
        PopUpController.Instance.Tell("insufficient_gold_warning", Texts.Of("no_gold_msg"));
        return false;
    }

    static EqualChances.Fighter AsShown(RobotCardHandler card) => new(card.RobotName, card.m_HealthTxt, card.m_DamageTxt);
}
