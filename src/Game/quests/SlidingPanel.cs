namespace Clankdown.Game;

/// <summary>A panel about the tasks of one works, with a heading and the buttons of all works. It slides into the screen and out again.</summary>
abstract class SlidingPanel
{
    readonly TweenPosition _way;
    readonly WorksRow _buttons;
    readonly Action _moved;
    Action? _then;

    /// <param name="worksPressed">Called with the works whose tasks the player wants to see.</param>
    /// <param name="moved">Called when the panel has slid in or out.</param>
    protected SlidingPanel(Node node, Action<int> worksPressed, Action moved)
    {
        (Node, _moved) = (node, moved);
        _buttons = new(node, worksPressed);
        _way = node.Own<TweenPosition>();
        _way.Reset();
        _way.Finished = EndMove;
        node.On = false;
    }

    public Node Node { get; }

    public bool IsMoving => _way.Enabled;

    /// <summary>Whether it is open or sliding in.</summary>
    public bool IsShown => Node.On && (!IsMoving || _way.Forward);

    Label Works => Node.Find<Label>("sectionInfo");
    Label Lists => Node.Find<Label>("setInfo");

    protected static string ListsInGold => $" {Currency.GoldColour}{Texts.Capitals("quest_set_text")}[-]";

    /// <param name="then">Called when it has slid in, unless it was closed before.</param>
    protected void SlideIn(Action? then = null)
    {
        Node.On = true;
        _then = then;
        _way.PlayForward();
    }

    /// <summary>Does nothing if the panel is not shown.</summary>
    /// <param name="then">Called when it has slid out, unless it was opened again before.</param>
    public void SlideOut(Action? then = null)
    {
        if (!IsShown)
            return;

        _then = then;
        _way.PlayReverse();
    }

    protected abstract void OnMoved(bool isIn);

    protected void Choose(QuestSection works) => _buttons.Choose(works.Section);

    /// <summary>Writes the heading, such as "WORKS 3 LISTS 1/4".</summary>
    protected void WriteHeading(QuestSection works, string lists)
    {
        Works.Text = $"{Texts.Capitals("tier_text")} {works.Section + 1}";
        Lists.Text = $"{lists} {works.NoOfQuestSetsCompleted}/{works.NoOfQuestSets}";
    }

    void EndMove()
    {
        bool isIn = _way.Forward;
        Node.On = isIn;
        Works.Node.Parent!.Own<TweenScale>().Play(isIn);
        OnMoved(isIn);
        _moved();
        _then?.Invoke();
    }
}
