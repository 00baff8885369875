using System.Numerics;

namespace Clankdown.Game;

/// <summary>The button of a team member: its portrait, on the bench its health and special points, the tag cooldown, and whether it is knocked out.</summary>
sealed class TagButton
{
    const string Pictures = "hud_images/robot_btn_images/", Frames = "card-";

    static readonly float[] MeterShares = [0, 0.33f, 0.66f, 1];

    readonly AnimationController _robot;
    readonly Button _button;
    readonly Slider _lost, _special;
    readonly Node _dead, _strings;
    readonly TweenScale _scale;
    readonly TweenPosition _way;
    readonly TweenAlpha _flash;
    readonly TweenCircularFill _lock;

    public TagButton(Node node, AnimationController robot, Action<TagButton>? pressed)
    {
        Node = node;
        _robot = robot;
        _button = node.GetOrAdd<Button>();
        _button.Pressed = _ => pressed?.Invoke(this);
        _scale = node.Own<TweenScale>();
        _way = node.Own<TweenPosition>();
        _flash = node.Own<TweenAlpha>();
        _lost = node.Find<Slider>("healthbar");
        _special = node.Find<Slider>("sp_bar");
        _dead = node["dead"];
        _strings = node["electric_strings"];
        _lock = node.Find<TweenCircularFill>("swap_lock_foreground");
        node.Find<Sprite>("picture").Name = Pictures + robot.Card.m_strRobotName;
        node.Find<Sprite>("frame").Name = Frames + robot.Card.RobotCardType;
    }

    public Node Node { get; }
    public int Index => _robot.robotIndex;

    public void Step(TagTeamController fight)
    {
        TagTeam team = _robot.Team;
        bool isInRing = team.Fighter == _robot;
        bool isOut = !_robot.IsAlive && (!isInRing || fight.IsDecided);
        if (isOut && !_dead.On && isInRing)
            _dead.Replay();         // the last of its team: the mark slams down
        _dead.On = isOut;
        bool isWaiting = !isInRing && !isOut;
        bool tagsItself = team == fight.Players && fight.bAutoTagInTagOut;
        _button.Enabled = !isOut && (isInRing || !tagsItself);
        _lock.Node.Parent!.On = isWaiting && team == fight.Players && team.IsLocked;
        _strings.On = isWaiting && team == fight.Opponents && fight.Buffs.KeepRivalsOut;
        _lost.Node.Parent!.On = !isInRing || isOut;         // in the ring it has the large bar
        _lost.Value = isOut ? 1 : 1 - _robot.Health;
        _special.Value = MeterShares[_robot.specialMeter.FullSections];
    }

    /// <summary>After a tag, the bench is locked for a while.</summary>
    public void BeginLock(float seconds)
    {
        _lock.Duration = seconds;
        _lock.Replay();
        _flash.Reset();
        _flash.Enabled = false;
    }

    /// <summary>A tag is on its way.</summary>
    public void Flash() => _flash.Replay();

    /// <summary>Swaps places with another button, which moves the other way.</summary>
    public void ExchangeWith(TagButton other)
    {
        Vector3 place = Node.Position;
        Vector3 scale = Node.Scale;
        MoveTo(other.Node.Position, other.Node.Scale);
        other.MoveTo(place, scale);
    }

    /// <summary>Hides the button until its lesson.</summary>
    public void HideForLesson()
    {
        _scale.From = Vector3.Zero;
        _scale.To = Node.Scale;
        _scale.Duration = HUDScreen.LessonTween;
        _scale.Clock = Clock.Game;
        _scale.Delay = Index > 1 ? HUDScreen.LessonTween : 0;
        _scale.Reset();
    }

    public void Appear() => _scale.PlayForward();

    void MoveTo(Vector3 place, Vector3 scale)
    {
        _way.From = Node.Position;
        _way.To = place;
        _scale.From = Node.Scale;
        _scale.To = scale;
        _scale.Delay = 0;
        _scale.Clock = Clock.Real;
        _way.Replay();
        _scale.Replay();
    }
}
