using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// Where the keys are. Arrows go to the nearest control that way; on a slider left and right turn it.
/// The first arrow starts at the page's next step, which Enter takes also without it. When a page comes back, or a pop-up over it
/// goes, they are where the player left them. A button that binds the player is only reached by arrows.
/// </summary>
sealed class Focus(Stage stage)
{
    const float SliderStep = 0.1f, PageHeight = 700, TopBar = 60, Near = 150, Same = 20;
    const int StepsToReturn = 20, StepsToLook = 4;
    const string NextStep = "amber";                       // the look of the one button that leads on

    readonly Dictionary<string, Vector2> _left = [];       // by page
    readonly List<Node> _covered = [];                     // where the keys were when a pop-up came over them
    string _page = "";
    Vector2 _place;
    Vector2? _return;
    Node? _around;
    double _went;
    bool _isUsed;
    bool _isGiven;                                         // the page has chosen: its next step may still come
    int _lost;                                             // steps without any control, as when a new page has still to bring its own

    public Node? At { get; private set; }

    /// <summary>Whether a thing is being carried: then the way leads from place to place instead of from control to control.</summary>
    public bool SeeksPlaces { get; set; }

    public void Hide()
    {
        (At, _isUsed) = (null, false);
        _covered.Clear();
    }

    /// <summary>Called when another page is coming up.</summary>
    public void TurnPage(string page, bool isBack)
    {
        if (_isUsed)
            _left[_page] = _covered.Find(node => node.Alive) is { } first ? Middle(first) : _place;
        else
            _left.Remove(_page);
        (At, _lost, _page) = (null, 0, page);
        _return = isBack && _left.TryGetValue(page, out Vector2 place) ? place : null;
        _covered.Clear();
    }

    /// <summary>When its control alone has gone, one beside it takes over; on another page, or under a pop-up, it begins anew.</summary>
    public void Step()
    {
        if (!_isUsed)
            return;
        if (At is not { } at)
        {
            _isGiven = false;
            if (_lost++ % StepsToLook == 0)
                At = Uncovered() ?? (_return is { } place ? Return(place) : GivenStart());
            return;
        }
        (_lost, _return) = (0, null);
        if (Takes(at) && (SeeksPlaces || !IsCovered(at) && !HasChanged(at)))
        {
            if (_isGiven && !SeeksPlaces && Marked() is { } next)
                At = at = next;
            (_place, _around) = (Middle(at), at.Parent);
            return;
        }
        _isGiven = false;
        At = Uncovered() ?? (at is { Alive: true, On: true } || _around is not { Active: true } ? null : Nearest(_place, Near)) ?? GivenStart();
        if (Takes(at))
            _covered.Add(at);
    }

    public void Move(Vector2 way)
    {
        if (At?.Get<Slider>() is { } slider && way.X != 0)
            slider.Value += way.X * SliderStep;
        else if (At == null)
            Begin(Start());
        else if (Next(At, way) is { } node)
            Go(node);
    }

    /// <summary>What Enter presses now.</summary>
    public Node? Take()
    {
        if (At != null)
            return At;
        Node? start = Start();
        if (start == null || LeadsOn(start) && !Binds(start))
            return start ?? Touchables.At(stage.Top, default);     // a page without controls is one large button
        Begin(start);
        return null;
    }

    /// <summary>Where the first arrow goes. A page that is one large button wants to be pressed first.</summary>
    public Node? Start() =>
        PageStart() ?? (Touchables.At(stage.Top, default) is { } page && Touchables.IsControl(page) ? null : Reachable(null).FirstOrDefault());

    /// <summary>
    /// The page's next step, also where it has still to come into sight, else its largest amber button, else its first control;
    /// none when only the top bar has any.
    /// </summary>
    Node? PageStart()
    {
        if (Marked() is { } next)
            return next;
        Node[] all = [.. Reachable(null).Where(node => Middle(node).Y < Screen.Height / 2 - TopBar && !Binds(node))];
        return all.Where(LeadsOn).MaxBy(Area) ?? all.Where(node => !all.Any(card => IsOn(node, card))).MinBy(node => Middle(node).X - Middle(node).Y * 2);

        static bool IsOn(Node node, Node card) => Area(card) > Area(node) && Flat.Holds(Bounds(card), Bounds(node));
    }

    Node? GivenStart()
    {
        Node? start = PageStart();
        _isGiven = start != null;
        return start;
    }

