namespace Clankdown.Game;

/// <summary>The contents of a pop-up, and its possible answers.</summary>
public sealed record PopUpMessage(string? Title = null, string? Text = null)
{
    /// <summary>A second text below the first.</summary>
    public string? Note { get; init; }

    /// <summary>Up to three buttons, from the left. The third one is smaller, and below the first.</summary>
    public PopUpButton[] Buttons { get; init; } = [];

    /// <summary>Whether there is a close button in the corner, too.</summary>
    public bool CanClose { get; init; }

    /// <summary>What the close button does, after the pop-up has closed.</summary>
    public Action? Closed { get; init; }

    /// <summary>A picture to the left of the text, which the pop-up destroys when it closes.</summary>
    public Node? Picture { get; init; }

    /// <summary>What the buttons cost, from the left.</summary>
    public PriceStructure[] Prices { get; init; } = [];

    /// <summary>Whether it opens by itself. Then Enter presses none of its buttons, because the player may have meant the page.</summary>
    public bool IsUnasked { get; init; }
}
