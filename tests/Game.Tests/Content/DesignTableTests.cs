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
    [InlineData("fight_rewards", "Fight2,FightReward,EnergyCard,1", "Fight2,FightReward,EnergyCard,one", "7: value_1: \"one\" is no EnergyCard")]
    [InlineData("packs", "GACHA_PACK_1,RARE,8,5,1,ROBOT_CARD,1,myrmillo,1,9", "GACHA_PACK_1,RARE,8,5,1,ROBOT_CARD,1,myrmillo,1,8", "2: weight: \"8\" is part of 99 in place of 100")]
    [InlineData("prices", "Suds,1,DIGI_POINTS,55,3000,240", "Suds,1,DIGI_POINTS,55,3000,600", "2: sell: \"600\" brings back more than 5 digi points for each gold point")]
    [InlineData("quests", "0,1,3,1,Hit;LP;>=;25;=;0;;;Any", "0,1,3,1,Hit;LP;>=;25;=;0;;;Perhaps", "4: objective: \"Hit;LP;>=;25;=;0;;;Perhaps\" does not end with Any, Win or Lose")]
    [InlineData("clip_events", "brawler,LP1,hit-1,TriggerSmallAttack1,Head", "brawler,LP1,hit-1,TriggerSmallAttack1,Hat", "60: parameter: \"Hat\" is no part of the body")]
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
