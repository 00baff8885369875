namespace Clankdown.Game;

/// <summary>The graphics quality that the machine can handle.</summary>
public enum EQualityLevel
{
    EQualityLevel_Low,
    EQualityLevel_Med,
    EQualityLevel_High,
}
