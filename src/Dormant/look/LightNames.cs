namespace Clankdown.Game;

/// <summary>What a place's light and the fineness of its picture were once asked for, too.</summary>
public static class LightNames
{
    extension(LightSettingLoader.LightingData record)
    {
        public List<string>? GetCloudData(CloudType clouds) => record.cloudDependentObjects.GetValueOrDefault(clouds);
        public List<string>? GetWeatherData(WeatherConditionType weather) => record.weatherDependentObjects.GetValueOrDefault(weather);

        /// <summary>Leaves room for every sky, for whoever fills it in by hand.</summary>
        public void InitDataFields()
        {
            foreach (CloudType clouds in Enum.GetValues<CloudType>())
                record.cloudDependentObjects.TryAdd(clouds, []);
            foreach (WeatherConditionType weather in Enum.GetValues<WeatherConditionType>())
                record.weatherDependentObjects.TryAdd(weather, []);
        }
    }

    extension(ResolutionManager)
    {
        /// <summary>The window's size is asked for whenever it is needed.</summary>
        public static void Init() { }
        public static void Init(float x, float y) => ResolutionManager.SetScaleFactor(x, y);

        /// <summary>The interface follows the window by itself.</summary>
        public static void UpdateUI(Node? page = null) { }
    }
}
