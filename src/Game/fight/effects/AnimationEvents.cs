using System.Numerics;
using System.Runtime.CompilerServices;

namespace Clankdown.Game;

/// <summary>The handlers for animation events of a robot's clips: sparks, sounds, lamps. They only show something, or pass a request to the rules.</summary>
public sealed partial class AnimationEvents : Component
{
    const float FlashSeconds = 0.25f;
    const string Flame = "Vantrix_jetpack_fire";

    static readonly Vector4 HitFlash = new Rgb(255, 240, 200).Color;
    static readonly Vector4 LightGuard = new Rgb(0, 170, 255).Color, HeavyGuard = new Rgb(0, 0, 255).Color;

    public GameCamera? gc;

    /// <summary>The camera of its specials and its victory.</summary>
    internal SpecialCamera? FilmedBy;

    public Node? Head, Neck, MiddleBody;
    public Node? LeftKnee, RightKnee;
    public Node? LeftHand, RightHand;
    public Node? LeftFoot, RightFoot;

    public string? m_BodyPartToShowVfx;

    /// <summary>The name of the next spark. It is kept: another hit without a new one shows it again.</summary>
    public eVFXNames m_eVFXNames;

    internal AnimationController Robot => field ??= Node.Own<AnimationController>();

    /// <summary>Called once a fight, when the robot is built.</summary>
    public void Tag_Setup()
    {
        InitSparkingEffectPartsOfReactant();
        RobotConfig body = Robot.robotConfiguration;
        LeftHand = body.L_Arm?.Search("Robot L Hand");
        RightHand = body.R_Arm?.Search("Robot R Hand");
        LeftFoot = body.L_Leg?.Search("Robot L Toe0");
        RightFoot = body.R_Leg?.Search("Robot R Toe0");
    }

    public void InitSparkingEffectPartsOfReactant()
    {
        RobotConfig body = Robot.robotConfiguration;
        Neck = body.Neck;
        Head = body.Neck?.Search("Robot Head");
        MiddleBody = body.Torso?.Search("Robot Spine2");
        LeftKnee = body.L_Leg?.Search("Robot L Calf");
        RightKnee = body.R_Leg?.Search("Robot R Calf");
    }

    /// <summary>The bone of a body part; none for a weapon, or for no part at all.</summary>
    public Node? GetTransformForSparkEffect(SparkingPartReactant part) => part switch
    {
        SparkingPartReactant.Head => Head,
        SparkingPartReactant.Neck => Neck,
        SparkingPartReactant.MiddleBody => MiddleBody,
        SparkingPartReactant.LeftKnee => LeftKnee,
        SparkingPartReactant.RightKnee => RightKnee,
        SparkingPartReactant.LeftHand => LeftHand,
        SparkingPartReactant.RightHand => RightHand,
        SparkingPartReactant.LeftFoot => LeftFoot,
        SparkingPartReactant.RightFoot => RightFoot,
        _ => null,
    };

    public Vector3 GetSpartEffectPos(SparkingPartReactant part) => GetTransformForSparkEffect(part)?.World ?? Vector3.Zero;

    protected override void OnStart() => gc = GameCamera.InScene;


    // Sparks of blows. Usually the attacker's clip only names them, and the robot that is hit shows them.

    [ClipEvent] public void SmallAttack1(string part) => ShowGraded(part);
    [ClipEvent] public void MediumAttack1(string part) => ShowGraded(part);
    [ClipEvent] public void HeavyAttack1(string part) => ShowGraded(part);
    [ClipEvent] public void SuperHeavyAttack1(string part) => ShowGraded(part);
    [ClipEvent] public void ExtremeAttack1(string part) => ShowGraded(part);

    [ClipEvent] public void TriggerSmallAttack1(string part) => Arm(eVFXNames.m_smallAttack1, part);
    [ClipEvent] public void TriggerMediumAttack1(string part) => Arm(eVFXNames.m_mediumAttack1, part);
    [ClipEvent] public void TriggerHeavyAttack1(string part) => Arm(eVFXNames.m_heavyAttack1, part);
    [ClipEvent] public void TriggerSuperHeavyAttack1(string part) => Arm(eVFXNames.m_superHeavyAttack1, part);
    [ClipEvent] public void TriggerExtremeAttack1(string part) => Arm(eVFXNames.m_extremeAttack1, part);

    /// <summary>Shows, on the robot that is hit, the spark that its rival has named.</summary>
    [ClipEvent]
    public void ShowHitVFX()
    {
        AnimationEvents attacker = Robot.Rival.m_animEvent;
        if (attacker.m_eVFXNames == eVFXNames.Invalid)
        {
            Log.Warning("No vfx to play");
            return;
        }
        string path = Graded(EffectOf($"{attacker.m_eVFXNames}"), Robot.Rival.Card);
        Log.Debug($"path of the vfx is {path}");
        PlaceBefore(attacker.m_BodyPartToShowVfx!, path);
        Robot.ShowPointEffect(FlashSeconds, HitFlash);
        PlayActionReactionSound(attacker.m_eVFXNames);
    }

