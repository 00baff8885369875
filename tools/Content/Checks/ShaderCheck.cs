using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>
/// A simple linter for shaders: every word is declared, every bracket closed and every statement ended. Only a graphics card can compile them:
/// this finds typos without one.
/// </summary>
static partial class ShaderCheck
{
    const string Folder = "shaders";

    static readonly string[] Endings = [".vs", ".fs"];

    static readonly HashSet<string> Types =
    [
        "void", "bool", "int", "uint", "float", "vec2", "vec3", "vec4", "ivec2", "ivec3", "ivec4", "uvec2", "uvec3", "uvec4", "bvec2", "bvec3", "bvec4",
        "mat2", "mat3", "mat4", "mat3x4", "mat4x3", "sampler2D", "sampler3D", "samplerCube", "sampler2DShadow", "sampler2DArray",
    ];

    /// <summary>Words of the language, and what the program defines.</summary>
    static readonly HashSet<string> Known =
    [
        "TIER",
        "if", "else", "for", "while", "do", "return", "break", "continue", "discard", "const", "in", "out", "inout", "uniform", "flat", "smooth", "layout", "location",
        "struct", "true", "false", "precision", "highp", "mediump", "lowp", "switch", "case", "default", "invariant",
        "abs", "acos", "all", "any", "asin", "atan", "ceil", "clamp", "cos", "cross", "dFdx", "dFdy", "degrees", "distance", "dot", "equal", "exp", "exp2", "floor",
        "fract", "fwidth", "greaterThan", "greaterThanEqual", "inverse", "inversesqrt", "isinf", "isnan", "length", "lessThan", "lessThanEqual", "log", "log2", "max",
        "min", "mix", "mod", "normalize", "not", "notEqual", "pow", "radians", "reflect", "refract", "round", "sign", "sin", "smoothstep", "sqrt", "step", "tan",
        "texelFetch", "texture", "textureGrad", "textureLod", "textureProj", "textureSize", "transpose", "trunc", "floatBitsToUint", "uintBitsToFloat",
        "gl_FragCoord", "gl_FragDepth", "gl_FrontFacing", "gl_InstanceID", "gl_PointCoord", "gl_PointSize", "gl_Position", "gl_VertexID",
    ];

    /// <summary>Signs that need a value after them, and signs that cannot begin one; signs that a statement follows, and signs that cannot begin it.</summary>
    const string Wanting = "=*/<>,.?:!&|", Ending = ");,]}", Beginning = ";{", Middle = "=*/<>,.?:&|";

    readonly record struct Token(string Text, string Where);

    public static IEnumerable<string> Find(DesignTables tables)
    {
        foreach (string mistake in FindUnread())
            yield return mistake;
        List<Token[]> shaders = [];
        foreach (string name in ContentFolder.Shipped.List(Folder))
            foreach (string ending in Endings)
                if (ContentFolder.Shipped.File(name, known => known == ending) is { } file)
                {
                    Token[] tokens = [.. Read(file)];
                    shaders.Add(tokens);
                    if (!After(tokens, "void").Contains("main"))
                        yield return $"content/{file}:1: there is no \"void main\"";
                    if (ending == ".vs" && !IsSet("gl_Position", tokens))
                        yield return $"content/{file}:1: nothing sets gl_Position";
                    foreach (string mistake in (string[])
                        [.. FindUnknown(tokens), .. FindOpen(tokens), .. FindGaps(tokens), .. FindUnset(tokens), .. FindUnanswered(tokens), .. FindIdle(tokens)])
                        yield return mistake;
                }
        foreach (string mistake in FindIdleUniforms(shaders).Concat(FindUnmet(shaders)))
            yield return mistake;
    }

    static IEnumerable<string> FindUnknown(Token[] tokens)
    {
        HashSet<string> types = [.. Types, .. After(tokens, "struct")], declared = [.. Known, .. types, .. After(tokens, "#define")];
        for (int i = 0; i + 1 < tokens.Length; i++)
            if (types.Contains(tokens[i].Text) && IsName(tokens[i + 1].Text))
                Declare(tokens, i + 1, declared);

        for (int i = 0; i < tokens.Length; i++)
            if (tokens[i].Text is var word && IsName(word) && !declared.Contains(word) && !(i > 0 && tokens[i - 1].Text == "." && Swizzle().IsMatch(word)))
                yield return $"{tokens[i].Where}: \"{word}\" is declared nowhere";
            else if (char.IsDigit(word[0]) && !Number().IsMatch(word))
                yield return $"{tokens[i].Where}: \"{word}\" is not a number";
            else if (i > 0 && IsValue(tokens[i - 1].Text) && IsValue(word) && !types.Contains(tokens[i - 1].Text) && !Known.Contains(tokens[i - 1].Text))
                yield return $"{tokens[i].Where}: something is missing before \"{word}\"";
    }

    /// <summary>Brackets that are never closed, or never opened.</summary>
    static IEnumerable<string> FindOpen(Token[] tokens)
    {
        Stack<Token> open = [];
        foreach (Token token in tokens)
            if (token.Text is "(" or "{" or "[")
                open.Push(token);
            else if (token.Text is ")" or "}" or "]" && (!open.TryPop(out Token first) || first.Text + token.Text is not ("()" or "{}" or "[]")))
            {
                yield return $"{token.Where}: \"{token.Text}\" closes nothing";
                yield break;
            }
        if (open.TryPeek(out Token left))
            yield return $"{left.Where}: \"{left.Text}\" is never closed";
    }

