using static Clankdown.Game.PopUpController;

namespace Clankdown.Game;

/// <summary>The contents of a pop-up, and its possible answers.</summary>
public sealed record PopUpMessage(string? Title = null, string? Text = null)
{
    /// <summary>A second text below the first.</summary>
    public string? Note { get; init; }

    /// <summary>The buttons, from the left.</summary>
    public PopUpButton[] Buttons { get; init; } = [];

    /// <summary>The arrangement of the buttons. A single one is in the middle, unless it buys or sells something.</summary>
    public ButtonMode Mode => Buttons switch
    {
        [] => ButtonMode.WITHOUT_BUTTONS,
        [{ PaysWith: ePurchaseType.NONE, Agrees: false }] => ButtonMode.WITH_CENTER_BUTTON,
        [_] => ButtonMode.WITH_LEFT_BUTTON,
        [_, _] => ButtonMode.WITH_LEFT_RIGHT_BUTTON,
        _ => ButtonMode.WITH_LEFT_RIGHT_FREE_BUTTON,
    };

    /// <summary>Whether there is a close button in the corner, too.</summary>
    public bool CanClose { get; init; }

    /// <summary>What the close button does, after the pop-up has closed.</summary>
    public Action? Closed { get; init; }

    /// <summary>A picture, which the pop-up destroys when it closes.</summary>
    public Node? Picture { get; init; }

    /// <summary>What the buttons cost, from the left.</summary>
    public PriceStructure[] Prices { get; init; } = [];
}
