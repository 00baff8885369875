using System.Globalization;

namespace Clankdown.Rules;

/// <summary>Parses the text of an objective, field by field. It remembers the first mistake.</summary>
sealed class ObjectiveText(string text)
{
    readonly string[] _fields = text.Split(';', StringSplitOptions.TrimEntries);

    public string? Mistake { get; private set; }

    public int Count => _fields.Length;

    public string this[int field] => _fields[field];

    /// <summary>What the player has to do; the first field begins with it.</summary>
    public QuestTarget.ToDo Deed => Member<QuestTarget.ToDo>(Parts(0)[0]);

    /// <summary>A field that holds a list.</summary>
    public string[] Parts(int field) => _fields[field].Split(':');

    public T Member<T>(string word) where T : struct, Enum =>
        Enum.TryParse(word.Trim(), ignoreCase: true, out T member) && Enum.IsDefined(member) ? member : Fail<T>(word, typeof(T).Name);

    public int Whole(int field) =>
        int.TryParse(_fields[field], NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : Fail<int>(_fields[field], "whole number");

    public float Number(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : Fail<float>(word, "number");

    T Fail<T>(string word, string wanted) where T : struct
    {
        Mistake ??= $"\"{word}\" is no {wanted}";
        return default;
    }
}
