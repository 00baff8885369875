namespace Clankdown.Game;

/// <summary>The health bar of a side's robot in the ring, with its name. It blinks when little is left.</summary>
sealed class HealthBar
{
    const float LowHealth = 0.2f;

    /// <summary>How long the damage of a hit takes to drain.</summary>
    const float DrainSeconds = 0.35f;

    /// <summary>A robot that is alive shows at least this much of its bar.</summary>
    const float LeastPixels = 12;

    readonly TagTeam _team;
    readonly Label _name;
    readonly Slider _now, _before;
    readonly TweenAlpha _warning;
    readonly Node _loss;
    AnimationController? _shown;
    float _target, _speed;

    public HealthBar(TagTeam team, Node corner)
    {
        _team = team;
        _name = corner.Find<Label>("robot_name");
        _now = corner.Find<Slider>("HealthBar");
        _before = corner.Find<Slider>("TmpHealthBar");
        _warning = _now.Node.Find<TweenAlpha>("bar");
        _loss = _now.Node["redbar"];
    }

    float Share => _team.Fighter.IsAlive ? Math.Max(_team.Fighter.Health, LeastPixels / _now.Bar!.Size.X) : 0;

    public void Step()
    {
        if (_shown != _team.Fighter)
        {
            _shown = _team.Fighter;
            _name.Text = _shown.Card.RobotDisplayName;
            _loss.Rewind();
            _now.Value = Share;
            Settle();
        }
        if (!_shown.state.IsSpecialReaction())        // a special's damage waits for the end of its scene
            Drain();
        if (_now.Value == 0 || _shown.state == eCharacterState.Stance)
            Settle();       // while it falls, what it has just lost would look like health that is left

        bool isLow = _now.Value is > 0 and <= LowHealth;
        if (isLow == _warning.Enabled)
            return;

        _warning.Reset();
        _warning.Enabled = isLow;
    }

    /// <summary>The health before the last blows stays visible behind the bar until the robot stands again.</summary>
    void Settle() => _before.Value = _now.Value;

    /// <summary>A buff takes a part of the health at once: that part flashes.</summary>
    public void FlashLoss()
    {
        _loss.Own<Sprite>().Fill = _team.Fighter.Health;
        _loss.Replay();
    }

    void Drain()
    {
        if (_target != Share)
        {
            _target = Share;
            _speed = Math.Max(0, _now.Value - _target) / DrainSeconds;       // a heal shows at once
        }
        _now.Value = Math.Max(_target, _now.Value - _speed * Clock.Game.Step);
    }
}
