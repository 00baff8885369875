namespace Clankdown.Engine;

/// <summary>
/// Whether a press was meant for what it hits. Menus change under the player's hands, and nobody decides in less than a moment: what has just
/// come takes no press yet, and of presses that follow each other at once all count for the same control. A button that binds the player
/// counts one of them, and only after a quiet moment.
/// </summary>
sealed class Intent(Stage stage)
{
    Node? _last;
    double _counted = double.NegativeInfinity, _tried = double.NegativeInfinity;

    /// <summary>The player's hands have gone elsewhere: the next press is for something else.</summary>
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
    /// Whether a press is meant for this button: it has been there long enough, and if it binds the player, nobody pressed again and again until now.
    /// </summary>
    public bool Accepts(Node node) => node.Get<HitBox>() is not { } box || IsOver(box.Came) && (node.Get<Button>() is not { Binds: true } || IsOver(_tried));

    bool IsOver(double moment) => stage.Real.Since(moment) >= Input.SecondsToSee;
}
