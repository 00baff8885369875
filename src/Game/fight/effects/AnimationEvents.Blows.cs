using System.Numerics;
using System.Runtime.CompilerServices;

namespace Clankdown.Game;

/// <content>Sparks of blows. Usually the attacker's clip only names them, and the robot that is hit shows them.</content>
public sealed partial class AnimationEvents
{
    const float FlashSeconds = 0.25f;

    static readonly Vector4 HitFlash = new Rgb(255, 240, 200).Color;

    /// <summary>The templates of all members of eVFXNames.</summary>
    static readonly string[] Effects = [.. Enum.GetNames<eVFXNames>().Select(EffectOf)];

    public string? m_BodyPartToShowVfx;

    /// <summary>The name of the next spark. It is kept: another hit without a new one shows it again.</summary>
    public eVFXNames m_eVFXNames;

    string? _waiting;

    [ClipEvent] public void TinyAttack1(string part) => ShowGraded(part);
    [ClipEvent] public void TinyAttack2(string part) => ShowBefore(part);
    [ClipEvent] public void TinyAttack3(string part) => ShowBefore(part);
    [ClipEvent] public void SmallAttack1(string part) => ShowGraded(part);
    [ClipEvent] public void SmallAttack2(string part) => ShowBefore(part);
    [ClipEvent] public void MediumAttack1(string part) => ShowGraded(part);
    [ClipEvent] public void MediumAttack2(string part) => ShowBefore(part);
    [ClipEvent] public void HeavyAttack1(string part) => ShowGraded(part);
    [ClipEvent] public void HeavyAttack2(string part) => ShowBefore(part);
    [ClipEvent] public void SuperHeavyAttack1(string part) => ShowGraded(part);
    [ClipEvent] public void SuperHeavyAttack2(string part) => ShowBefore(part);
    [ClipEvent] public void ExtremeAttack1(string part) => ShowGraded(part);
    [ClipEvent] public void ExtremeAttack2(string part) => ShowBefore(part);

    [ClipEvent] public void TriggerTinyAttack1(string part) => Arm(eVFXNames.m_tinyAttack1, part);
    [ClipEvent] public void TriggerTinyAttack2(string part) => Arm(eVFXNames.m_tinyAttack2, part);
    [ClipEvent] public void TriggerSmallAttack1(string part) => Arm(eVFXNames.m_smallAttack1, part);
    [ClipEvent] public void TriggerSmallAttack2(string part) => Arm(eVFXNames.m_smallAttack2, part);
    [ClipEvent] public void TriggerMediumAttack1(string part) => Arm(eVFXNames.m_mediumAttack1, part);
    [ClipEvent] public void TriggerMediumAttack2(string part) => Arm(eVFXNames.m_mediumAttack2, part);
    [ClipEvent] public void TriggerHeavyAttack1(string part) => Arm(eVFXNames.m_heavyAttack1, part);
    [ClipEvent] public void TriggerHeavyAttack2(string part) => Arm(eVFXNames.m_heavyAttack2, part);
    [ClipEvent] public void TriggerSuperHeavyAttack1(string part) => Arm(eVFXNames.m_superHeavyAttack1, part);
    [ClipEvent] public void TriggerSuperHeavyAttack2(string part) => Arm(eVFXNames.m_superHeavyAttack2, part);
    [ClipEvent] public void TriggerExtremeAttack1(string part) => Arm(eVFXNames.m_extremeAttack1, part);
    [ClipEvent] public void TriggerExtremeAttack2(string part) => Arm(eVFXNames.m_extremeAttack2, part);
    [ClipEvent] public void TriggerFallEffect1(string part) => Arm(eVFXNames.m_falleffect1, part);
    [ClipEvent] public void TriggerFallEffect2(string part) => Arm(eVFXNames.m_falleffect2, part);
    [ClipEvent] public void TriggerFallEffect3(string part) => Arm(eVFXNames.m_falleffect3, part);

    /// <summary>Shows, on the robot that is hit, the spark that its rival has named.</summary>
    [ClipEvent]
    public void ShowHitVFX()
    {
        AnimationEvents attacker = Robot.Rival.m_animEvent;
        if (attacker._waiting == null)
        {
            Log.Warning("No vfx to play");
            return;
        }
        string path = Graded(attacker._waiting, Robot.Rival.robotConfiguration.m_objRobotInfo);
        Log.Debug($"path of the vfx is {path}");
        PlaceBefore(attacker.m_BodyPartToShowVfx!, path);
        Robot.ShowPointEffect(FlashSeconds, HitFlash);
        PlayActionReactionSound(attacker.m_eVFXNames);
    }

    void ShowGraded(string part, [CallerMemberName] string effect = "") => PlaceBefore(part, Graded(EffectOf(effect), Card));

    void Arm(eVFXNames blow, string part)
    {
        _waiting = Effects[(int)blow];
        m_eVFXNames = blow;
        m_BodyPartToShowVfx = part;
    }
}
