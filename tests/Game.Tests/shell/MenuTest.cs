namespace Clankdown.Tests;

/// <summary>The real menu scene without a window. Errors that a test did not expect fail it.</summary>
public abstract class MenuTest : EngineTest
{
    const int StepsToOpen = 5;

    /// <summary>The player has learned it all.</summary>
    protected MenuTest()
    {
        Prefs.Set("FTUEActive", 0);
        Open();
    }

    protected static MainMenuContoller Menu => MainMenuContoller.Instance!;

    protected void Open()
    {
        App.Load("GameMenu");
        Run(StepsToOpen);
    }

    /// <summary>Presses a button by its name, as a finger does: it must be there, and nothing may cover it.</summary>
    protected void Press(string name) => Press(App.Top.All<HitBox>().Single(box => box.Node.Name == name).Node);

    protected void Press(Node button)
    {
        HitBox box = button.Get<HitBox>()!;
        System.Numerics.Vector2 middle = (box.Shown.Low + box.Shown.High) / 2;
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
