using System.Globalization;

namespace Clankdown.Rules;

/// <summary>Handles the animation events that change the rules: quick-time events and slow motion.</summary>
public sealed class ClipEvents(AnimationController robot) : Component
{
    /// <summary>The time scale before slow motion; 1 if there was none yet.</summary>
    public float existingTimeScale = 1;

    AnimationController Robot { get; } = robot;

    /// <summary>
    /// Starts a quick-time event in the middle of a combo: the right swipe earns one more blow. Only the player gets the chance, and only if the last blow has landed and the rival still stands.
    /// </summary>
    [ClipEvent]
    public void StartQTE(string moment)
    {
        if (Robot.Fight.QuickTime.IsActive || !Robot.IsPlayers || !Robot.Blow.HasLanded || !Robot.Rival.IsAlive)
            return;

        if (Read(moment) is { } found)
            Robot.Fight.QuickTime.Begin(Robot, Robot.Fight.Rules.ContainsKey(SpecialRule.EasyArrows) ? "QTERight" : found.Key, found.Seconds, found.Speed);
    }

    [ClipEvent]
    public void StartSpecialQTE(string moment)
    {
        if (Read(moment) is { } found)
            Robot.Fight.QuickTime.Begin(Robot, found.Key, found.Seconds, found.Speed);
    }

    [ClipEvent]
    public void StartSlowMotionEffect(float pace)
    {
        existingTimeScale = Clock.Game.Scale;
        Clock.Game.Scale = pace;
    }

    [ClipEvent]
    public void EndSlowMotionEffect() => Clock.Game.Scale = existingTimeScale;

    /// <summary>"first_last_seconds_key": stretches these frames over the seconds.</summary>
    static (string Key, float Seconds, float Speed)? Read(string moment)
    {
        if (moment.Split('_', StringSplitOptions.TrimEntries) is [var first, var last, var time, var key]
            && short.TryParse(first, CultureInfo.InvariantCulture, out short from)
            && short.TryParse(last, CultureInfo.InvariantCulture, out short to)
            && float.TryParse(time, CultureInfo.InvariantCulture, out float seconds) && seconds > 0)
        {
            int frames = to - from + 1;
            return (key, seconds, frames / seconds / FrameData.FramesPerSecond);
        }

        Log.Error($"\"{moment}\" is no quick-time event (write 30_66_2.2_QTESpecialTap)");
        return null;
    }
}
