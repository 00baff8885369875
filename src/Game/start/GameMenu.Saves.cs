namespace Clankdown.Game;

/// <content>Tells the player about problems with the saved game.</content>
public sealed partial class GameMenu
{
    const float SecondsBetweenTries = 3;

    bool _hasToldOfFullDisk;

    /// <summary>Tells the player once what could not be read, and where the damaged file is.</summary>
    static void TellOfDamagedRecords()
    {
        if (DamagedRecords.TakeMessage() is { } message)
            PopUpController.Instance.Tell("ui_save_title", message);
    }

    /// <summary>Tells the player once if the game cannot be saved, for example because the disk is full, and keeps trying.</summary>
    void WatchSaves()
    {
        After(SecondsBetweenTries, WatchSaves);
        if (Prefs.CatchUp())
        {
            _hasToldOfFullDisk = false;
        }
        else if (!_hasToldOfFullDisk && !PopUpController.Instance.bIsOnScreen)
        {
            _hasToldOfFullDisk = true;
            PopUpController.Instance.Tell("ui_save_title", Texts.Of("ui_save_refused"));
        }
    }
}
