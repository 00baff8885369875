namespace Clankdown.Compatibility;

/// <summary>A page of the visitors' book.</summary>
public sealed class FriendInfo
{
    public string id = "", first_name = "", last_name = "", picURL = "", email = "";
    public Texture? pic;
    public string score = "";
    public int rank;
    public string newsfeed = "";
    public bool isGiftSent;
}
