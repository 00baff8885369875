namespace Clankdown.Game;

/// <content>Each step: batteries fill up, and Escape goes to whatever is in front.</content>
public sealed partial class MainMenuContoller
{
    protected override void OnStep()
    {
        foreach (PlayerRobotCardInfo robot in GameProgressionController.Instance.m_objPlayerRobotCardInfoList.Values)
            robot.m_Energy.UpdateBatteryLevel();
        if (App.Current.Input.Released(Key.Escape) && !ReelScreen.IsPlaying)
            PressBackKey();
    }

    void PressBackKey()
    {
        if (PopUpController.Instance.bIsOnScreen)
            PopUpController.Instance.DeviceBackKeyPressed();
        else if (QNMoreGameManger.Instance is { bIsMoreGamePopupOn: true } others)
            others.Close();
        else if (QuestMenuController.instance is { } quests && quests.AnyPanelOpened())
            quests.ClosePanelOnBackKey();
        else if (!Globals.IsFTUEActive)
            m_objCurrentScreen?.DeviceBackKeyPressed();
        else
            AskToQuit();
    }

    /// <summary>Asks whether the player wants to leave the game.</summary>
    public static void AskToQuit()
    {
        QNAdSupportManager.ShowInterstitialAd(QNAdSupportManager.PLACEMENT_EXIT, null);
        PopUpController.Instance.ShowMsgPopUp(new(Texts.Of("exit_title"), Texts.Of("exit_message"))
        {
            Buttons = [Texts.Of("yes_text"), Texts.Of("no_text")],
            Answer = ExitConfirmation,
        });
    }

    static void ExitConfirmation(PopUpController.ButtonType pressed, int type)
    {
        if (pressed != PopUpController.ButtonType.LEFT)
            return;
        Log.Info("QUIT Clicked");
        App.Current.Quit();
    }
}
