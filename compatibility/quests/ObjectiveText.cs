using static Clankdown.Compatibility.OlderTerms;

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
    public static OlderTerms Read(string text)
    {
        ObjectiveText objective = new(text);
        OlderTerms terms = objective._fields.Length switch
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

    OlderTerms OfMenu()
    {
        string[] what = Parts(0);
        Deeds deed = Member<Deeds>(what[0]);
        return new()
        {
            ToDo = deed,
            Deed = Today<QuestTarget.ToDo>(deed),
            Special = what.Length > 1 ? Member<eSpecialPowerType>($"SP_{what[1].Trim()}") : null,
            Subject = Words(1),
            Times = Whole(2),
        };
    }

    OlderTerms OfRing()
    {
        string[] what = Parts(0), blows = Parts(1);
        Deeds deed = Member<Deeds>(what[0]);
        bool isReplay = deed == Deeds.Replay, hasMore = what.Length > 1, hasKinds = blows.Length > 1;
        Attacks attacks = hasKinds ? Attacks.MultipleActions : Member<Attacks>(blows[0]);
        return new()
        {
            ToDo = deed,
            Deed = Today<QuestTarget.ToDo>(deed),
            Ladder = hasMore && isReplay ? Member<eLadders>(what[1]) : null,
            Share = hasMore && !isReplay ? Number(what[1]) : 1,
            OlderBlows = attacks,
            Blows = Today<QuestTarget.Actions>(attacks),
            Kinds = hasKinds ? [.. blows.Select(Member<eCharacterState>)] : [],
            OlderTimes = new(Sign(2), Whole(3)),
            Times = Whole(3),
            OlderFights = new(Sign(4), Whole(5)),
            Fights = Whole(5),
            Subject = Words(6),
            Rivals = Words(7),
            Result = Member<Results>(_fields[8]),
        };
    }

    /// <summary>A field that holds a list.</summary>
    string[] Parts(int field) => _fields[field].Split(':');

    string[] Words(int field) => _fields[field].Split(':', StringSplitOptions.RemoveEmptyEntries);

    Signs Sign(int field) => _fields[field] switch
    {
        "=" => Signs.EqualsTo,
        ">" => Signs.GreaterThan,
        ">=" => Signs.GreaterThanEqualsTo,
        "<" => Signs.LessThan,
        "<=" => Signs.LessThanEqualsTo,
        _ => Signs.None,
    };

    /// <summary>The word of quests.csv for it; the first one, which asks for nothing, if there is none.</summary>
    static T Today<T>(Enum word) where T : struct, Enum => Strings.FindMember<T>($"{word}") ?? default;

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
