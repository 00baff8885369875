using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>A designer's mistake reads like a compiler's error.</summary>
public sealed class DesignTableTests
{
    [Theory]
    [InlineData("roster", "razor,Snips,bronze", "razor,Snips,bronce", "23: grade: \"bronce\" is none of bronze, silver, gold")]
    [InlineData("roster", "Short,AggDef,NORMAL,NIGHT_WATCHMAN,590,30.6", "Short,AggDef,NORMAL,NIGHT_WATCHMAN,590,30;6", "2: base_power: \"30;6\" is not a number")]
    [InlineData("ladders", "Ladder_1,3,1,mrsmashy", "Ladder_1,3,1,none", "2: mini_boss: \"none\" is no robot")]
    [InlineData("styles", "brawler,LP3,25,Stance", "brawler,LP3,25,Win", "23: next: \"Win\" must not follow LP3")]
    [InlineData("styles", "brawler,LP1,16,Stance,1.95,5,2.0,9", "brawler,LP1,16,Stance,1.95,5,2.0,14", "21: ready_frame: \"14\" is too late: LP2 lands after 16 frames, the victim is free after 14")]
    [InlineData("styles", "brawler,HP3,44,Stance,2.65,14,2.7", "brawler,HP3,44,Stance,2.65,14,2.4", "27: hit_dist: \"2.4\" is too short: the victim may be 2.48 away")]
    public void A_wrong_value_names_its_line_and_what_is_wrong(string table, string right, string wrong, string mistake)
    {
        string folder = Directory.CreateDirectory(Path.Combine(new HeadlessHost().Folder, "tables")).FullName;
        foreach (string file in Directory.EnumerateFiles(Path.Combine(ContentFolder.Shipped.Place, "tables")))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
        string changed = Path.Combine(folder, table + ".csv"), text = File.ReadAllText(changed);
        Assert.Contains(right, text);
        File.WriteAllText(changed, text.Replace(right, wrong));

        Assert.Contains($"content/tables/{table}.csv:{mistake}", TableCheck.Find(new DesignTables(Path.GetDirectoryName(folder)!)));
    }
}
