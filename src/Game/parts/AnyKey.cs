namespace Clankdown.Game;

/// <summary>For a label "press any key". It is hidden until it is offered; then any key or click continues.</summary>
public sealed class AnyKey : Component
{
    Action? _goOn;

    /// <summary>Whether Escape continues, too. Not before a fight, which Escape should never begin.</summary>
    public bool TakesEscape { get; set; }

    public void Offer(Action goOn)
    {
        _goOn = goOn;
        Node.On = true;
    }

    protected override void OnCreate() => Node.On = false;

    protected override void OnStep()
    {
        bool isEscape = App.Current.Input.Pressed(Key.Escape);
        if (!App.Current.Input.PressedAny || isEscape && !TakesEscape)
            return;

        Node.On = false;
        _goOn?.Invoke();
    }
}
