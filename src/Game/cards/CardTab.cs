namespace Clankdown.Game;

/// <summary>One page of cards with the toggle that opens it. It is filled when it is first looked at.</summary>
/// <param name="cards">Puts one card after the other into the grid, as the grid sorts them.</param>
/// <param name="inSight">How many the player sees at once.</param>
sealed class CardTab(Node screen, string toggle, string grid, Func<Node, IEnumerable<Component?>> cards, int inSight = 16)
{
    const string Filler = "999_Empty";                         // the grid sorts by names: last
    const int Rows = 2;

    int _fillings;

    public Toggle Toggle { get; } = screen.Search<Toggle>(toggle);

    public Grid Grid { get; } = screen.Search<Grid>(grid);

    public ScrollView Scroll => Grid.Node.Enclosing<ScrollView>();

    public bool IsEmpty => Grid.Node.Children.All(card => card.Name == Filler);

    /// <summary>Leaves a place free behind the last card of both rows.</summary>
    public static void LeaveRoom(Node grid)
    {
        for (int row = 0; row < Rows; row++)
            Globals.InstantiateEmptyCard(grid)?.Name = Filler;
    }

    public void Clear()
    {
        _fillings++;
        Grid.Node.Clear();
    }

    /// <summary>The cards in sight are there at once, the others follow in the next steps: all together would be a pause.</summary>
    public IEnumerable<Wait> Fill()
    {
        Clear();
        Scroll.ResetPosition();
        int filling = _fillings;
        foreach (Component?[] _ in cards(Grid.Node).Chunk(inSight))
        {
            Grid.Reposition();
            yield return Wait.Step;
            if (filling != _fillings)
                yield break;
        }
        Grid.Reposition();
    }

    /// <summary>Calls back when the player, or the screen itself, turns to this page.</summary>
    public void WhenOpened(Action open) => Toggle.Changed = toggle =>
    {
        if (toggle.IsOn)
            open();
    };

    /// <summary>Turns to this page, also if it is the one that was shown last.</summary>
    public void Open()
    {
        if (Toggle.IsOn)
            Toggle.Changed?.Invoke(Toggle);
        else
            Toggle.IsOn = true;
    }
}
