using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Recycles the entries of an endless list: those that leave on one side return on the other.</summary>
public sealed class LoopScript(ScrollView list, Node row, float size)
{
    public void Reposition()
    {
        float all = size * row.Children.Count;
        foreach (Node thing in row.Children)
        {
            float away = thing.Position.X + row.Position.X + list.Moved.X;
            thing.Position -= Vector3.UnitX * (all * MathF.Round(away / all));
        }
    }
}
