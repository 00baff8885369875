namespace Clankdown.Engine;

/// <summary>A switch. Of a group at most one is on.</summary>
public sealed class Toggle : Component
{
    bool _isOn;

    /// <summary>0: none.</summary>
    public int Group { get; set; }

    /// <summary>Whether a tap may switch off the one that is on in its group.</summary>
    public bool MayBeOff { get; set; }

    public Action<Toggle>? Changed { get; set; }

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
                return;
            if (value && Group != 0)
                SwitchOffOthers();
            _isOn = value;
            Changed?.Invoke(this);
        }
    }

    internal void Tap()
    {
        if (!_isOn || Group == 0 || MayBeOff)
            IsOn = !_isOn;
    }

    void SwitchOffOthers()
    {
        foreach (Toggle other in App.Current.Top.All<Toggle>().ToArray())
            if (other != this && other.Group == Group)
                other.IsOn = false;
    }
}
