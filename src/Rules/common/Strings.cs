using System.Globalization;

namespace Clankdown.Game;

/// <summary>Scene names by number, and the strict reader of member names.</summary>
public static class Strings
{
    const int FirstArena = (int)eScenes.TEMPLE_RUINED;
    const int Arenas = 9;

    static readonly string[] SceneNames =
    [
        "GameMenu", "Loading", "temple_ruined", "garage_arena", "hoover_dam", "asian_palace",
        "rooftop", "aircraft_carrier", "iron_factory", "subway", "dojo",
    ];

    public static string? GetSceneString(eScenes scene) => SceneNames.ElementAtOrDefault((int)scene);

    /// <summary>One of the nine arenas.</summary>
    public static string GetSceneName() => SceneNames[App.Current.Random.Next(1, 100) % Arenas + FirstArena];

    /// <summary>The member named exactly so (a number, or several names joined by ",", will do), else the default.</summary>
    public static T ParseEnum<T>(T defaultValue, string? text) where T : struct, Enum =>
        Enum.TryParse(text?.Trim(), out T value) ? value : defaultValue;

    /// <summary>One member by its exact name or its number; nothing else will do.</summary>
    public static bool TryParseMember<T>(string text, out T value) where T : struct, Enum
    {
        bool isNumber = int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _);
        if (Enum.TryParse(text, out value) && !text.Contains(',') && (!isNumber || Enum.IsDefined(value)))
            return true;

        value = default;
        return false;
    }
}
