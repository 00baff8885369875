namespace Clankdown.Compatibility;

/// <summary>A notification for a player who may be away.</summary>
public sealed class PushNotificationData
{
    /// <summary>Its id: a new notification with the same id replaces it.</summary>
    public int pnid;

    /// <summary>Data for the game: five fields with "," between them.</summary>
    public string pushData = "";

    public string message = "";

    // for other people's scripts: what else a push service may send
    public string? title, url, imageUrl, msgToShare, linkToShare;
    public bool isOpenedFromPush;
}
