namespace Clankdown.Game;

/// <summary>Offers help after lost fights.</summary>
public sealed partial class SmartSystem
{
    /// <summary>This fight has been counted.</summary>
    public bool bRecentlyChecked;

    public static SmartSystem Instance => Single<SmartSystem>.It ??= new();

    public static void Init() => _ = Instance;

    public static void ClearInstance() => Single<SmartSystem>.It = null;

    /// <summary>A fight of the career is over. Only the first word about each fight counts.</summary>
    public void IncrementFight(bool isLost) { }
}
