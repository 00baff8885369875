using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The HUD (heads-up display) of a fight. Each of its parts is a class in this folder. In every step they look at the fight and show what they see,
/// so nobody has to tell them about health, special points or tags.
/// </summary>
public sealed class HUDScreen : BaseScreen
{
    internal const float LessonTween = 0.25f;       // in seconds

    readonly List<TweenPosition> _introductions = [];
    TagTeamController _fight = null!;
    FightTimer _timer = null!;

    Node HidePart => field ??= Node["HidePart"];
    Node PauseButton => field ??= Node["PauseButton"];

    internal SideDisplay Own { get; private set; } = null!;
    internal SideDisplay Rival { get; private set; } = null!;
    SpecialButtons Specials { get; set; } = null!;
    BuffButtons Buffs { get; set; } = null!;
    internal StolenPoints Stolen { get; private set; } = null!;

    /// <summary>Bars and buttons leave the picture to specials, and to the fall that ends the fight.</summary>
    bool IsHidden => IsLastFall || _fight.Players.Fighter.state.IsSpecial() || _fight.Opponents.Fighter.state.IsSpecial();

    bool IsLastFall => _fight.Players.IsBeaten || _fight.Opponents.IsBeaten;

    protected override void OnCreate() => Enabled = false;

    /// <summary>Makes all parts, as soon as both teams are complete.</summary>
    internal void Begin(TagTeamController fight)
    {
        _fight = fight;
        Own = new(fight, fight.Players, Node["TopLeft"], Node["BottomLeft"]);
        Rival = new(fight, fight.Opponents, Node["TopRight"], Node["BottomRight"]);
        Specials = new(fight, Node["BottomLeft"]);
        Buffs = new(fight, App.Current.Top["consumable"], Specials, Node["BottomLeft"]);
        Stolen = new(Node["BottomRight"], Node["BottomLeft"]);
        _timer = new(fight.Time, PauseButton);
        Enabled = true;
    }

    /// <summary>The fight's controller handles Escape itself.</summary>
    public override void BackButtonPressed() { }

    public override void DeviceBackKeyPressed() { }

    /// <summary>In the first fight, meters and special buttons wait until they are explained, as far below the screen's edge as they will be above it.</summary>
    public void HideSpBarInFTUE()
    {
        IEnumerable<Node> ownBars = Own.Meter.Bars.Select(bar => bar.Parent!);
        List<Node> hidden = [.. ownBars, .. Specials.Nodes, .. Rival.Meter.Bars];
        foreach (Node node in hidden)
        {
            TweenPosition way = node.Add<TweenPosition>();
            way.From = node.Position - Vector3.UnitY * (2 * node.World.Y + Screen.Height);
            way.To = node.Position;
            way.Duration = LessonTween;
            way.Clock = Clock.Game;
            way.Reset();
            way.Enabled = false;
            _introductions.Add(way);
        }
    }

    public void IntroduceSpBar() => _introductions.ForEach(way => way.PlayForward());

    protected override void OnEnable()
    {
        Hear(SpecialPowerMeter.LevelChanged, Specials.Wake);
        Hear(SkillsInFight.Triggered, ShowSkill);
    }

    protected override void OnDisable() => Buffs.IsShown = false;

    protected override void OnStep()
    {
        Input input = App.Current.Input;
        Buffs.TakeKeys(input);
        if (IsHidden)
            return;

        Specials.TakeKeys(input);
        Own.Team.TakeKeys(input);
    }

    protected override void OnLateStep()
    {
        PauseButton.On = !IsLastFall;
        HidePart.Scale = IsHidden ? Vector3.Zero : Vector3.One;
        Buffs.IsShown = Enabled && !IsHidden;       // they are not part of this screen
        Own.Step();
        Rival.Step();
        Specials.Step();
        Buffs.Step();
        _timer.Step();
    }

    internal void ShowSkill(PassiveSkill skill, ePassiveSkills id)
    {
        SideDisplay side = skill.Type == RobotType.PLAYER ? Own : Rival;
        side.Skill.Show(skill, id);
    }

    [Press("PauseButton")]
    void Pause()
    {
        InGameController screens = Node.Enclosing<InGameController>();
        if (!screens.IsValidForPause())
            return;

        MenuSounds.PlayTap();
        screens.OpenPauseMenu();
    }
}
