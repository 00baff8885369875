/*
 * Builds and moves the strip of thumbnails and its row of page dots. FindStrip comes first,
 * because the rest works on the nodes it looks up. AddItem then adds one card at a time, numbered
 * by _items, and ArrangeStrip lays out both grids. ScrollToItem slides to a thumbnail and hands
 * its index to SetSelected; MarkSelected puts the frame and the filled dot on the item numbered
 * _selected. ClearScreen goes back to the layout's own first items, hidden.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <content>The strip of small cards, and a dot for each.</content>
public sealed partial class NewsFeedScreen
{
    const string Thumbnail = "thumbnail_", Dot = "dot_";

    Node _center = null!, _firstThumbnail = null!, _firstDot = null!, _frame = null!, _filledDot = null!;
    ScrollView _scroll = null!;
    Grid _thumbnails = null!, _dots = null!;        // the dots are the page indicator
    Vector3 _start;
    int _items, _selected;

    void FindStrip()
    {
        _center = Node["Center"];
        _frame = Node["thumbnail_selection"];
        _filledDot = Node["dot_filled"];
        _scroll = Node.Search<ScrollView>("thumbnails_scroll");
        _thumbnails = Node.Search<Grid>("thumbnails_grid");
        _dots = Node.Search<Grid>("page_indicator_grid");
        _firstThumbnail = _thumbnails.Node[Thumbnail + 0];
        _firstDot = _dots.Node[Dot + 0];
    }

    void ResetStrip()
    {
        _scroll.ResetPosition();
        _start = _scroll.Node.Position;
    }

    void AddItem(NewsCard card)
    {
        Node thumbnail = Next(_firstThumbnail, Thumbnail);
        Next(_firstDot, Dot);
        thumbnail.Own<Button>().Pressed = OnThumbnailClick;
        thumbnail.Own<NewsPicture>().Show(card.Picture);
        ShowNewTag(_items, card.isNew);
        _items++;
    }

    /// <summary>The layout has the first item; the others are copies of it.</summary>
    Node Next(Node first, string name)
    {
        Node next = _items == 0 ? first : first.Copy(first.Parent!);
        next.Name = name + _items;
        next.On = true;
        return next;
    }

    void ArrangeStrip()
    {
        _thumbnails.Reposition();
        _dots.Reposition();
    }

    void ScrollToItem(int index)
    {
        if (index < 0 || index >= _items)
            return;

        float cell = _thumbnails.Cell.X, window = _scroll.Node.Own<Panel>().Window!.Value.Size.X;
        // The furthest useful scroll, without the gap behind the last thumbnail. With cells of
        // 200, 5 items, a window of 600 and thumbnails 180 wide it is 1000 - 600 - 20 = 380, so
        // item 1 scrolls by 200 and item 3 by 380 instead of 600.
        float hidden = Math.Max(0, cell * _items - window - (cell - _firstThumbnail.Own<HitBox>().Size.X));
        _scroll.SpringTo(_start - Vector3.UnitX * Math.Min(hidden, cell * index));
        SetSelected(index);
    }

    void MarkSelected()
    {
        Mark(_frame, _thumbnails.Node.Find(Thumbnail + _selected));
        Mark(_filledDot, _dots.Node.Find(Dot + _selected));
    }

    static void Mark(Node mark, Node? item)
    {
        mark.On = item != null;
        if (item == null)
            return;

        mark.MoveTo(item);
        mark.Position = Vector3.Zero;
        mark.Scale = Vector3.One;
    }

    void ShowNewTag(int index, bool isNew) => _thumbnails.Node.Find($"{Thumbnail}{index}/new_tag")?.On = isNew;

    void ClearScreen()
    {
        // The marks may hang below a copy that is destroyed next, so they must move out first.
        foreach (Node mark in (ReadOnlySpan<Node>)[_frame, _filledDot])
        {
            mark.MoveTo(_center);
            mark.On = false;
        }
        foreach (Node item in _thumbnails.Node.Children.Concat(_dots.Node.Children).Except([_firstThumbnail, _firstDot]).ToArray())
            item.Destroy();
        _firstThumbnail.On = _firstDot.On = _preview.On = _action.On = false;
        _items = _selected = 0;
        _shown = null;
        _title.Text = Texts.Of("news_feeds_title");
        _scroll.ResetPosition();
    }

    /// <summary>
    /// The number is read back from the name that Next gave: "thumbnail_3" scrolls to item 3.
    /// </summary>
    void OnThumbnailClick(Node thumbnail) => ScrollToItem(int.Parse(thumbnail.Name[Thumbnail.Length..]));
}
