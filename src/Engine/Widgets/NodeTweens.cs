using System.Numerics;

namespace Clankdown.Engine;

/// <summary>All tweens of one node, played together.</summary>
public static class NodeTweens
{
    public static Tween[] Tweens(this Node node) => [.. node.Components.ToArray().OfType<Tween>()];

    public static bool IsPlaying(this Node node) => node.Tweens().Any(tween => tween.Enabled);

    /// <summary>Shows the node and plays them from the start. A coroutine can wait for their end: <c>yield return title.Replay();</c></summary>
    public static Wait Replay(this Node node)
    {
        node.On = true;
        foreach (Tween tween in node.Tweens())
            tween.Replay();
        return Wait.Until(() => !node.IsPlaying());
    }

    /// <summary>Shows the node as it is at rest: opaque, in its own size, at its last place.</summary>
    public static void Settle(this Node node)
    {
        node.On = true;
        foreach (Tween tween in node.Tweens())
        {
            tween.Enabled = false;
            if (tween is TweenScale)
                node.Scale = Vector3.One;
            else if (tween is TweenAlpha)
                node.Fade(1);
            else
                tween.Factor = 1;
        }
    }

    /// <summary>Puts the tweens back to their start, and stops them.</summary>
    public static void Rewind(this Node node)
    {
        foreach (Tween tween in node.Tweens())
        {
            tween.Reset();
            tween.Enabled = false;
        }
        node.On = false;
    }

    /// <summary>Makes it more or less opaque: a text with the plate behind it.</summary>
    internal static void Fade(this Node node, float alpha)
    {
        if (node.Get<Widget>() is not { } widget)
            return;

        widget.Color = widget.Color with { W = alpha };
        if (widget is Label && node.Get<Sprite>() is { } plate)
            plate.Color = plate.Color with { W = alpha };
    }

    /// <summary>Makes it pulse between its own size and another from now on.</summary>
    public static void Pulse(this Node node, float to, float seconds)
    {
        TweenScale tween = node.Add<TweenScale>();
        tween.From = Vector3.One;
        tween.To = new(to, to, 1);
        tween.Duration = seconds;
        tween.Repeat = Repeat.PingPong;
    }

    /// <summary>Makes it pop up from nothing.</summary>
    public static void ComeOut(this Node node, float seconds)
    {
        TweenScale tween = node.GetOrAdd<TweenScale>();
        tween.From = Vector3.Zero;
        tween.To = Vector3.One;
        tween.Duration = seconds;
        tween.Curve = Ease.Back;
        tween.Replay();
    }

    /// <summary>Scales it from its present size to another.</summary>
    public static void ScaleTo(this Node node, float size, float seconds, float delay = 0)
    {
        TweenScale tween = node.GetOrAdd<TweenScale>();
        tween.From = node.Scale;
        tween.To = new(size);
        tween.Duration = seconds;
        tween.Delay = delay;
        tween.Replay();
    }
}
