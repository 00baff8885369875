namespace Clankdown.Game;

/// <summary>The button of a special: lit when its section of the meter is full and a press on it would count. The newest one pulses. Once pressed, it blinks until its special begins.</summary>
sealed class SpecialButton
{
    readonly int _index;
    readonly TweenScale _pulse;
    readonly TweenAlpha _blink;
    readonly Node _flash;
    readonly Node? _lock;       // the first special is always open

    public SpecialButton(Node corner, int index, Action<int> pressed, Action<int> pressedLock)
    {
        _index = index;
        Node = corner[$"sp{index + 1}_filled"];
        Node.GetOrAdd<Button>().Pressed = _ => pressed(index);
        _pulse = Node.Find<TweenScale>($"punch{index + 1}");
        _blink = Node.Own<TweenAlpha>();
        _flash = Node["white_patch"];
        _lock = index > 0 ? corner[$"locksp{index + 1}"] : null;
        _lock?.Own<Button>().Pressed = _ => pressedLock(index);
    }

    public Node Node { get; }

    public static int OpensAt(int special, RobotCardInfo robot) => GameCalculation.Instance.GetUnlockLevel((eSpecialPowerType)special, robot.RobotCardType);

    public bool IsReady(AnimationController robot) =>
        robot.specialMeter.FullSections > _index && robot.Special.IsPossible && robot.Fight.Input.AllowsSpecial(_index);

    public bool IsLocked(AnimationController robot) => robot.specialMeter.Sections <= _index;

    public void Step(AnimationController robot)
    {
        bool isAskedFor = robot.Fight.Input.Special == _index;
        if (isAskedFor && !_blink.Enabled)
            _blink.Replay();
        else if (!isAskedFor)
        {
            _blink.Enabled = false;
            _blink.Factor = 1;
        }

        Node.On = IsReady(robot);
        _lock?.On = IsLocked(robot);
        if (_lock is { On: true })
            _lock.Find<Label>("opens_at").Term = $"level_no_upgrade_card_text|{OpensAt(_index, robot.Card)}";
    }

    public void Wake(bool flashes)
    {
        _pulse.PlayForward();
        if (flashes)
            _flash.Replay();
    }

    public void Rest() => _pulse.Enabled = false;
}
