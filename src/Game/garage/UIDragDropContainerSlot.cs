namespace Clankdown.Game;

/// <summary>A place that holds one card: in the team, or among those that count twice.</summary>
public sealed class UIDragDropContainerSlot : DropArea
{
    /// <summary>Where a card dropped on the slot is put: its grid.</summary>
    public Node? reparentTarget
    {
        get => Target;
        set => Target = value;
    }

    protected override void OnCreate() => reparentTarget ??= Node.All<Grid>(off: true).FirstOrDefault()?.Node;
}
