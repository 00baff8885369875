using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>The files of the minds are read by position, so a line in the wrong place would give every works wrong values.</summary>
public sealed class ShippedMindsTests : EngineTest
{
    static DesignTables Tables { get; } = new(ContentFolder.Shipped);

    public static TheoryData<string> Minds => [.. Tables["minds"].Select(row => row["mind"])];

    [Theory, MemberData(nameof(Minds))]
    public void Each_mind_thinks_as_the_tables_say(string name)
    {
        NewAISettings mind = NewAISettings.Load(name);
        mind.Parse();

        Row pace = Tables["minds"].Single(row => row["mind"] == name);
        IsRead(pace, "idles_for", mind.IdleSeconds.Min, mind.IdleSeconds.Max);
        IsRead(pace, "breaks_off", mind.BreaksOff);
        IsRead(pace, "forgives", mind.Forgives);

        IsRead(pace, "greed", mind.Odds(Situation.Free, 0, hasSpecial: true)[(int)eMajorChoice.SpecialMove]);

        // the first level is that of a mind that loses, the last that of one that wins
        foreach (Row row in Tables["mind_choices"].Where(row => row["mind"] == name))
        {
            Situation when = Enum.Parse<Situation>(row["when"].Replace(" ", ""), ignoreCase: true);
            IsRead(row, "losing", Odds(when, 0));
            IsRead(row, "winning", Odds(when, NewAISettings.MAX_SMART_LEVEL - 1));
        }

        float[] Odds(Situation when, int level)
        {
            float[] odds = mind.Odds(when, level, hasSpecial: false);
            return when is Situation.Free or Situation.Attacked or Situation.Guarded ? WithoutSpecial(odds) : odds;
        }
    }

    static void IsRead(Row row, string column, params float[] read) =>
        Assert.Equal($"line {row.Line}, {column}: {string.Join(' ', row[column].Split(' ').Select(Numeral.Read))}", $"line {row.Line}, {column}: {string.Join(' ', read)}");

    static float[] WithoutSpecial(float[] choices) => [.. choices.Where((_, choice) => (eMajorChoice)choice is not (eMajorChoice.SpecialMove or eMajorChoice.DashForward))];
}
