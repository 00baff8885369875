namespace Clankdown.Game;

/// <summary>The HUD's part for one side's robot in the ring.</summary>
sealed class SideDisplay
{
    const float LowHealth = 0.2f;
    const float SkillSeconds = 3;
    const int Sections = 3;

    readonly Label _name, _skillName, _skillEffect;
    readonly Slider _health;
    readonly TweenAlpha _warning;
    readonly Slider[] _special;
    readonly HashSet<string> _explained = [];
    readonly Node _skill, _skillPulse;
    bool _isLow, _showsSkill;
    float _skillAge;

    public SideDisplay(Node top, Node bottom)
    {
        _name = top.Search<Label>("robot_name");
        _health = top.Search<Slider>("HealthBar");
        _warning = _health.Node.Search<TweenAlpha>("bar");
        _special = [.. Enumerable.Range(1, Sections).Select(number => bottom.Search<Slider>($"sp{number}_btn"))];
        _skill = top["passive_skill_icon"];
        _skillPulse = _skill.Children[0];
        _skillName = _skill.Search<Label>("skill_name");
        _skillEffect = _skill.Search<Label>("skill_effect");
        StopBlinking();
        foreach (Slider bar in _special)
            bar.Value = 0;
        _skill.On = false;
        _skillPulse.Own<TweenScale>().Finished = _skillPulse.Rewind;
    }

    public RobotData Robot { set => _name.Text = value.m_objRobotInfo.RobotDisplayName; }

    public Node MiddleOfMeter => _special[1].Node;

    public IEnumerable<Node> Meter => _special.Select(bar => bar.Node);

    /// <summary>The robot's special points, a bar for each hundred, and a warning at low health.</summary>
    public void Follow(SpecialPowerMeter? meter)
    {
        Warn();
        if (meter == null)
            return;

        for (int i = 0; i < Sections; i++)
            _special[i].Value = Math.Max(0, meter.specialPowerPoints - i * (int)SpecialPowerMeter.SP_LEVEL.LEVEL_1) / (int)SpecialPowerMeter.SP_LEVEL.LEVEL_1;
    }

    /// <summary>A skill has worked: shows whose, its name, and the first time in a fight what it does. While one is shown, others are not.</summary>
    public void ShowSkill(string picture, string name, string effect)
    {
        if (_showsSkill || !Sprite.Exists(picture))
            return;

        _skill.Own<Sprite>().Name = _skillPulse.Own<Sprite>().Name = picture;
        _skillName.Text = name;
        _skillEffect.Node.On = _explained.Add(name);
        _skillEffect.Text = effect;
        float height = _skillEffect.HeightIn(_skillEffect.Size.X);
        _skillEffect.Node.Position = _skillEffect.Node.Position with { Y = -height / 2 };       // right below the name, however short
        _skill.On = true;
        _showsSkill = true;
        _skillAge = 0;
        _skillPulse.Replay();
        MenuSounds.Play(eSoundName.X5_sfx_passive_skill);
    }

    public void StepSkill()
    {
        if (!_showsSkill)
            return;

        _skillAge += Clock.Real.Step;
        if (_skillAge >= SkillSeconds)
            HideSkill();
    }

    public void HideSkill()
    {
        (_showsSkill, _skillAge) = (false, 0);
        _skillPulse.Rewind();
        _skill.On = false;
    }

    void Warn()
    {
        bool isLow = _health.Value is > 0 and <= LowHealth;
        if (isLow == _isLow)
            return;

        _isLow = isLow;
        if (isLow)
            _warning.PlayForward();
        else
            StopBlinking();
    }

    void StopBlinking()
    {
        _warning.Reset();
        _warning.Enabled = false;
    }
}
