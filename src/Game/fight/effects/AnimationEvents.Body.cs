namespace Clankdown.Game;

/// <content>Animation events for the robot's body and for the rules: lamps, damage, a knock-out.</content>
public sealed partial class AnimationEvents
{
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
        if (!hurt.IsAlive && hurt.Team.HasRelief)
            hurt.KnockOut.Announce();
    }

    /// <summary>The knees of a beaten robot give way.</summary>
    [ClipEvent] public void AnnounceFall() => Robot.KnockOut.Announce();
}
