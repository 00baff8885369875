/*
 * Holds up the opening when a newer version is reported. CheckForUpdate either goes straight on to
 * PlayVideo or opens the pop-up, with buttons that depend on whether the update is forced.
 * UpdatePopUpBtnClicked handles the answer, and there only Skip_Btn leads on to PlayVideo.
 */
namespace Clankdown.Game;

/// <content>Tells the player about a newer version.</content>
public sealed partial class VideoPlayer
{
    GameUpdateConfigData appStoreData = new();

    internal void CheckForUpdate()
    {
        // With another value than "1" nothing is asked, and the decision below rests on the data
        // already held.
        if (PluginsManager.GetVariableValue("FORCE_GAME_UPDATE") == "1")
            appStoreData = QNGameUpdateManager.CheckForGameUpdate();
        if (appStoreData.IsVersionChanged)
            ShowUpdatePopup(appStoreData.IsForceUpdate);
        else
            PlayVideo();
    }

    /// <param name="isForced">Whether the game cannot be played without the update. Then the pop-up has only one button.</param>
    void ShowUpdatePopup(bool isForced)
    {
        _state = isForced ? eUpdatePopupState.ForceUpdateState : eUpdatePopupState.ForceUpdateStateOPtional;
        Node center = _update["Center"];
        center["Buttons/ForceUpdate_Btn"].On = isForced;
        center["Buttons/Skip_Btn"].On = !isForced;
        center["Buttons/Update_Btn"].On = !isForced;
        center["Buttons/AppSettings_Btn"].On = false;
        center["Dont_ask"].On = !isForced;
        _update.On = true;
    }

    void UpdatePopUpBtnClicked(Node button)
    {
        switch (button.Name)
        {
            case "Skip_Btn":
                if (_update.Find<Toggle>("Center/Dont_ask").IsOn)
                    QNGameUpdateManager.SetSkipUpdateState(true);
                PlayVideo();
                break;
            // The pop-up stays open and the opening does not start, so a forced update offers no
            // way past it here.
            case "ForceUpdate_Btn" or "Update_Btn":
                QNGameUpdateManager.OpenAppStore();
                break;
        }
    }
}
