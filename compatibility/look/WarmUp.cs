namespace Clankdown.Compatibility;

/// <summary>
/// Shader warm-up: once on each computer, all shaders that fights need are run in advance, so that the driver has them in its cache.
/// </summary>
public sealed class WarmUp : Component
{
    const string Done = "ShaderWarmup";

    /// <summary>Tells the renderer to run all shaders once.</summary>
    public const string Wanted = "WARM_UP";

    protected override void OnCreate()
    {
        if (Prefs.GetBool(Done))
            return;

        Material.Global.Switch(Wanted, true);
        Prefs.Set(Done, true);
    }
}
