namespace Clankdown.Game;

/// <summary>Holds the place of an offered help in the chain of screens; its pop-up does the talking. When none has come up, the screen leaves by itself.</summary>
public sealed class SmartSystemScreen : BaseScreen, IScreen
{
    const float Patience = 1;

    double showScreenTime;
    bool bEnableWatchDog;

    /// <param name="obj">The help as one line: condition, kind, robot, name in the catalogue.</param>
    public override void ShowScreen(object? obj, int index, int subIndex)
    {
        base.ShowScreen(obj, index, subIndex);
        (showScreenTime, bEnableWatchDog) = (Clock.Real.Now, true);
        if ((obj as string)?.Split(',', StringSplitOptions.TrimEntries) is not { Length: >= 2 } line)
            return;

        SmartSystem help = SmartSystem.Instance;
        help.currentCondition = Strings.ParseEnum(eSmartSystemConditions.NONE, line[0]);
        help.subCondition = Strings.ParseEnum(SmartSystem.eSmartSystemSubConditions.NONE, line[1]);
        help.robotName = Strings.ParseEnum(eRobotCardName.none, line.ElementAtOrDefault(2) ?? "");
        help.cardName = line.ElementAtOrDefault(3) ?? "";
        help.ShowPopUp(help.currentCondition, help.subCondition, help.robotName, help.cardName);
    }

    public override void HideScreen()
    {
        bEnableWatchDog = false;
        base.HideScreen();
    }

    public override void BackButtonPressed() => SmartSystem.Instance.DismissScreen();

    /// <summary>The pop-up takes the key.</summary>
    public override void DeviceBackKeyPressed() { }

    protected override void OnStep()
    {
        if (!bEnableWatchDog || Clock.Real.Since(showScreenTime) <= Patience)
            return;
        showScreenTime = Clock.Real.Now;
        if (!PopUpController.Instance.bIsOnScreen)
            SmartSystem.Instance.DismissScreen();
    }
}
