namespace Clankdown.Compatibility;

/// <summary>Older operations on an arena's light and the picture's quality.</summary>
public static class LightOperations
{
    extension(IrradianceEnvMap it)
    {
        public void SetTexture(string picture)
        {
            foreach (Material material in it.Node.Get<Model>()?.Materials ?? [])
                material.Pictures["_MainTex"] = picture;
        }
    }

    extension(ResolutionManager)
    {
        /// <summary>Sets the share of the window's width and height that is drawn. Both lie between 0 and 1.</summary>
        public static void SetScaleFactor(float x, float y)
        {
            if (x is not (> 0 and < 1))
                Log.Debug("#### Resolution X scale factor must be between 0 and 1");
            else if (y is not (> 0 and < 1))
                Log.Debug("#### Resolution Y scale factor must be between 0 and 1");
            else
                (ResolutionManager.xScaleFactor, ResolutionManager.yScaleFactor) = (x, y);
        }
    }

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
