namespace Clankdown.Game;

/// <summary>
/// An empty screen behind the pop-up that offers help. It closes by itself when there is no pop-up.
/// </summary>
public sealed partial class SmartSystemScreen : BaseScreen, IScreen
{
    const float TimeOut = 1;

    readonly Hearing _hearing = new();      // listens even while the screen is hidden
    double showScreenTime;
    bool bEnableWatchDog;

    static SmartSystem Help => SmartSystem.Instance;

    /// <summary>Shows whatever help there is, as long as there is a menu.</summary>
    public override void GetAllHandler()
    {
        SmartSystem.Offered = help => m_MainMenuController.PushScreen(MenuScreenNames.SMART_SYSTEM_SCREEN, help);
        _hearing.Add(() => ref Till.Bought, PurchaseSuccessfull);
        _hearing.Add(() => ref InAppPurchase.purchaseFailed, PurchaseFailed);
        _hearing.Add(() => ref PopUpController.PopUpButtonPressed, PopUpButtonPressed);
    }

    /// <param name="obj">The help as one line: "condition, kind, robot, name in the catalogue".</param>
    public override void ShowScreen(object? obj, int index, int subIndex)
    {
        base.ShowScreen(obj, index, subIndex);
        showScreenTime = Clock.Real.Now;
        bEnableWatchDog = true;
        if ((obj as string)?.Split(',', StringSplitOptions.TrimEntries) is not { Length: >= 2 } line)
            return;

        Help.currentCondition = Strings.ParseEnum(eSmartSystemConditions.NONE, line[0]);
        Help.subCondition = Strings.ParseEnum(SmartSystem.eSmartSystemSubConditions.NONE, line[1]);
        Help.robotName = Strings.ParseEnum(eRobotCardName.none, line.ElementAtOrDefault(2) ?? "");
        Help.cardName = line.ElementAtOrDefault(3) ?? "";
        ShowPopUp(Help.currentCondition, Help.subCondition, Help.robotName, Help.cardName);
    }

    public override void HideScreen()
    {
        bEnableWatchDog = false;
        base.HideScreen();
    }

    public override void BackButtonPressed() => DismissScreen();

    protected override void OnDestroy()
    {
        SmartSystem.Offered = null;
        _hearing.End();
    }

    protected override void OnStep()
    {
        if (!bEnableWatchDog || Clock.Real.Since(showScreenTime) <= TimeOut)
            return;

        showScreenTime = Clock.Real.Now;
        if (!PopUpController.Instance.bIsOnScreen)
            DismissScreen();
    }
}
