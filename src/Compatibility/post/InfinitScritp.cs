namespace Clankdown.Compatibility;

/// <summary>Makes the list on its node endless.</summary>
public sealed class InfinitScritp : Component
{
    LoopScript _loop = null!;

    protected override void OnStart()
    {
        Grid row = Node.All<Grid>().First();
        _loop = new(Node.Own<ScrollView>(), row.Node, row.Cell.X);
    }

    protected override void OnLateStep() => _loop.Reposition();
}
