namespace Clankdown.Tools;

/// <summary>Buttons on which nothing would happen at a press. Cards may just show something.</summary>
public static class DeadButtons
{
    public static IEnumerable<string> Find(Node top) => top.All<Button>()
        .Where(button => button is { Enabled: true, Pressed: null } && button.Node.Get<Toggle>() == null
            && button.Node.Search("card") == null && !Handlers.HasPress(button.Node))
        .Select(button => $"{ShownText.Path(button.Node)}: no code waits for a press on it");
}
