namespace Clankdown.Game;

/// <content>Moments of the fight at which skills may act.</content>
public sealed partial class PassiveSkills
{
    /// <summary>A robot was hit, guarded or left; or a special's quick-time event has ended.</summary>
    public void OnHitSetState(AnimationController robot, eCharacterState state, bool afterEvent) { }

    /// <summary>A robot without health is about to get up.</summary>
    public void OnPreAnimSetState(AnimationController robot, eCharacterState state) { }

    public void ProcessSPDamage(AnimationController attacker, float damage) { }
}
