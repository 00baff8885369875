using static Clankdown.Rules.eRobotCardName;

namespace Clankdown.Tests;

public sealed class PassiveSkillTableTests : GameTest
{
    static PassiveSkills Skills => PassiveSkills.Instance;

    [Fact]
    public void A_skill_s_number_is_its_place()
    {
        Assert.Null(Skills.GetSkillInfo(ePassiveSkills.PassiveSkill_3));
        Assert.Null(Skills.GetSkillInfo(ePassiveSkills.PassiveSkill_7));
        SkillInfo skill = Skills.GetSkillInfo(ePassiveSkills.PassiveSkill_2)!;
        Assert.Equal((0.3f, PassiveSkills.AttributeTrigger.Player_Health_Percentage, PassiveSkills.Period.Once), (skill.triggerPercentage, skill.trigger, skill.period));
        Assert.Equal(PassiveSkills.AppliedOn.Player_Team, Skills.GetSkillInfo(ePassiveSkills.PassiveSkill_5)!.appliedOn);
    }

    [Fact]
    public void Skills_match_single_robots_and_whole_teams()
    {
        Assert.Equal([ePassiveSkills.PassiveSkill_2, ePassiveSkills.PassiveSkill_2, ePassiveSkills.PassiveSkill_4],
            Skills.GetMatchingSkills(PassiveSkills.AppliedOn.Player, [ronin, ronin, kawaii]));
        Assert.Equal([ePassiveSkills.PassiveSkill_1], Skills.GetMatchingSkills(PassiveSkills.AppliedOn.Player_Team, [hazmat, ghostface, kawaii]));
        Assert.Empty(Skills.GetMatchingSkills(PassiveSkills.AppliedOn.None, [hazmat]));
        Assert.Equal([ePassiveSkills.PassiveSkill_1, ePassiveSkills.PassiveSkill_5], Skills.GetMatchingTeamSkills(hazmat));
    }

    [Theory]
    [InlineData(new[] { kawaii, none, ghostface }, new[] { kawaii, none, ghostface })]
    [InlineData(new[] { ronin, bubbles, hazmat }, new[] { ronin, hazmat })]
    [InlineData(new[] { bubbles }, new eRobotCardName[0])]
    public void The_closest_synergy_is_found(eRobotCardName[] team, eRobotCardName[] robots) =>
        Assert.Equal(robots, Skills.GetMatchingSynergyRobots([.. team]));

    [Fact]
    public void A_row_that_cannot_be_read_ends_the_table()
    {
        ExpectedErrors.Add("passive_skills/passive_skills.txt:2: attribute: \"coins\" is none of Attribute (write Coins)");
        Table("passive_skills/passive_skills.txt", "x,y\nPassiveSkill_2,Player,Always,coins,0.1,Initial,Permanent,0,all\nx,y");
        Assert.Single(Skills.skills);
    }
}
