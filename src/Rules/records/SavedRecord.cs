using System.Collections;
using System.Globalization;

namespace Clankdown.Rules;

/// <summary>
/// A saved record: a text in the preferences whose fields are joined by a separator. A field that cannot be read spoils the record,
/// but never the player's progress: the text is kept aside and the player is told.
/// </summary>
public sealed class SavedRecord
{
    public const string Separator = "|||";

    readonly string _key, _text;
    readonly string[] _fields;
    string? _mistake;

    SavedRecord(string key, string text, string separator)
    {
        (_key, _text) = (key, text);
        _fields = text.Split(separator, StringSplitOptions.TrimEntries);
    }

    /// <summary>Null if there is no record yet, or most of its fields are lost.</summary>
    public static SavedRecord? Open(string key, string separator = Separator, int least = 2)
    {
        if (Prefs.GetText(key) is not { Length: > 0 } text)
            return null;

        SavedRecord record = new(key, text, separator);
        if (record.Count < least)
            record.Fail(record.Count, "is missing");
        return record.IsGood() ? record : null;
    }

    public int Count => _fields.Length;

    public string this[int field] => field < Count ? _fields[field] : Fail(field, "is missing", "");

    public int Int(int field, int least = int.MinValue, int most = int.MaxValue) =>
        int.TryParse(this[field], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value) && value >= least && value <= most
            ? value : Fail(field, "is no such number", 0);

    public long Long(int field) =>
        long.TryParse(this[field], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long value) ? value : Fail(field, "is no number", 0L);

    public float Float(int field) =>
        float.TryParse(this[field], CultureInfo.InvariantCulture, out float value) && float.IsFinite(value) ? value : Fail(field, "is no number", 0f);

    public bool Bool(int field) => bool.TryParse(this[field], out bool value) ? value : Fail(field, "is neither True nor False", false);

    public T Enum<T>(int field) where T : struct, Enum => Member<T>(this[field]) ?? Fail(field, $"is no {typeof(T).Name}", default(T));

    /// <summary>The member of an enumeration that a part of a field stands for: records contain names and numbers.</summary>
    internal static T? Member<T>(string text) where T : struct, Enum =>
        System.Enum.TryParse(text, out T value) && System.Enum.IsDefined(value) ? value : null;

    /// <summary>Counts, one byte each; if the text is shorter, the rest stays at 0.</summary>
    public byte[] Bytes(int field, int length)
    {
        byte[] bytes = new byte[length];
        string text = this[field];
        return Convert.TryFromBase64String(text, bytes, out _) ? bytes : Fail(field, "is no list of counts", bytes);
    }

    /// <summary>Flags, one character each; if the text is shorter, the rest stays false.</summary>
    public BitArray Bits(int field, int length)
    {
        BitArray bits = new(length);
        string text = this[field];
        if (text.Length > length)
            return Fail(field, "has too many flags", bits);

        for (int i = 0; i < text.Length; i++)
            bits[i] = text[i] == '1';
        return bits;
    }

    /// <summary>Whether all fields so far were valid. If not, the record is put aside.</summary>
    public bool IsGood()
    {
        if (_mistake != null)
            DamagedRecords.Keep(_key, _text, _mistake);
        return _mistake == null;
    }

    public void Fail(int field, string mistake) => Fail(field, mistake, 0);

    T Fail<T>(int field, string mistake, T value)
    {
        _mistake ??= $"field {field + 1} {mistake}";
        return value;
    }
}
