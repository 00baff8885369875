using static Clankdown.Engine.Key;

namespace Clankdown.Bot;

/// <summary>The bots that measure the balance.</summary>
public static class Players
{
    /// <summary>From the worst to the best; in each works they have to win in this order.</summary>
    public static readonly IReadOnlyDictionary<string, Skill> Skills = new Dictionary<string, Skill>
    {
        ["beginner"] = Skill.Beginner,
        ["practised"] = Skill.Practised,
        ["master"] = Skill.Master,
    };

    /// <summary>The same, and two first-time players. Few stay like that beyond the first works.</summary>
    public static readonly IReadOnlyDictionary<string, Skill> WithNewcomer = new Dictionary<string, Skill>(Skills) { ["newcomer"] = Skill.Newcomer, ["slow"] = Skill.Slow };

    /// <summary>The best without one of the things that it can do: each has to be worth its trouble somewhere.</summary>
    public static readonly IReadOnlyDictionary<string, Skill> Lacking = new Dictionary<string, Skill>
    {
        ["-guard"] = Skill.Master with { Guards = 0 },
        ["-arrows"] = Skill.Master with { Finishes = 0 },
        ["-tags"] = Skill.Master with { TagsBelow = 0 },
        ["-saving"] = Skill.Master with { Saves = false },
    };

    /// <summary>Practised, but with one way to fight; which one is best depends on the style.</summary>
    public static readonly IReadOnlyDictionary<string, Skill> Ways = new Dictionary<string, Skill>
    {
        ["light"] = Skill.Practised with { Light = 1 },
        ["heavy"] = Skill.Practised with { Light = 0 },
        ["turns"] = Skill.Practised with { Light = 0.5f },
        ["rush"] = Skill.Practised with { Light = 1, Gap = 8, Pause = 0 },
        ["press"] = Skill.Practised with { Light = 1, Gap = 8, Pause = 0, Guards = 0 },
        ["charge"] = Skill.Practised with { Light = 0, Pause = 0, Guards = 0 },
        ["answers"] = Skill.Practised with { Light = 1, Pause = 2, OnlyAnswers = true },
        ["lunges"] = Skill.Practised with { Light = 0, Pause = 2, OnlyAnswers = true },
    };

    /// <summary>One trick for those with slow hands: none may replace the rest of the game.</summary>
    public static readonly IReadOnlyDictionary<string, Skill> Tricks = new Dictionary<string, Skill>
    {
        ["hides"] = Skill.Beginner with { Light = 0, Pause = 2, OnlyAnswers = true },       // behind its guard, from which it answers heavily
        ["hides slowly"] = Skill.Newcomer with { Light = 0, OnlyAnswers = true },
    };

