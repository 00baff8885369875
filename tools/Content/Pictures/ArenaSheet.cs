using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Pictures of arenas, each with different robots.</summary>
static class ArenaSheet
{
    const int Columns = 3, Width = 448, Height = 252;

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "hour ladders won");
        string file = args.Word(0, "the picture's file");
        string[] arenas = args.Word(1)?.Split(',') ?? PictureStage.Arenas;
        bool isLarge = arenas.Length == 1;
        float hour = args.Has("ladders") ? LightHour.OfHeight(args.Number("ladders", 0) / 100) : args.Number("hour", 12);
        using PictureStage stage = new(scale: 1.5f, hour: hour, isWon: args.Has("won"));
        Sheet sheet = isLarge ? new(1, 1, PictureWindow.Width + 2, PictureWindow.Height + 2) : new(Columns, arenas.Length, Width, Height);
        for (int i = 0; i < arenas.Length; i++)
        {
            stage.View = From(i % 2 == 0 ? -1 : 1);
            stage.Enter(Arguments.OneOf(PictureStage.Arenas, arenas[i]), (Cast.All[i * 5 % Cast.All.Count], Cast.All[(i * 5 + 2) % Cast.All.Count]));
            sheet.Add(stage.Capture(0.4f), "");
        }
        sheet.Save(file);
        return [];
    }

    static Viewpoint From(float side) => new(new Vector3(side * 1.5f, 1.3f, 7.2f), new Vector3(side * 0.7f, 1.42f, 0), 33);
}
