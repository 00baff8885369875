using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Two robots for pictures. They stand in their guard until one shows a special or an effect.</summary>
sealed class Demonstration
{
    readonly Bout _bout;
    string? _wanted;        // an effect that replaces that of the next blow

    public Demonstration(string left, string right)
    {
        Robot[] robots = Cast.Robots([left, right]);
        _bout = new Bout(robots[0], Cast.Moves(left), robots[1], Cast.Moves(right), Bout.RestDistance(robots[0], robots[1]));
        _bout.Landed += Show;
        _bout.Cued += (fighter, cue) => Effects.Play(cue, fighter);
        Fighters[0].Family = Cast.Family(left);
        Fighters[1].Family = Cast.Family(right);
    }

    public FightEffects Effects { get; } = new(Cast.Effects);

    public float Time { get; private set; }

    public IReadOnlyList<Fighter> Fighters => _bout.Fighters;

    public Viewpoint Filmed(Viewpoint fight) => _bout.Filmed(fight);

    /// <summary>Plays a special, from its first frame.</summary>
    public void Perform(string special) => _bout.Attack(0, special);

    /// <summary>Starts an effect: that of a blow together with a blow, all others on the bones that names.txt gives for them.</summary>
    public void Play(EffectBook.Entry effect)
    {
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
        Time += dt;
        _bout.Step(dt);
        foreach (Fighter fighter in Fighters)
            Effects.ShowLanding(fighter);
        Effects.Step(dt);
    }

    void Show(Hit hit)
    {
        Fighter attacker = Fighters.First(f => f.Blow != null);
        Effects.Play(_wanted ?? (hit.Power < 1 ? "mediumattack_bronze_0" : "extremeattack_bronze_0"), Spot.In(hit.At), attacker, hit.Direction);
        _wanted = null;
    }
}
