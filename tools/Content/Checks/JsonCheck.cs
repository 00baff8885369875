using System.Text.Json;

namespace Clankdown.Tools;

/// <summary>Checks that JSON files can be read, and that the game knows the actions of buttons in news and parcels.</summary>
static class JsonCheck
{
    /// <summary>How people may write JSON: with comments and trailing commas.</summary>
    public static readonly JsonDocumentOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    const string Nothing = "cannot be used by the game: leave it out";

    static readonly string[] Folders = ["config", "data", "services"];

    static readonly string[] AlsoJson = ["config/qn_ad_mediation_config.txt", "config/qn_ad_config_keys.txt"];

    static readonly Dictionary<string, Func<string, bool>> RewardWords = new()
    {
        ["rwd"] = NameCheck.Is<eRewardTypes>,
        ["qty"] = word => int.TryParse(word, out int quantity) && quantity > 0,
        ["card"] = word => NameCheck.Is<eRobotCardName>(word) || NameCheck.Is<eSupportCardID>(word) || NameCheck.Is<eBuffs>(word),
    };

    static readonly Dictionary<string, Func<string, bool>> ScreenWords = new()
    {
        ["screen"] = PostOrders.Pages.ContainsKey,
        ["sub_section"] = word => NameCheck.Is<ShopScreen.ShopType>(word) || NameCheck.Is<DeckScreen.DeckType>(word)
            || NameCheck.Is<eRobotCardName>(word) || int.TryParse(word, out _),
    };

    public static IEnumerable<string> Find(ContentFolder content) =>
        Folders.SelectMany(content.List).Select(name => content.File(name, ending => ending == ".json")).OfType<string>().Concat(AlsoJson)
            .SelectMany(file => Read("content/" + file, content.Text(file) ?? ""));

    static IEnumerable<string> Read(string name, string text)
    {
        try
        {
            using JsonDocument json = JsonDocument.Parse(text, Lenient);
            return [.. Wrong(json.RootElement)
                .Select(m => $"{name}:{text[..text.IndexOf(m.Text, StringComparison.Ordinal)].Count(c => c == '\n') + 1}: {m.Mistake}")];
        }
        catch (JsonException e)
        {
            return [$"{name}:{e.LineNumber + 1}: {e.Message.Split(" LineNumber: ")[0]}"];
        }
    }

    /// <summary>Returns each mistake with the text around it, by which its line is found.</summary>
    static IEnumerable<(string Text, string Mistake)> Wrong(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.Array => element.EnumerateArray().SelectMany(item => item.ValueKind == JsonValueKind.Null ? [(element.GetRawText(), $"null {Nothing}")] : Wrong(item)),
        JsonValueKind.Object => element.EnumerateObject().SelectMany(p => p.Name switch
        {
            "REWARD" => Words(element, p.Value, RewardWords),
            "NAV" => Words(element, p.Value, ScreenWords),
            _ => p.Value.ValueKind == JsonValueKind.Null ? [($"{p}", $"{p.Name}: null {Nothing}")] : Wrong(p.Value),
        }),
        _ => [],
    };

    static IEnumerable<(string Text, string Mistake)> Words(JsonElement all, JsonElement action, Dictionary<string, Func<string, bool>> known) =>
        action.EnumerateObject().Where(p => p.Value.ToString() is { Length: > 0 } word
            && !(known.TryGetValue(p.Name, out Func<string, bool>? isWord) && isWord(word)))
            .Select(p => (all.GetRawText(), $"{p.Name}: \"{p.Value}\" means nothing to the game{Choice(p.Name)}"));

    static string Choice(string field) => field switch
    {
        "rwd" => $", only {string.Join(", ", Enum.GetNames<eRewardTypes>().Where(NameCheck.Is<eRewardTypes>))}",
        "screen" => $", only {string.Join(", ", PostOrders.Pages.Keys)}",
        _ => "",
    };
}
