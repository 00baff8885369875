namespace Clankdown.Game;

/// <summary>Shows for a moment that a skill has worked: whose, its name, and the first time in a fight what it does. The next tag ends it.</summary>
sealed class SkillNotice
{
    const float Seconds = 3;
    const string Pictures = "hud_images/passive_skill_icons/";

    readonly TagTeam _team;
    readonly Node _icon, _pulse;
    readonly Label _name, _effect;
    readonly HashSet<ePassiveSkills> _explained = [];
    AnimationController? _inRing;
    float _age;

    public SkillNotice(TagTeam team, Node corner)
    {
        _team = team;
        _icon = corner["passive_skill_icon"];
        _pulse = _icon.Children[0];
        _name = _icon.Find<Label>("skill_name");
        _effect = _icon.Find<Label>("skill_effect");
        _pulse.Own<TweenScale>().Finished = _pulse.Rewind;
    }

    /// <summary>While one is shown, others are not.</summary>
    public void Show(PassiveSkill skill, ePassiveSkills id)
    {
        string picture = Pictures + skill.PlayerRobotName;
        if (_icon.On || !Sprite.Exists(picture))
            return;

        _icon.Own<Sprite>().Name = _pulse.Own<Sprite>().Name = picture;
        _name.Text = Texts.Of($"{id}_text");
        _effect.Node.On = _explained.Add(id);
        _effect.Text = Texts.Say(id.Term);
        float height = _effect.HeightIn(_effect.Size.X);
        _effect.Node.Position = _effect.Node.Position with { Y = -height / 2 };       // right below the name, however short
        _icon.On = true;
        _age = 0;
        _inRing = null;
        _pulse.Replay();
        MenuSounds.Play(eSoundName.X5_sfx_passive_skill);
    }

    public void Step()
    {
        _age += Clock.Real.Step;
        _inRing ??= _team.Fighter;           // only now: a tag that triggers a skill is still going on when the skill is shown
        if (_icon.On && (_age >= Seconds || _inRing != _team.Fighter))
            Hide();
    }

    public void Hide()
    {
        _pulse.Rewind();
        _icon.On = false;
    }
}
