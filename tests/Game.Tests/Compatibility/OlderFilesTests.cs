/*
 * Checks the text files that OlderFiles writes in an older form from the content tables, and that
 * a mistake in a table stops the writing altogether. The tests change one table through Edit,
 * whose result must be disposed before the shipped content counts again, and then look at what
 * OlderFiles returns or leaves in the folder.
 */
using System.Text.RegularExpressions;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class OlderFilesTests
{
    [Fact]
    public void They_are_only_made_of_tables_without_mistakes()
    {
        using ScratchFolder folder = new();
        using (Edit("fights", @"(?<=Tier1,Ladder_1,Fight1,.*,)\d+(?=\n)", "14O"))
            Assert.Matches("^content/tables/fights.csv:[0-9]+: coins: \"14O\" is not a whole number$", Assert.Single(OlderFiles.Write(folder.Place)));
        Assert.Empty(Directory.EnumerateFileSystemEntries(folder.Place));

        using (Edit("balance", @"(?<=LP1,)[\d.]+", "2.5"))
            Assert.Empty(OlderFiles.Write(folder.Place));
        Assert.Contains("LP1,2.5", File.ReadAllText(Path.Combine(folder.Place, "config/game_calculations.txt")));
    }

    [Fact]
    public void A_ladder_with_another_fight_pays_its_reward_after_that_one()
    {
        using HeadlessHost host = new();
        using App game = new(host);
        int last = Table.Rows("fights").Count(fight => (fight["tier"], fight["ladder"]) == ("Tier2", "Ladder_1"));
        using IDisposable edited = Edit("fights", $@"(Tier2,Ladder_1,Fight){last}(,.*\n)", $"$&${{1}}{last + 1}$2");
        string rewards = OlderFiles.Make().Single(file => file.Path.EndsWith("FightRewardData.txt", StringComparison.Ordinal)).Text;
        Assert.Contains($"Tier2,Ladder_1,Fight{last + 1},LadderReward", rewards);
        Assert.DoesNotContain($"Tier2,Ladder_1,Fight{last},", rewards);
    }

    static IDisposable Edit(string table, string pattern, string to)
    {
        string path = $"tables/{table}.csv", text = ContentFolder.Shipped.Text(path)!;
        // Regex.Replace returns the text unchanged when nothing matches, so a pattern that no
        // longer fits must fail here, not leave a test running on unedited content.
        Assert.Matches(pattern, text);
        return new ContentFolder(ContentFolder.Shipped.Place) { Edits = new Dictionary<string, string> { [path] = Regex.Replace(text, pattern, to) } }.StandIn();
    }
}
