namespace Clankdown.Game;

/// <summary>A button of a pop-up; a text alone makes a plain one.</summary>
/// <param name="IsMain">Whether it stands out, and Enter presses it.</param>
/// <param name="PaysWith">The currency it pays with.</param>
/// <param name="Agrees">Whether it agrees to something that cannot be undone.</param>
/// <param name="Press">What it does, after the pop-up has closed.</param>
public readonly record struct PopUpButton(string Text, bool IsMain = false,
    ePurchaseType PaysWith = ePurchaseType.NONE, bool Agrees = false, Action? Press = null)
{
    /// <summary>Whether the button costs something or cannot be undone. Then accidental quick presses are ignored.</summary>
    public bool Binds => Agrees || PaysWith is not (ePurchaseType.NONE or ePurchaseType.FREE);

    public static implicit operator PopUpButton(string text) => new(text);
}
