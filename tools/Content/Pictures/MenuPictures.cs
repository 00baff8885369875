using System.Numerics;
using Clankdown.Desktop;
using Clankdown.Desktop.Interface;
using Clankdown.Desktop.Picture;
using Raylib_cs;

namespace Clankdown.Tools;

/// <summary>Pictures of all screens of the running menu, as an advanced player sees them.</summary>
sealed class MenuPictures(string folder, int width, int height, bool withPresses) : IDisposable
{
    const float UnitsHigh = 720;       // the height of the screen in the interface's units
    const int StepsToAppear = 60;      // until the arena behind the menu has faded in

    readonly HashSet<string> _taken = [];
    int _count;
    (SceneView Scene, InterfaceView Interface)? _view;

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "lang size presses");
        string folder = args.Word(0, "the folder");
        Directory.CreateDirectory(folder);
        (int width, int height) = args.Size("size");
        string language = Arguments.OneOf(Texts.Languages, args.Text("lang") ?? Texts.Languages[0]);
        using PictureWindow window = new(width, height);
        using MenuPictures pictures = new(folder, width, height, args.Has("presses"));
        MenuVisitor visitor = new(language, new Vector2(width, height) * (UnitsHigh / height)) { Seeing = pictures.Take };
        return visitor.Visit().Select(mistake => mistake.Mistake).Distinct();
    }

    public void Dispose()
    {
        _view?.Interface.Dispose();
        _view?.Scene.Dispose();
    }

    /// <summary>Takes a picture of each screen or, with --presses, after each press.</summary>
    void Take(App app, string screen)
    {
        if (!_taken.Add(screen) && !withPresses)
            return;

        if (_view == null)
            Open(app);
        do
            PictureWindow.Show(() => Draw());
        while (!_view!.Value.Interface.IsComplete);
        string file = $"{++_count:000}-{screen}.png";
        PictureWindow.Save(PictureWindow.Capture(() => Draw()), Path.Combine(folder, file));
    }

    void Open(App app)
    {
        _view = (new SceneView(app, Quality.High, Folders.OfThisSystem().Cache), new InterfaceView(app));
        for (int shown = 0; shown < StepsToAppear;)
        {
            app.Step();
            PictureWindow.Show(() => shown += Draw() ? 1 : 0);
        }
    }

    bool Draw()
    {
        Raylib.ClearBackground(Color.Black);
        bool hasPlace = _view!.Value.Scene.Draw(width, height);
        _view.Value.Interface.Draw(width, height);
        _view.Value.Scene.Prepare(width, height);
        return hasPlace;
    }
}
