using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Playtest;

/// <summary>The conditions for "until" and "expect". Each is parsed once, and can then be checked in every step.</summary>
static partial class Questions
{
    static readonly Dictionary<string, Func<Play, ScriptLine, Func<bool>>> All = new()
    {
        ["scene"] = Scene,
        ["screen"] = Active,
        ["node"] = Active,
        ["focus"] = Focus,
        ["state"] = State,
        ["text"] = Text,
        ["pref"] = Pref,
        ["value"] = Value,
        ["presses"] = Presses,
        ["seen"] = Onlooker.ReadSight,
        ["black"] = Onlooker.ReadBlack,
        ["like"] = ReferencePicture.Read,
    };

    /// <summary>The types with which a value's path may begin.</summary>
    static readonly Type[] Types = [.. new[] { typeof(Boot), typeof(TagTeamController), typeof(App) }.SelectMany(one => one.Assembly.GetTypes())];

    /// <summary>Parses a condition; "not" before it negates it.</summary>
    public static Func<bool> Read(Play play, ScriptLine line)
    {
        bool not = line.Take("not");
        string kind = line.Next("what");
        if (!All.TryGetValue(kind, out var read))
            throw new Failure($"there is no condition \"{kind}\", only {string.Join(", ", All.Keys)}");

        Func<bool> holds = read(play, line);
        return not ? () => !holds() : holds;
    }

    /// <summary>A label's text without its colour tags.</summary>
    public static string Plain(Label label) => Mark().Replace(label.Text, "").Trim();

    /// <summary>The first active node of a name, or of a path that begins with a name.</summary>
    public static Node? Node(string path)
    {
        if (path.Split('/', 2) is not [var first, var rest])
            return Engine.Node.Named(path);

        return Engine.Node.Named(first)?.Search(rest) is { Active: true } found ? found : null;
    }

    /// <summary>The error message for a path that leads nowhere. If its last name exists elsewhere, or is the end of another name, it says where.</summary>
    public static string Missing(string path)
    {
        string name = path.Split('/')[^1];
        Node? near = Engine.Node.Named(name) ?? App.Current.Top.All<LayoutBox>().Select(place => place.Node).FirstOrDefault(node => node.Name.EndsWith($"_{name}", StringComparison.Ordinal));
        return "there is no such node" + (near != null ? $", but there is {near}" : "");
    }

    static Func<bool> Scene(Play play, ScriptLine line)
    {
        string name = line.Next("the scene");
        return () => play.App.Scene == name && play.App.IsSettled;
    }

    /// <summary>The state of the fight.</summary>
    static Func<bool> State(Play play, ScriptLine line)
    {
        string name = line.Next("the state");
        if (!Enum.TryParse(name, out GameState state))
            throw new Failure($"there is no state {name}, only {string.Join(", ", Enum.GetNames<GameState>())}");

        return () => (Fights.Running?.State ?? GameState.Init) == state;
    }

    static Func<bool> Active(Play play, ScriptLine line)
    {
        string path = line.Next("the node");
        if (!line.Take("text"))
            return () => play.App.IsSettled && Node(path) != null;         // a new scene first has to hide its other pages

        string text = line.Next("the text");
        return () => Node(path)?.All<Label>().Any(l => Plain(l) == text) == true;
    }

    /// <summary>Whether a node has the keyboard focus.</summary>
    static Func<bool> Focus(Play play, ScriptLine line)
    {
        string path = line.Next("the node");
        return () => KeyPlayer.Chosen is { } chosen && chosen == Node(path);
    }

    /// <summary>The number of presses since "count".</summary>
    static Func<bool> Presses(Play play, ScriptLine line)
    {
        float presses = line.Number("the presses");
        return () => play.Presses == presses;
    }

    static Func<bool> Text(Play play, ScriptLine line)
    {
        string text = line.Next("the text");                               // "@ui_inbox@ 3" contains the game's own text for a key
        return () =>
        {
            string words = Texts.Say("=" + text);
            return play.App.Top.All<Label>().Any(l => Plain(l).Contains(words, StringComparison.OrdinalIgnoreCase));
        };
    }

    static Func<bool> Pref(Play play, ScriptLine line)
    {
        string key = line.Next("the key"), value = line.Next("the value");
        return () => Prefs.GetText(key, FormattableString.Invariant($"{Prefs.GetInt(key, (int)Prefs.GetLong(key))}")) == value
            || FormattableString.Invariant($"{Prefs.GetFloat(key)}") == value;
    }

