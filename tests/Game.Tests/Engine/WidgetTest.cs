/*
 * Builds what widget tests press: nodes with a hit box, and buttons that say their node's name.
 * Tap touches and lifts at the same point and then runs a step, so a test can read the journal
 * right after it.
 */
using System.Numerics;

namespace Clankdown.Tests;

/// <summary>Things to press, which say their names.</summary>
public abstract class WidgetTest : EngineTest
{
    protected static Node Box(string name, float size = 100, Node? parent = null, Vector2 at = default)
    {
        Node node = new(name, parent) { Position = new(at, 0) };
        node.Add<HitBox>().Size = new(size);
        return node;
    }

    protected static Node Button(string name, float size = 100, Node? parent = null)
    {
        Node node = Box(name, size, parent);
        node.Add<Button>().Pressed = pressed => Say(pressed.Name);
        return node;
    }

    protected void Tap(float x = 0, float y = 0)
    {
        Touch(x, y);
        Lift(x, y);
        Run(1);
    }
}
