using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>The light of an arena as it is at this hour of the day. Chosen once, when the place opens; it tells the picture by named values.</summary>
public sealed partial class LightSettingLoader : Component
{
    /// <summary>The value that tells the picture which hour's light this is.</summary>
    public const string Hour = "_Hour";

    const string Places = "arenas/";

    /// <summary>By the hour from which each holds.</summary>
    public List<LightingData>? lightingDataList;

    public LightingData? currentLightMapData;

    protected override void OnCreate()
    {
        lightingDataList ??= RecordsOfPlace();
        if (lightingDataList.Count == 0)
        {
            Log.Error("Cannot find any lightData list");
            return;
        }
        lightingDataList.Sort((one, other) => one.timeInHrs.CompareTo(other.timeInHrs));
        double now = Clock.Wall.GetLocalNow().TimeOfDay.TotalHours;
        if (lightingDataList.FindLast(record => record.timeInHrs <= now) is { } begun)
        {
            SetShaderParams(begun, changeTextures: true);
            PlaceDecoration(begun.timeDependentObjectsPaths);
        }
        else
        {
            SetShaderParams(lightingDataList[^1], changeTextures: true);    // yesterday's last one still holds
        }
    }

    /// <summary>Tells the picture. Without the flag only the record that holds now may speak, after a change.</summary>
    public void SetShaderParams(LightingData record, bool changeTextures)
    {
        if (!changeTextures && record != currentLightMapData)
            return;

        Dictionary<string, Vector4> told = Material.Global.Values;
        told[Hour] = new(record.timeInHrs);
        told["_DirectLightInfluence"] = new(record.directLightInfluence);
        told["_DirectLightColorization"] = record.directLightColorize;
        told["_ZenithColor"] = record.skyZenithColor;
        told["_HorizonColor"] = record.skyHorizonColor;
        told["FogStart"] = new(record.fogStart);
        told["FogEnd"] = new(record.fogEnd);
        told["FogColor"] = record.fogColor;
        told["_CloudColor"] = record.cloudColor;
        told["_SunColor"] = record.sunColor;
        told["_SunColorInfluence"] = new(record.sunInfluence);
        told["_CloudAlphaMultiplier"] = new(record.cloudOpacity);
        told["_AmbientColor"] = record.ambientColor;
        currentLightMapData = record;
    }

    protected override void OnDestroy() => Material.Global.Values.Clear();

    void PlaceDecoration(List<string> paths)
    {
        foreach (string path in paths)
            Content.Make(path, Node);
    }

    static List<LightingData> RecordsOfPlace()
    {
        if (App.Current.Top.All<Model>().Select(model => model.Path).FirstOrDefault(path => path.StartsWith(Places, StringComparison.Ordinal)) is not { } path)
            return [];

        string place = path[Places.Length..];
        return [.. ArenaReader.Lights(Content.Folder, place, CareerPlace.IsWon(place)).Select(key => new LightingData(key))];
    }
}
