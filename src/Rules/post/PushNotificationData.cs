namespace Clankdown.Rules;

/// <summary>A notification for a player who may be away.</summary>
public sealed class PushNotificationData
{
    /// <summary>Its id: a new notification with the same id replaces it.</summary>
    public int pnid;

    /// <summary>Data for the game: five fields with "," between them.</summary>
    public string pushData = "";

    public string message = "";

    /// <summary>Whether the game scheduled it itself.</summary>
    public bool isLocalNotification;

    // for other people's scripts: what else a push service may send
    public string? title, url, imageUrl, msgToShare, linkToShare;
    public string channelName = "";
    public bool isOpenedFromPush;

    public PushNotificationData() { }

    public PushNotificationData(string pushData, bool isLocalNotification) => (this.pushData, this.isLocalNotification) = (pushData, isLocalNotification);

    public string ToJsonString() => QNJsonHelper.Serialize(this)!;

    public override string ToString() => ToJsonString();
}
