namespace Clankdown.Game;

/// <summary>A slot for one card: in the team, or for a card that counts double.</summary>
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
