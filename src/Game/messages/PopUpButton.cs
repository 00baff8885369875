using static Clankdown.Game.PopUpController;

namespace Clankdown.Game;

/// <summary>A button of a pop-up; a text alone makes a plain one.</summary>
/// <param name="PaysWith">Told to the asker together with the press.</param>
public readonly record struct PopUpButton(string Text, ButtonStates Look = ButtonStates.NORMAL, ePurchaseType PaysWith = ePurchaseType.NONE)
{
    public static implicit operator PopUpButton(string text) => new(text);
}
