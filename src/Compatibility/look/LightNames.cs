namespace Clankdown.Compatibility;

/// <summary>What a place's light and the fineness of its picture were once asked for, too.</summary>
public static class LightNames
{
    extension(LightSettingLoader.LightingData record)
    {
        public LightSettingLoader.CloudData? GetCloudData(CloudType clouds) => record.cloudDependentObjects.Find(sky => sky.type == clouds);
        public LightSettingLoader.WeatherData? GetWeatherData(WeatherConditionType weather) => record.weatherDependentObjects.Find(sky => sky.type == weather);

        /// <summary>Leaves room for every sky, for whoever fills it in by hand.</summary>
        public void InitDataFields()
        {
            foreach (CloudType clouds in Enum.GetValues<CloudType>())
                if (record.GetCloudData(clouds) == null)
                    record.cloudDependentObjects.Add(new(clouds));
            foreach (WeatherConditionType weather in Enum.GetValues<WeatherConditionType>())
                if (record.GetWeatherData(weather) == null)
                    record.weatherDependentObjects.Add(new(weather));
        }
    }

    extension(ResolutionManager)
    {
        public static int LowResolutionWidth => (int)(ResolutionManager.HighResolutionWidth * ResolutionManager.xScaleFactor);
        public static int LowResolutionHeight => (int)(ResolutionManager.HighResolutionHeight * ResolutionManager.yScaleFactor);
        /// <summary>The window's size is asked for whenever it is needed.</summary>
        public static void Init() { }
        public static void Init(float x, float y) => ResolutionManager.SetScaleFactor(x, y);

        /// <summary>The interface follows the window by itself.</summary>
        public static void UpdateUI(Node? page = null) { }
    }
}
