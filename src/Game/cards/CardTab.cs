namespace Clankdown.Game;

/// <summary>A tab with a page of cards. It is filled lazily, when it is first opened.</summary>
/// <param name="cards">Adds the cards to the grid one by one, in the grid's order.</param>
/// <param name="inSight">How many are visible at once.</param>
sealed class CardTab(Node screen, string toggle, string grid, Func<Node, IEnumerable<Component?>> cards, int inSight = 16)
{
    const string Filler = "Empty";
    const int Rows = 2;

    int _fillings;

    public Toggle Toggle { get; } = screen.Find<Toggle>(toggle);

    public Grid Grid { get; } = screen.Find<Grid>(grid);

    public ScrollView Scroll => Grid.Node.Enclosing<ScrollView>();

    public bool IsEmpty => Grid.Node.Children.All(card => card.Name == Filler);

    /// <summary>Leaves a gap after the last card of both rows.</summary>
    public static void LeaveRoom(Node grid)
    {
        for (int row = 0; row < Rows; row++)
            CardMaker.EmptyCard(grid).Name = Filler;
    }

    public void Clear()
    {
        _fillings++;
        Grid.Node.Clear();
    }

    /// <summary>Creates the visible cards at once and the others in the next steps, since all together would cause a noticeable pause.</summary>
    public IEnumerable<Wait> Fill()
    {
        Clear();
        Scroll.ResetPosition();
        int filling = _fillings;
        foreach (Component?[] _ in cards(Grid.Node).Chunk(inSight))         // the enumeration creates the cards
        {
            Grid.Reposition();
            yield return Wait.Step;
            if (filling != _fillings)
                yield break;
        }
        Grid.Reposition();
    }

    /// <summary>Called when the player, or the screen itself, opens this page.</summary>
    public void WhenOpened(Action open) => Toggle.Changed = toggle =>
    {
        if (toggle.IsOn)
            open();
    };

    /// <summary>Opens this page, even if it is the current one.</summary>
    public void Open()
    {
        if (Toggle.IsOn)
            Toggle.Changed?.Invoke(Toggle);
        else
            Toggle.IsOn = true;
    }
}
