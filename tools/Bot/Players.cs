namespace Clankdown.Bot;

/// <summary>The simulated players that measure the balance.</summary>
public static class Players
{
    /// <summary>Players who react to what they see.</summary>
    public static readonly IReadOnlyDictionary<string, (Skill Skill, string About)> People = new Dictionary<string, (Skill, string)>
    {
        ["slow"] = (Skill.Slow, "a new player who presses a key every 0.7 s"),
        ["late"] = (Skill.Late, "a new player who only guards after a hit, and then for too long"),
        ["hammers"] = (Skill.Hammers, "a new player who strikes without a pause, whatever the rival does"),
        ["beginner"] = (Skill.Beginner, "sometimes guards, and misses some arrows and tags"),
        ["practised"] = (Skill.Practised, "guards most blows that can be seen coming, and hits back"),
        ["careful"] = (Skill.Careful, "always guards, and only strikes after a blow on the guard"),
        ["expert"] = (Skill.Expert, "reacts faster, and misses hardly anything"),
    };

    /// <summary>Button mashers, by their keys. None of them should win often.</summary>
    public static readonly IReadOnlyDictionary<string, string> Mashers = new Dictionary<string, string>
    {
        ["JJJ1"] = "light blows and a special",
        ["JJJ1@5+"] = "the same twice as fast, with quick-time events",
        ["KKK1@7"] = "heavy blows and a special",
        ["JJK3Q@8"] = "mixed blows, the third special, and tags",
        ["LKK2Q@8"] = "a guard before each combo, the second special, and tags",
        ["JKL1234QE?@7"] = "these keys in random order",
    };

    /// <summary>A line about each player.</summary>
    public static IEnumerable<string> Help =>
        People.Select(player => $"{player.Key}: {player.Value.About}").Concat(Mashers.Select(player => $"{player.Key}: {player.Value}"));

    /// <summary>The players that a command names, or else a beginner and a practised one.</summary>
    public static Dictionary<string, Func<int, FightBot>> Read(string[]? names) => (names ?? ["beginner", "practised"]).Distinct().ToDictionary(name => name, Named);

    /// <summary>A player by name, or a button masher by its keys; see <see cref="ButtonMasher.Read"/>.</summary>
    public static Func<int, FightBot> Named(string name)
    {
        if (People.TryGetValue(name, out var person))
            return seed => new FightBot(person.Skill, seed);

        ButtonMasher masher = ButtonMasher.Read(name);
        return seed => new FightBot(Skill.Practised with { Arrows = 1 }, seed) { Masher = masher };
    }
}
