namespace Clankdown.Game;

/// <summary>An advert that was asked for, and how it went.</summary>
public sealed class AdRequestInfo
{
    public bool isRequestSuccessfull;
    public bool shouldReleaseReward;
    public int quantity;
}
