using Clankdown.Desktop.Interface;

namespace Clankdown.Tools;

/// <summary>Whether the interface can draw every picture that it has. Reports the first mistake of each file.</summary>
static class DrawingCheck
{
    const string Open = "\"$";          // a word of a part: the drawings that use it say what that stands for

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
                mistakes.Add(PlainError.Tell(e));
            }
        return [.. mistakes.Concat(host.Errors).Where(mistake => !mistake.Contains(Open)), .. FindGaps()];
    }

    /// <summary>The code counts up names that end with a number: behind one that is missing it finds none.</summary>
    static IEnumerable<string> FindGaps()
    {
        HashSet<string> names = [.. SpriteTable.Current.Names];
        foreach (string name in names)
            if (name.Split('-') is [_, .., var end] && name.Split('-')[..^1] is var start && int.TryParse(end, out int number) && number > 1
                && string.Join('-', start) is var series && !names.Contains($"{series}-{number - 1}"))
                yield return $"{PlaceOf(name)}: there is no {series}-{number - 1}, so nobody will find {name}";
    }

    static string PlaceOf(string drawing) => ContentFolder.Shipped.List("drawings").SelectMany(file => TextLine.Read(ContentFolder.Shipped, file + ".txt", "//"))
        .FirstOrDefault(line => line.Words is ["draw" or "skin", var name, ..] && name == drawing)?.Where ?? "content/drawings";
}
