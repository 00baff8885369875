using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <content>Finds what shaders define, declare or are told, and never read.</content>
static partial class ShaderCheck
{
    /// <summary>A definition that nothing reads was mistyped, and one that is asked for and exists nowhere was lost.</summary>
    static IEnumerable<string> FindUnread()
    {
        TextLine[] lines =
        [
            .. from name in ContentFolder.Shipped.List(Folder)
               from ending in (string[])[.. Endings, ".glsl"]
               where ContentFolder.Shipped.Text(name + ending) != null
               from line in TextLine.Read(ContentFolder.Shipped, name + ending, "//")
               select line,
        ];
        HashSet<string> read =
        [
            .. from line in lines
               from word in line.Words.Skip(line.Words[0] == "#define" ? 2 : 0)
               from Match name in Word().Matches(word)
               select name.Value,
        ];
        HashSet<string> defined = [.. lines.Where(line => line.Words is ["#define", _, ..]).Select(line => line[1])];
        foreach (TextLine line in lines)
            if (line.Words is ["#define", var definition, ..] && !read.Contains(definition.Split('(')[0]))
                yield return $"{line.Where}: nothing reads {definition}";
            else if (line.Words is ["#ifdef" or "#ifndef", var condition] && !defined.Contains(condition))
                yield return $"{line.Where}: no shader defines {condition}";
    }

    /// <summary>A value that nothing reads: the line that did is gone, or names another one.</summary>
    static IEnumerable<string> FindIdle(Token[] tokens)
    {
        Dictionary<string, int> uses = tokens.Index().Where(token => !IsWritten(tokens, token.Index)).CountBy(token => token.Item.Text).ToDictionary();
        for (int i = 2; i + 1 < tokens.Length; i++)
        {
            string next = tokens[i + 1].Text;
            bool isLocal = Types.Contains(tokens[i - 1].Text) && tokens[i - 2].Text is not ("uniform" or "in" or "out");
            int itself = next == ";" ? 1 : 0;           // "float a;" counts as a use, "float a = 1;" does not
            if (isLocal && next is "=" or ";" && uses.GetValueOrDefault(tokens[i].Text) == itself)
                yield return $"{tokens[i].Where}: nothing reads {tokens[i].Text}";
        }
    }

    /// <summary>"a = 1;" or "a += 1;", which ask for nothing.</summary>
    static bool IsWritten(Token[] tokens, int at)
    {
        if (at == 0 || at + 3 >= tokens.Length || tokens[at - 1].Text is "." or "=" or "(")
            return false;

        (string sign, string next) = (tokens[at + 1].Text, tokens[at + 2].Text);
        return sign == "=" ? next != "=" : sign is "+" or "-" or "*" or "/" && next == "=";
    }

    /// <summary>The same for what the program tells: at least one of the shaders that include it has to read it.</summary>
    static IEnumerable<string> FindIdleUniforms(IEnumerable<Token[]> shaders) =>
        from tokens in shaders
        let uses = tokens.CountBy(token => token.Text).ToDictionary()
        from uniform in Uniforms(tokens)
        group uses[uniform.Text] by uniform into inShaders
        where inShaders.All(uses => uses == 1)
        select $"{inShaders.Key.Where}: nothing reads {inShaders.Key.Text}";

    /// <summary>A uniform that the program never sets stays 0, and one that it sets and no shader has is lost: the graphics card reports neither.</summary>
    static IEnumerable<string> FindUnmet(IEnumerable<Token[]> shaders)
    {
        if (SourceCode.Files.Count == 0)
            return [];

        Token[] uniforms = [.. shaders.SelectMany(Uniforms).Distinct()];
        Token[] calls =
        [
            .. from file in SourceCode.Files
               where file.Name.StartsWith("src/Desktop/", StringComparison.Ordinal)
               from Match call in Setting().Matches(file.Text)
               select new Token(call.Groups[1].Value, $"{file.Name}:{1 + file.Text.AsSpan(0, call.Index).Count('\n')}"),
        ];
        return
        [
            .. uniforms.ExceptBy(calls.Select(call => call.Text), uniform => uniform.Text).Select(uniform => $"{uniform.Where}: the program never sets {uniform.Text}"),
            .. calls.ExceptBy(uniforms.Select(uniform => uniform.Text), call => call.Text).Select(call => $"{call.Where}: no shader has the uniform {call.Text}"),
        ];
    }

    static IEnumerable<Token> Uniforms(Token[] tokens) => tokens.Index().Where(token => token.Item.Text == "uniform")
        .SelectMany(token => tokens.Skip(token.Index + 2).TakeWhile(word => word.Text != ";")).Where(word => IsName(word.Text));

    [GeneratedRegex(@"\.(?:Set|Texture)\(""(\w+)""")]
    private static partial Regex Setting();
}
