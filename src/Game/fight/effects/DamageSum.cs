namespace Clankdown.Game;

/// <summary>Adds up the blows that a robot takes in quick succession, so that they show one number.</summary>
sealed class DamageSum : Component
{
    const float Seconds = 0.3f;

    /// <summary>The health before the first of the blows; null if none are being added up.</summary>
    float? _before;

    /// <summary>Shows the health that the blows have cost.</summary>
    public Action<float> Show { get; set; } = null!;

    RobotHealthSystem Health => field ??= Node.Own<AnimationController>().m_objHealthSystem;

    /// <summary>A blow is about to take health.</summary>
    public void Add()
    {
        _before ??= Health.CurrentHealth;
        After(Seconds, End);
    }

    void End()
    {
        if (_before > Health.CurrentHealth)
            Show(_before.Value - Health.CurrentHealth);
        _before = null;
    }
}
