using System.Globalization;

namespace Clankdown.Game;

/// <content>What clips want of the robot's body and of the rules: lamps, weapons, quick-time events, numbers.</content>
public sealed partial class AnimationEvents
{
    NormalRobotConfig? Body => Robot?.robotConfiguration as NormalRobotConfig;

    [ClipEvent] public void StartBlinkLights() => Robot?.SetLightState(Light_State.Light_Glow);
    [ClipEvent] public void StopBlinkLights() => Robot?.SetLightState(Light_State.Light_On);
    [ClipEvent] public void SwitchOnLights() => Robot?.SetLightState(Light_State.Light_On);
    [ClipEvent] public void SwitchOffLights() => Robot?.SetLightState(Light_State.Light_Off);

    [ClipEvent]
    public void ShowWeapon(string part)
    {
        if (Weapon(part) is { } weapon)
            Body?.ShowWeapons(weapon);
    }

    [ClipEvent]
    public void HideWeapon(string part)
    {
        if (Weapon(part) is { } weapon)
            Body?.HideWeapons(weapon);
    }

    /// <summary>One swipe in the middle of a string. Only the player gets the chance.</summary>
    [ClipEvent]
    public void StartQTE(string moment)
    {
        if (!QTEventManager.Instance.IsActive && Robot is { m_ePlayerType: ePlayerType.USER_ROBOT } robot && Read(moment) is var (key, seconds, speed))
            robot.ProcessQTE(key, seconds, speed);
    }

    [ClipEvent]
    public void StartSpecialQTE(string moment)
    {
        if (Read(moment) is var (key, seconds, speed))
            Robot?.specialMeter?.ProcessSpecialPowerQTE(key, seconds, speed);
    }

    /// <summary>Shows a share of what the rival has lost in this special. The loss itself is the rules' business.</summary>
    [ClipEvent]
    public void SetDamageText(float share)
    {
        if (opponentAnimController?.m_objHealthSystem is { } hurt)
            hurt.AnimateDamageValueOnRobot(new Damage(hurt.m_fDamageTakenInSpMove * share, eDamageType.special));
    }

    /// <summary>"first_last_seconds_key": these frames are to fill the seconds.</summary>
    static (string Key, float Seconds, float Speed)? Read(string moment)
    {
        if (moment.Split('_', StringSplitOptions.TrimEntries) is [var first, var last, var time, var key]
            && short.TryParse(first, CultureInfo.InvariantCulture, out short from) && short.TryParse(last, CultureInfo.InvariantCulture, out short to)
            && float.TryParse(time, CultureInfo.InvariantCulture, out float seconds) && seconds > 0)
            return (key, seconds, (to - from + 1) / seconds / FrameData.FramesPerSecond);

        Log.Error($"\"{moment}\" is no quick-time event (write 30_66_2.2_QTESpecialTap)");
        return null;
    }

    static eWeaponBodyPart? Weapon(string part)
    {
        if (Strings.TryParseMember(part.Trim(), out eWeaponBodyPart weapon))
            return weapon;

        Log.Error($"\"{part}\" is no place for a weapon ({string.Join(", ", Enum.GetNames<eWeaponBodyPart>())})");
        return null;
    }
}
