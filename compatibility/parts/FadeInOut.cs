/*
 * Drives the alpha of a cover sprite, where 1 hides the screen and 0 leaves it clear. FadeIn and
 * FadeOut go through Begin, which sets the speed, one direction flag and the starting alpha.
 * OnStep then moves the alpha and, on the step after it reaches its end, clears the flag and runs
 * the stored callback.
 */
namespace Clankdown.Compatibility;

/// <summary>Fades the screen out and in with the sprite beside it.</summary>
public sealed class FadeInOut : Component
{
    /// <summary>
    /// May pass 0 or 1 by part of a step; only the sprite's colour is clamped.
    /// </summary>
    public float m_falphaVal = 1;

    /// <summary>Change of alpha per second.</summary>
    public float m_fFadeSpeed = 1;

    public bool bIsFadeIn;
    public bool bIsFadeOut;
    public Action? m_delegateActionAfterFadeIn;
    public Action? m_delegateActionAfterFadeOut;

    Sprite? m_objFadeButton => field ??= Node.Get<Sprite>();

    /// <summary>Fades in. The callback runs once, at the end.</summary>
    public void FadeIn(float duration, Action? after = null)
    {
        // Null keeps a callback stored earlier, which then runs after this fade.
        m_delegateActionAfterFadeIn = after ?? m_delegateActionAfterFadeIn;
        Begin(1, duration, clears: true);
    }

    public void FadeOut(float duration, Action? after = null)
    {
        m_delegateActionAfterFadeOut = after ?? m_delegateActionAfterFadeOut;
        Begin(0, duration, clears: false);
    }

    public void SetBlack() => Show(1);

    protected override void OnCreate() => SetBlack();

    protected override void OnStep()
    {
        if (bIsFadeIn && m_falphaVal <= 0)
        {
            bIsFadeIn = false;
            End(ref m_delegateActionAfterFadeIn);
        }
        else if (bIsFadeOut && m_falphaVal >= 1)
        {
            bIsFadeOut = false;
            End(ref m_delegateActionAfterFadeOut);
        }
        else if (bIsFadeIn || bIsFadeOut)
        {
            Show(m_falphaVal + (bIsFadeIn ? -1 : 1) * m_fFadeSpeed * Clock.Game.Step);
        }
    }

    void Begin(float alpha, float duration, bool clears)
    {
        // A duration of 0.5 gives a speed of 2 per second.
        m_fFadeSpeed = 1 / duration;
        bIsFadeIn = clears;
        bIsFadeOut = !clears;
        Show(alpha);
    }

    internal void Show(float alpha)
    {
        m_falphaVal = alpha;
        if (m_objFadeButton is { } cover)
            cover.Color = cover.Color with { W = Math.Clamp(alpha, 0, 1) };
    }

    static void End(ref Action? call)
    {
        Action? after = call;
        // Emptied before the call, so that a callback which starts another fade can store a new
        // one.
        call = null;
        after?.Invoke();
    }
}
