namespace Clankdown.Rules;

/// <content>Floating damage numbers over the robot.</content>
public sealed partial class RobotHealthSystem
{
    const float CollectSeconds = 0.3f;

    /// <summary>The health before the blows that are being added up for one number; below 0 if there are none.</summary>
    float _healthBeforeHits = -1;

    public void AnimateDamageValueOnRobot(Damage damage)
    {
        if (SettingData.Instance.ShowsDamage && damage.value > 0 && damage.type is not (eDamageType.passive_spp_increase or eDamageType.passive_spp_decrease))
            Robot.Fight.View.ShowNumber(this, damage);
    }

    /// <summary>Adds up blows in quick succession to one number.</summary>
    void CollectHits()
    {
        if (_healthBeforeHits < 0)
            _healthBeforeHits = CurrentHealth;
        After(CollectSeconds, ShowHits);
    }

    void ShowHits()
    {
        if (_healthBeforeHits > CurrentHealth)
            AnimateDamageValueOnRobot(new Damage(_healthBeforeHits - CurrentHealth, eDamageType.lp_hp));
        _healthBeforeHits = -1;
    }
}
