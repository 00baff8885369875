/*
 * Holds a dictionary in memory and mirrors it in one file. The constructor loads it, the setters
 * go through PutValue, and Save writes the whole dictionary. _isChanged remembers a failed write,
 * so that the next PutValue tries again even if its value is not new.
 */
using System.Diagnostics.CodeAnalysis;

namespace Clankdown.Compatibility;

/// <summary>A file of small values by key, each stored with its type. Every change is written at once.</summary>
public sealed class QNPref
{
    readonly string prefPath;
    readonly Dictionary<string, object?> prefDict;
    bool _isChanged;        // since the last write that succeeded

    public QNPref(string filePath)
    {
        prefPath = filePath;
        // Starts empty if the file gives no object.
        prefDict = Util.ReadObjectFromStorage<Dictionary<string, object?>>(filePath) ?? [];
    }

    /// <summary>
    /// This is the live dictionary, not a copy, so later changes show in it.
    /// </summary>
    public IReadOnlyDictionary<string, object?> GetDictionary => prefDict;

    public void SetInt(string key, int value) => PutValue(key, value);
    public void SetString(string key, string? value) => PutValue(key, value);
    public void SetBool(string key, bool value) => PutValue(key, value);
    public void SetFloat(string key, float value) => PutValue(key, value);
    public void SetDouble(string key, double value) => PutValue(key, value);
    public void SetLong(string key, long value) => PutValue(key, value);

    public void PutValue(string? key, object? value)
    {
        if (string.IsNullOrEmpty(key))
            return;
        // Equals compares the type too: over a stored int 5, another 5 writes nothing, but a long
        // 5 replaces it.
        if (!_isChanged && prefDict.TryGetValue(key, out object? known) && Equals(known, value))
            return;

        prefDict[key] = value;
        Save();
    }

    public bool HasKey(string key) => prefDict.ContainsKey(key);
    /// <summary>
    /// Null stands for a missing key as well as for a stored null; HasKey tells them apart.
    /// </summary>
    public object? GetValue(string? key) => key == null ? null : prefDict.GetValueOrDefault(key);

    /// <summary>Accepts any type that can be converted to this one; <see cref="GetFloat"/> and <see cref="GetLong"/> accept only their own.</summary>
    public int GetInt(string key, int defaultValue = 0) => Read(GetValue(key), defaultValue, Convert.ToInt32);
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public string? GetString(string key, string? defaultValue = "") => Read(GetValue(key), defaultValue, Convert.ToString);
    public bool GetBool(string key, bool defaultValue = false) => Read(GetValue(key), defaultValue, Convert.ToBoolean);
    public double GetDouble(string key, double defaultValue = 0) => Read(GetValue(key), defaultValue, Convert.ToDouble);
    public float GetFloat(string key, float defaultValue = 0) => GetValue(key) is float value ? value : defaultValue;
    /// <summary>
    /// After SetInt with 5, this gives the default, while GetInt gives 5.
    /// </summary>
    public long GetLong(string key, long defaultValue = 0) => GetValue(key) is long value ? value : defaultValue;

    public void DeleteKey(string key)
    {
        DeleteKeyWithoutSave(key);
        Save();
    }

    /// <summary>
    /// Changes only the memory; the file keeps the key until the next write, so call Save after the
    /// last removal.
    /// </summary>
    public void DeleteKeyWithoutSave(string key) => prefDict.Remove(key);

    public void DeleteAll()
    {
        prefDict.Clear();
        Save();
    }

    public void DeleteAllKeyIfContains(string key)
    {
        // The matching keys are copied first, so that the removals do not disturb the enumeration.
        foreach (string each in prefDict.Keys.Where(k => k.Contains(key, StringComparison.Ordinal)).ToArray())
            prefDict.Remove(each);
        Save();
    }

    public void Save() => _isChanged = !Util.WriteObjectToStorage(prefDict, prefPath);

    /// <summary>The value as another type; the default if it is missing or cannot be converted.</summary>
    internal static T Read<T>(object? value, T defaultValue, Func<object?, IFormatProvider?, T> convert)
    {
        // Without this, Convert would turn null into 0 or false instead of the caller's default.
        if (value == null)
            return defaultValue;

        try
        {
            // Numbers are rounded, halves to the even neighbour: a double 2.5 read as an int gives
            // 2, and 3.5 gives 4.
            return convert(value, CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is FormatException or OverflowException or InvalidCastException)
        {
            Log.Debug($"{value}: {e.Message}");
            return defaultValue;
        }
    }
}
