namespace Clankdown.Compatibility;

/// <summary>Older operations on an arena's light and the picture's quality.</summary>
public static class LightOperations
{
    extension(LightSettingLoader.LightingData record)
    {
        /// <summary>Adds an empty entry for every sky that has none, to be filled in by hand.</summary>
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
}
