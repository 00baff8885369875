namespace Clankdown.Compatibility;

/// <summary>Lets the switch beside it decide which components work.</summary>
public sealed class UIToggledComponentsSprite : Component
{
    /// <summary>Work while it is on, and while it is off.</summary>
    public List<Component> activate = [], deactivate = [];

    protected override void OnCreate() => Node.Own<Toggle>().Changed += Toggle;

    void Toggle(Toggle pressed)
    {
        if (!Enabled)
            return;

        activate.ForEach(component => component.Enabled = pressed.IsOn);
        deactivate.ForEach(component => component.Enabled = !pressed.IsOn);
    }
}
