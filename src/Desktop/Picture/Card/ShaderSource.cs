using System.Text;
using System.Text.RegularExpressions;
using Clankdown.Engine;

namespace Clankdown.Desktop.Picture;

/// <summary>A shader with all that it includes. Each line keeps its number, so that the driver's messages lead back to file and line.</summary>
sealed partial class ShaderSource
{
    readonly ContentFolder _content;
    readonly List<string> _files = [];

    /// <param name="defines">Lines such as "#define TIER 2".</param>
    public ShaderSource(ContentFolder content, string file, string defines)
    {
        _content = content;
        Text = $"#version 330\n{defines}\n{Read(file)}";
    }

    public string Text { get; }

    /// <summary>The first mistake among the driver's messages: "0:105(101): error: …" or "0(105) : error …". Null if none of them names a place.</summary>
    public string? Find(IEnumerable<string> messages)
    {
        foreach (string message in messages)
        {
            Match place = Place().Match(message);
            int file = place.Success ? int.Parse(place.Groups["file"].ValueSpan) : int.MaxValue;
            if (file < _files.Count)
                return $"content/shaders/{_files[file]}:{place.Groups["line"].Value}: {place.Groups["what"].Value.Trim()}";
        }
        return null;
    }

    string Read(string file)
    {
        string text = _content.Text("shaders/" + file) ?? throw new FormatException($"content/shaders/{file} is missing");
        int number = _files.Count, line = 0;
        _files.Add(file);
        StringBuilder whole = new($"#line 1 {number}\n");
        foreach (string code in text.Split('\n'))
        {
            line++;
            Match include = Include().Match(code);
            if (include.Success)
                whole.Append($"{Read(include.Groups[1].Value + ".glsl")}#line {line + 1} {number}");
            else
                whole.Append(code);
            whole.Append('\n');
        }
        return whole.ToString();
    }

    [GeneratedRegex(@"^#include (\w+)")]
    private static partial Regex Include();

    [GeneratedRegex(@"\b(?<file>\d+)[:(](?<line>\d+)\)?[^:]*:(?<what>.+)")]
    private static partial Regex Place();
}
