namespace Clankdown.Compatibility;

/// <summary>
/// A news card that a server may send with the variables. The game does not show it: the cards of its news page come from
/// NewsFeedManager, in src/Rules/post.
/// </summary>
public sealed partial class NewsFeed
{
    const string ImagesFolder = "News_Feeds_Images";
    const string UsualLanguage = "en";
    internal const string Yes = "yes", No = "no";

    public NewsFeed(IReadOnlyDictionary<string, object?> card)
    {
        serverNewsFeedData = card;
        Id = Util.ConvertStringToInt(Text("feedId", "-1"), 0);
        Position = Util.ConvertStringToInt(Text("position", "-1"), 0);
        Version = (float)Util.ConvertStringToDouble(Text("feedVersion", "-1"), 0);
        Name = Text("feedName");
        UrlThumbnail = Text("urlThumbnail");
        UrlBanner = Text("urlBanner");
        UrlPreview = Text("urlPreview");
        CallOfAction = Text("callOfAction");
        language = Text("language", UsualLanguage);
        IsExternalUrl = IsYes("isExternalURL");
        IsNewsFeedNew = IsYes("isNew");
        CanShow = !QNPlayerPref.HasKey(CanShowKey);
    }

    public IReadOnlyDictionary<string, object?> serverNewsFeedData { get; }
    public int Id { get; }
    public int Position { get; }
    public float Version { get; }
    public string Name { get; }
    public string UrlThumbnail { get; }
    public string UrlBanner { get; }
    public string UrlPreview { get; }

    /// <summary>JSON that says what opening the card does.</summary>
    public string CallOfAction { get; }
    public string language { get; }
    public bool IsExternalUrl { get; }
    public bool IsNewsFeedNew { get; internal set; }
    public bool CanShow { get; internal set; }

    internal string IsNewKey => Name + "_isNew";
    internal string CanShowKey => Name + "_canShow";

    public void DeleteStoredIsNewFlagValue() => QNPlayerPref.DeleteKey(IsNewKey);

    /// <summary>Lets the card be shown again, now and after a restart.</summary>
    public void Reset_CanShowFlag()
    {
        QNPlayerPref.DeleteKey(CanShowKey);
        CanShow = true;
    }

    public override string ToString() => $"""
        News Feed: 
        Id: {Id}
        Version: {Version}
        Name: {Name}
        Position: {Position}
        UrlThumbnail: {UrlThumbnail}
        UrlBanner: {UrlBanner}
        UrlPreview: {UrlPreview}
        isExternalUrl: {IsExternalUrl}
        CallOfAction: {CallOfAction}
        isNew: {IsNewsFeedNew}
        CanShow: {CanShow}
        Language: {language}
        """;

    string Text(string key, string otherwise = "") => Util.GetStringFromJson(serverNewsFeedData, key, otherwise);

    bool IsYes(string key) => Text(key).Trim().Equals("yes", StringComparison.OrdinalIgnoreCase);
}
