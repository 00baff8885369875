namespace Clankdown.Compatibility;

/// <summary>How cloudy an arena's sky is.</summary>
public enum CloudType { CLEAR, LIGHT_CLOUD, DENSE_CLOUD }

/// <summary>What falls from an arena's sky.</summary>
public enum WeatherConditionType { CLEAR, RAIN, SNOW = 3, SPRING }

public sealed record CloudData(CloudType type)
{
    public List<string> cloudPath { get; init; } = [];
}

public sealed record WeatherData(WeatherConditionType type)
{
    public List<string> weatherPath { get; init; } = [];
}

/// <summary>Things that an arena shows only at certain times or under a certain sky, by the paths of their templates. No arena has any.</summary>
public static class Skies
{
    extension(LightSettingLoader it)
    {
        public Node timeDependentObjectsParent => Parent("Time_Dependent_Objects");
        public Node cloudDependentObjectsParent => Parent("Cloud_Dependent_Objects");
        public Node weatherDependentObjectsParent => Parent("Weather_Dependent_Objects");
    }

    extension(LightingData it)
    {
        public List<string> timeDependentObjectsPaths => Of(it).Times;
        public List<CloudData> cloudDependentObjects => Of(it).Clouds;
        public List<WeatherData> weatherDependentObjects => Of(it).Weather;
    }

    static Node Parent(string name) => Node.Named(name) ?? new Node(name, App.Current.Top);

    static Lists Of(LightingData record)
    {
        Lists lists = Attached.Get(record, new Lists());
        Attached.Set(record, lists);
        return lists;
    }

    sealed class Lists
    {
        public readonly List<string> Times = [];
        public readonly List<CloudData> Clouds = [];
        public readonly List<WeatherData> Weather = [];
    }
}
