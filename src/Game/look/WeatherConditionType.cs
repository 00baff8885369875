namespace Clankdown.Game;

/// <summary>What falls from an arena's sky.</summary>
public enum WeatherConditionType
{
    CLEAR,
    RAIN,
    SNOW = 3,
    SPRING,
}
