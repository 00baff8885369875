namespace Clankdown.Compatibility;

/// <summary>Offers a newer version before the opening film, if the variables tell of one.</summary>
public static class UpdateNotice
{
    extension(VideoPlayer it)
    {
        public void CheckForUpdate()
        {
            if (Globals.bIsForceGameUpdateEnable && QNGameUpdateManager.CheckForGameUpdate() is { IsVersionChanged: true } update)
                it.ShowUpdatePopup(update.IsForceUpdate);
            else
                it.PlayVideo();
        }

        /// <param name="isForced">Whether the game cannot be played without the update. Then the pop-up has only one button.</param>
        public void ShowUpdatePopup(bool isForced)
        {
            Node popUp = Content.MakePart("Prefabs/update_alert_popup", App.Current.Top["UI Root"]);
            popUp["Center/Buttons/ForceUpdate_Btn"].On = isForced;
            popUp["Center/Buttons/Skip_Btn"].On = popUp["Center/Buttons/Update_Btn"].On = popUp["Center/Dont_ask"].On = !isForced;
            foreach (Button button in popUp.All<Button>())
                button.Pressed = pressed =>
                {
                    BaseScreen.PlayTap();
                    if (pressed.Name != "Skip_Btn")
                    {
                        QNGameUpdateManager.OpenAppStore();
                        return;
                    }
                    if (popUp.Find<Toggle>("Center/Dont_ask").IsOn)
                        QNGameUpdateManager.SetSkipUpdateState(true);
                    popUp.Destroy();
                    it.PlayVideo();
                };
        }
    }
}
