namespace Clankdown.Game;

/// <summary>Stands on a label that says so: once there is nothing left to wait for, it shows, and any key or click goes on.</summary>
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
