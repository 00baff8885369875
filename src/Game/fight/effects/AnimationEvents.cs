using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>
/// The handlers for clip events that show something: effects, sounds, lamps, numbers. They never change a fight.
/// An effect is written as in a special's clip, with its name in names.txt and its place: "heart Head", "tow rival floor".
/// </summary>
public sealed partial class AnimationEvents(AnimationController robot, RingView ring) : Component
{
    const string Folder = "effects/impacts/";
    const string Flame = "Vantrix_jetpack_fire";
    const float FlashSeconds = 0.25f;

    static readonly Vector4 HitFlash = new Rgb(255, 240, 200).Color;
    static readonly Vector4 LightGuard = new Rgb(0, 170, 255).Color, HeavyGuard = new Rgb(0, 0, 255).Color;

    /// <summary>Films its specials and its victory.</summary>
    internal SpecialCamera Camera { get; } = SpecialCamera.Make(robot);

    /// <summary>The effect of its last blow. It is kept: another hit without a new one shows it again.</summary>
    public string? BlowsEffect { get; private set; }

    AnimationController Robot { get; } = robot;

    [ClipEvent] public void Effect(string effect) => Show(effect, Card);

    /// <summary>The rival shows this effect if the blow hits it.</summary>
    [ClipEvent] public void HitEffect(string effect) => BlowsEffect = effect;

    /// <summary>Shows, on the robot that is hit, the effect that its rival's blow has named.</summary>
    [ClipEvent]
    public void ShowHitVFX()
    {
        if (Robot.Rival.m_animEvent.BlowsEffect is not { } effect)
        {
            Log.Warning("No vfx to play");
            return;
        }
        Show(effect, Robot.Rival.Card);
        Robot.Lamps.Light(FlashSeconds, HitFlash);
        PlayHit(effect);
    }

    /// <summary>Shows on the guarding robot how strong its rival's blow is, or that it strikes back.</summary>
    [ClipEvent]
    public void ShowGuardVFX()
    {
        if (Robot.state == eCharacterState.CounterBlock)
            ShowGuard("blockeffect3", isHeavy: true);
        else if (IsHeavy(Robot.Rival.m_animEvent.BlowsEffect))
            ShowGuard("blockeffect2", isHeavy: true);
        else
            ShowGuard("blockeffect1", isHeavy: false);
    }

    /// <summary>The flash is turned towards the attacker.</summary>
    public void ShowGuard(string effect, bool isHeavy, string where = "L Hand")
    {
        string direction = Robot.Rival.IsPlayers ? "_flip" : "";
        Show($"{effect}{direction} {where}", Card);
        Robot.Lamps.Light(FlashSeconds, isHeavy ? HeavyGuard : LightGuard);
        PlayGuard(isHeavy);
    }

    /// <summary>Starts an effect, which ends by itself. GRADE and RANK in its name are those of the card: blows of a better card glow more.</summary>
    public Particles? Show(string effect, RobotCardInfo card)
    {
        string name = effect.Split(' ')[0], place = effect[name.Length..].TrimStart();
        try
        {
            _ = Spot.Read(place);
        }
        catch (FormatException e)
        {
            Log.Error($"{effect}: {e.Message}");
            return null;
        }
        string path = Folder + name.Replace("GRADE", $"{card.RobotCardType}").Replace("RANK", $"{(int)card.RobotRank}");
        Log.Debug($"path of the vfx is {path}");
        Particles? particles = Content.Make(path, Node)?.Get<Particles>();
        particles?.Place = place;
        return particles;
    }

    [ClipEvent] public void StartJetpackVfx() => SwitchFlame(true);
    [ClipEvent] public void CloseJetpackVfx() => SwitchFlame(false);

    void SwitchFlame(bool on)
    {
        if (Node.Search(Flame) is { } flame)
            flame.On = on;
        else
            Log.Error($"{Node.Name} has no {Flame}");
    }

    [ClipEvent] public void StartBlinkLights() => Robot.Lamps.Switch(Light_State.Light_Glow);
    [ClipEvent] public void StopBlinkLights() => Robot.Lamps.Switch(Light_State.Light_On);
    [ClipEvent] public void SwitchOnLights() => Robot.Lamps.Switch(Light_State.Light_On);
    [ClipEvent] public void SwitchOffLights() => Robot.Lamps.Switch(Light_State.Light_Off);

    /// <summary>Shows a share of the rival's damage in this special. The rules handle the damage itself.</summary>
    [ClipEvent]
    public void SetDamageText(float share)
    {
        RobotHealthSystem hurt = Robot.Rival.m_objHealthSystem;
        hurt.AnimateDamageValueOnRobot(new Damage(hurt.m_fDamageTakenInSpMove * share, eDamageType.special));
    }

    /// <summary>The last blow of a special. A robot that it has knocked out has no slow fall, so the banner comes now; the last robot's waits for the special's end.</summary>
    [ClipEvent]
    public void AnnounceKnockOut()
    {
        AnimationController hurt = Robot.Rival;
        if (!hurt.IsAlive && hurt.Team.HasReserve)
            ring.AnnounceKnockOut(hurt);
    }

    /// <summary>The knees of a beaten robot give way.</summary>
    [ClipEvent] public void AnnounceFall() => ring.AnnounceKnockOut(Robot);
}
