namespace Clankdown.Compatibility;

/// <summary>Older operations on a phone.</summary>
public static class AndroidOperations
{
    extension(AndroidUtil)
    {
        public static DialogButton ParseStringToDialogButton(string name) => name switch
        {
            "positive" => DialogButton.POSITIVE,
            "negative" => DialogButton.NEGATIVE,
            "neutral" => DialogButton.NEUTRAL,
            _ => DialogButton.NONE,
        };
    }

    extension(AndroidPermissionUtil)
    {
        /// <summary>The two messages would explain the question to the player.</summary>
        public static void RequestSelectiveAndroidPermission(string educationalMessage,
            string appSettingsMessage, string permission, Action<PermissionData[]> callback) =>
            callback([new() { name = permission, hasAskedAlready = true }]);
    }
}
