namespace Clankdown.Game;

/// <content>Turns the cards over, unless an alert or a lesson uses them.</content>
public sealed partial class PreFightScreen
{
    /// <summary>Whether cards may be turned.</summary>
    bool bEnableSwipeInSecFtue { get; set; } = true;

    /// <summary>The description of the fight, while the cards show their backs and a text about them replaces it.</summary>
    string _notes = "";

    /// <summary>Turns all cards: robots on one side, their support cards on the other. A swipe over the screen does the same.</summary>
    [Press("flipButton")]
    public override void OpponentSupportCardButtonPressed()
    {
        if (!bEnableSwipeInSecFtue || Globals.IsFTUEActive || QuestMenuController.Instance?.AnyPanelOpened() == true
            || Alert == eSecondaryFtue.OPP_SYNERGY_ALERT)
            return;

        GoOnWithAlertAfterFlip();
        PlayerSupportCardButtonPressed();
        ExplainSide();
    }

    /// <summary>The backs only have icons, so a text explains them.</summary>
    void ExplainSide()
    {
        _description.Node.Own<TypeEffect>().Enabled = false;
        if (ShowsSupport)
            _notes = _description.Whole;
        _description.Text = ShowsSupport ? Texts.Of("ui_support_side") : _notes;
    }
}
