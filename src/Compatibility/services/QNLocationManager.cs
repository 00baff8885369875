namespace Clankdown.Compatibility;

/// <summary>Where the player is. The game never asks the machine: it always answers that this is not available.</summary>
public static class QNLocationManager
{
    public static bool IsLocationPermissionGranted => false;
    public static bool IsLocationServiceEnabled => false;

    /// <summary>The last known place: an empty one.</summary>
    public static QNLocation GetUserLocation() => new();

    /// <param name="callback">Hears whether there is such a service, and whether the player allows it.</param>
    public static void AskForLocationPermissionAndService(LocationPopupParams texts, Action<bool, bool>? callback) =>
        RequestLocationPermissionForAndroid(texts.permissionDisabledMsg, texts.permissionDisabledMsg,
            _ => callback?.Invoke(IsLocationServiceEnabled, IsLocationPermissionGranted));

    public static void RequestLocationPermissionForAndroid(string educationalMessage, string appSettingsMessage, Action<bool> callback)
    {
        const string Place = AndroidPermissionUtil.PERMISSION_FINE_LOCATION;
        AndroidPermissionUtil.RequestSelectiveAndroidPermission(educationalMessage, appSettingsMessage, Place,
            answers => callback(answers.Any(answer => answer.name == Place) && AndroidPermissionUtil.IsPermissionGranted(Place)));
    }
}
