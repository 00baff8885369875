using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Clankdown.Tools;

/// <summary>Checks that the game knows everything in content/services and the configuration.</summary>
static class ServiceCheck
{
    const string Reels = "config/qn_ad_mediation_config.txt";

    static readonly string[] Sprites = ["art", "card", "rival"], Terms = ["title", "text"];

    /// <summary>What a reel can pay besides rewards: it doubles today's, or opens an exhibition.</summary>
    static readonly string[] OtherPrizes = ["DailyReward", "Exhibition"];

    /// <summary>Members that only older scripts need, to find the reels.</summary>
    static readonly string[] ForScripts = ["enabledAdSdk", "defaultSdkOrderForVideoRewardAds", "defaultSdkOrderForInterstitialAds", "sdkKeys"];

    /// <summary>The type that each file is read as, and names that it may have besides the type's members.</summary>
    static readonly (string File, Type Kind, string[] Also)[] Records =
    [
        (Reels, typeof(ReelConfig), ForScripts),
        ("services/news.json", typeof(List<NewsCard>), []),
        ("services/inbox.json", typeof(List<Inbox.Reward>), []),
    ];

    /// <summary>The actions of a button in the news.</summary>
    static readonly HashSet<string> Actions = ["URL", "NAV", "BUY", "UNLOCK", "REWARD", "CLOSE"];

    static readonly JsonSerializerOptions Fields = new() { IncludeFields = true, TypeInfoResolver = new DefaultJsonTypeInfoResolver() };

    public static IEnumerable<string> Find(DesignTables tables)
    {
        using HeadlessHost host = new();
        using App app = new(host);
        return
        [
            .. Records.SelectMany(record => FindUnknown(record.File, record.Kind, record.Also)),
            .. ContentFolder.Shipped.List("services/pictures").SelectMany(FindInPicture),
            .. FindNames(),
            .. FindPrizes(),
        ];
    }

    static IEnumerable<string> FindUnknown(string file, Type kind, string[] also)
    {
        string text = ContentFolder.Shipped.Text(file) ?? "";
        using JsonDocument? json = Parse(text);
        return json == null ? [] : [.. Unknown(json.RootElement, kind).Except(also)
            .Select(name => $"content/{file}:{LineOf(text, $"\"{name}\"")}: \"{name}\" means nothing to the game")];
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

    static IEnumerable<string> Unknown(JsonElement json, Type kind)
    {
        if (json.ValueKind == JsonValueKind.String && (Nullable.GetUnderlyingType(kind) ?? kind) is { IsPrimitive: true } value && !IsGood(json.GetString()!, value))
            return [json.GetString()!];
        if (json.ValueKind == JsonValueKind.Array && ItemOf(kind) is { } item)
            return json.EnumerateArray().SelectMany(entry => Unknown(entry, item));
        if (json.ValueKind != JsonValueKind.Object || typeof(IDictionary).IsAssignableFrom(kind) || kind == typeof(string) || kind.IsPrimitive)
            return [];

        Dictionary<string, Type> known = new(StringComparer.OrdinalIgnoreCase);
        foreach (JsonPropertyInfo property in Fields.GetTypeInfo(kind).Properties)
            known[property.Name] = property.PropertyType;
        return json.EnumerateObject().SelectMany(entry => known.TryGetValue(entry.Name, out Type? type) ? Unknown(entry.Value, type) : [entry.Name]);
    }

    /// <summary>Whether a text in quotes can be read as this type.</summary>
    static bool IsGood(string value, Type kind) => kind == typeof(bool) ? bool.TryParse(value, out _) : kind == typeof(char) || Numeral.TryRead(value, out _);

    static Type? ItemOf(Type list) => list.IsGenericType ? list.GetGenericArguments()[0] : list.GetElementType();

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
}
