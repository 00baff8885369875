using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Finds components that a scene or a layout has lost: nobody creates them any more, though their code still waits to run.</summary>
static partial class ComponentCheck
{
    /// <summary>Kept for scripts and tools only.</summary>
    const string Old = "src/Compatibility/";

    /// <summary>A place or page may have them, and none has at present.</summary>
    static readonly string[] Optional = ["ChangeLayer", "CustomPP", "FadeInOut", "uvScroll"];

    /// <summary>The first works only with the second beside it.</summary>
    static readonly (string, string)[] Pairs = [("GameCamera", "PostProcessing"), ("IrradianceEnvMap", "RealtimeReflections")];

    /// <summary>The components that no code creates, each with the place of its class.</summary>
    static readonly Lazy<(string Name, string Place)[]> Waiting = new(Collect);

    public static IEnumerable<string> Find()
    {
        ContentFolder content = ContentFolder.Shipped;
        HashSet<string> used = [.. ((string[])["screens", "scenes"]).SelectMany(content.List).SelectMany(name => Element().Matches(content.Text(name + ".xml") ?? "")).Select(element => element.Value)];
        return Waiting.Value.Where(component => !used.Contains(component.Name)).Select(component => $"{component.Place}: no scene and no layout has a <{component.Name}/>, which this is for, and no code adds one")
            .Concat(from name in content.List("scenes")
                    from pair in Pairs
                    let text = content.Text(name + ".xml") ?? ""
                    where text.Contains($"<{pair.Item1}") && !text.Contains($"<{pair.Item2}")
                    select $"content/{name}.xml:1: there is a <{pair.Item1}/> without a <{pair.Item2}/>");
    }

    static (string, string)[] Collect()
    {
        HashSet<string> created = [.. Optional, .. SourceCode.Files.SelectMany(source => Creation().Matches(source.Text)).Select(name => name.Value)];
        return [.. from source in SourceCode.Files
                   where !source.Name.StartsWith(Old, StringComparison.Ordinal)
                   from declared in Declaration().Matches(source.Text)
                   where ComponentTable.Has(declared.Value) && !created.Contains(declared.Value)
                   select (declared.Value, $"{source.Name}:{source.Text.AsSpan(0, declared.Index).Count('\n') + 1}")];
    }

    [GeneratedRegex(@"(?<=<)[A-Z]\w+")]
    private static partial Regex Element();

    /// <summary>Another class that builds on this one, "node.Add&lt;Speaker&gt;()" and other generic calls, but those that only look for one.</summary>
    [GeneratedRegex(@"(?<=\b(?!(?:Find|Search|Get|Own|All|Above|Enclosing|Screen)<)\w+<)\w+(?=>\()|(?<=class [^\n]* : )\w+")]
    private static partial Regex Creation();

    [GeneratedRegex(@"(?<=^public (?:sealed )?(?:partial )?class )\w+(?=.* : )", RegexOptions.Multiline)]
    private static partial Regex Declaration();
}
