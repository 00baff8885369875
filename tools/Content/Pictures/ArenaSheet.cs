using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>A picture of all nine arenas, each with different robots.</summary>
static class ArenaSheet
{
    const int Columns = 3, Width = 448, Height = 252;

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "hour ladders won");
        string file = args.Word(0, "the picture's file");
        using PictureStage stage = new(args);
        stage.Choose(Quality.High, 1.5f);
        Sheet sheet = new(Columns, PictureStage.Arenas.Length, Width, Height);
        for (int i = 0; i < PictureStage.Arenas.Length; i++)
        {
            stage.View = From(i % 2 == 0 ? -1 : 1);
            stage.Enter(PictureStage.Arenas[i], [Cast.All[i * 5 % Cast.All.Count], Cast.All[(i * 5 + 2) % Cast.All.Count]]);
            sheet.Add(stage.Capture(0.4f), "");
        }
        sheet.Save(file);
        return [];
    }

    static Viewpoint From(float side) => new(new Vector3(side * 1.5f, 1.3f, 7.2f), new Vector3(side * 0.7f, 1.42f, 0), 33);
}
