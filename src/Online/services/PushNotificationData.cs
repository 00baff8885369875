using System.Text.Json.Serialization;

namespace Clankdown.Online;

/// <summary>A message that reaches the player outside the game.</summary>
public sealed class PushNotificationData
{
    /// <summary>Which one it is: another of the same number takes its place.</summary>
    public int pnid;

    public string? url;

    /// <summary>For the game: five fields with "," between them.</summary>
    public string pushData = "";

    public string? title;
    public string message = "";
    public string? imageUrl, msgToShare, linkToShare;
    public string channelName = "";

    /// <summary>The game scheduled it itself.</summary>
    public bool isLocalNotification;

    public bool isOpenedFromPush;

    public PushNotificationData() { }

    public PushNotificationData(string pushData, bool isLocalNotification) => (this.pushData, this.isLocalNotification) = (pushData, isLocalNotification);

    [JsonIgnore] public string DataForDeveloper => pushData;
    [JsonIgnore] public bool IsLocalNotification => isLocalNotification;

    public string ToJsonString() => QNJsonHelper.Serialize(this)!;

    public override string ToString() => ToJsonString();
}
