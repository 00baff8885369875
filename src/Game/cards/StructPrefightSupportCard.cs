namespace Clankdown.Game;

/// <summary>Which kinds of support a robot has, and which of them count double in the next fight.</summary>
public sealed class StructPrefightSupportCard
{
    public eRobotCardTypes cardType;
    public bool isHealthCardAvailable;
    public bool isDamageCardAvailable;
    public bool isBatteryCardAvailable;
    public bool isHealthCardBoosted;
    public bool isDamageCardBoosted;
    public bool isBatteryCardBoosted;
}
