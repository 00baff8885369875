using System.Collections.Concurrent;
using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>Remote config: the game's variables (game_variables.csv), the offer of a newer version (update.json) and the list of changed data files.</summary>
public sealed class GameVariables
{
    const string VariablesFile = "game_variables.csv";
    const string UpdateFile = "update.json";
    const string UpdateVariable = "forceUpdateConfig";

    readonly ContentFolder _content;
    readonly Envelope _envelope;
    readonly ServerClock _clock;
    readonly Uri _address;
    readonly ConcurrentDictionary<string, string> _own;

    /// <param name="own">Variables that override those of the file.</param>
    internal GameVariables(ContentFolder content, Envelope envelope, ServerClock clock, Uri address, ConcurrentDictionary<string, string> own)
    {
        _content = content;
        _envelope = envelope;
        _clock = clock;
        _address = address;
        _own = own;
    }

    /// <summary>The reply that ships with the game, for a first launch without services.</summary>
    public static string Shipped(ContentFolder content) =>
        new Envelope(content).Encipher(Json.Text(Reply(Read(content, []), files: [])));

    internal Answer Answer(Question question)
    {
        SortedDictionary<string, string> variables = Read(_content, Seasons.On(_content, _clock.Now).Concat(_own));
        return new(_envelope.Encipher(Json.Text(Reply(variables, DataFiles.List(_content, _address)))));
    }

    static object Reply(SortedDictionary<string, string> variables, IReadOnlyList<object> files) => new
    {
        status = "ok",
        gameVariableVersion = Fingerprint.Number(Json.Text(new { variables, files })),
        cohortId = 0,
        gameVariables = variables,
        files,
        enabled = "ok",
    };

    static SortedDictionary<string, string> Read(ContentFolder content, IEnumerable<KeyValuePair<string, string>> others)
    {
        SortedDictionary<string, string> variables = new(StringComparer.Ordinal);
        foreach (Row row in ServiceFile.Table(content, VariablesFile).Rows)
            if (row.Text("name", out string name))
                variables[name] = row["value"];
        if (ServiceFile.Tree(content, UpdateFile) is { } update)
            variables[UpdateVariable] = update.ToJsonString();
        foreach (var (name, value) in others)
            variables[name] = value;
        return variables;
    }
}
