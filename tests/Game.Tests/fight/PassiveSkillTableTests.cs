/*
 * Checks the table of passive skills: finding a skill by name, matching skills to robots or teams,
 * the closest synergy, and reading a row with a mistake. The expected values of the first three
 * tests are those of the game's table, so a change there has to be carried over here. The last
 * test brings its own rows through Table and looks at what was kept of them.
 */
using Clankdown.Compatibility;
using static Clankdown.Rules.eRobotCardName;

namespace Clankdown.Tests;

public sealed class PassiveSkillTableTests : GameTest
{
    /// <summary>
    /// Fetched anew at each use, so a test that calls Table first does not hold on to an earlier
    /// instance.
    /// </summary>
    static PassiveSkills Skills => PassiveSkills.Instance;

    [Fact]
    public void A_skill_is_found_by_its_name()
    {
        Assert.Null(ePassiveSkills.PassiveSkill_3.Info);
        Assert.Null(ePassiveSkills.PassiveSkill_7.Info);
        SkillInfo skill = ePassiveSkills.PassiveSkill_2.Info!;
        Assert.Equal((0.3f, PassiveSkills.AttributeTrigger.Player_Health_Percentage, PassiveSkills.Period.Once), (skill.triggerPercentage, skill.trigger, skill.period));
        Assert.Equal(PassiveSkills.AppliedOn.Player_Team, ePassiveSkills.PassiveSkill_5.Info!.appliedOn);
    }

    [Fact]
    public void Skills_match_single_robots_and_whole_teams()
    {
        // Single robots are matched one by one: two ronin give the skill twice and kawaii adds
        // nothing. A team gives its skill once.
        Assert.Equal([ePassiveSkills.PassiveSkill_2, ePassiveSkills.PassiveSkill_2], Skills.GetMatchingSkills(PassiveSkills.AppliedOn.Player, [ronin, ronin, kawaii]));
        Assert.Equal([ePassiveSkills.PassiveSkill_1], Skills.GetMatchingSkills(PassiveSkills.AppliedOn.Player_Team, [hazmat, ghostface, kawaii]));
        Assert.Empty(Skills.GetMatchingSkills(PassiveSkills.AppliedOn.None, [hazmat]));
        Assert.Equal([ePassiveSkills.PassiveSkill_1, ePassiveSkills.PassiveSkill_5], hazmat.Synergies);
    }

    [Theory]
    [InlineData(new[] { kawaii, none, ghostface }, new[] { kawaii, none, ghostface })]
    [InlineData(new[] { ronin, bubbles, hazmat }, new[] { ronin, hazmat })]
    [InlineData(new[] { bubbles }, new eRobotCardName[0])]
    public void The_closest_synergy_is_found(eRobotCardName[] team, eRobotCardName[] robots) =>
        Assert.Equal(robots, Skills.GetMatchingSynergyRobots([.. team]));

    [Fact]
    public void A_row_with_a_mistake_is_left_out()
    {
        ExpectedErrors.Add("content/tables/skills.csv:2: robots: \"kawai\" is unknown (write kawaii)");
        Table("../tables/skills.csv", """
            id,when,below,whom,changes,by,lasts,seconds,robots
            PassiveSkill_1,Always,,Player,Damage,0.1,Permanent,0,ronin:kawai
            PassiveSkill_2,Always,,Player,Damage,0.1,Permanent,0,ronin
            """);
        Assert.Equal(ePassiveSkills.PassiveSkill_2, Assert.Single(Skills.skills).skill);
    }
}