    /// <summary>What the page itself calls its next step.</summary>
    Node? Marked() => stage.Top.All<Button>().FirstOrDefault(button => button.IsNext && Takes(button.Node) && !IsCovered(button.Node))?.Node;

    public Node? Next(Node from, Vector2 way)
    {
        ScrollView? list = from.Above<ScrollView>();
        return (list == null ? null : Nearest(list.Node, _ => true)) ?? Nearest(stage.Top, node => IsSeen(node, list));

        // whether one can be seen takes longest to find out, so that is asked last
        Node? Nearest(Node whole, Func<Node, bool> isSeen) => whole.All<HitBox>().Select(box => box.Node)
            .Where(node => node != from && Takes(node))
            .Select(node => (Node: node, Cost: Arrow.Cost(Bounds(from), Bounds(node), way)))
            .Where(found => found.Cost < float.MaxValue)
            .OrderBy(found => found.Cost)
            .FirstOrDefault(found => isSeen(found.Node)).Node;
    }

    /// <summary>Controls that a tap could reach: not covered, not scrolled out of sight in another list.</summary>
    public IEnumerable<Node> Reachable(ScrollView? own) =>
        stage.Top.All<HitBox>().Select(box => box.Node).Where(node => Takes(node) && IsSeen(node, own)).ToArray();

    public void Go(Node node)
    {
        (At, _isUsed, _isGiven, _went) = (node, true, false, stage.Real.Now);
        node.Above<ScrollView>()?.Reveal(node);
    }

    /// <summary>The page has chosen, not the player.</summary>
    void Begin(Node? start)
    {
        if (start == null)
            return;
        Go(start);
        _isGiven = true;
    }

    bool IsSeen(Node node, ScrollView? own) =>
        own != null && node.Above<ScrollView>() == own || Touchables.At(stage.Top, Middle(node))?.IsIn(node) == true;

    Node? Nearest(Vector2 place, float within) =>
        Reachable(null).MinBy(node => Vector2.Distance(Middle(node), place)) is { } found
        && Vector2.Distance(Middle(found), place) < within && !Binds(found) ? found : null;

    /// <summary>The control that the page was left from. It may take a while to come.</summary>
    Node? Return(Vector2 place) => _lost < StepsToReturn ? Nearest(place, Same) : Nearest(place, Near) ?? PageStart();

    static bool LeadsOn(Node node) => node.Get<Button>() is { IsNext: true } || SpriteTable.Current.Find(node.Get<Sprite>()?.Name ?? "") == NextStep;

    static bool Binds(Node node) => node.Get<Button>() is { Binds: true };

    /// <summary>Whether another offer now stands where the player chose one.</summary>
    bool HasChanged(Node node) => Binds(node) && node.Get<HitBox>()!.Came > _went;

    /// <summary>What a pop-up lay over until now.</summary>
    Node? Uncovered()
    {
        int place = _covered.FindLastIndex(node => Takes(node) && !IsCovered(node));
        if (place < 0)
            return null;
        Node found = _covered[place];
        _covered.RemoveRange(place, _covered.Count - place);
        return found;
    }

    /// <summary>Whether something else would take a tap there. What has only scrolled out of sight is not covered.</summary>
    bool IsCovered(Node node)
    {
        (Node home, Vector2 at) = (node, Middle(node));
        if (node.Above<ScrollView>()?.Node is { } list && list.Get<Panel>()?.Shown is { } window)
            (home, at) = (list, Vector2.Clamp(at, window.Low, window.High));
        return Touchables.At(stage.Top, at)?.IsIn(home) != true;
    }

    bool Takes(Node node) => node.Active && node.Get<HitBox>() is { Active: true, Size: { X: > 0, Y: > 0 and < PageHeight } } && !IsFolded(node)
        && (SeeksPlaces ? node.Get<DropArea>() is { Active: true } : Touchables.IsControl(node));

    /// <summary>The face of a card that lies on it shows its edge.</summary>
    static bool IsFolded(Node node) => Bounds(node) is var (low, high) && (high.X - low.X < 1 || high.Y - low.Y < 1);

    static (Vector2 Low, Vector2 High) Bounds(Node node) => node.Get<HitBox>()!.Shown;

    static Vector2 Middle(Node node) => node.Get<HitBox>()?.Middle ?? default;

    static float Area(Node node) => node.Get<HitBox>() is { } box ? box.Size.X * box.Size.Y : 0;
}
