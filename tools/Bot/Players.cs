namespace Clankdown.Bot;

/// <summary>The simulated players that measure the balance.</summary>
public static class Players
{
    /// <summary>Players who react to what they see.</summary>
    public static readonly IReadOnlyDictionary<string, (Skill Skill, string About)> People = new Dictionary<string, (Skill, string)>
    {
        ["slow"] = (Skill.Slow, "a first evening, with a key every 0.7 s"),
        ["late"] = (Skill.Late, "a first evening: guards when it has hurt, and then for too long"),
        ["hammers"] = (Skill.Hammers, "the same, but strikes without looking and without a pause"),
        ["beginner"] = (Skill.Beginner, "guards now and then, and forgets some arrows and tags"),
        ["practised"] = (Skill.Practised, "guards what can be seen, and hits back"),
        ["careful"] = (Skill.Careful, "stands behind the guard, and strikes only after a blow on it"),
        ["expert"] = (Skill.Expert, "reacts sooner, and misses hardly anything"),
    };

    /// <summary>Button mashers, by their keys. None of them should win often.</summary>
    public static readonly IReadOnlyDictionary<string, string> Mashers = new Dictionary<string, string>
    {
        ["JJJ1"] = "light blows and a special",
        ["JJJ1@5+"] = "the same twice as fast, and follows the arrows",
        ["KKK1@7"] = "heavy blows and a special",
        ["JJK3Q@8"] = "mixed blows, saves for the great special, and tags",
        ["LKK2Q@8"] = "guards before each combo, and tags",
        ["JKL1234QE?@7"] = "any of these keys",
    };

    /// <summary>A line about each player.</summary>
    public static IEnumerable<string> Help =>
        People.Select(player => $"{player.Key}: {player.Value.About}").Concat(Mashers.Select(player => $"{player.Key}: {player.Value}"));

    /// <summary>A player by name, or a button masher by its keys; see <see cref="Habit.Read"/>.</summary>
    public static Func<int, FightBot> Named(string name)
    {
        if (People.TryGetValue(name, out var person))
            return seed => new FightBot(person.Skill, seed);

        Habit habit = Habit.Read(name);
        return seed => new FightBot(Skill.Practised with { Arrows = 1 }, seed) { Habit = habit };
    }
}
