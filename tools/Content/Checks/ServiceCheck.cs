using System.Text.Json;
using System.Text.Json.Serialization;

namespace Clankdown.Tools;

/// <summary>Checks that the game knows everything in content/services and the configuration.</summary>
static class ServiceCheck
{
    const string Reels = "config/qn_ad_mediation_config.txt";

    static readonly string[] Sprites = ["art", "card", "rival"], Terms = ["title", "text"];

    /// <summary>What a reel can pay besides rewards: it doubles today's, or opens an exhibition.</summary>
    static readonly string[] OtherPrizes = ["DailyReward", "Exhibition"];

    /// <summary>The type that each file is read as.</summary>
    static readonly (string File, Type Kind)[] Records =
    [
        (Reels, typeof(ReelFile)),
        ("services/news.json", typeof(List<NewsCard>)),
        ("services/inbox.json", typeof(List<Inbox.Reward>)),
    ];

    /// <summary>The actions of a button in the news.</summary>
    static readonly HashSet<string> Actions = ["URL", "NAV", "BUY", "UNLOCK", "REWARD", "CLOSE"];

    /// <summary>As the game reads them, but a name without a meaning is a mistake.</summary>
    static readonly JsonSerializerOptions Strict = new(JsonSettings.Plain) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    public static IEnumerable<string> Find(DesignTables tables)
    {
        using HeadlessHost host = new();
        using App app = new(host);
        return
        [
            .. Records.SelectMany(record => FindUnknown(record.File, record.Kind)),
            .. ContentFolder.Shipped.List("services/pictures").SelectMany(FindInPicture),
            .. FindNames(),
            .. FindPrizes(),
        ];
    }

    static IEnumerable<string> FindUnknown(string file, Type kind)
    {
        try
        {
            JsonSerializer.Deserialize(ContentFolder.Shipped.Text(file) ?? "", kind, Strict);
            return [];
        }
        catch (JsonException e)
        {
            return [$"content/{file}:{e.LineNumber + 1}: {e.Message.Split(" Path: ")[0]}"];
        }
    }

    /// <summary>Null if the file is not valid JSON, which JsonCheck reports.</summary>
    static JsonDocument? Parse(string text)
    {
        try
        {
            return JsonDocument.Parse(text, JsonCheck.Lenient);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Checks a picture of the news: "picture WIDTH HEIGHT", then lines with a name and a value.</summary>
    static IEnumerable<string> FindInPicture(string path)
    {
        string file = $"content/{path}.txt", text = ContentFolder.Shipped.Text(path + ".txt") ?? "";
        if (text == "")
            yield break;
        if (Texture.Read(System.Text.Encoding.UTF8.GetBytes(text)) == null)
            yield return $"{file}:1: it should begin with picture, its width and its height";
        foreach (var (line, words) in text.TrimEnd().Split('\n').Select(line => line.Trim().Split(' ', 2)).Index().Skip(1))
        {
            string? mistake = words switch
            {
                ["hue", var colour] => Rgb.TryRead(colour, out _) ? null : $"\"{colour}\" is not a colour (write #FF9F1C)",
                [var name, var sprite] when Sprites.Contains(name) => Sprite.Exists(sprite) ? null : $"there is no picture \"{sprite}\"",
                [var name, var term] when Terms.Contains(name) => Texts.Has(term) ? null : $"there is no text \"{term}\"",
                _ => $"\"{words[0]}\" is none of hue, {string.Join(", ", Sprites)}, {string.Join(", ", Terms)}",
            };
            if (mistake != null)
                yield return $"{file}:{line + 1}: {mistake}";
        }
    }

    /// <summary>Checks that the pictures, actions and texts exist that news and parcels name.</summary>
    static IEnumerable<string> FindNames()
    {
        foreach (string file in (string[])["services/news.json", "services/inbox.json"])
        {
            string text = ContentFolder.Shipped.Text(file) ?? "";
            using JsonDocument? json = Parse(text);
            if (json?.RootElement.ValueKind != JsonValueKind.Array)
                continue;

            foreach (JsonProperty entry in json.RootElement.EnumerateArray().Where(card => card.ValueKind == JsonValueKind.Object).SelectMany(card => card.EnumerateObject()))
            {
                string value = $"{entry.Value}";
                bool exists = entry.Name switch
                {
                    "picture" => ContentFolder.Shipped.File($"services/{value}", _ => true) != null,
                    "callOfAction" => entry.Value.EnumerateObject().All(action => Actions.Contains(action.Name)),
                    "rwd_name" or "description" => Texts.Has(value),
                    _ => true,
                };
                if (!exists)
                    yield return $"content/{file}:{LineOf(text, value)}: {entry.Name}: there is no \"{value}\"";
            }
        }
    }

    /// <summary>Checks what reels say that they pay.</summary>
    static IEnumerable<string> FindPrizes()
    {
        string text = ContentFolder.Shipped.Text(Reels) ?? "";
        foreach (string prize in ReelConfig.Instance.placements.Select(reel => reel.rewardCurrency).OfType<string>())
            if (!NameCheck.Is<eRewardTypes>(prize) && !OtherPrizes.Contains(prize))
                yield return $"content/{Reels}:{LineOf(text, $"\"{prize}\"")}: rewardCurrency: \"{prize}\" is no reward (eRewardTypes.cs lists them)";
    }

    static int LineOf(string text, string word) => text.AsSpan(0, Math.Max(0, text.IndexOf(word, StringComparison.Ordinal))).Count('\n') + 1;

    /// <summary>The file of the reels also has what older scripts need to find them.</summary>
    sealed class ReelFile : ReelConfig
    {
        public string[] enabledAdSdk = [], defaultSdkOrderForVideoRewardAds = [], defaultSdkOrderForInterstitialAds = [];
        public Dictionary<string, string> sdkKeys = [];
    }
}
