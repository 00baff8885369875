/*
 * Checks that each mind listed in the design tables is loaded with the values that the tables give
 * it. Minds makes one test case of each row of "minds", so a new row is tested without a change
 * here. The test compares the figures of pace first, then the odds of the choices in
 * "mind_choices", at both ends of the smart levels.
 */
using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>The files of the minds are read by position, so a line in the wrong place would give every works wrong values.</summary>
public sealed class ShippedMindsTests : EngineTest
{
    static DesignTables Tables { get; } = new(ContentFolder.Shipped);

    /// <summary>
    /// The words of the table for the acts of a waiting, striking or guarding player. The value of
    /// the enum then serves as index into the odds, and a word that is missing here throws.
    /// </summary>
    static readonly Dictionary<string, eMajorChoice> Acts = new()
    {
        ["light combo"] = eMajorChoice.LP,
        ["heavy combo"] = eMajorChoice.HP,
        ["shield"] = eMajorChoice.CounterBlock,
        ["guard"] = eMajorChoice.Block,
        ["wait"] = eMajorChoice.Idle,
    };

    public static TheoryData<string> Minds => [.. Tables["minds"].Select(row => row["mind"])];

    [Theory, MemberData(nameof(Minds))]
    public void Each_mind_thinks_as_the_tables_say(string name)
    {
        NewAISettings mind = NewAISettings.Load(name);
        mind.Parse();

        Row pace = Tables["minds"].Single(row => row["mind"] == name);
        IsRead(pace, "idle_min", mind.IdleSeconds.Min);
        IsRead(pace, "idle_max", mind.IdleSeconds.Max);
        IsRead(pace, "breaks_off", mind.BreaksOff);
        IsRead(pace, "forgives", mind.Forgives);

        // Greed is the share of the special move, so these odds are asked for with a special at
        // hand, unlike those below.
        IsRead(pace, "greed", mind.Odds(Situation.PlayerWaits, 0, hasSpecial: true)[(int)eMajorChoice.SpecialMove]);

        foreach (Row row in Tables["mind_choices"].Where(row => row["mind"] == name))
        {
            // The table writes the situation in words: "player waits" becomes PlayerWaits.
            Situation when = Enum.Parse<Situation>(row["when"].Replace(" ", ""), ignoreCase: true);
            // The index depends on the situation: the value of the enum, the place among four
            // words, or the distance from LP1, which is itself 0.
            int choice = when switch
            {
                Situation.PlayerWaits or Situation.PlayerStrikes or Situation.PlayerGuards => (int)Acts[row["choice"]],
                Situation.MayCoverUp => Array.IndexOf(["shield", "guard", "special", "nothing"], row["choice"]),
                _ => Enum.Parse<eCharacterState>(row["choice"]) - eCharacterState.LP1,
            };
            IsRead(row, "hard", mind.Odds(when, 0, hasSpecial: false)[choice]);
            // Level 0 is the hard end, and the last level below MAX_SMART_LEVEL the easy one.
            IsRead(row, "easy", mind.Odds(when, NewAISettings.MAX_SMART_LEVEL - 1, hasSpecial: false)[choice]);
        }
    }

    /// <summary>
    /// Both sides are compared as text with line and column, so a failure names the cell of the
    /// table.
    /// </summary>
    static void IsRead(Row row, string column, float read) =>
        Assert.Equal($"line {row.Line}, {column}: {row.Number(column)}", $"line {row.Line}, {column}: {read}");
}
