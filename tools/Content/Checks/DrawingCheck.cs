using Clankdown.Desktop.Interface;

namespace Clankdown.Tools;

/// <summary>Whether the interface can draw every picture that it has. Tells the first mistake of each file.</summary>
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
                mistakes.Add(e.GetBaseException().Message);
            }
        return [.. mistakes.Where(mistake => !mistake.Contains(Open)), .. FindLost()];
    }

    /// <summary>Other names for drawings that are not there: whatever asks for them would show nothing.</summary>
    static IEnumerable<string> FindLost()
    {
        foreach (var (number, line) in (ContentFolder.Shipped.Text("sprites.txt") ?? "").Split('\n').Index())
            if (!line.StartsWith('#') && line.Split(" = ") is [_, var drawing] && !drawing.Contains('{') && !SpriteTable.Current.Has(drawing))
                yield return $"content/sprites.txt:{number + 1}: there is no drawing \"{drawing}\" (content/drawings)";
    }
}
