using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>
/// A scripted fight for pictures: a jab, a cross and a body hook; a guarded blow; a knock-down, after which the robot gets up again.
/// </summary>
sealed class Exchange
{
    static readonly (float At, int Who, string Move, bool Guarded)[] Script =
    [
        (1, 0, "lp1", false), (1.33f, 0, "lp2", false), (1.7f, 0, "lp3", false), (3, 1, "hp1", true), (4.4f, 0, "hp3", false),
    ];

    // In the game, clip events choose the effects.
    static readonly Dictionary<string, string> Hits = new()
    {
        ["lp1"] = "smallattack",
        ["lp2"] = "smallattack",
        ["lp3"] = "mediumattack",
        ["lp4"] = "heavyattack",
        ["hp1"] = "heavyattack",
        ["hp2"] = "superheavyattack",
    };

    readonly Bout _bout;
    bool _quiet;            // the script is off while a special or an effect is shown
    string? _wanted;        // an effect that replaces that of the next blow

    public Exchange(string left, string right)
    {
        Robot[] robots = Cast.Robots([left, right]);
        _bout = new Bout(robots[0], Cast.Moves(left), robots[1], Cast.Moves(right), Bout.RestDistance(robots[0], robots[1]));
        _bout.Landed += Show;
        _bout.Cued += Answer;
        Fighters[0].Family = Cast.Family(left);
        Fighters[1].Family = Cast.Family(right);
    }

    public FightEffects Effects { get; } = new(Cast.Effects);

    public float Time { get; private set; }

    /// <summary>How much the crowd cheers, as a robot has fallen.</summary>
    public float Cheer { get; private set; }

    public IReadOnlyList<Fighter> Fighters => _bout.Fighters;

    /// <summary>The sounds since the last call.</summary>
    public List<string> Sounds { get; } = [];

    public Viewpoint Filmed(Viewpoint fight) => _bout.Filmed(fight);

    /// <summary>Plays only this special, from its first frame.</summary>
    public void Perform(string special)
    {
        _quiet = true;
        _bout.Attack(0, special);
    }

    /// <summary>Starts an effect: that of a blow together with a blow, all others on the bones that names.txt gives for them.</summary>
    public void Play(EffectBook.Entry effect)
    {
        _quiet = true;
        Fighter me = Fighters[0], rival = Fighters[1];
        if (effect.Recipe is "hit" or "thud" or "trail")
            _bout.Attack(0, "hp2");
        if (effect.Recipe is "hit" or "thud")
        {
            for (_wanted = effect.Name; _wanted != null;)
                Step(1 / 60f);
            return;
        }
        foreach (string bone in effect.On)
        {
            Spot spot = bone switch
            {
                "rival" => Spot.In(rival.Joint(Rig.Chest) + new Vector3(-0.22f, 0.1f, 0.1f)),
                "rivalbone" => Spot.On(rival, Rig.Chest),
                "rivalfloor" => Spot.Under(rival),
                "floor" => Spot.Under(me),
                _ => Spot.On(me, Rig.Find(bone)),
            };
            Effects.Play(effect.Name, spot, bone == "rivalbone" ? rival : me);
        }
    }

    public void Step(float dt)
    {
        foreach (var (at, who, move, guarded) in Script)
            if (!_quiet && Time < at && Time + dt >= at)
                Start(who, move, guarded);
        dt *= _bout.Tempo;
        Time += dt;
        _bout.Step(dt);
        foreach (Fighter fighter in Fighters)
            Effects.ShowLanding(fighter);
        Effects.Step(dt);
        bool falls = Fighters.Any(f => f.Movement.Name.StartsWith("fall", StringComparison.Ordinal));
        Cheer = Math.Clamp(Cheer + (falls ? 4 : -0.4f) * dt, 0, 1);
    }

    void Start(int who, string move, bool guarded)
    {
        _bout.Attack(who, move, guarded);
        Fighter f = Fighters[who];
        if (f.Movement.Strikes.FirstOrDefault() is { With: not StrikeWith.Weapon } strike && move.StartsWith("hp", StringComparison.Ordinal))
            Effects.Play("traileffect_bronze_0", Spot.On(f, strike.End), f);
    }

    void Show(Hit hit)
    {
        Fighter attacker = Fighters.First(f => f.Blow != null), victim = attacker.Rival!;
        bool heavy = attacker.Movement.Name.StartsWith("hp", StringComparison.Ordinal);
        if (_wanted != null)
            Effects.Play(_wanted, Spot.In(hit.At), attacker, hit.Direction);
        else if (victim.Guards)
            Effects.Play(heavy ? "blockeffect2" : "blockeffect1", Spot.In(hit.At), victim);
        else
            Effects.Play(Hits.GetValueOrDefault(attacker.Movement.Name, hit.Power < 1 ? "mediumattack" : "extremeattack") + "_bronze_0",
                Spot.In(hit.At), attacker, hit.Direction);
        _wanted = null;
    }

    void Answer(Fighter fighter, Cue cue)
    {
        if (cue.Kind == CueKind.Shake)
            Effects.Jolt(cue.Strength);
        else if (cue.Kind == CueKind.Sound)
            Sounds.Add(cue.Name);
        else
            Effects.Play(cue.Name, Spot.Of(fighter, cue.Where), fighter);
    }
}
