using System.Numerics;

namespace Clankdown.Game;

/// <summary>A scrolling list of cards, and three slots for them. Used for the team, and for support cards that count double.</summary>
sealed class CardShelf
{
    const float CardScale = 0.93f;

    readonly Node _dragged;
    readonly Action? _changed;

    /// <param name="changed">Called whenever a card has been dropped.</param>
    public CardShelf(Node screen, Action? changed = null)
    {
        _changed = changed;
        Scroll = screen.Find<ScrollView>("ScrollView");
        _dragged = screen["DragDropRoot"];
        List = Scroll.Node.Find<Grid>("Grid");
        Slots = [.. Enumerable.Range(1, PlayerGameData.TeamSize).Select(n => screen.Find<Grid>($"SlotGrid{n}"))];
        Scroll.Node.Add<DropArea>().Target = List.Node;
    }

    public ScrollView Scroll { get; }

    public Grid List { get; }

    public Grid[] Slots { get; }

    /// <summary>The cards in the slots, from the left.</summary>
    public IEnumerable<T> Chosen<T>() where T : Component => Slots.SelectMany(slot => slot.Node.Children).Select(card => card.Own<T>());

    /// <param name="card">A card in the list or in a slot.</param>
    public void MakeDraggable(Node card)
    {
        card.Scale = new Vector3(CardScale);
        card.Add<UIDragDropItemCard>().Dropped = () =>
        {
            KeepShopLast();
            _changed?.Invoke();
        };
    }

    /// <summary>A card that has come from a slot lies behind all others. They do not move, so that the player can go on taking them.</summary>
    void KeepShopLast()
    {
        foreach (Node other in List.Node.Children.Where(child => child.Get<UIDragDropItemCard>() == null).ToArray())
            other.MoveTo(List.Node);
        List.Reposition();
    }

    /// <summary>Ends the list with a card that leads to the shop, and an empty one.</summary>
    public void AddWayToShop(string title, Action goShopping)
    {
        Node more = CardMaker.GetMoreCard(title, List.Node);
        more.Scale = new Vector3(CardScale);
        more.Own<Button>().Pressed = _ => goShopping();
        CardMaker.EmptyCard(List.Node).Scale = new Vector3(CardScale);
    }

    public void Clear()
    {
        foreach (Node place in (ReadOnlySpan<Node>)[List.Node, _dragged, .. Slots.Select(slot => slot.Node)])
            place.Clear();
    }

    /// <summary>Scrolls to the card of this name, or to the list's beginning.</summary>
    public void ScrollTo(string? name = null)
    {
        Scroll.ResetPosition();
        if (List.Node.Children.FirstOrDefault(card => card.Name == name) is not { } card)
            return;

        float column = MathF.Floor(card.Position.X / List.Cell.X);
        Scroll.SpringTo(Scroll.Node.Position - Vector3.UnitX * (column * List.Cell.X));
    }
}