    internal void ShowGraded(string part, [CallerMemberName] string effect = "") => PlaceBefore(part, Graded(EffectOf(effect), Card));

    internal void Arm(eVFXNames blow, string part) => (m_eVFXNames, m_BodyPartToShowVfx) = (blow, part);


    // guards, falls, steps, trails: effects that are the same for all robots

    [ClipEvent] public void BlockEffect1(string part) => ShowGuard(part, LightGuard);
    [ClipEvent] public void BlockEffect2(string part) => ShowGuard(part, HeavyGuard);
    [ClipEvent] public void BlockEffect3(string part) => ShowGuard(part, HeavyGuard);

    /// <summary>Shows on the guarding robot how strong its rival's blow is.</summary>
    [ClipEvent]
    public void ShowGuardVFX()
    {
        const string Guard = nameof(SparkingPartReactant.LeftHand);
        if (Robot.Rival.m_animEvent.m_eVFXNames is >= eVFXNames.m_heavyAttack1 and <= eVFXNames.m_extremeAttack2)
            BlockEffect2(Guard);
        else
            BlockEffect1(Guard);
    }

    [ClipEvent] public void FallEffect1(string part) => ShowFall(part);
    [ClipEvent] public void FallEffect2(string part) => ShowFall(part);
    [ClipEvent] public void FallEffect3(string part) => ShowFall(part);

    [ClipEvent]
    public void GetupRobot(string ignored)
    {
        PlayFamily("Robot_Translation", "translation");
        if (Robot.state == eCharacterState.GetIn)
            PlayFamily("Ground_Impact", "landing" + ByBuild);
    }

    [ClipEvent] public void ForwardDash(string part) => ShowOn(part);
    [ClipEvent] public void Traileffect_bronze_0(string part) => ShowOn(part);
    [ClipEvent] public void Traileffect_silver_0(string part) => ShowOn(part);
    [ClipEvent] public void Traileffect_gold_0(string part) => ShowOn(part);

    /// <summary>The flash is turned towards the attacker.</summary>
    void ShowGuard(string part, Vector4 flash, [CallerMemberName] string effect = "")
    {
        bool isHeavy = flash == HeavyGuard;
        string direction = Robot.Rival.IsPlayers ? "_flip" : "";
        PlaceOn(part, EffectOf(effect) + direction);
        string shield = InRoster.HasShield ? "_shield" : "";
        string weight = isHeavy ? "_heavy" : "";
        PlayFamily("Block", "successful_block" + shield + weight);
        if (isHeavy)
            PlayFamily("Ground_Impact", "scrape" + ByBuild);
        Robot.ShowPointEffect(FlashSeconds, flash);
    }

    void ShowFall(string part, [CallerMemberName] string effect = "")
    {
        ShowBelow(part, effect);
        PlayFamily("Ground_Impact", "ground_fall" + ByBuild);
    }


    // Effects of single robots. Each handler shows the effect of its name; the clips say when, and at which part of the body.

    [ClipEvent] public void Heart(string part) => ShowAt(part);
    [ClipEvent] public void Shaoshi_hit(string part) => ShowAt(part);
    [ClipEvent] public void Dreadbot_win(string part) => ShowAt(part);
    [ClipEvent] public void Mrsmashy_win(string part) => ShowAt(part);
    [ClipEvent] public void Anubis_win(string part) => ShowAt(part);
    [ClipEvent] public void Cam_click(string part) => ShowAt(part);

    [ClipEvent] public void Threax_traileffect(string part) => ShowOn(part);
    [ClipEvent] public void Secutor_traileffect(string part) => ShowOn(part);
    [ClipEvent] public void Zerog_fire(string part) => ShowOn(part);
    [ClipEvent] public void Duhh_fart(string part) => ShowOn(part);
    [ClipEvent] public void Starfighter_fire(string part) => ShowOn(part);
    [ClipEvent] public void Drakon_win(string part) => ShowOn(part);

    [ClipEvent] public void StartJetpackVfx() => SwitchFlame(true);
    [ClipEvent] public void CloseJetpackVfx() => SwitchFlame(false);

    void SwitchFlame(bool on)
    {
        if (MiddleBody?.Search(Flame) is { } flame)
            flame.On = on;
        else
            Log.Error($"{Node.Name} has no {Flame}");
    }


    // animation events for the robot's body and for the rules: lamps, damage, a knock-out

    [ClipEvent] public void StartBlinkLights() => Robot.SetLightState(Light_State.Light_Glow);
    [ClipEvent] public void StopBlinkLights() => Robot.SetLightState(Light_State.Light_On);
    [ClipEvent] public void SwitchOnLights() => Robot.SetLightState(Light_State.Light_On);
    [ClipEvent] public void SwitchOffLights() => Robot.SetLightState(Light_State.Light_Off);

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
            hurt.KnockOut.Announce();
    }

    /// <summary>The knees of a beaten robot give way.</summary>
    [ClipEvent] public void AnnounceFall() => Robot.KnockOut.Announce();
}
