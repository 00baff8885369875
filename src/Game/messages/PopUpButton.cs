using static Clankdown.Game.PopUpController;

namespace Clankdown.Game;

/// <summary>A button of a pop-up; a text alone makes a plain one.</summary>
/// <param name="PaysWith">Passed on to the caller together with the press.</param>
/// <param name="Agrees">Agrees to something that cannot be undone.</param>
public readonly record struct PopUpButton(string Text, ButtonStates Look = ButtonStates.NORMAL,
    ePurchaseType PaysWith = ePurchaseType.NONE, bool Agrees = false)
{
    /// <summary>Whether the button costs something or cannot be undone. Then the keyboard never has it chosen beforehand.</summary>
    public bool Binds => Agrees || PaysWith is not (ePurchaseType.NONE or ePurchaseType.FREE);

    public static implicit operator PopUpButton(string text) => new(text);
}
