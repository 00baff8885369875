/*
 * Shows the news cards: one large preview with its button, and a strip of thumbnails and dots to
 * choose from. ShowScreen rebuilds the strip through ShowCards only when the cards differ from
 * those in _cards, then picks a card and calls ScrollToItem. That is also where a click on a
 * thumbnail ends, and it passes valid indices on to SetSelected, which fills the preview and moves
 * the marks. The button acts on the card at _selected, so _cards and _selected must change
 * together.
 */
using System.Collections.Frozen;
using System.Numerics;

namespace Clankdown.Game;

/// <summary>The city's news: one large card with a button that leads somewhere, and all others as a strip below it.</summary>
public sealed class NewsFeedScreen : BaseScreen<int>
{
    const string Thumbnail = "thumbnail_", Dot = "dot_";

    /// <summary>The pages to which a card can lead, by their layouts.</summary>
    public static readonly FrozenDictionary<string, Action<string>> Pages = new Dictionary<string, Action<string>>
    {
        ["tier_selection_screen"] = _ => MainMenuContoller.Open<TierSelectScreen>(),
        ["shop_screen"] = tab => ShopScreen.Open(Strings.FindMember<ShopScreen.ShopType>(tab) ?? ShopScreen.ShopType.shopRobots),
        ["showcase_screen"] = robot => ShowCaseScreen.Open(Strings.FindMember<eRobotCardName>(robot) ?? default),
    }.ToFrozenDictionary();

    List<NewsCard> _cards = [];
    /// <summary>
    /// Position of the scroll view's node at rest. ScrollToItem counts its targets from here, so
    /// ResetStrip must run before it.
    /// </summary>
    Vector3 _start;
    int _selected;

    Node Preview => Node["preview"];
    Node Nothing => Node["no_news_present_text"];
    Node CallToAction => Node["call_to_action"];
    Label Title => Node.Find<Label>("title_text");
    Label GiftText => Node.Find<Label>("gift_text");
    Node FirstThumbnail => Thumbnails.Node[Thumbnail + 0];
    Node FirstDot => Dots.Node[Dot + 0];
    Node Frame => Node["thumbnail_selection"];
    Node FilledDot => Node["dot_filled"];
    ScrollView Scroll => Node.Find<ScrollView>("thumbnails_scroll");
    Grid Thumbnails => Node.Find<Grid>("thumbnails_grid");
    Grid Dots => Node.Find<Grid>("page_indicator_grid");

    public override MenuParts Around => MenuParts.Notices;

    protected override void OnCreate()
    {
        ClearScreen();
        Nothing.On = false;
    }

    /// <param name="card">The number of the news card to show.</param>
    public static void Open(int card) => MainMenuContoller.Open<NewsFeedScreen, int>(card);

    /// <summary>The first new card.</summary>
    protected override int Usual => -1;

    /// <summary>Shows this card. If the player comes back, the last one is shown again.</summary>
    public override void ShowScreen(int card)
    {
        base.ShowScreen(card);
        ResetStrip();
        // Compares card by card, so an equal list keeps the thumbnails that already exist.
        bool isOld = _cards.SequenceEqual(News.Cards);
        if (!isOld)
            ShowCards(News.Cards);
        // The remembered index is only valid while the cards are the same.
        if (isOld && m_MainMenuController.IsBack)
            card = _selected;
        // A negative number, such as the usual -1, picks the first card with a gift. If no card
        // has one, FindIndex gives -1 and Max turns that into card 0.
        ScrollToItem(card >= 0 ? card : Math.Max(0, _cards.FindIndex(news => news.Gift != null)));
    }

    void ShowCards(List<NewsCard> cards)
    {
        ClearScreen();
        // Must follow ClearScreen, which replaces _cards with an empty list.
        _cards = cards;
        Nothing.On = cards.Count == 0;
        foreach ((int i, NewsCard card) in cards.Index())
            AddItem(i, card);
        Thumbnails.Reposition();
        Dots.Reposition();
    }

