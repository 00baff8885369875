using System.Globalization;

namespace Clankdown.Compatibility;

/// <summary>For developers: takes a few pictures of what the camera beside it sees, one after the other, when it is asked to.</summary>
public sealed class HiResScreenShots : Component
{
    const string Folder = "screenshots";

    float dt;
    bool bAuto;

    /// <summary>Pictures that are left to take.</summary>
    public int maxCount { get; set; } = 5;

    /// <summary>Pictures a second.</summary>
    public float updateRate { get; set; } = 30;

    /// <summary>Single pictures were never taken.</summary>
    public void TakeHiResShot() { }

    public void TakeAutoHiResShot() => bAuto = true;

    protected override void OnStep()
    {
        if (!bAuto || maxCount <= 0)
            return;

        dt += Clock.Game.Step;
        if (dt < 1 / updateRate)
            return;

        dt -= 1 / updateRate;
        maxCount--;
        Run(Capture());
    }

    IEnumerable<Wait> Capture()
    {
        (int width, int height) = ((int)App.Current.Host.Window.X, (int)App.Current.Host.Window.Y);
        string time = Clock.Wall.GetLocalNow().ToString("yyyy-MM-dd_HH-mm-ss-fff", CultureInfo.InvariantCulture);
        string file = Path.Combine(App.Current.Host.Folder, Folder, $"screen_{width}x{height}_{time}_{maxCount}.png");
        Task<byte[]> picture = App.Current.Host.TakePicture(Node.Own<Camera>());
        yield return Wait.For(picture);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, picture.Result);
    }
}
