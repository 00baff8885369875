using System.Text.RegularExpressions;
using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>A designer's mistake reads like a compiler's error. Each case spoils one field of the shipped tables.</summary>
public sealed class DesignTableTests
{
    [Theory]
    [InlineData("roster", "razor,", "grade", "bronce", "is none of bronze, silver, gold")]
    [InlineData("roster", "razor,", "power", "30;6", "is not a number")]
    [InlineData("roster", "tyrant,", "id", "razor", "is in line ")]
    [InlineData("roster", "duhh,", "display", "Bump", "is not what players read: ")]
    [InlineData("minds", "Tier1,", "rest_min", "0,5", "is not a number (write 0.5)")]
    [InlineData("minds", "Tier1,", "blows_max", "5", "is above 4")]
    [InlineData("minds", "Tier1,", "rest_min", "9", "is above rest_max")]
    [InlineData("seasons", "halloween,", "season", "haloween", "decorates nothing")]
    [InlineData("support_cards", "XPCard1,", "fraction", "10", "is not between 0 and 1")]
    [InlineData("fights", "Tier1,Ladder_1,Fight1", "robots", "none", "is not in the column id of content/tables/roster.csv")]
    [InlineData("styles", "brawler,LP3", "next", "Win", "must not follow LP3")]
    [InlineData("styles", "brawler,LP1", "ready_frame", "15", "is too late for the combo LP1 LP2 LP3: the victim is free before LP2 lands. Write ")]
    [InlineData("styles", "gunslinger,LP2", "ready_frame", "4", "is before its hit_frame (6)")]
    [InlineData("styles", "brawler,HP3", "hit_dist", "1.5", "is too short: the victim may be")]
    [InlineData("fight_rewards", ".*,GoldPoint,", "value", "plenty", "is not a whole number")]
    [InlineData("pack_lists", "buffs,Buff,SP_OVERKILL", "weight", "50", "and the others of \"buffs\" add up to")]
    [InlineData("prices", "ROBOT_CARD,bubbles", "discount_digi", "150", "is above 100")]
    [InlineData("ladders", "Tier3,Ladder_3", "energy_cost", "22", "is above 10")]
    [InlineData("prices", "ROBOT_CARD,bubbles", "gold", "1", "is less than players get for it when they sell it again")]
    [InlineData("quests", ".*,Hit,LP,", "what", "DIGI_POINTS", "does not go with Hit")]
    [InlineData("quests", ".*,Equip,", "number", "2", "would count a robot again in each new team")]
    [InlineData("quests", ".*,Equip,", "robot", "gold", "may be in the team already")]
    [InlineData("quests", ".*,Hit,LP,", "text", "Tag {0} times.", "is not what players read: ")]
    [InlineData("quests", ".*,Levelup,.*,bronze,", "number", "999", "is above ")]
    [InlineData("quests", ".*,Knock_Down,,[0-9],[0-9],", "number", "4", "is above 3, the most that players can reach")]
    [InlineData("fight_rewards", ".*,GoldPoint,", "number", "900", "is above 750")]
    [InlineData("achievements", "Fighter,", "name", "Boxing", "is unknown (ACHIEVEMENTS.cs lists the names; a new one goes above Max_Achievement)")]
    [InlineData("ladders", "Tier9,", "rules", "TimeLimit", "needs a number")]
    [InlineData("fight_rewards", ".*,Tier1,Ladder_1,", "fight", "Fight9", "of Tier1, Ladder_1 has no row in fights.csv")]
    [InlineData("quests", "Tier1,2,1", "set", "1", "has too many tasks: 3 fit on the page")]
    [InlineData("skills", "PassiveSkill_38,", "lasts", "Random", "is none of None, Permanent, ")]
    [InlineData("clip_events", "brawler,LP1", "parameter", "heart Hat", "does not end with a place, such as ")]
    [InlineData("clip_events", "kawaii,Win", "parameter", "hart Head", "begins with hart, which is no effect in ")]
    [InlineData("clip_events", "all,LP3,", "parameter", "QTESwipe", "is no quick-time event of qte.csv")]
    [InlineData("clip_events", "oyabun,SP1Reaction,touch2", "frame", "touch3", "is not a frame of oyabun_sp1reaction (0 to ")]
    [InlineData("clip_events", "wrecker,HP3,hit.1", "state", "GetIn", "is no move of its own for wrecker: write all")]
    [InlineData("balance", "LP1,", "name", "LP9", "changes nothing: Balance.cs does not read it")]
    [InlineData("challenges", "SPOONFUL,", "robot", "none", "has to be a robot for ROBOT_REQUIRED")]
    [InlineData("bundles", "CUSTOM_PACK_1,EnergyCard", "value", "0", "is not a valid EnergyCard")]
    [InlineData("quests", ".*,Tag,", "what", "LP", "does not go with Tag")]
    [InlineData("skills", "PassiveSkill_3,", "robots", "bubbles:razor:bubbles", "has a name twice")]
    [InlineData("fights", "Tier1,Ladder_1,Fight2", "robots", "nojoke:nojoke", "has a name twice")]
    [InlineData("seasons", "halloween,", "last", "10-21", "is more than half a year after first")]
    public void A_wrong_value_names_its_line_and_what_is_wrong(string table, string row, string field, string wrong, string mistake)
    {
        (int line, string text) = Spoil(table, row, field, wrong);
        using IDisposable edited = Edit((table, text));
        Assert.Contains(TableCheck.Find(),
            m => m.StartsWith($"content/tables/{table}.csv:{line}: {field}: \"{wrong}\" {mistake}", StringComparison.Ordinal));
    }

