namespace Clankdown.Game;

/// <summary>The button that offers equal chances: for gold, the player's weaker robots become as strong as their rivals, for one fight.</summary>
public sealed class EqualizeButton : Component
{
    EqualChances _chances = null!;

    PreFightScreen Page => Node.Enclosing<PreFightScreen>();

    string Caption => $"{Texts.Of("equalize_text")}\n{Currency.PlainGold(_chances.Cost)}";

    /// <summary>The offer begins after the first works.</summary>
    /// <param name="fight">The fight that follows.</param>
    /// <param name="isBehind">Whether the pointer says that the rivals are stronger.</param>
    public void Show(CareerFight fight, bool isBehind)
    {
        _chances = new(fight, fight.Place.WorksInfo.EqualizeCosts);
        Node.On = isBehind && _chances.Gains.Count > 0 && Fights.CanEnter(fight) && fight.Place.Works > 0;
        Node.Find<Label>("Label").Text = Caption;
    }

    [Press("EqualizeButton")]
    void Offer()
    {
        string fight = $"{Texts.Of("fight_text")}   {Currency.PlainEnergy(Page.Fight.Batteries)}";
        string weaker = string.Join(", ", _chances.Gains.Keys.Select(robot => robot.RobotDisplayName));
        PopUpController.Show(new(Texts.Of("equalize_popup_header"), Texts.Say($"equalize_popup_msg|{weaker}"))
        {
            Buttons = [new(fight, Press: Page.GoToFight), new(Caption, Agrees: true, Press: Equalize)],
            CanClose = true,
            Picture = Content.Make("screens/parts/OrlyneImage"),
        });
        Statistics.NoteSpent("Equalize_Fight", ePurchaseType.GOLD_POINTS, _chances.Cost, Career.Playing);
    }

    void Equalize()
    {
        if (_chances.Cost > Saved.Wallet.GoldPoint)
        {
            Payment.TellShortage(ePurchaseType.GOLD_POINTS);
            return;
        }
        Page.Fight.EqualChances = _chances;
        Page.GoToFight();
    }
}
