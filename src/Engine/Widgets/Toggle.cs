namespace Clankdown.Engine;

public sealed class Toggle : Component
{
    bool _on;
    public int Group { get; set; }
    public bool MayBeOff { get; set; }
    public Action<Toggle>? Changed { get; set; }
    public bool IsOn { get => _on; set { if (_on == value) return; if (value && Group != 0) foreach (Component c in App.Current.Schedule.All.ToArray()) if (c is Toggle t && t != this && t.Group == Group) t.IsOn = false; _on = value; Changed?.Invoke(this); } }
    internal void Tap() { if (!_on || Group == 0 || MayBeOff) IsOn = !_on; }
}