    /// <summary>A brawler's LP2 lands in frame 5.</summary>
    [Theory]
    [InlineData("11", "LP3 lands. Write 6 or less")]
    [InlineData("12", "No ready_frame helps, as LP2 only lands in frame 5: LP3 has to land in frame 11 or sooner (hit_frame)")]
    public void No_blow_is_advised_to_end_before_it_lands(string hit, string advice)
    {
        using IDisposable edited = Edit(("styles", Spoil("styles", "brawler,LP3", "hit_frame", hit).Text));
        Assert.Contains(TableCheck.Find(), mistake => mistake.EndsWith(advice, StringComparison.Ordinal));
    }

    /// <summary>What is usual is for designers to say.</summary>
    [Theory]
    [InlineData("fights", @"(?<=Tier1,Ladder_1,Fight1,.*,)\d+(?=\n)", "9000")]
    [InlineData("fights", @"(?<=Tier3,Ladder_2,Fight3,[^,]+,)\d+", "1")]
    [InlineData("ladders", @"(?<=Tier1,Ladder_1,\d+,)\d+", "9000")]
    [InlineData("balance", @"(?<=LP1,)[\d.]+", "2.5")]
    public void Any_number_may_stand_where_one_belongs(string table, string from, string to)
    {
        string[] before = [.. TableCheck.Find()];
        using IDisposable edited = Edit((table, from, to));
        Assert.Equal(before, TableCheck.Find());
    }

    [Theory]
    [InlineData("balance", "\nLP1,", "\nLP9,", "the row \"LP1\" is missing")]
    [InlineData("minds", "patience,", "patiense,", "the column \"patience\" is missing")]
    [InlineData("minds", "\nTier1,", "\n", "fields in place of")]
    [InlineData("minds", "\nPractice,", "\n#", "the row \"Practice\" is missing")]
    [InlineData("prices", "\nROBOT_CARD,kawaii,", "\nROBOT_CARD,bubbles,", "\"bubbles\" is in line ")]
    [InlineData("prices", "SUPPORT_CARD,silver_HealthCard,", "SUPPORT_CARD,silver_HealthCart,", "is not a valid SUPPORT_CARD")]
    [InlineData("ladders", "\nTier2,Ladder_1,", "\nTier2,Ladder_7,", "of Tier2 has no reward in fight_rewards.csv")]
    [InlineData("minds", "\nTier2,", "\nTier1,", "\"Tier1\" is in line ")]
    [InlineData("buffs", "\nDIMINISHER,", "\n#", "\"DIMINISHER\" has no row, but a name in eBuffs.cs")]
    public void What_the_game_would_not_read_is_reported(string table, string from, string to, string mistake)
    {
        using IDisposable edited = Edit((table, from, to));
        Assert.Contains(TableCheck.Find(),
            m => m.StartsWith($"content/tables/{table}.csv:", StringComparison.Ordinal) && m.Contains(mistake));
    }

    [Theory]
    [InlineData("roster", "hazmat,", "id", "hazmt")]
    [InlineData("roster", "razor,", "grade", "bronce")]
    [InlineData("styles", "common,GetUpBack", "clip_frames", "3x4")]
    public void One_mistake_does_not_hide_the_others_but_what_follows_from_it(string table, string row, string field, string wrong)
    {
        string packs = new Regex("(?<=RobotCard,)[a-z]+").Replace(TextOf("pack_lists"), "cryobt", count: 1);
        using IDisposable edited = Edit((table, Spoil(table, row, field, wrong).Text), ("pack_lists", packs));
        string[] told = [.. TableCheck.Find()];
        Assert.Contains(told, mistake => mistake.Contains("\"cryobt\" is no RobotCard"));
        Assert.Single(told, mistake => mistake.Contains(wrong));
    }

    /// <summary>The shipped content with a change in a table: all that the pattern matches.</summary>
    static IDisposable Edit((string Table, string From, string To) change)
    {
        string text = TextOf(change.Table);
        Assert.Matches(change.From, text);
        return Edit((change.Table, Regex.Replace(text, change.From, change.To)));
    }

    /// <summary>The shipped content with other texts for some tables.</summary>
    static IDisposable Edit(params (string Table, string Text)[] tables) =>
        new ContentFolder(ContentFolder.Shipped.Place) { Edits = tables.ToDictionary(table => $"tables/{table.Table}.csv", table => table.Text) }.StandIn();

    static string TextOf(string table) => ContentFolder.Shipped.Text($"tables/{table}.csv")!;

    /// <summary>A table with another value in a field of the last line that begins so, and that line's number.</summary>
    static (int Line, string Text) Spoil(string table, string start, string field, string value)
    {
        string text = TextOf(table);
        string[] lines = text.Split('\n');
        int line = Array.FindLastIndex(lines, l => Regex.IsMatch(l, "^" + start)) + 1;
        DataFile file = new(table, text);
        Row row = file.Rows.Single(r => r.Line == line);
        lines[line - 1] = string.Join(',', file.Fields.Select(f => $"\"{(f == field ? value : row[f]).Replace("\"", "\"\"")}\""));
        return (line, string.Join('\n', lines));
    }
}
