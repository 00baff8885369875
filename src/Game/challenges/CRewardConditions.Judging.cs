namespace Clankdown.Game;

/// <content>After the fight.</content>
public sealed partial class CRewardConditions
{
    /// <summary>Keeps each reward of the fight that has been won now.</summary>
    public void checkRewardConditions() { }
}
