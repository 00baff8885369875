namespace Clankdown.Tests;

public sealed class RobotConfigTests : FightTest
{
    [Fact]
    public void Armour_shows_a_shield_and_then_again_what_its_team_wears()
    {
        RobotConfig robot = Make("bubbles");
        string Mode() =>
            string.Join(' ', Assert.Single(robot.m_objMaterialList).Keywords.Where(keyword => keyword.EndsWith("_MODE", StringComparison.Ordinal)));

        robot.EnableShield();
        Assert.Equal("ARMOR_MODE", Mode());
        robot.DisableShield();
        Assert.Equal("", Mode());
        robot.EnableSynergyVFX();
        robot.EnableShield();
        robot.DisableShield();
        Assert.Equal("ELECTRIC_MODE", Mode());
    }

    [Fact]
    public void Every_robot_has_all_its_clips_against_every_other()
    {
        RobotConfig[] all = [.. Enum.GetValues<eRobotCardName>()
            .Where(robot => robot is >= 0 and < eRobotCardName.max).Select(robot => Make(robot.ToString()))];
        foreach (RobotConfig robot in all)
        {
            ClipPlayer player = robot.Torso!.Own<ClipPlayer>();
            Assert.Equal(16 + 18, player.Clips.Count());
            Assert.True(player[player.Opening!]!.Loops);
            robot.AddReactionsTo(all[(int)robot.m_objRobotInfo.m_eRobotName * 7 % all.Length]);
            Assert.Equal(16 + 18 + 3, player.Clips.Count());
        }
    }

    [Theory]
    [InlineData("2.14", "2,14")]
    [InlineData("wrecker", "")]
    [InlineData("jackhammer", "jackhamer")]
    public void Robot_with_a_mistake_in_its_row_fights_as_an_ordinary_one(string from, string to)
    {
        ExpectedErrors.Add("content/tables/roster.csv");
        string table = ContentFolder.Shipped.Text("tables/roster.csv")!, row = table.Split('\n').First(line => line.StartsWith("jackhammer", StringComparison.Ordinal));
        new ContentFolder(ContentFolder.Shipped.Place)
        {
            Flaws = Log.Error,
            Edits = new Dictionary<string, string> { ["tables/roster.csv"] = table.Replace(row, row.Replace(from, to)) },
        }.StandIn();
        Fight("jackhammer", "jackhammer");
        Tap();
        Until(() => LostBy(Rival) > 0);
    }

    static RobotConfig Make(string robot)
    {
        RobotConfig made = new(new RobotCardInfo(Enum.Parse<eRobotCardName>(robot)));
        made.LoadFightClips();
        return made;
    }
}
