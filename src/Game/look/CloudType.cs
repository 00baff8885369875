namespace Clankdown.Game;

/// <summary>How cloudy an arena's sky is.</summary>
public enum CloudType
{
    CLEAR,
    LIGHT_CLOUD,
    DENSE_CLOUD,
}
