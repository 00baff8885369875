namespace Clankdown.Game;

/// <summary>A card of the news that come with the game's variables.</summary>
public sealed partial class NewsFeed
{
    const string ImagesFolder = "News_Feeds_Images";
    const string UsualLanguage = "en";
    const string Yes = "yes", No = "no";

    public NewsFeed(IReadOnlyDictionary<string, object?> card)
    {
        serverNewsFeedData = card;
        id = Util.ConvertStringToInt(Text("feedId", "-1"), 0);
        position = Util.ConvertStringToInt(Text("position", "-1"), 0);
        version = (float)Util.ConvertStringToDouble(Text("feedVersion", "-1"), 0);
        name = Text("feedName");
        urlThumbnail = Text("urlThumbnail");
        urlBanner = Text("urlBanner");
        urlPreview = Text("urlPreview");
        callOfAction = Text("callOfAction");
        language = Text("language", UsualLanguage);
        isExternalUrl = IsYes("isExternalURL");
        isNewsFeedNew = IsYes("isNew");
        canShow = !QNPlayerPref.HasKey(CanShowKey);
    }

    public IReadOnlyDictionary<string, object?> serverNewsFeedData { get; }
    public int id { get; }
    public int position { get; }
    public float version { get; }
    public string name { get; }
    public string urlThumbnail { get; }
    public string urlBanner { get; }
    public string urlPreview { get; }

    /// <summary>JSON for whoever opens the card.</summary>
    public string callOfAction { get; }
    public string language { get; }
    public bool isExternalUrl { get; }
    public bool isNewsFeedNew { get; private set; }
    public bool canShow { get; private set; }

    string IsNewKey => name + "_isNew";
    string CanShowKey => name + "_canShow";

    public void DeleteStoredIsNewFlagValue() => QNPlayerPref.DeleteKey(IsNewKey);

    /// <summary>It shows again, now and after a restart.</summary>
    public void Reset_CanShowFlag()
    {
        QNPlayerPref.DeleteKey(CanShowKey);
        canShow = true;
    }

    /// <summary>It shows exactly while nothing is stored under its name.</summary>
    public void SetCanShowFlag(bool value)
    {
        if (value)
        {
            Reset_CanShowFlag();
            return;
        }
        QNPlayerPref.SetString(CanShowKey, No);
        canShow = false;
        DestroyImages();
    }

    public void SetIsNewFlag(bool value)
    {
        QNPlayerPref.SetString(IsNewKey, value ? Yes : No);
        isNewsFeedNew = value;
    }

    /// <summary>What is stored counts, once there is something.</summary>
    public void ManageIsNewFlag()
    {
        if (isNewsFeedNew && !QNPlayerPref.HasKey(IsNewKey))
            SetIsNewFlag(true);
        else
            isNewsFeedNew = QNPlayerPref.GetString(IsNewKey, No) == Yes;
    }

    public override string ToString() => $"""
        News Feed: 
        Id: {id}
        Version: {version}
        Name: {name}
        Position: {position}
        UrlThumbnail: {urlThumbnail}
        UrlBanner: {urlBanner}
        UrlPreview: {urlPreview}
        isExternalUrl: {isExternalUrl}
        CallOfAction: {callOfAction}
        isNew: {isNewsFeedNew}
        CanShow: {canShow}
        Language: {language}
        """;

    string Text(string key, string otherwise = "") => Util.GetStringFromJson(serverNewsFeedData, key, otherwise)!;

    bool IsYes(string key) => Text(key).Trim().Equals("yes", StringComparison.OrdinalIgnoreCase);
}
