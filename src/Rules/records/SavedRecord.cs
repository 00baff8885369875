using System.Collections;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Clankdown.Rules;

/// <summary>
/// A saved record: named values, as JSON in one text of the preferences. A class lists them once, for loading and saving:
/// <code>GoldPoint = saved.Int("gold", GoldPoint);</code>
/// Whatever a record lacks keeps its value (save migration). So does what cannot be read: then the text is kept aside, and the player is told.
/// </summary>
public sealed class SavedRecord
{
    static readonly JsonSerializerOptions Format = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly Dictionary<string, string> _values;
    readonly bool _isLoading;
    string? _mistake;

    SavedRecord(Dictionary<string, string> values, bool isLoading) => (_values, _isLoading) = (values, isLoading);

    /// <summary>False if there is none.</summary>
    public static bool Load(string key, Action<SavedRecord> fields)
    {
        if (Prefs.GetText(key) is not { Length: > 0 } text)
            return false;
        if (Read(text) is not { } values)
        {
            DamagedRecords.Keep(key, text, "is no record");
            return false;
        }

        SavedRecord record = new(values, isLoading: true);
        fields(record);
        if (record._mistake is { } mistake)
        {
            DamagedRecords.Keep(key, text, mistake);
            Save(key, fields);
        }
        return true;
    }

    public static void Save(string key, Action<SavedRecord> fields)
    {
        SavedRecord record = new([], isLoading: false);
        fields(record);
        Write(key, record._values);
    }

    internal static void Write(string key, Dictionary<string, string> values) => Prefs.Set(key, JsonSerializer.Serialize(values, Format));

    /// <summary>Null if the text is no record.</summary>
    static Dictionary<string, string>? Read(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(text, Format);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public int Int(string name, int value, int least = int.MinValue, int most = int.MaxValue) =>
        Find(name, value) is not { } text ? value
        : int.TryParse(text, CultureInfo.InvariantCulture, out int saved) && saved >= least && saved <= most ? saved : Wrong(name, text, value);

    public long Long(string name, long value) =>
        Find(name, value) is not { } text ? value : long.TryParse(text, CultureInfo.InvariantCulture, out long saved) ? saved : Wrong(name, text, value);

    public float Float(string name, float value) =>
        Find(name, value) is not { } text ? value
        : float.TryParse(text, CultureInfo.InvariantCulture, out float saved) && float.IsFinite(saved) ? saved : Wrong(name, text, value);

    public bool Bool(string name, bool value) =>
        Find(name, value) is not { } text ? value : bool.TryParse(text, out bool saved) ? saved : Wrong(name, text, value);

    public string Text(string name, string value) => Find(name, value) ?? value;

    public T Enum<T>(string name, T value) where T : struct, Enum => Find(name, value) is not { } text ? value : Member<T>(text) ?? Wrong(name, text, value);

    /// <summary>Counts, one byte each. If fewer are saved, the others are 0.</summary>
    public byte[] Bytes(string name, byte[] value)
    {
        if (Find(name, Convert.ToBase64String(value)) is not { } text)
            return value;

        byte[] saved = new byte[value.Length];
        return Convert.TryFromBase64String(text, saved, out _) ? saved : Wrong(name, text, value);
    }

    /// <summary>Flags, one character each. If fewer are saved, the others are false.</summary>
    public BitArray Bits(string name, BitArray value)
    {
        if (Find(name, string.Concat(value.Cast<bool>().Select(bit => bit ? '1' : '0'))) is not { } text)
            return value;

        return text.Length <= value.Length ? new([.. text.PadRight(value.Length, '0').Select(bit => bit == '1')]) : Wrong(name, text, value);
    }

    /// <summary>The member of an enumeration by its name or its number; null if there is none.</summary>
    internal static T? Member<T>(string text) where T : struct, Enum =>
        System.Enum.TryParse(text, out T value) && System.Enum.IsDefined(value) ? value : null;

    /// <summary>The saved text; null if the record lacks it. While saving, it is always null, and the value joins the record.</summary>
    string? Find(string name, object value)
    {
        if (_isLoading)
            return _values.GetValueOrDefault(name);

        _values[name] = Convert.ToString(value, CultureInfo.InvariantCulture)!;
        return null;
    }

    T Wrong<T>(string name, string text, T value)
    {
        _mistake ??= $"{name} cannot be \"{text}\"";
        return value;
    }
}
