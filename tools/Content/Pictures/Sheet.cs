using Raylib_cs;

namespace Clankdown.Tools;

/// <summary>Pictures side by side, each with a caption.</summary>
sealed class Sheet(int columns, int count, int width, int height)
{
    const int Letters = 16;

    Image _all = Raylib.GenImageColor(Math.Min(columns, count) * width, (count + columns - 1) / columns * height, Color.Black);
    int _next;

    /// <summary>Adds the middle of a picture, and unloads it.</summary>
    public void Add(Image picture, string text)
    {
        int x = _next % columns * width, y = _next++ / columns * height;
        int cut = (picture.Width - picture.Height * width / height) / 2;
        Raylib.ImageCrop(ref picture, new Rectangle(cut, 0, picture.Width - 2 * cut, picture.Height));
        Raylib.ImageResize(ref picture, width - 2, height - 2);
        Raylib.ImageDraw(ref _all, picture, new Rectangle(0, 0, picture.Width, picture.Height),
            new Rectangle(x, y, picture.Width, picture.Height), Color.White);
        Raylib.UnloadImage(picture);
        Raylib.ImageDrawText(ref _all, text, x + 7, y + 7, Letters, Color.Black);
        Raylib.ImageDrawText(ref _all, text, x + 6, y + 6, Letters, Color.White);
    }

    public void Save(string file) => PictureWindow.Save(_all, file);
}
