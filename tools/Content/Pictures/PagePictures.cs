using System.Numerics;
using Clankdown.Desktop.Interface;
using Raylib_cs;

namespace Clankdown.Tools;

/// <summary>Pictures of the interface's pages with sample values: one file for each page, with all languages.</summary>
static class PagePictures
{
    const int StepsToRest = 100, Columns = 3, CellHeight = 360;

    static readonly Color Ground = new(38, 34, 40, 255);

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "lang size");
        string folder = args.Word(0, "the folder");
        Directory.CreateDirectory(folder);
        string[] languages = args.Choices("lang", Texts.Languages);
        (int width, int height) = args.Size("size");
        using PictureWindow window = new(width, height);
        using HeadlessHost host = new() { Window = new Vector2(width, height) };
        using App app = new(host);
        using InterfaceView view = new(app);
        SamplePages samples = new();
        foreach (string page in args.Word(1)?.Split(',') ?? [.. samples.Names])
        {
            int cell = languages.Length == 1 ? height : CellHeight;
            Sheet sheet = new(Columns, languages.Length, cell * width / height, cell);
            foreach (string language in languages)
            {
                Texts.Language = language;
                samples.Open(page);
                for (int i = 0; i < StepsToRest; i++)
                    app.Step(default);
                do
                    PictureWindow.Show(Draw);
                while (!view.IsComplete);
                sheet.Add(PictureWindow.Capture(Draw), "");
            }
            sheet.Save(Path.Combine(folder, page + ".png"));
        }
        return host.Errors;

        void Draw()
        {
            Raylib.ClearBackground(Ground);
            view.Draw(width, height);
        }
    }
}
