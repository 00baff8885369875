using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// The keyboard focus. Arrows move it to the nearest control that way; on a slider left and right change the value.
/// The first arrow starts at the page's next step, which Enter also takes without any arrow. When a page returns, or a pop-up over it
/// closes, the focus is where the player left it. A button that binds the player can only be reached by arrows, unless it is the next step.
/// </summary>
sealed class Focus(App app, KeyTargets targets)
{
    const float SliderStep = 0.1f, Near = 150, Same = 20;
    const int StepsToReturn = 20, StepsToLook = 4;

    readonly Dictionary<string, Vector2> _left = [];       // where the focus was when each page was left
    readonly List<Node> _covered = [];                     // controls that the player had chosen when a pop-up covered them
    string _page = "";
    Vector2? _return;                                      // where the focus was on this page before, until it is back there
    Vector2 _place;                                        // the position of the focused control in the last step
    Node? _around;                                         // the parent of that control
    double _went;                                          // when the focus moved to it
    bool _isUsed;                                          // the player uses the keys, not the mouse
    bool _isGiven;                                         // the page chose the focus, not the player: its next step may still appear
    int _lost;                                             // steps without a focus, for example while a new page adds its controls

    public Node? At
    {
        get;
        private set
        {
            field = value;
            _went = app.Real.Now;
        }
    }

    public void Hide()
    {
        At = null;
        _isUsed = false;
        _covered.Clear();
    }

    /// <summary>Called when another page is about to open.</summary>
    public void TurnPage(string page, bool isBack)
    {
        if (_isUsed)
            _left[_page] = _covered.Find(node => node.Alive) is { } first ? KeyTargets.Middle(first) : _place;
        else
            _left.Remove(_page);
        At = null;
        _lost = 0;
        _page = page;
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
        _lost = 0;
        _return = null;
        if (!CanStay(at))
        {
            Replace(at);
            return;
        }
        if (_isGiven && !targets.ArePlaces && !KeyTargets.LeadsOn(at) && targets.NextStep() is { } next)
            At = at = next;
        _place = KeyTargets.Middle(at);
        _around = at.Parent;
    }

    /// <summary>Moves the focus. If the page is one large button, that is returned, and the arrow presses it.</summary>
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
        if (start == null)
            return HitTest.At(app.Top, default);      // a page without controls is one large button

        Begin(start);
        return KeyTargets.LeadsOn(start) ? start : null;
    }

    public void Go(Node node)
    {
        At = node;
        _isUsed = true;
        _isGiven = false;
        node.Above<ScrollView>()?.Reveal(node);
    }

    /// <summary>Focuses a control that the page chose, not the player.</summary>
    void Begin(Node? start)
    {
        if (start == null)
            return;

        Go(start);
        _isGiven = true;
    }

    /// <summary>Looks for a control to focus, every few steps, because a new page may add its controls one by one.</summary>
    void Search()
    {
        _isGiven = false;
        _lost++;
        if (_lost % StepsToLook == 1)
            At = Uncovered() ?? (_return is { } place ? Return(place) : GivenStart());
    }

    /// <summary>Whether the focus can stay here. A button that binds the player loses it when it has appeared anew: it may offer something else now.</summary>
    bool CanStay(Node at)
    {
        if (!targets.Has(at))
            return false;
        if (targets.ArePlaces)
            return true;

        bool isNewOffer = KeyTargets.Binds(at) && at.Own<HitBox>().Came > _went;
        return !isNewOffer && !targets.IsCovered(at);
    }

    /// <summary>If only the control has gone, the focus moves to the page's next step if it was there, else to one beside it. On another page, or under a pop-up, it starts anew.</summary>
    void Replace(Node gone)
    {
        bool wasChosen = !_isGiven;
        _isGiven = false;
        bool isPageThere = _around is { Active: true };
        bool isRemoved = gone is not { Alive: true, On: true };
        Node? beside = null;
        if (isPageThere && isRemoved)
        {
            if (KeyTargets.LeadsOn(gone))
                beside = targets.NextStep();
            beside ??= targets.Nearest(_place, Near);
        }
        At = Uncovered() ?? beside ?? GivenStart();
        if (wasChosen && targets.Has(gone))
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

    /// <summary>The control that had the focus before a pop-up covered it, once that has closed.</summary>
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