    void SetSelected(int index)
    {
        NewsCard card = _cards[index];
        _selected = index;
        Preview.On = CallToAction.On = true;
        Preview.Own<NewsPicture>().Show(card.Picture);
        // Follows the order of OnCallToActionClick: a known page wins over a gift, so a card with
        // both reads "ui_go".
        CallToAction.Find<Label>("Label").Term = Pages.ContainsKey(card.Page) ? "ui_go" : card.Gift != null ? "collect_text" : "ok_text";
        // Only these three kinds are written as an amount; any other gift, or none, leaves the
        // text empty.
        GiftText.Text = card.Gift is { Kind: eRewardTypes.DigiPoint or eRewardTypes.GoldPoint or eRewardTypes.EnergyCard } gift ? Currency.Of(gift.Kind, gift.Amount) : "";
        Title.Text = $"{Texts.Of("news_feeds_title")}[FBC441] {index + 1}/{_cards.Count}[-]";
        MarkSelected();
    }

    [Press("button_close")] void OnCloseClick() => BackButtonPressed();

    [Press("call_to_action")]
    void OnCallToActionClick()
    {
        // The index holds because the button is hidden by ClearScreen and shown again only by
        // SetSelected, which has a card.
        NewsCard card = _cards[_selected];
        if (Pages.TryGetValue(card.Page, out Action<string>? open))
        {
            // Returns without going back, since another page has just been opened. Collect is not
            // called for such a card.
            open(card.Part);
            Statistics.Note("News_Feed", "NAV", card.Page, card.Part);
            return;
        }
        if (card.Collect())
        {
            DropDownNotification.Tell("newsfeeds_reward_collected", isUrgent: true);
            GiftStatistics.NoteNews(card.Gift!.Value);
        }
        else
            Statistics.Note("News_Feed", "CLOSE", "", "");
        BackButtonPressed();
    }


    // the strip of small cards, and a dot for each

    void ResetStrip()
    {
        Scroll.ResetPosition();
        _start = Scroll.Node.Position;
    }

    void AddItem(int place, NewsCard card)
    {
        Node thumbnail = Next(FirstThumbnail, Thumbnail);
        Next(FirstDot, Dot);
        // Each handler captures the place of its own call, so it keeps pointing to its card.
        thumbnail.Own<Button>().Pressed = _ => ScrollToItem(place);
        thumbnail.Own<NewsPicture>().Show(card.Picture);
        thumbnail["new_tag"].On = card.Gift != null;

        // the layout has the first item; the others are copies of it
        Node Next(Node first, string name)
        {
            Node next = place == 0 ? first : first.Copy(first.Parent!);
            next.Name = name + place;
            next.On = true;
            return next;
        }
    }

    void ScrollToItem(int index)
    {
        if (index < 0 || index >= _cards.Count)
            return;

        float cell = Thumbnails.Cell.X;
        float window = Scroll.Node.Own<Panel>().Window!.Value.Size.X;
        // How far the strip can move until the last thumbnail meets the window's edge. With cells
        // of 150, 6 cards, a window of 500 and thumbnails 140 wide: 900 - 500 - 10 = 390. Card 2
        // then scrolls by 300, card 4 by 390 instead of 600. With 3 cards the result is negative,
        // and Max keeps the strip still.
        float hidden = Math.Max(0, cell * _cards.Count - window - (cell - FirstThumbnail.Own<HitBox>().Size.X));
        Scroll.SpringTo(_start - Vector3.UnitX * Math.Min(hidden, cell * index));
        SetSelected(index);
    }

    void MarkSelected()
    {
        Mark(Frame, Thumbnails.Node.Search(Thumbnail + _selected));
        Mark(FilledDot, Dots.Node.Search(Dot + _selected));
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

    void ClearScreen()
    {
        // The marks are children of the selected items, so they leave before the copies are
        // destroyed.
        foreach (Node mark in (ReadOnlySpan<Node>)[Frame, FilledDot])
        {
            mark.MoveTo(Node["Center"]);
            mark.On = false;
        }
        IEnumerable<Node> items = Thumbnails.Node.Children.Concat(Dots.Node.Children);
        // The first items stay, as later copies are made from them. ToArray fixes the list before
        // anything is destroyed.
        foreach (Node copy in items.Except([FirstThumbnail, FirstDot]).ToArray())
            copy.Destroy();
        FirstThumbnail.On = FirstDot.On = Preview.On = CallToAction.On = false;
        // A new list instead of Clear, because _cards is the very list that ShowCards was given.
        _cards = [];
        _selected = 0;
        Title.Text = Texts.Of("news_feeds_title");
        Scroll.ResetPosition();
    }
}
