using System.Numerics;

namespace Clankdown.Game;

/// <summary>The floating damage numbers of a robot. Blows in quick succession show one number.</summary>
sealed class DamageNumbers(AnimationController robot) : Component
{
    const string Style = "damage";
    const float SumSeconds = 0.3f, ShownSeconds = 1;

    static readonly Vector2 AtHips = new(0, -0.2f);             // from their middle
    static readonly Vector2 InCorner = new(190, 135);           // from the lower corner of the special's side, above its name

    /// <summary>The health before the first of the blows that are added up.</summary>
    float? _before;

    /// <summary>Called before a blow takes health, and after any other damage.</summary>
    public void Show(Damage damage)
    {
        if (damage.type != eDamageType.lp_hp)
        {
            Write(damage);
            return;
        }
        _before ??= robot.m_objHealthSystem.CurrentHealth;
        After(SumSeconds, ShowSum);
    }

    void ShowSum()
    {
        float? lost = _before - robot.m_objHealthSystem.CurrentHealth;
        _before = null;
        if (lost > 0)
            Write(new Damage(lost.Value, eDamageType.lp_hp));
    }

    /// <summary>Shows a number at the robot's hips, in place of its last one. During a special, there is only the special's, above its name.</summary>
    void Write(Damage damage)
    {
        bool isSpecials = damage.type == eDamageType.special;
        if (!Saved.Settings.ShowsDamage || damage.value <= 0 || !isSpecials && robot.state.IsOfSpecial())
            return;

        Node hips = robot.robotConfiguration.Pelvis ?? Node;        // a body that is thrown is not where the robot stands
        floatingText.End(Style, isSpecials ? null : hips);
        int size = damage.type switch
        {
            eDamageType.special or eDamageType.passive_special => 60,
            eDamageType.lp_hp or eDamageType.passive_lp_hp => 50,
            _ => 40,
        };
        floatingText number = floatingText.Make(damage.value.ToString("0"), Style, size, DamageColours.Of(damage.type));
        number.Body = Node.Get<Model>();
        number.IsOver = () => robot.state.IsGetOut();
        if (isSpecials)
            ShowInCorner(number);
        else
            number.RiseBeside(robot, hips, AtHips, ShownSeconds);
    }

    /// <summary>Shows the damage of a special above its name, in the corner of the attacker.</summary>
    void ShowInCorner(floatingText number)
    {
        Vector2 corner = Screen.Size / 2 - InCorner;
        number.SetParam(robot.IsPlayers ? corner.X : -corner.X, -corner.Y, ShownSeconds);
    }
}
