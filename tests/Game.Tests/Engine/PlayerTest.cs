using System.Numerics;

namespace Clankdown.Tests;

/// <summary>A game that is played by mouse and keys.</summary>
public abstract class PlayerTest : EngineTest
{
    protected PlayerTest() => Balance.Numbers["HasDailyRewards"] = 0;      // otherwise the menu begins with the daily reward

    /// <summary>Presses a button by its name, as a finger does: it must be there, and nothing may cover it.</summary>
    protected void Press(string name) => Press(App.Top.All<HitBox>().Single(box => box.Node.Name == name).Node);

    /// <summary>A player sees it first.</summary>
    protected void Press(Node button)
    {
        Until(() => App.Input.CanPress(button), what: $"{button.Name} can be pressed");
        HitBox box = button.Own<HitBox>();
        Vector2 middle = box.Middle;
        Touch(middle.X, middle.Y);
        Lift(middle.X, middle.Y);
        Run(1);
    }

    protected void Key(Key key)
    {
        App.Step(new(Keys: [key]));
        Run(2);
    }
}
