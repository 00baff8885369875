namespace Clankdown.Game;

/// <summary>
/// Once on each computer, the graphics card runs everything that fights will ask of it before anybody waits; its driver remembers it from then on.
/// </summary>
public sealed class WarmUp : Component
{
    const string Done = "ShaderWarmup";

    /// <summary>Tells the picture to run everything once.</summary>
    public const string Wanted = "WARM_UP";

    public bool bForceRecompile { get; set; }

    protected override void OnCreate()
    {
        if (!bForceRecompile && Prefs.GetInt(Done) != 0)
            return;

        Material.Global.Switch(Wanted, true);
        Prefs.Set(Done, 1);
    }
}