    /// <summary>Button mashers: none of them may get far.</summary>
    public static readonly IReadOnlyDictionary<string, Habit> Habits = new Dictionary<string, Habit>
    {
        ["stands"] = new([T]),      // means nothing here
        ["L"] = new([L]),
        ["J"] = new([J]),
        ["J..."] = new([J], Gap: 36),
        ["J+arrow"] = new([J]) { FollowsArrows = true },
        ["K"] = new([K]),
        ["K..."] = new([K], Gap: 58),
        ["JJKK"] = new([J, J, K, K], Gap: 14),
        ["JJK1"] = new([J, J, K, Digit1]),
        ["JJK1+arrow"] = new([J, J, K, Digit1], Gap: 5) { FollowsArrows = true },
        ["JJKJJK1+arrow"] = new([J, J, K, J, J, K, Digit1], Gap: 5) { FollowsArrows = true },
        ["JJJKJJK1+arrow"] = new([J, J, J, K, J, J, K, Digit1], Gap: 6) { FollowsArrows = true },
        ["JJKJJK2Q+arrow"] = new([J, J, K, J, J, K, Digit2, Q], Gap: 8) { FollowsArrows = true },
        ["JJKQJJK1E+arrow"] = new([J, J, K, Q, J, J, K, Digit1, E], Gap: 6) { FollowsArrows = true },
        ["JJK3Q"] = new([J, J, K, Digit3, Q], Gap: 8),
        ["JJKJ3Q"] = new([J, J, K, J, Digit3, Q], Gap: 7),
        ["LJJKJ3Q"] = new([L, J, J, K, J, Digit3, Q], Gap: 7),
        ["JKLJK3Q!"] = new([J, K, L, J, K, Digit3, Q], Gap: 6),
        ["JJJ1"] = new([J, J, J, Digit1]),
        ["JJJ321"] = new([J, J, J, Digit3, Digit2, Digit1]),
        ["KKK1"] = new([K, K, K, Digit1]),
        ["KKK1!"] = new([K, K, K, Digit1], Gap: 7),
        ["KKKKKK2Q!"] = new([K, K, K, K, K, K, Digit2, Q], Gap: 8),
        ["JJJJJJ2Q+arrow"] = new([J, J, J, J, J, J, Digit2, Q], Gap: 8) { FollowsArrows = true },
        ["1"] = new([Digit1]),
        ["3"] = new([Digit3]),
        ["JL"] = new([J, L, L]),
        ["JL!"] = new([J, L], Gap: 5),
        ["KL"] = new([K, K, L, L]),
        ["LKK2Q"] = new([L, K, K, Digit2, Q], Gap: 8),
        ["LLKKKKKK..."] = new([L, L, K, K, K, K, K, K], Gap: 30),       // these two pause for as long as a breath
        ["JJJ...+arrow"] = new([J, J, J, T, T, T, T, T, T, T, T]) { FollowsArrows = true },
        ["LJJJ"] = new([L, L, L, L, L, L, J, J, J]),
        ["LKKK"] = new([L, L, L, L, L, L, K, K, K]),
        ["any"] = new([J, J, J, K, K, L, Digit1, Digit2, Digit3, Digit4, Q, E, Left, Right, Up, Down], Gap: 7) { IsRandom = true },
    };

    /// <summary>The strings that have won most, each of a kind of its own.</summary>
    static readonly string[] Samples = ["JJJ1", "JJJ1@5+", "KKK1@7", "JJK1@5+", "JJKQJJK1E@6+", "JJK3Q@8", "JJJJKKKK@9", "hides", "hides slowly", "any"];

    /// <summary>All of them by name.</summary>
    public static IReadOnlyDictionary<string, Func<int, IPlayer>> All { get; } =
        WithNewcomer.Concat(Lacking).Concat(Ways).Concat(Tricks).Select(skill => KeyValuePair.Create(skill.Key, (int seed) => (IPlayer)new FightBot(skill.Value, seed)))
        .Concat(People.All.Select(person => KeyValuePair.Create(person.Key, (int seed) => (IPlayer)new Person(person.Value, seed))))
        .Concat(Habits.Select(habit => KeyValuePair.Create(habit.Key, (int seed) => (IPlayer)Blind(habit.Value, seed))))
        .ToDictionary();

    /// <summary>The names of all groups and players, but not of the habits, which describe themselves.</summary>
    public static string Names => string.Join(", ", (string[])["people", "house", "blind", .. All.Keys.Except(Habits.Keys)]);

    /// <summary>The players of a group: "people", "house" or "blind".</summary>
    public static IEnumerable<string> Group(string name) => name switch
    {
        "people" => People.All.Keys,
        "house" => Skills.Keys,
        "blind" => Samples,
        _ => [name],
    };

    /// <summary>One of these players, or one with the habit that the name describes; see <see cref="Habit.Read"/>.</summary>
    public static Func<int, IPlayer> Named(string name)
    {
        if (All.TryGetValue(name, out Func<int, IPlayer>? known))
            return known;

        Habit habit = Habit.Read(name);
        return seed => Blind(habit, seed);
    }

    /// <summary>Eyes that open for the arrows alone miss none.</summary>
    static FightBot Blind(Habit habit, int seed) => new(Skill.Practised with { Finishes = 1 }, seed) { Habit = habit };
}
