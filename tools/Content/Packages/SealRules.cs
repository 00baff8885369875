using System.Xml.Linq;

namespace Clankdown.Tools;

/// <summary>The rules for which files of an application are signed. macOS accepts only these.</summary>
static class SealRules
{
    const string Languages = @"^Resources/.*\.lproj/", Versions = @"^Resources/.*\.lproj/locversion.plist$", BaseLanguage = @"^Resources/Base\.lproj/";

    public static XElement Old { get; } = Rules(
        ("^Resources/", null, 0),
        (Languages, "optional", 1000),
        (Versions, "omit", 1100),
        (BaseLanguage, null, 1010),
        ("^version.plist$", null, 0));

    public static XElement New { get; } = Rules(
        (@".*\.dSYM($|/)", null, 11),
        (@"^(.*/)?\.DS_Store$", "omit", 2000),
        ("^(Frameworks|SharedFrameworks|PlugIns|Plug-ins|XPCServices|Helpers|MacOS|Library/(Automator|Spotlight|LoginItems))/", "nested", 10),
        ("^.*", null, 0),
        (@"^Info\.plist$", "omit", 20),
        ("^PkgInfo$", "omit", 20),
        ("^Resources/", null, 20),
        (Languages, "optional", 1000),
        (Versions, "omit", 1100),
        (BaseLanguage, null, 1010),
        ("^[^/]+$", "nested", 10),
        (@"^embedded\.provisionprofile$", null, 20),
        (@"^version\.plist$", null, 20));

    static XElement Rules(params (string Files, string? Word, int Weight)[] rules) =>
        new("dict", rules.SelectMany(rule => new[] { new XElement("key", rule.Files), Value(rule.Word, rule.Weight) }));

    static XElement Value(string? word, int weight)
    {
        if (weight == 0)
            return new("true");
        XElement value = new("dict", new XElement("key", "weight"), new XElement("real", weight));
        if (word != null)
            value.AddFirst(new XElement("key", word), new XElement("true"));
        return value;
    }
}
