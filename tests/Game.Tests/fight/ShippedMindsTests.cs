using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>The files of the minds are read by position, so a line in the wrong place would give every works wrong values.</summary>
public sealed class ShippedMindsTests : EngineTest
{
    const int Levels = NewAISettings.MAX_SMART_LEVEL;

    static DesignTables Tables { get; } = new(ContentFolder.Shipped);

    public static TheoryData<string> Minds => [.. Tables["minds"].Select(row => row["mind"])];

    [Theory, MemberData(nameof(Minds))]
    public void Each_mind_thinks_as_the_tables_say(string name)
    {
        NewAISettings mind = NewAISettings.Load($"AIConfig/{name}.txt");
        mind.Parse();

        Row pace = Tables["minds"].Single(row => row["mind"] == name);
        IsRead(pace, "waits_for", mind.IdleHoldMinMax.Min, mind.IdleHoldMinMax.Max);
        IsRead(pace, "breaks_off", mind.BreaksOff);
        IsRead(pace, "forgives", mind.Forgives);

        const int Situations = 7, Free = 6;
        IsRead(pace, "greed", mind.AggressiveProbabilities[(Situations + Free) * Levels][(int)eMajorChoice.SpecialMove]);
        foreach (var (when, situation) in new[] { ("attacked", 2), ("guarded", 5), ("free", Free) })
            AreRead(when, mind.AggressiveProbabilities.Select(WithoutSpecial), situation);
        AreRead("light combo", mind.AttackChoicesLP_HP_HPFar, 0);
        AreRead("heavy combo", mind.AttackChoicesLP_HP_HPFar, 1);
        AreRead("counter combo", mind.CounterBlockAttackChoices, 0);
        AreRead("free again", mind.InstantAttackChoices, 0);

        // the first level is that of a mind that loses, the last that of one that wins
        void AreRead(string when, IEnumerable<float[]> choices, int place)
        {
            Row row = Tables["mind_choices"].Single(row => row["when"] == when && row["mind"] == name);
            float[][] levels = [.. choices.Skip(place * Levels).Take(Levels)];
            IsRead(row, "losing", levels[0]);
            IsRead(row, "winning", levels[^1]);
        }
    }

    static void IsRead(Row row, string column, params float[] read) =>
        Assert.Equal($"line {row.Line}, {column}: {string.Join(' ', row[column].Split(' ').Select(Numeral.Read))}", $"line {row.Line}, {column}: {string.Join(' ', read)}");

    static float[] WithoutSpecial(float[] choices) => [.. choices.Where((_, choice) => (eMajorChoice)choice is not (eMajorChoice.SpecialMove or eMajorChoice.DashForward))];
}
