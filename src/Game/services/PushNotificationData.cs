namespace Clankdown.Game;

/// <summary>A message that reaches the player outside the game.</summary>
public sealed partial class PushNotificationData
{
    public int pnid;
    public string message = "";

    /// <summary>For the game: five fields with "," between them.</summary>
    public string pushData = "";

    public string channelName = "";

    /// <summary>The game scheduled it itself.</summary>
    public bool isLocalNotification;
}
