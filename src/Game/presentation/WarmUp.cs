namespace Clankdown.Game;

/// <summary>Once on each computer, all that the graphics card is to run is made ready in one go; its driver remembers it from then on.</summary>
public sealed class WarmUp : Component
{
    const string Done = "ShaderWarmup";

    /// <summary>Told to the picture.</summary>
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
