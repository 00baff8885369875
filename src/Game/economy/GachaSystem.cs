namespace Clankdown.Game;

/// <summary>Crates, and what is drawn from them.</summary>
public sealed partial class GachaSystem
{
    public static GachaSystem Instance => Single<GachaSystem>.It ??= new();

    public static void Init() => _ = Instance;

    public static void ClearInstance() => Single<GachaSystem>.It = null;
}
