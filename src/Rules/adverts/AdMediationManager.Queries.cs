using System.Collections;

namespace Clankdown.Game;

/// <content>Further questions, and readers of a configuration that is a plain dictionary still.</content>
public partial class AdMediationManager
{
    public static List<AdSdk> GetEnabledAdSdk(Dictionary<string, object?> jsonDict) => Networks(ReadStringArrayFromJsonDict(jsonDict, "enabledAdSdk"));

    /// <summary>Each enabled network once.</summary>
    public static List<AdSdk> GetSdkOrderFromJsonData(IEnumerable<string> jsonSdkOrderList) =>
        [.. Networks(jsonSdkOrderList).Distinct().Where(sdk => AdMediationConfig.Instance?.IsEnabled(sdk) == true)];

    public static List<string> ReadStringArrayFromJsonDict(Dictionary<string, object?> jsonDict, string key) =>
        jsonDict.GetValueOrDefault(key) is IList list ? [.. list.Cast<object?>().Select(element => $"{element}")] : [];

    static List<AdSdk> Networks(IEnumerable<string> names) => [.. names.Select(Network)];

    /// <summary>A network by its name, in any letter case.</summary>
    internal static AdSdk Network(string name) => Strings.ParseEnum(AdSdk.NONE, name.ToUpperInvariant());
}
