namespace Clankdown.Game;

/// <summary>How much the machine can draw.</summary>
public enum EQualityLevel
{
    EQualityLevel_Low,
    EQualityLevel_Med,
    EQualityLevel_High,
}
