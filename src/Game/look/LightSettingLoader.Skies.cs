namespace Clankdown.Game;

/// <content>What only stands in a place under a certain sky: paths of templates.</content>
public partial class LightSettingLoader
{
    public sealed record CloudData(CloudType type)
    {
        public List<string> cloudPath { get; init; } = [];
    }

    public sealed record WeatherData(WeatherConditionType type)
    {
        public List<string> weatherPath { get; init; } = [];
    }
}
