namespace Clankdown.Compatibility;

/// <summary>Lets a robot's clips fade into slow motion and out of it. Fades count steps, not seconds: each step changes the time scale by the same amount.</summary>
public sealed class SlowMotionFades : Component
{
    const float SLOW_MO_VAL = 0.1f;
    const float fadeFactor = 0.033f;

    /// <summary>The game time at which it ends; 0 if it does not end by itself.</summary>
    public double slowMotionTill;

    public bool slowMotionFadeIn, slowMotionFadeOut;

    ClipEvents Events => field ??= Node.Own<ClipEvents>();

    [ClipEvent]
    public void FadeInToSlowMotion()
    {
        Events.existingTimeScale = Clock.Game.Scale;
        slowMotionFadeIn = true;
    }

    [ClipEvent]
    public void FadeOutFromSlowMotion() => slowMotionFadeOut = true;

    [ClipEvent]
    public void SlowMotionEffectFor(float seconds)
    {
        Events.StartSlowMotionEffect(SLOW_MO_VAL);
        slowMotionTill = Clock.Game.Now + seconds * SLOW_MO_VAL;
    }

    protected override void OnStep()
    {
        if (Clock.Game.Scale == 0)          // a pause
            return;

        if (slowMotionFadeIn)
        {
            Clock.Game.Scale = Math.Max(SLOW_MO_VAL, Clock.Game.Scale - fadeFactor);
            slowMotionFadeIn = Clock.Game.Scale > SLOW_MO_VAL;
        }
        else if (slowMotionFadeOut)
        {
            Clock.Game.Scale = Math.Min(Events.existingTimeScale, Clock.Game.Scale + fadeFactor);
            slowMotionFadeOut = Clock.Game.Scale < Events.existingTimeScale;
        }
        if (slowMotionTill > 0 && Clock.Game.Now >= slowMotionTill)
            (slowMotionTill, Clock.Game.Scale) = (0, Events.existingTimeScale);
    }
}
