namespace Clankdown.Engine;

/// <summary>
/// A debounce: ignores presses that were not meant for what they hit. Menus change under the player's hands, and nobody decides within a moment:
/// what has just appeared takes no press yet, and quick presses in a row all count for the same control. A button that binds the player
/// takes only one of them, after a quiet moment.
/// </summary>
sealed class Intent(Stage stage)
{
    Node? _last;
    double _counted = double.NegativeInfinity, _tried = double.NegativeInfinity;

    /// <summary>The player has turned elsewhere: the next press is for something else.</summary>
    public void Move() => _last = null;

    /// <summary>Whether a finger or key that comes down is meant for this control.</summary>
    public bool IsFor(Node node)
    {
        bool isMeant = Accepts(node) && (_last == null || _last == node || IsOver(_counted));
        _tried = stage.Real.Now;
        if (isMeant)
            (_last, _counted) = (node, _tried);
        return isMeant;
    }

    /// <summary>
    /// Whether a press is meant for this button: it was there long enough and, if it binds the player, this is no press out of a quick row.
    /// </summary>
    public bool Accepts(Node node) => node.Get<HitBox>() is not { } box || IsOver(box.Came) && (node.Get<Button>() is not { Binds: true } || IsOver(_tried));

    bool IsOver(double moment) => stage.Real.Since(moment) >= Input.SecondsToSee;
}
