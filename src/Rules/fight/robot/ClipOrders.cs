using System.Globalization;

namespace Clankdown.Rules;

/// <summary>Handlers for animation events of a robot's clips that change the rules: quick-time events and slow motion.</summary>
public sealed partial class ClipOrders : Component
{
    /// <summary>The time scale before slow motion; 1 if there was none yet.</summary>
    public float existingTimeScale = 1;

    AnimationController Robot => field ??= Node.Own<AnimationController>();

    /// <summary>
    /// Starts a quick-time event with one swipe in the middle of a combo. Only the player gets the chance, and only if the last blow has landed and the rival still stands.
    /// </summary>
    [ClipEvent]
    public void StartQTE(string moment)
    {
        if (Robot.Fight.QuickTime.IsActive || !Robot.IsPlayers || !Robot.BlowGiven.HasLanded || !Robot.Rival.IsAlive)
            return;

        if (Read(moment) is { } found)
            AskForArrow(found.Key, found.Seconds, found.Speed);
    }

    [ClipEvent]
    public void StartSpecialQTE(string moment)
    {
        if (Read(moment) is { } found)
            Robot.Special.Ask(found.Key, found.Seconds, found.Speed);
    }

    [ClipEvent]
    public void StartSlowMotionEffect(float pace)
    {
        existingTimeScale = Clock.Game.Scale;
        Clock.Game.Scale = pace;
    }

    [ClipEvent]
    public void EndSlowMotionEffect() => Clock.Game.Scale = existingTimeScale;

    /// <summary>The right swipe earns one more blow.</summary>
    internal void AskForArrow(string key, float seconds, float speed)
    {
        TagTeamController fight = Robot.Fight;
        fight.QuickTime.Begin(Robot, fight.FirstFight == null ? key : FirstFight.Arrow, seconds, speed,
            ends: () => fight.Reporter.Count(fight.QuickTime.IsFull ? Tally.ArrowsFollowed : Tally.ArrowsMissed));
    }

    /// <summary>"first_last_seconds_key": stretches these frames over the seconds.</summary>
    static (string Key, float Seconds, float Speed)? Read(string moment)
    {
        if (moment.Split('_', StringSplitOptions.TrimEntries) is [var first, var last, var time, var key]
            && short.TryParse(first, CultureInfo.InvariantCulture, out short from) && short.TryParse(last, CultureInfo.InvariantCulture, out short to)
            && float.TryParse(time, CultureInfo.InvariantCulture, out float seconds) && seconds > 0)
            return (key, seconds, (to - from + 1) / seconds / FrameData.FramesPerSecond);

        Log.Error($"\"{moment}\" is no quick-time event (write 30_66_2.2_QTESpecialTap)");
        return null;
    }
}
