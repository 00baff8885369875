namespace Clankdown.Game;

/// <content>What the player must know of the saved game.</content>
public sealed partial class GameMenu
{
    const float SecondsBetweenTries = 3;

    bool _hasToldOfFullDisk;

    /// <summary>Tells the player, once, what could not be read and where it was kept.</summary>
    static void TellOfDamagedRecords()
    {
        if (DamagedRecords.TakeMessage() is { } message)
            PopUpController.Instance.Tell("ui_save_title", message);
    }

    /// <summary>A disk that takes nothing more: the player hears of it while there is time to make room. Then all is saved without a word.</summary>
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
