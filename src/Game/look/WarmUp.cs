namespace Clankdown.Game;

/// <summary>
/// Shader warm-up: once on each computer, the graphics card runs everything that fights need, before anybody waits for it; its driver caches it.
/// </summary>
public sealed class WarmUp : Component
{
    const string Done = "ShaderWarmup";

    /// <summary>Tells the renderer to run everything once.</summary>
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
