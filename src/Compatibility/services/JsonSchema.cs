using System.Globalization;

namespace Clankdown.Compatibility;

/// <summary>One reply of the services: variables and data files.</summary>
public sealed partial class JsonSchema
{
    /// <summary>An empty reply, if there is no other.</summary>
    public JsonSchema() { }

    public JsonSchema(IReadOnlyDictionary<string, object?> reply)
    {
        Reply = reply;
        status = Util.GetStringFromJson(reply, "status", "");
        gameVariableVersion = Util.GetFloatFromJson(reply, "gameVariableVersion", -1);
        cohortId = Util.GetIntFromJson(reply, "cohortId", -1);
        gameVariables = Util.GetObjectFromJson(reply, "gameVariables", null) as IReadOnlyDictionary<string, object?>;
        files = CDNFileInfo.ReadAll(reply);
        QNPlayerPref.Together(() => files?.ForEach(file => file.UpdateFileInfo()));
    }

    /// <summary>The whole reply.</summary>
    internal IReadOnlyDictionary<string, object?> Reply { get; } = new Dictionary<string, object?>();

    public string status { get; } = "";
    public float gameVariableVersion { get; } = -1;
    public int cohortId { get; } = -1;
    public IReadOnlyDictionary<string, object?>? gameVariables { get; }

    /// <summary>Null if the reply names none. Then the game uses the data files that ship with it.</summary>
    public List<CDNFileInfo>? files { get; }
    public IEnumerable<CDNFileInfo> requiredFiles => files?.Where(file => file.isRequiredOnLaunch) ?? [];
    public IEnumerable<CDNFileInfo> nonRequiredFiles => files?.Where(file => !file.isRequiredOnLaunch) ?? [];

    public string? GetVariableValue(string name) => getVariableValue(name, null);

    public string? getVariableValue(string name, string? defaultValue) =>
        gameVariables?.GetValueOrDefault(name) is { } value ? Convert.ToString(value, CultureInfo.InvariantCulture) : defaultValue;
}
