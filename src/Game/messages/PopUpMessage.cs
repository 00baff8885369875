using static Clankdown.Game.PopUpController;

namespace Clankdown.Game;

/// <summary>The contents of a pop-up, and its possible answers.</summary>
public sealed record PopUpMessage(string? Title = null, string? Text = null)
{
    /// <summary>A line below the text: what else there is to know.</summary>
    public string? Note { get; init; }

    /// <summary>The line at the end.</summary>
    public string? LastNote { get; init; }

    /// <summary>The buttons, from the left.</summary>
    public PopUpButton[] Buttons { get; init; } = [];

    /// <summary>Where the buttons stand. One alone stands in the middle, unless it pays.</summary>
    public ButtonMode Mode
    {
        get => field != ButtonMode.NONE ? field : Buttons switch
        {
            [] => ButtonMode.WITHOUT_BUTTONS,
            [{ PaysWith: ePurchaseType.NONE }] => ButtonMode.WITH_CENTER_BUTTON,
            [_] => ButtonMode.WITH_LEFT_BUTTON,
            [_, _] => ButtonMode.WITH_LEFT_RIGHT_BUTTON,
            _ => ButtonMode.WITH_LEFT_RIGHT_FREE_BUTTON,
        };
        init;
    }

    /// <summary>Whether a cross in the corner closes it too.</summary>
    public bool CanClose { get; init; }

    /// <summary>Belongs to the pop-up from now on, and is destroyed with it.</summary>
    public Node? Picture { get; init; }

    public float PictureScale { get; init; } = 1;

    /// <summary>Called when a button, or the cross, has closed the pop-up.</summary>
    public OnPopUpButtonPressed? Answer { get; init; }
}
