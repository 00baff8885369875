using System.Text.RegularExpressions;
using Clankdown.Desktop.Interface;

namespace Clankdown.Tools;

/// <summary>Checks that the interface can draw all its pictures. Reports the first mistake of each file.</summary>
static partial class DrawingCheck
{
    public static IEnumerable<string> Find()
    {
        using HeadlessHost host = new();
        using App app = new(host);
        using InterfaceView view = new(app, isDry: true);
        Sprite sprite = new Node("picture").Add<Sprite>();
        sprite.Size = new(64, 64);
        HashSet<string> mistakes = [];
        foreach (string name in SpriteTable.Current.Names)
            try
            {
                sprite.Name = name;
                do
                    view.Draw((int)host.Window.X, (int)host.Window.Y);
                while (!view.IsComplete);
            }
            catch (InvalidDataException e)
            {
                mistakes.Add(ContentError.Tell(e));
            }
        return [.. mistakes.Concat(host.Errors).Where(mistake => !IsOfPart(mistake))];
    }

    /// <summary>Whether a drawing only fails because it is a part of others, which set its variables, such as "$hi".</summary>
    static bool IsOfPart(string mistake)
    {
        if (mistake.Contains("there is no step", StringComparison.Ordinal) || Gap().Match(mistake) is not { Success: true } gap)
            return false;

        string given = gap.Groups["name"].Value + "=";
        return Check.Lines("drawings", "//").SelectMany(line => line.Words).Any(word => word.StartsWith(given, StringComparison.Ordinal));
    }

    [GeneratedRegex(@"(?<!\$)\$(?<name>\w+)")]
    private static partial Regex Gap();
}
