namespace Clankdown.Compatibility;

/// <summary>Fills a bar once a second, over and over.</summary>
public sealed class AnimateProgressBar : Component
{
    /// <summary>The bar to fill; if none is given, the one beside it.</summary>
    public Slider? bar { get; set; }

    public void Animate() { }

    protected override void OnCreate() => bar ??= Node.Get<Slider>();

    protected override void OnStep()
    {
        if (bar == null)
            return;

        float value = bar.Value + Clock.Game.Step;
        bar.Value = value >= 1 ? 0 : value;
    }
}
