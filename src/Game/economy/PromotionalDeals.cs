namespace Clankdown.Game;

/// <summary>The offer that comes and goes.</summary>
public sealed partial class PromotionalDeals
{
    public static PromotionalDeals Instance => Single<PromotionalDeals>.It ??= new();

    public static void Init() => _ = Instance;

    public static void ClearInstance() => Single<PromotionalDeals>.It = null;

    public ePROMO_MODE eCurrentMode => ePROMO_MODE.WAIT_MODE;

    /// <summary>Ticks until the offer ends.</summary>
    public long getDownTimer() => 0;

    public void RefreshDeals() { }
}
