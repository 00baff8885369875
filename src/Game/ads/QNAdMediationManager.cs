namespace Clankdown.Game;

/// <summary>The adverts' one manager.</summary>
public static class QNAdMediationManager
{
    public static void Initialize(int currentAge) { }
}
