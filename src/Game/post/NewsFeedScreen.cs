using System.Numerics;

namespace Clankdown.Game;

/// <summary>The city's news: one large card with a button that leads somewhere, and all others as a strip below it.</summary>
public sealed class NewsFeedScreen : BaseScreen<int>
{
    const string Thumbnail = "thumbnail_", Dot = "dot_";

    /// <summary>The list that the strip was made from.</summary>
    List<NewsCard>? _shown;

    Vector3 _start;
    int _items, _selected;

    Node Preview => field ??= Node["preview"];
    Node Nothing => field ??= Node["no_news_present_text"];
    Node CallToAction => field ??= Node["call_to_action"];
    Label Title => field ??= Node.Find<Label>("title_text");
    Label GiftText => field ??= Node.Find<Label>("gift_text");
    Node FirstThumbnail => field ??= Thumbnails.Node[Thumbnail + 0];
    Node FirstDot => field ??= Dots.Node[Dot + 0];
    Node Frame => field ??= Node["thumbnail_selection"];
    Node FilledDot => field ??= Node["dot_filled"];
    ScrollView Scroll => field ??= Node.Find<ScrollView>("thumbnails_scroll");
    Grid Thumbnails => field ??= Node.Find<Grid>("thumbnails_grid");
    Grid Dots => field ??= Node.Find<Grid>("page_indicator_grid");

    public override MenuParts Around => MenuParts.Notices;

    public override void GetAllHandler()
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
        bool isBack = m_MainMenuController.IsBack && _shown == News.Cards;
        ShowCards(isBack ? _selected : card);
    }

    void ShowCards(int first)
    {
        Nothing.On = News.Cards.Count == 0;
        if (_shown != News.Cards)
            Prepare();
        ScrollToItem(first >= 0 ? first : Math.Max(0, News.Cards.FindIndex(card => card.isNew)));
    }

    void Prepare()
    {
        ClearScreen();
        News.Cards.ForEach(AddItem);
        ArrangeStrip();
        _shown = News.Cards;
    }

    void SetSelected(int index)
    {
        NewsCard card = News.Cards[index];
        _selected = index;
        Preview.On = CallToAction.On = true;
        Preview.Own<NewsPicture>().Show(card.Picture);
        CallToAction.Find<Label>("Label").Term = WordFor(card);
        GiftText.Text = GiftOf(card);
        Title.Text = $"{Texts.Of("news_feeds_title")}[FBC441] {index + 1}/{_items}[-]";
        MarkSelected();
    }

    [Press("button_close")]
    void OnCloseClick() => BackButtonPressed();

    [Press("call_to_action")]
    void OnCallToActionClick()
    {
        if (News.Cards.ElementAtOrDefault(_selected) is not { } card)
            return;

        card.isNew = false;
        ShowNewTag(_selected, false);
        if (string.IsNullOrEmpty(card.callOfAction))
            BackButtonPressed();
        else if (Follow(card) is { } done)
            GiftStatistics.NoteNews("News_Feed", done);
    }

    /// <summary>Null if the card's action could not be executed.</summary>
    OrderResult? Follow(NewsCard card)
    {
        using IDisposable one = Prefs.Together();       // a gift, and that it is collected
        var orders = card.Action;
        if (orders == null || PostOrders.Follow(orders) is not { } done)
            return null;

        if (IsWayOn(orders))
            return done;

        if (PostOrders.IsRewardBased(orders))
            RemoveGift(card);
        BackButtonPressed();
        return done;
    }

    /// <summary>Removes the card of a gift that was collected.</summary>
    void RemoveGift(NewsCard card)
    {
        DropDownNotification.Tell("newsfeeds_reward_collected", isUrgent: true);
        News.Remove(card);
    }

    /// <summary>Whether a card only leads to another page.</summary>
    static bool IsWayOn(IReadOnlyDictionary<string, object?> orders) => orders.ContainsKey("URL") || orders.ContainsKey("NAV") || orders.ContainsKey("BUY");

    static string WordFor(NewsCard card) => card.Action switch
    {
        { } orders when IsWayOn(orders) => "ui_go",
        { } orders when PostOrders.IsRewardBased(orders) => "collect_text",
        _ => "ok_text",
    };

    /// <summary>The points or energy that a card gives away, written beside its button.</summary>
    static string GiftOf(NewsCard card)
    {
        if (card.Action is not { } orders || IsWayOn(orders) || orders.PartOf("REWARD") is not { } values)
            return "";

        return Orders.Read(values) is { Kind: eRewardTypes.DigiPoint or eRewardTypes.GoldPoint or eRewardTypes.EnergyCard } gift ? Currency.Of(gift.Kind, gift.Amount) : "";
    }


    // the strip of small cards, and a dot for each

    void ResetStrip()
    {
        Scroll.ResetPosition();
        _start = Scroll.Node.Position;
    }

    void AddItem(NewsCard card)
    {
        Node thumbnail = Next(FirstThumbnail, Thumbnail);
        Next(FirstDot, Dot);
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
        Thumbnails.Reposition();
        Dots.Reposition();
    }

    void ScrollToItem(int index)
    {
        if (index < 0 || index >= _items)
            return;

        float cell = Thumbnails.Cell.X;
        float window = Scroll.Node.Own<Panel>().Window!.Value.Size.X;
        float hidden = Math.Max(0, cell * _items - window - (cell - FirstThumbnail.Own<HitBox>().Size.X));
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

    void ShowNewTag(int index, bool isNew) => Thumbnails.Node.Search($"{Thumbnail}{index}/new_tag")?.On = isNew;

    void ClearScreen()
    {
        foreach (Node mark in (ReadOnlySpan<Node>)[Frame, FilledDot])
        {
            mark.MoveTo(m_Center);
            mark.On = false;
        }
        IEnumerable<Node> items = Thumbnails.Node.Children.Concat(Dots.Node.Children);
        foreach (Node copy in items.Except([FirstThumbnail, FirstDot]).ToArray())
            copy.Destroy();
        FirstThumbnail.On = FirstDot.On = Preview.On = CallToAction.On = false;
        _items = _selected = 0;
        _shown = null;
        Title.Text = Texts.Of("news_feeds_title");
        Scroll.ResetPosition();
    }

    void OnThumbnailClick(Node thumbnail) => ScrollToItem(int.Parse(thumbnail.Name[Thumbnail.Length..]));
}
