using System.Numerics;

namespace Clankdown.Game;

/// <summary>The button of a team member: its portrait, its health, the tag cooldown, and whether it is knocked out.</summary>
sealed class TagButton
{
    const string Pictures = "hud_images/robot_btn_images/", Frames = "card-";
    const float LessonTween = 0.25f;

    readonly Button _button;
    readonly Sprite _picture, _frame;
    readonly Slider _lost, _special;
    readonly Node _dead, _strings, _bench;
    readonly TweenScale _scale;
    readonly TweenPosition _way;
    readonly TweenAlpha _flash;
    readonly TweenCircularFill _lock;

    public TagButton(Node node, int index, Action<Node> pressed)
    {
        Node = node;
        Index = index;
        _button = node.GetOrAdd<Button>();
        (_button.Index, _button.Pressed) = (index, pressed);
        _scale = node.Own<TweenScale>();
        _way = node.Own<TweenPosition>();
        _flash = node.Own<TweenAlpha>();
        (_picture, _frame) = (node.Search<Sprite>("picture"), node.Search<Sprite>("frame"));
        (_lost, _special) = (node.Search<Slider>("healthbar"), node.Search<Slider>("sp_bar"));
        _dead = node["dead"];
        _strings = node["electric_strings"];
        _bench = _lost.Node.Parent!;
        _lock = node.Search<TweenCircularFill>("swap_lock_foreground");
        _dead.On = HasStrings = false;
        _lost.Value = _special.Value = 0;
        _lock.Reset();
        IsLocked = false;
        IsOnBench = index > 0;
    }

    public Node Node { get; }
    public int Index { get; }

    public bool IsEnabled { set => _button.Enabled = value; }

    /// <summary>Whether the robot is on the bench. Only there the button shows its health: in the ring it has the large bar.</summary>
    public bool IsOnBench { set => _bench.On = value; }

    public bool IsLocked { set => _lock.Node.Parent!.On = value; }

    /// <summary>Whether a buff of the player's keeps it on the bench.</summary>
    public bool HasStrings { set => _strings.On = value; }

    public void ShowPicture(RobotData robot)
    {
        _picture.Name = Pictures + robot.m_objRobotInfo.m_strRobotName;
        _frame.Name = Frames + robot.m_objRobotInfo.RobotCardType;
    }

    public void ShowCondition(float lostHealth, float special)
    {
        _lost.Value = lostHealth;
        _special.Value = special;
    }

    /// <summary>Marks the robot as knocked out.</summary>
    public void MarkDead()
    {
        _dead.On = true;
        IsEnabled = IsLocked = HasStrings = false;
        _lost.Value = 1;
        IsOnBench = true;
    }

    /// <summary>The last of its team: the mark slams down.</summary>
    public void MarkLast()
    {
        MarkDead();
        _dead.Replay();
    }

    public void Lock(float seconds)
    {
        _lock.Duration = seconds;
        _lock.PlayAnimation();
    }

    /// <summary>A tag is on its way.</summary>
    public void Flash() => _flash.Replay();

    public void StopFlashing()
    {
        _flash.Reset();
        _flash.Enabled = false;
    }

    /// <summary>Swaps places with another button, which moves the other way.</summary>
    public void ExchangeWith(TagButton other)
    {
        (Vector3 place, Vector3 scale) = (Node.Position, Node.Scale);
        MoveTo(other.Node.Position, other.Node.Scale);
        other.MoveTo(place, scale);
    }

    public void ExchangeAtOnce(TagButton other)
    {
        (Node.Position, other.Node.Position) = (other.Node.Position, Node.Position);
        (Node.Scale, other.Node.Scale) = (other.Node.Scale, Node.Scale);
    }

    /// <summary>Hides the button until its lesson.</summary>
    public void HideForLesson()
    {
        _scale.From = Vector3.Zero;
        _scale.To = Node.Scale;
        _scale.Duration = LessonTween;
        _scale.Clock = Clock.Game;
        _scale.Delay = Index > 1 ? LessonTween : 0;
        _scale.Reset();
    }

    public void Appear() => _scale.PlayForward();

    void MoveTo(Vector3 place, Vector3 scale)
    {
        (_way.From, _way.To) = (Node.Position, place);
        _scale.From = Node.Scale;
        _scale.To = scale;
        _scale.Delay = 0;
        _scale.Clock = Clock.Real;
        _way.Replay();
        _scale.Replay();
    }
}
