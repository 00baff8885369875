namespace Clankdown.Game;

/// <summary>A slot for one card: in the team, or for a card that counts double. What is dropped on it goes into its grid.</summary>
public sealed class UIDragDropContainerSlot : DropArea
{
    protected override void OnCreate() => Target ??= Node.All<Grid>(off: true).FirstOrDefault()?.Node;
}
