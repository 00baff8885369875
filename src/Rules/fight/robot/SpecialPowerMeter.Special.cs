namespace Clankdown.Rules;

/// <content>A special's quick-time event, and its damage. The attacker's meter handles both.</content>
public sealed partial class SpecialPowerMeter
{
    const float MostOfRivals = 0.5f;            // a rival's special never takes more than this share of the full health

    /// <summary>The minimum and maximum damage of the special whose event is running.</summary>
    public float[] minMaxDamage = [0, 0];

    public float qteAnimSpeed;

    /// <summary>The special's clip asks for its quick-time event.</summary>
    public void ProcessSpecialPowerQTE(string key, float qteTime, float animSpeed)
    {
        QTEventManager events = Robot.Fight.QuickTime;
        if (key == QTEStructure.NoEvent || events.RequestQTE(key) == null)
            return;

        float patience = ThisFight.SpecialPatience;
        qteAnimSpeed = animSpeed / patience;
        events.m_animController = Robot;
        events.Init(Robot.animState?.Clip.Length ?? 0, qteTime * patience, -1, OnQTEStarted, OnQTEStopped);
    }

    public void OnQTEStarted(string key)
    {
        (AnimationController attacker, AnimationController defender) = (Robot, Robot.Rival);
        attacker.CurrentAnimSpeed = defender.CurrentAnimSpeed = qteAnimSpeed;
        Robot.Fight.View.Slow(attacker, qteAnimSpeed);
        minMaxDamage = DamageOf(attacker.state == eCharacterState.SP1 ? eSpecialPowerType.SP_1 : eSpecialPowerType.SP_2);
        eQTEType type = IsPlayers ? eQTEType.DAMAGE_QTE : eQTEType.DEFENCE_QTE;
        OnSpecialQTEStarted?.Invoke(type);
        Robot.Fight.View.AskFor(key, type);
        if (IsPlayers && defender.SpecialScene.Share < 1)
            Robot.Fight.View.Shield(defender, isUp: true);
    }

    public void OnQTEStopped(string key)
    {
        (AnimationController attacker, AnimationController defender) = (Robot, Robot.Rival);
        OnSpecialQTEStopped?.Invoke(key);
        Robot.Fight.View.StopAsking();
        attacker.CurrentAnimSpeed = attacker.DefaultAnimSpeed;
        defender.CurrentAnimSpeed = defender.DefaultAnimSpeed;
        Robot.Fight.View.Resume(attacker);
        Robot.Fight.Input.Close();

        DealAfterEvent(defender, Robot.Fight.QuickTime.InputPercentage);
    }

    void DealAfterEvent(AnimationController defender, float share)
    {
        float most = minMaxDamage[1];
        float damage = IsPlayers ? Earned(share) : most - (most - minMaxDamage[0]) * share;
        if (damage <= 0)
            return;

        RobotHealthSystem health = defender.m_objHealthSystem;
        damage *= defender.SpecialScene.Share * Limited(most, health) / most;
        if (health.CurrentHealth - damage < health.Floor)
            damage = 0;
        defender.SpecialScene.DropGuard();
        Deal(damage, defender, share);
    }

    /// <summary>The damage that the player's result in the quick-time event earns.</summary>
    float Earned(float share) => ThisFight.SpecialDamage * (minMaxDamage[0] + (minMaxDamage[1] - minMaxDamage[0]) * share);

    /// <summary>Deals the damage of the third special, which has no event and hurts as soon as it strikes.</summary>
    public void DealThirdSpecial()
    {
        float damage = DamageOf(eSpecialPowerType.SP_3)[0];
        if (damage <= 0)
            return;

        float share = Robot.Fight.ShareOfThird(Robot.Rival.Side);
        RobotHealthSystem victim = Robot.Rival.m_objHealthSystem;
        damage = ThisFight.ThirdSpecialShare * victim.CurrentHealth ?? Limited(damage * share, victim);
        Deal(damage, Robot.Rival);
        if (share < 1)
            Robot.Fight.View.Judge(Robot, BlowOutcome.ShruggedOff);
    }

    float Limited(float damage, RobotHealthSystem victim) => IsPlayers ? damage : Math.Min(damage, MostOfRivals * victim.MaxHealth);

    /// <summary>Applies the damage. The share is the player's result in the quick-time event, if there was one.</summary>
    void Deal(float damage, AnimationController defender, float? share = null)
    {
        defender.m_objHealthSystem.SetDamageInflicted(damage, eDamageType.special, bShowDamage: true);
        Robot.Fight.SettleSpecial(Robot, damage, share);
    }

    float[] DamageOf(eSpecialPowerType special) =>
        GameCalculation.Instance.GetSP_MinMaxDamage(Robot.m_objHealthSystem.m_objAPS.Power, special,
            Robot.robotConfiguration.m_objRobotInfo.m_objSpecialPower.GetDamageLevel((int)special));
}
