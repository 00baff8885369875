using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// The keyboard focus. Arrows move it to the nearest control that way; on a slider left and right change the value.
/// The first arrow starts at the page's next step, which Enter also takes without any arrow. When a page returns, or a pop-up over it
/// closes, the focus is where the player left it. A button that binds the player can only be reached by arrows.
/// </summary>
sealed class Focus(Stage stage, KeyTargets targets)
{
    const float SliderStep = 0.1f, Near = 150, Same = 20;
    const int StepsToReturn = 20, StepsToLook = 4;

    readonly Dictionary<string, Vector2> _left = [];       // where the keys were on each page
    readonly List<Node> _covered = [];                     // where they were when a pop-up came over them
    string _page = "";
    Vector2? _return;                                      // where they were on this page, until they are there again
    Vector2 _place;                                        // of their control in the last step,
    Node? _around;                                         // and what it stood in
    double _went;                                          // when they came to it
    bool _isUsed;
    bool _isGiven;                                         // the page has chosen: its next step may still come
    int _lost;                                             // steps without any control, as when a new page has still to bring its own

    public Node? At { get; private set; }

    public void Hide()
    {
        (At, _isUsed) = (null, false);
        _covered.Clear();
    }

    /// <summary>Called when another page is about to open.</summary>
    public void TurnPage(string page, bool isBack)
    {
        if (_isUsed)
            _left[_page] = _covered.Find(node => node.Alive) is { } first ? KeyTargets.Middle(first) : _place;
        else
            _left.Remove(_page);
        (At, _lost, _page) = (null, 0, page);
        _return = isBack && _left.TryGetValue(page, out Vector2 place) ? place : null;
        _covered.Clear();
    }

    public void Step()
    {
        if (!_isUsed)
            return;

        if (At is not { } at)
        {
            Search();
            return;
        }
        (_lost, _return) = (0, null);
        if (!IsStill(at))
        {
            Replace(at);
            return;
        }
        if (_isGiven && !targets.ArePlaces && !KeyTargets.LeadsOn(at) && targets.NextStep() is { } next)
            At = at = next;
        (_place, _around) = (KeyTargets.Middle(at), at.Parent);
    }

    /// <summary>Returns the text that the arrow has dismissed: one that waits for any press while it covers everything else.</summary>
    public Node? Move(Vector2 way)
    {
        if (At?.Get<Slider>() is { } slider && way.X != 0)
            slider.Value += way.X * SliderStep;
        else if (At != null)
        {
            if (targets.Next(At, way) is { } node)
                Go(node);
        }
        else if (targets.Start() is { } start)
            Begin(start);
        else if (targets.Cover() is { } cover)
            return cover;
        else
            Begin(targets.Reachable().FirstOrDefault());
        return null;
    }

    /// <summary>What Enter would press now.</summary>
    public Node? Take()
    {
        if (At != null)
            return At;

        Node? start = targets.Start();
        if (start == null || KeyTargets.LeadsOn(start) && !KeyTargets.Binds(start))
            return start ?? HitTest.At(stage.Top, default);     // a page without controls is one large button

        Begin(start);
        return null;
    }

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

    /// <summary>A page that opens may add its controls one by one, so it is checked again now and then.</summary>
    void Search()
    {
        _isGiven = false;
        if (_lost++ % StepsToLook == 0)
            At = Uncovered() ?? (_return is { } place ? Return(place) : GivenStart());
    }

    /// <summary>Whether the focus can stay here: nothing covers it, and the control still offers what the player chose.</summary>
    bool IsStill(Node at) =>
        targets.Has(at) && (targets.ArePlaces || !targets.IsCovered(at) && !(KeyTargets.Binds(at) && at.Own<HitBox>().Came > _went));

    /// <summary>If only the control has gone, one beside it takes over. On another page, or under a pop-up, the focus starts anew.</summary>
    void Replace(Node gone)
    {
        _isGiven = false;
        bool isAlone = !(gone is { Alive: true, On: true }) && _around is { Active: true };
        At = Uncovered() ?? (isAlone ? targets.Nearest(_place, Near) : null) ?? GivenStart();
        if (targets.Has(gone))
            _covered.Add(gone);
    }

    Node? GivenStart()
    {
        Node? start = targets.PageStart();
        _isGiven = start != null;
        return start;
    }

    /// <summary>The control that had the focus when the page was left. It may take a while to appear.</summary>
    Node? Return(Vector2 place) =>
        _lost < StepsToReturn ? targets.Nearest(place, Same) : targets.Nearest(place, Near) ?? targets.PageStart();

    /// <summary>What a pop-up covered until now.</summary>
    Node? Uncovered()
    {
        int place = _covered.FindLastIndex(node => targets.Has(node) && !targets.IsCovered(node));
        if (place < 0)
            return null;

        Node found = _covered[place];
        _covered.RemoveRange(place, _covered.Count - place);
        return found;
    }
}
