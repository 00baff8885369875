namespace Clankdown.Engine;

/// <summary>Postpones the hooks of new components until their whole template is built; then calls all "created" hooks in order, and then "enabled".</summary>
sealed class Creation
{
    readonly List<Component> _waiting = [];
    int _building;

    /// <summary>Called for each new component. Outside of a template it is created at once.</summary>
    public void Welcome(Component component)
    {
        if (_building > 0)
        {
            _waiting.Add(component);
            return;
        }
        component.Create();
        component.Refresh();
    }

    public void Build(Action build)
    {
        int first = _waiting.Count;
        _building++;
        try
        {
            build();
        }
        catch
        {
            _waiting.RemoveRange(first, _waiting.Count - first);
            throw;
        }
        finally
        {
            _building--;
        }
        if (_building > 0 || _waiting.Count == 0)
            return;

        Component[] born = [.. _waiting];
        _waiting.Clear();
        foreach (Component component in born)
            component.Create();
        foreach (Component component in born)
            component.Refresh();
    }
}