    /// <summary>
    /// A value of the game, such as "Fights.Chosen.Arena" or "Saved.Game.Team[0].CurrentLevel". The path may contain private members, and methods without parameters.
    /// A value can be compared with a number: "value PATH 3", "value PATH below 0.5", "value PATH above 2";
    /// or with its last value that the script has asked for: "value PATH same", "value PATH less", "value PATH more".
    /// </summary>
    static Func<bool> Value(Play play, ScriptLine line)
    {
        string path = line.Next("the value's path");
        string? before = play.Values.GetValueOrDefault(path);
        Func<string?> read = ReadValue(path), found = () => play.Values[path] = read();
        return line.Next("the value") switch
        {
            "below" => Compare(-1, line.Number("the limit")),
            "above" => Compare(1, line.Number("the limit")),
            "less" => Compare(-1, Number(before)),
            "more" => Compare(1, Number(before)),
            "same" => () => found() == before,
            var value => () => found() == value,
        };

        Func<bool> Compare(int sign, float limit) => () => Number(found()).CompareTo(limit) == sign;

        static float Number(string? value) =>
            float.TryParse(value, CultureInfo.InvariantCulture, out float number) ? number : throw new Failure($"\"{value}\" is not a number");
    }

    /// <summary>Parses a value's path, and returns a function that reads the value.</summary>
    public static Func<string?> ReadValue(string value)
    {
        string[] path = value.Replace("()", "").Replace("[", ".[").Split('.');
        Type type = Types.FirstOrDefault(t => t.Name == path[0]) ?? throw new Failure($"the game has no {path[0]}{Hint(path[0], Types.Select(known => known.Name))}");
        return () => Write(path.Skip(1).Aggregate((Type: type, Object: (object?)null), Member).Object);
    }

    /// <summary>Formats a value; a list as all its items.</summary>
    static string? Write(object? value) => value is IEnumerable list and not string
        ? $"[{string.Join(", ", list.Cast<object?>().Select(Write))}]"
        : Convert.ToString(value, CultureInfo.InvariantCulture);

    static (Type Type, object? Object) Member((Type Type, object? Object) of, string name)
    {
        const BindingFlags Any = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.FlattenHierarchy;
        object? found = name is ['[', .. var place, ']'] ? Item(of.Object, place)
            : of.Type.GetProperty(name, Any) is { } property ? property.GetValue(of.Object)
            : of.Type.GetField(name, Any) is { } field ? field.GetValue(of.Object)
            : of.Type.GetMethod(name, Any, []) is { } method ? method.Invoke(of.Object, null)
            : Extension(of.Type, name, isStatic: of.Object == null) is { } getter ? getter.Invoke(null, of.Object == null ? [] : [of.Object])
            : throw new Failure($"{of.Type.Name} has no {name}{Hint(name, of.Type.GetMembers(Any).Select(member => member.Name))}");
        return (found?.GetType() ?? typeof(object), found);
    }

    static object? Item(object? list, string place)
    {
        object?[] items = [.. (list as IEnumerable ?? Array.Empty<object>()).Cast<object?>()];
        return int.TryParse(place, CultureInfo.InvariantCulture, out int i) && i >= 0 && i < items.Length
            ? items[i] : throw new Failure($"there is no [{place}] in {Write(list)}");
    }

    static string Hint(string name, IEnumerable<string> known) => Spelling.Nearest(name, known) is { } meant ? $", but {meant}" : "";

    /// <summary>The getter of an extension property. The compiler puts it into the class that declares it, and the extended type into a nested type.</summary>
    static MethodInfo? Extension(Type type, string name, bool isStatic)
    {
        const BindingFlags Any = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;
        return (from home in Types
                from block in home.GetNestedTypes(Any)
                where block.GetProperty(name, Any) != null
                from marker in block.GetNestedTypes(Any)
                let extended = marker.GetMethod("<Extension>$", Any)?.GetParameters()[0].ParameterType
                where extended?.IsAssignableFrom(type) == true
                select home.GetMethod($"get_{name}", Any, isStatic ? [] : [extended])).FirstOrDefault();
    }

    [GeneratedRegex(@"\[(-|/?[a-z]|[0-9a-fA-F]{6})\]")]
    private static partial Regex Mark();
}
