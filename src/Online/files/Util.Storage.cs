using System.Text.Json;

namespace Clankdown.Game;

/// <content>Objects in files, and the shortcuts to what the live services' side remembers.</content>
public static partial class Util
{
    /// <summary>As JSON in which every value of unknown kind names its own.</summary>
    public static bool WriteObjectToStorage<T>(T obj, string fileName) where T : class =>
        Try(() => SafeFile.Write(fileName, JsonSerializer.SerializeToUtf8Bytes(obj, TypedValueConverter.Settings)));

    /// <summary>Null when there is none, or none that the disk gives back. A damaged file is put aside, never written over.</summary>
    public static T? ReadObjectFromStorage<T>(string fileName) where T : class
    {
        T? found = null;
        Try(() => SafeFile.Read(fileName, bytes => (found = ReadObject<T>(bytes)) != null));
        return found;
    }

    public static T? ReadObject<T>(byte[] bytes) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(bytes, TypedValueConverter.Settings);
        }
        catch (Exception e) when (e is JsonException or FormatException or OverflowException)
        {
            return null;
        }
    }

    public static void putIntInPref(string key, int value) => QNPlayerPref.SetInt(key, value);
    public static void putFloatInPref(string key, float value) => QNPlayerPref.SetFloat(key, value);
    public static void putStringInPref(string key, string? value) => QNPlayerPref.SetString(key, value);
    public static void DeleteAllPrefebData() => QNPlayerPref.DeleteAll();

    public static string CombinePersistancePath(string fileName) => $"{QNEngineManager.GetQNPluginsDataFolderPath()}/{fileName}";
}
