namespace Clankdown.Tests;

/// <summary>The real menu scene without a window. Errors that a test did not expect fail it.</summary>
public abstract class MenuTest : PlayerTest
{
    const int StepsToOpen = 5;

    /// <summary>The player has learned it all.</summary>
    protected MenuTest()
    {
        NewPlayer.Prepare();
        foreach (eRobotCardName robot in NewPlayer.Robots)
            robot.Info.cardType = eRobotCardTypes.bronze;
        Prefs.Set("FTUEActive", 0);
        HeardStatistics.Listen();
        Open();
    }

    protected static MainMenuContoller Menu => MainMenuContoller.Instance!;

    /// <summary>The page shown now; null: the menu is not open.</summary>
    protected static Type? Page => MainMenuContoller.Instance?.Page?.GetType();

    protected void Open()
    {
        App.Load("GameMenu");
        Run(StepsToOpen);
    }

    /// <summary>Gives a robot another armour and power at level 1.</summary>
    protected static void Strengthen(eRobotCardName robot, float health, float power)
    {
        StructRobotBasicInfo info = robot.Info;
        (info.health, info.damage) = (health, power);
    }
}
