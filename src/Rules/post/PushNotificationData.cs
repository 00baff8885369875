namespace Clankdown.Rules;

/// <summary>A notification for a player who may be away.</summary>
public sealed class PushNotificationData
{
    /// <summary>Its id: a new notification with the same id replaces it.</summary>
    public int pnid;

    public string? url;

    /// <summary>Data for the game: five fields with "," between them.</summary>
    public string pushData = "";

    public string? title;
    public string message = "";
    public string? imageUrl, msgToShare, linkToShare;
    public string channelName = "";

    /// <summary>Whether the game scheduled it itself.</summary>
    public bool isLocalNotification;

    public bool isOpenedFromPush;

    public PushNotificationData() { }

    public PushNotificationData(string pushData, bool isLocalNotification) => (this.pushData, this.isLocalNotification) = (pushData, isLocalNotification);

    public string ToJsonString() => QNJsonHelper.Serialize(this)!;

    public override string ToString() => ToJsonString();
}
