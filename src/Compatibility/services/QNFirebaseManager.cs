namespace Clankdown.Compatibility;

/// <summary>Writes down events with named values, and what is known about the player.</summary>
public static class QNFirebaseManager
{
    public static void LogFirebaseAnalyticEvent(string? eventName, Dictionary<string, object?>? parameters)
    {
        if (string.IsNullOrEmpty(eventName))
            Debug.Log("QNFirebaseManager.LogFirebaseAnalyticEvent()->>eventName is null or empty, not sending to Firebase");
        else
            AnalyticsFile.Add(eventName, QNJsonHelper.Serialize(parameters ?? [])!);
    }

    public static void SetUserProperty(string propertyName, string value) => AnalyticsFile.Add("Player", propertyName, value);
}
