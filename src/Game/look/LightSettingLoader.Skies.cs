namespace Clankdown.Game;

/// <content>Things that an arena shows only under a certain sky, by the paths of their templates.</content>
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
