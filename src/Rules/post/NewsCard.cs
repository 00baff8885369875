using System.Text.Json.Serialization;

namespace Clankdown.Rules;

/// <summary>A card of the news, as content/services/news.json describes it.</summary>
public sealed class NewsCard
{
    /// <summary>Its id.</summary>
    public int feedId;

    /// <summary>Its place among the others.</summary>
    public int position;

    /// <summary>A collected gift is offered again if this changes.</summary>
    public string? feedVersion;

    public string feedName = "";

    /// <summary>What its button does, as JSON: URL, NAV, BUY, UNLOCK, REWARD or CLOSE.</summary>
    public string? callOfAction;

    /// <summary>A file in content/services.</summary>
    public string picture = "";

    public bool isNew;

    /// <summary>Whether the card is shown: until its gift has been collected.</summary>
    public bool canShow = true;

    [JsonIgnore] public IReadOnlyDictionary<string, object?>? Action => QNJsonHelper.Deserialize<Dictionary<string, object?>>(callOfAction);

    [JsonIgnore] public Texture? Picture { get => field ?? Texture.Read(ContentFolder.Shipped.Read("services/" + picture)); set; }
}
