namespace Clankdown.Game;

/// <summary>A hand that shows a gesture, from its beginning whenever it appears. Three rings can run out from its fingertip.</summary>
public abstract class LessonHand : Component
{
    Routine? _gesture;

    protected Node Hand => field ??= Node["hand"];
    Node[] Rings => field ??= [.. new[] { "circle1", "circle2", "circle3" }.Select(Node.Search).OfType<Node>()];

    protected abstract IEnumerable<Wait> Gesture();

    protected override void OnEnable() => Begin();

    protected override void OnDisable() => _gesture?.Stop();

    protected void Begin()
    {
        _gesture?.Stop();
        _gesture = Run(Gesture());
    }

    /// <summary>Moves a hand along its tweens, and waits for it.</summary>
    protected static Wait Move(Node hand, bool isBack = false)
    {
        foreach (Tween tween in hand.Tweens())
            tween.Play(!isBack);
        return Wait.RealSeconds(hand.Tweens().Max(tween => tween.Duration));
    }

    protected void ShowRings() => Array.ForEach(Rings, ring => ring.Replay());

    protected void HideRings() => Array.ForEach(Rings, ring => ring.On = false);
}
