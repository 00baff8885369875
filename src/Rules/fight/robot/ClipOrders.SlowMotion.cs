namespace Clankdown.Rules;

/// <content>Slow motion of the whole game. Fades count steps, not seconds: each step changes the time scale by the same amount.</content>
public sealed partial class ClipOrders
{
    const float SLOW_MO_VAL = 0.1f;
    const float fadeFactor = 0.033f;

    /// <summary>The time scale before slow motion; 1 if there was none yet.</summary>
    public float existingTimeScale = 1;

    /// <summary>The game time at which it ends; 0 if it does not end by itself.</summary>
    public double slowMotionTill;

    public bool slowMotionFadeIn, slowMotionFadeOut;

    [ClipEvent]
    public void StartSlowMotionEffect(float pace)
    {
        existingTimeScale = Clock.Game.Scale;
        Clock.Game.Scale = pace;
    }

    [ClipEvent]
    public void EndSlowMotionEffect() => Clock.Game.Scale = existingTimeScale;

    [ClipEvent]
    public void FadeInToSlowMotion()
    {
        existingTimeScale = Clock.Game.Scale;
        slowMotionFadeIn = true;
    }

    [ClipEvent]
    public void FadeOutFromSlowMotion() => slowMotionFadeOut = true;

    [ClipEvent]
    public void SlowMotionEffectFor(float seconds)
    {
        existingTimeScale = Clock.Game.Scale;
        Clock.Game.Scale = SLOW_MO_VAL;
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
            Clock.Game.Scale = Math.Min(existingTimeScale, Clock.Game.Scale + fadeFactor);
            slowMotionFadeOut = Clock.Game.Scale < existingTimeScale;
        }
        if (slowMotionTill > 0 && Clock.Game.Now >= slowMotionTill)
            (slowMotionTill, Clock.Game.Scale) = (0, existingTimeScale);
    }
}
