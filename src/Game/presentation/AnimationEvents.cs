using System.Globalization;

namespace Clankdown.Game;

/// <summary>What a robot's clips can call by name.</summary>
public sealed partial class AnimationEvents : Component
{
    const float FramesPerSecond = 30;

    AnimationController Robot => Node.Get<AnimationController>()!;

    /// <summary>The bone of a body part.</summary>
    public Node? GetTransformForSparkEffect(SparkingPartReactant part) => Node.Children.FirstOrDefault();

    public void ChangeVFXClipSpeed(float speed) { }
    public void ResetVFXClipSpeed() { }

    [ClipEvent]
    public void StartQTE(string text)
    {
        if (!QTEventManager.Instance.IsActive && Robot.m_ePlayerType == ePlayerType.USER_ROBOT && Read(text) is var (key, seconds, speed))
            Robot.ProcessQTE(key, seconds, speed);
    }

    [ClipEvent]
    public void StartSpecialQTE(string text)
    {
        if (Read(text) is var (key, seconds, speed))
            Robot.specialMeter?.ProcessSpecialPowerQTE(key, seconds, speed);
    }

    /// <summary>"first_last_seconds_key": these frames are to fill the seconds.</summary>
    static (string Key, float Seconds, float Speed)? Read(string text)
    {
        if (text.Split('_', StringSplitOptions.TrimEntries) is [var first, var last, var time, var key]
            && int.TryParse(first, CultureInfo.InvariantCulture, out int from) && int.TryParse(last, CultureInfo.InvariantCulture, out int to)
            && float.TryParse(time, CultureInfo.InvariantCulture, out float seconds))
            return (key, seconds, (to - from + 1) / seconds / FramesPerSecond);

        Log.Error($"\"{text}\" is no quick-time event (write 30_66_2.2_QTESpecialTap)");
        return null;
    }
}
