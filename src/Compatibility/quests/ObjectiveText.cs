using System.Globalization;

namespace Clankdown.Compatibility;

/// <summary>
/// What a task asks for, as a text. In the ring it has nine fields: deed; blows; how often (sign; number); in how many fights (sign; number);
/// conditions for the player's robots; conditions for the rivals; result of the fight. "Hit;LP;>=;25;=;0;;;Any" are 25 light blows in any fights.
/// In the menu it has three: what to do; with what; how often, or up to which level. "Buy;silver;1" is one silver robot.
/// </summary>
public sealed class ObjectiveText(string text)
{
    const int MenuFields = 3, RingFields = 9;

    readonly string[] _fields = text.Split(';', StringSplitOptions.TrimEntries);

    /// <summary>The first one.</summary>
    string? _mistake;

    /// <summary>A text with a mistake is reported, and nothing counts for its task.</summary>
    public static QuestTerms Read(string text)
    {
        ObjectiveText objective = new(text);
        QuestTerms terms = objective._fields.Length switch
        {
            < MenuFields => new(),
            < RingFields => objective.OfMenu(),
            _ => objective.OfRing(),
        };
        if (objective._mistake == null)
            return terms;

        Log.Error($"\"{text}\" cannot be met: {objective._mistake}");
        return new();
    }

    QuestTerms OfMenu()
    {
        string[] what = Parts(0);
        return new()
        {
            Deed = Member<QuestTarget.ToDo>(what[0]),
            Special = what.Length > 1 ? Member<eSpecialPowerType>($"SP_{what[1].Trim()}") : null,
            Subject = Words(1),
            Times = Goal.AtLeast(Whole(2)),
        };
    }

    QuestTerms OfRing()
    {
        string[] what = Parts(0), blows = Parts(1);
        QuestTarget.ToDo deed = Member<QuestTarget.ToDo>(what[0]);
        bool isReplay = deed == QuestTarget.ToDo.Replay, hasMore = what.Length > 1, hasKinds = blows.Length > 1;
        return new()
        {
            Deed = deed,
            Ladder = hasMore && isReplay ? Member<eLadders>(what[1]) : null,
            Share = hasMore && !isReplay ? Number(what[1]) : 1,
            Blows = hasKinds ? QuestTarget.Actions.MultipleActions : Member<QuestTarget.Actions>(blows[0]),
            Kinds = hasKinds ? [.. blows.Select(Member<eCharacterState>)] : [],
            Times = new(Sign(2), Whole(3)),
            Fights = new(Sign(4), Whole(5)),
            Subject = Words(6),
            Rivals = Words(7),
            Result = Member<QuestTarget.Result>(_fields[8]),
        };
    }

    /// <summary>A field that holds a list.</summary>
    string[] Parts(int field) => _fields[field].Split(':');

    string[] Words(int field) => _fields[field].Split(':', StringSplitOptions.RemoveEmptyEntries);

    QuestTarget.Signs Sign(int field) => _fields[field] switch
    {
        "=" => QuestTarget.Signs.EqualsTo,
        ">" => QuestTarget.Signs.GreaterThan,
        ">=" => QuestTarget.Signs.GreaterThanEqualsTo,
        "<" => QuestTarget.Signs.LessThan,
        "<=" => QuestTarget.Signs.LessThanEqualsTo,
        _ => QuestTarget.Signs.None,
    };

    T Member<T>(string word) where T : struct, Enum =>
        Enum.TryParse(word.Trim(), ignoreCase: true, out T member) && Enum.IsDefined(member) ? member : Fail<T>(word, typeof(T).Name);

    int Whole(int field) =>
        int.TryParse(_fields[field], NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : Fail<int>(_fields[field], "whole number");

    float Number(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : Fail<float>(word, "number");

    T Fail<T>(string word, string wanted) where T : struct
    {
        _mistake ??= $"\"{word}\" is no {wanted}";
        return default;
    }
}
