using Clankdown.Art;
using Clankdown.Desktop.Picture;

namespace Clankdown.Tools;

/// <summary>The components of an arena's scene, such as water and clouds, without a fight.</summary>
sealed class PlaceScene : IDisposable
{
    const int StepsToSettle = 3;

    readonly HeadlessHost _host = new();
    readonly App _app;
    readonly SceneParts _parts = new();

    public PlaceScene(string arena, Quality quality, float hour)
    {
        _app = new App(_host);
        ArtContent.Register();
        QualityLevel.Choose(quality);
        _app.Load("places/" + arena);
        for (int i = 0; i < StepsToSettle; i++)
            Step();
        LightKey light = LightKey.At(hour, ArenaReader.Lights(Cast.Folder, arena));
        foreach (IrradianceEnvMap lit in _app.Top.All<IrradianceEnvMap>())
            lit.TakeFrom(light);
        Step();
    }

    public Surroundings Surroundings
    {
        get
        {
            _parts.Read(_app.Top);
            return Surroundings.Of(_parts);
        }
    }

    public void Step() => _host.Step(_app);

    public void Dispose()
    {
        _app.Dispose();
        _host.Dispose();
    }
}
