namespace Clankdown.Tools;

/// <summary>Finds buttons that do nothing. Cards may be buttons without an action.</summary>
public static class DeadButtons
{
    public static IEnumerable<string> Find(Node top) => top.All<Button>()
        .Where(button => button is { Enabled: true, Pressed: null } && button.Node.Get<Toggle>() == null
            && button.Node.Search("card") == null && !Handlers.HasPress(button.Node))
        .Select(button => $"{ShownText.Path(button.Node)}: pressing this button does nothing");
}
