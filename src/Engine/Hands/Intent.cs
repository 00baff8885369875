namespace Clankdown.Engine;

/// <summary>
/// A debounce: ignores presses that were not meant for the control that they hit, because the menu has just changed. A control that has just
/// appeared takes no press yet, and quick presses in a row all count for the same control. A button that binds the player takes a press
/// only after a moment without any.
/// </summary>
sealed class Intent(App app)
{
    /// <summary>How long something must have been visible before a press can be meant for it.</summary>
    public const float SecondsToSee = 0.5f;

    Node? _last;
    double _counted = double.NegativeInfinity, _tried = double.NegativeInfinity;

    /// <summary>Whether a menu is open. Without one, each press counts.</summary>
    public bool IsMenu { get; set; }

    /// <summary>The player has turned elsewhere: the next press is for something else.</summary>
    public void Move() => _last = null;

    /// <summary>Whether a finger or key that comes down is meant for this control.</summary>
    public bool IsFor(Node node)
    {
        if (!IsMenu)
            return true;

        bool isMeant = Accepts(node) && (_last == null || _last == node || IsOver(_counted));
        _tried = app.Real.Now;
        if (isMeant)
        {
            _last = node;
            _counted = _tried;
        }
        return isMeant;
    }

    /// <summary>Whether the control has been visible long enough and, if it binds the player, the last press is long enough ago.</summary>
    public bool Accepts(Node node)
    {
        if (!IsMenu || node.Get<HitBox>() is not { } box)
            return true;

        return IsOver(box.Came) && (!KeyTargets.Binds(node) || IsOver(_tried));
    }

    bool IsOver(double moment) => app.Real.Since(moment) >= SecondsToSee;
}
