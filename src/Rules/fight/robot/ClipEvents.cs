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
    public void StartQTE(string key)
    {
        if (!Robot.Fight.QuickTime.IsActive && Robot.IsPlayers && Robot.Blow.HasLanded && Robot.Rival.IsAlive)
            Robot.Fight.QuickTime.Begin(Robot, Robot.Fight.Rules.ContainsKey(SpecialRule.EasyArrows) ? "QTERight" : key);
    }

    [ClipEvent]
    public void StartSpecialQTE(string key) => Robot.Fight.QuickTime.Begin(Robot, key);

    [ClipEvent]
    public void StartSlowMotionEffect(float pace)
    {
        existingTimeScale = Clock.Game.Scale;
        Clock.Game.Scale = pace;
    }

    [ClipEvent]
    public void EndSlowMotionEffect() => Clock.Game.Scale = existingTimeScale;
}
