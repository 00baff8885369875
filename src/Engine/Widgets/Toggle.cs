namespace Clankdown.Engine;

/// <summary>A switch, or a radio button: in a group at most one is on.</summary>
public sealed class Toggle : Component
{
    readonly List<Action<bool>> _looks = [];
    bool _isOn;

    /// <summary>The group of which at most one is on; 0: none.</summary>
    public int Group { get; set; }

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
            Show();
            Changed?.Invoke(this);
        }
    }

    /// <summary>Adds an action that shows the new state whenever it changes.</summary>
    internal void AddLook(Action<bool> look) => _looks.Add(look);

    /// <summary>Sets the initial state without raising the event.</summary>
    internal void Begin(bool isOn)
    {
        _isOn = isOn;
        Show();
    }

    internal void Tap()
    {
        if (!_isOn || Group == 0)
            IsOn = !_isOn;
    }

    void Show()
    {
        foreach (Action<bool> look in _looks)
            look(_isOn);
    }

    void SwitchOffOthers()
    {
        foreach (Toggle other in App.Current.Top.All<Toggle>().ToArray())
            if (other != this && other.Group == Group)
                other.IsOn = false;
    }
}
