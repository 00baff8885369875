using System.Numerics;
using System.Runtime.CompilerServices;

namespace Clankdown.Game;

/// <content>Sparks of blows. Usually the attacker's clip only names them, and the robot that is hit shows them.</content>
public sealed partial class AnimationEvents
{
    const float FlashSeconds = 0.25f;

    static readonly Vector4 HitFlash = new Rgb(255, 240, 200).Color;

    public string? m_BodyPartToShowVfx;

    /// <summary>The name of the next spark. It is kept: another hit without a new one shows it again.</summary>
    public eVFXNames m_eVFXNames;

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
}