    /// <summary>What a shader hands on and never sets is black, or anything.</summary>
    static IEnumerable<string> FindUnset(Token[] tokens)
    {
        for (int i = 0; i + 2 < tokens.Length; i++)
            if (tokens[i].Text == "out" && (i == 0 || tokens[i - 1].Text is not ("(" or ",")))
                for (int at = i + 2; at < tokens.Length && tokens[at - 1].Text != ";"; at += 2)
                    if (!IsSet(tokens[at].Text, tokens[(at + 1)..]))
                        yield return $"{tokens[at].Where}: nothing sets {tokens[at].Text}";
    }

    /// <summary>A function that ends without its "return" gives anything.</summary>
    static IEnumerable<string> FindUnanswered(Token[] tokens)
    {
        int depth = 0, last = 0;        // where the last statement begins
        Token? function = null;
        foreach (var (i, token) in tokens.Index())
        {
            if (depth == 0 && token.Text == "{")
                function = i > 0 && tokens[i - 1].Text == ")" && After(tokens[last..i], "void").FirstOrDefault() == null ? tokens[last] : null;
            if (depth == 1 && token.Text == "}" && function is { } open && !tokens[last..i].Any(word => word.Text == "return"))
                yield return $"{token.Where}: there is no \"return\" at the end of the {open.Text} that begins in {open.Where}";
            depth += token.Text == "{" ? 1 : token.Text == "}" ? -1 : 0;
            bool goesOn = i + 1 < tokens.Length && tokens[i + 1].Text is "else" or "}";
            if (depth < 2 && (token.Text == "{" || token.Text is ";" or "}" && (depth == 0 || !goesOn)))
                last = i + 1;
        }
    }

    /// <summary>By "=", "+=" or ".xyz =", one by one, "[0] =", or by a function that gets it.</summary>
    static bool IsSet(string name, Token[] tokens) =>
        Regex.IsMatch(" " + string.Join(' ', tokens.Select(token => token.Text)), $@" {Regex.Escape(name)} (?:(?:\. \w+ )?(?:[-+*/] )?= (?!=)|\[)|[(,] {Regex.Escape(name)} [),]");

    /// <summary>Signs that cannot stand side by side: "a.;" or "float &lt;(".</summary>
    static IEnumerable<string> FindGaps(Token[] tokens)
    {
        foreach (var (first, second) in tokens.Zip(tokens.Skip(1)))
            if (Wanting.Contains(first.Text) && Ending.Contains(second.Text) || first.Text == "." && !IsName(second.Text)
                || Beginning.Contains(first.Text) && Middle.Contains(second.Text)
                || Types.Contains(first.Text) && !IsName(second.Text) && !"([),".Contains(second.Text))
                yield return $"{second.Where}: something is missing between \"{first.Text}\" and \"{second.Text}\"";
            else if (first.Text[0] == '#' && first.Text != "#define")
                yield return $"{first.Where}: \"{first.Text}\" means nothing here";
    }

    /// <summary>All names up to the end of a declaration: "float a = f(b, c), d;" has two.</summary>
    static void Declare(Token[] tokens, int at, HashSet<string> declared)
    {
        declared.Add(tokens[at].Text);
        for (int depth = 0; at + 1 < tokens.Length && depth >= 0 && tokens[at].Text != ";"; at++)
            if (tokens[at].Text is "(" or "{" or "[")
                depth++;
            else if (tokens[at].Text is ")" or "}" or "]")
                depth--;
            else if (depth == 0 && tokens[at].Text == "," && IsName(tokens[at + 1].Text))
                declared.Add(tokens[at + 1].Text);
    }

    static IEnumerable<string> After(Token[] tokens, string word) => tokens.Zip(tokens.Skip(1)).Where(pair => pair.First.Text == word).Select(pair => pair.Second.Text);

    static bool IsName(string word) => char.IsLetter(word[0]) || word[0] == '_';

    /// <summary>Two of them never stand side by side.</summary>
    static bool IsValue(string word) => IsName(word) && !Known.Contains(word) || char.IsDigit(word[0]);

    /// <summary>A shader with all that it includes.</summary>
    static IEnumerable<Token> Read(string file)
    {
        foreach (TextLine line in TextLine.Read(ContentFolder.Shipped, file, "//"))
            if (line.Words is ["#include", var part])
            {
                string included = $"{Folder}/{part}.glsl";
                if (ContentFolder.Shipped.File(included, _ => true) == null)
                    yield return new($"\"{part}\"", line.Where);
                else
                    foreach (Token token in Read(included))
                        yield return token;
            }
            else if (line.Words is ["#define", var name, ..])       // what it stands for need not be a statement
                foreach (string word in (string[])["#define", name.Split('(')[0], ";"])
                    yield return new(word, line.Where);
            else if (!Condition().IsMatch(line.Text))
                foreach (Match word in Word().Matches(line.Text))
                    yield return new(word.Value, line.Where);
    }

    /// <summary>What is compiled only in some tiers; the program says which.</summary>
    [GeneratedRegex(@"^#(?:else|endif|(?:el)?if TIER [=<>]=? ?\d|ifn?def (?:WATER|LENS))$")]
    private static partial Regex Condition();

    [GeneratedRegex(@"#?[A-Za-z_]\w*|\d[\w.]*(?:(?<=e)[+-]\d+)?|\.\d\w*|\S")]
    private static partial Regex Word();

    [GeneratedRegex("^(?:[xyzw]{1,4}|[rgba]{1,4}|[stpq]{1,4})$")]
    private static partial Regex Swizzle();

    [GeneratedRegex(@"^(?:\d+u?|0x[0-9A-Fa-f]+u?|\d+\.\d*(?:e[+-]?\d+)?f?|\d+e[+-]?\d+)$")]
    private static partial Regex Number();
}
