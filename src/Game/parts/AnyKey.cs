namespace Clankdown.Game;

/// <summary>For a label "press any key": once there is nothing left to wait for, it appears, and any key or click continues.</summary>
public sealed class AnyKey : Component
{
    Action? _goOn;

    /// <summary>Escape goes on, too. Before a fight it does not: it never begins one.</summary>
    public bool TakesEscape { get; set; }

    public void Offer(Action goOn)
    {
        _goOn = goOn;
        Node.On = true;
    }

    protected override void OnCreate() => Node.On = false;

    protected override void OnStep()
    {
        if (!App.Current.Input.PressedAny || !TakesEscape && App.Current.Input.Pressed(Key.Escape))
            return;

        Node.On = false;
        _goOn?.Invoke();
    }
}
