using System.Text.Json.Nodes;
using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>The news (news.json). A game only gets what it does not have yet, and what was removed.</summary>
sealed class NewsService(ContentFolder content, Envelope envelope)
{
    /// <summary>A placeholder for the services' address, because that changes with each start, and a card's pictures may be downloaded later.</summary>
    const string Address = "http://localhost/";

    const string File = "news.json";
    const string Picture = "picture";

    static readonly string[] PicturesOfACard = ["urlThumbnail", "urlBanner", "urlPreview"];

    public Answer Answer(Question question)
    {
        JsonObject known = JsonNode.Parse(question.Body)?["newsFeedsOnDevice"] as JsonObject ?? [];
        JsonObject[] cards = [.. (ServiceFile.Tree(content, File) as JsonArray ?? []).OfType<JsonObject>()];
        HashSet<string> ids = [.. cards.Select(Id)];
        return new(Convert.ToBase64String(envelope.Encipher(Envelope.Compress(Json.Text(new
        {
            isError = false,
            errorCode = 0,
            status = "ok",
            newsFeeds = cards.Where(card => (string?)known[Id(card)] != (string?)card["feedVersion"]).Select(Card),
            deletedNewsFeed = known.Select(card => card.Key).Where(id => !ids.Contains(id)).Select(int.Parse),
        })))));
    }

    /// <summary>Creates a card. One picture is used in all sizes, unless the card names others.</summary>
    JsonObject Card(JsonObject entry)
    {
        JsonObject card = ServiceFile.Complete(entry, text => text);
        if (card.Remove(Picture, out JsonNode? picture))
            foreach (string name in PicturesOfACard)
                card[name] ??= $"{Address}{picture}?{card["feedVersion"]}";
        return card;
    }

    static string Id(JsonObject card) => $"{card["feedId"]}";
}
