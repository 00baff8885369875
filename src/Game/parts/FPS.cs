namespace Clankdown.Game;

/// <summary>A debug overlay: shows frame rate and build in the label beside it, in all scenes.</summary>
public sealed class FPS : Component
{
    const float Second = 1;

    double _counted;

    public bool showOnScreen { get; set; } = true;

    protected override void OnCreate() => Node.Survives = true;

    protected override void OnStart() => Show();

    protected override void OnStep()
    {
        if (!showOnScreen)
            Enabled = false;
        else if (Clock.Real.Since(_counted) >= Second)
            Show();
    }

    void Show()
    {
        _counted = Clock.Real.Now;
        Node.Get<Label>()?.Text = $"FPS: {App.Current.Host.FramesPerSecond}   DEVELOPMENT BUILD: v{Installation.Version}";
    }
}
