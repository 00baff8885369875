using System.Collections;
using System.Globalization;

namespace Clankdown.Rules;

/// <summary>
/// Lets a class list the fields of its <see cref="SavedRecord"/> once, for loading and saving: `Gold = saved.Int(Gold)`.
/// Loading returns the saved value, saving the old one.
/// </summary>
public sealed class SavedFields
{
    readonly List<string> _texts = [];
    readonly SavedRecord? _record;          // null while saving
    readonly bool _isTrial;
    int _next;

    SavedFields(SavedRecord? record = null, bool isTrial = false) => (_record, _isTrial) = (record, isTrial);

    /// <summary>False if there is no record or it is damaged: then nothing changes.</summary>
    /// <param name="least">The number of fields in the oldest version. Later fields keep their values if the record lacks them (save migration).</param>
    public static bool Load(string key, int least, Action<SavedFields> fields, string separator = SavedRecord.Separator)
    {
        if (SavedRecord.Open(key, separator, least) is not { } record)
            return false;

        fields(new(record, isTrial: true));
        if (!record.IsGood())
            return false;

        fields(new(record));
        return true;
    }

    /// <summary>The text of the record.</summary>
    public static string Join(Action<SavedFields> fields, string separator = SavedRecord.Separator)
    {
        SavedFields saved = new();
        fields(saved);
        return string.Join(separator, saved._texts);
    }

    public int Int(int value, int least = int.MinValue, int most = int.MaxValue) => Field(value, (record, field) => record.Int(field, least, most));
    public long Long(long value) => Field(value, (record, field) => record.Long(field));
    public float Float(float value) => Field(value, (record, field) => record.Float(field));
    public bool Bool(bool value) => Field(value, (record, field) => record.Bool(field));
    public string Text(string value) => Field(value, (record, field) => record[field]);
    public T Enum<T>(T value) where T : struct, Enum => Field(value, (record, field) => record.Enum<T>(field));

    /// <summary>An enumeration that is saved as its number.</summary>
    public T Number<T>(T value) where T : struct, Enum => Field(value, (record, field) => record.Enum<T>(field), $"{value:D}");

    /// <summary>Counts, one byte each.</summary>
    public byte[] Bytes(byte[] value) => Field(value, (record, field) => record.Bytes(field, value.Length), Convert.ToBase64String(value));

    public BitArray Bits(BitArray value) => Field(value, (record, field) => record.Bits(field, value.Length), string.Concat(value.Cast<bool>().Select(bit => bit ? '1' : '0')));

    /// <summary>A field that only older versions read.</summary>
    public void Unused(object value) => Field(value, (_, _) => value);

    /// <param name="text">What is saved, if the value's own text is not.</param>
    public T Field<T>(T value, Func<SavedRecord, int, T> read, string? text = null)
    {
        int field = _next++;
        if (_record == null)
        {
            _texts.Add(text ?? Convert.ToString(value, CultureInfo.InvariantCulture)!);
            return value;
        }
        if (field >= _record.Count)
            return value;

        T saved = read(_record, field);
        return _isTrial ? value : saved;
    }
}
