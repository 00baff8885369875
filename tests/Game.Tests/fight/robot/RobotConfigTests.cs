namespace Clankdown.Tests;

public sealed class RobotConfigTests : FightTest
{
    [Fact]
    public void Armour_shows_a_shield_and_then_again_what_its_team_wears()
    {
        NormalRobotConfig robot = Make("bubbles");
        robot.Dress("dojo");
        string Mode() =>
            string.Join(' ', Assert.Single(robot.m_objMaterialList).Keywords.Where(keyword => keyword.EndsWith("_MODE", StringComparison.Ordinal)));

        robot.DisableShield();
        Assert.Equal("", Mode());
        robot.EnableShield();
        Assert.Equal("ARMOR_MODE", Mode());
        robot.DisableShield();
        Assert.Equal("NORMAL_MODE", Mode());
        robot.EnableSynergyVFX();
        robot.EnableShield();
        robot.DisableShield();
        Assert.Equal("ELECTRIC_MODE", Mode());
        Assert.Equal("arena_cubemaps/dojo_Blurred", robot.m_objMaterialList[0].Pictures["_Cube"]);
    }

    [Fact]
    public void One_robot_wears_its_weapon_on_the_back_and_takes_it_into_its_hands_for_specials()
    {
        NormalRobotConfig robot = Make("khan");
        bool[] Shown() => [robot.Spine2_Weapon!.On, robot.L_Hand_Weapon!.On, robot.R_Hand_Weapon!.On];

        Assert.Equal([false, false, false], Shown());
        robot.ShowHideMoveSpecificWeaponForRobot(eRobotCardName.khan, MoveType.LP_HP_MOVE);
        Assert.Equal([true, false, false], Shown());
        robot.ShowWeapons(eWeaponBodyPart.R_Hand);
        robot.ShowHideMoveSpecificWeaponForRobot(eRobotCardName.khan, MoveType.SPECIAL_MOVE);
        Assert.Equal([false, false, true], Shown());
        robot.ShowHideMoveSpecificWeaponForRobot(eRobotCardName.bubbles, MoveType.LP_HP_MOVE);
        Assert.Equal([false, false, true], Shown());
    }

    [Fact]
    public void Every_robot_has_all_its_clips_against_every_other()
    {
        NormalRobotConfig[] all = [.. Enum.GetValues<eRobotCardName>()
            .Where(robot => robot is >= 0 and < eRobotCardName.max).Select(robot => Make(robot.ToString()))];
        foreach (NormalRobotConfig robot in all)
        {
            ClipPlayer player = robot.Torso!.Own<ClipPlayer>();
            Assert.Equal(16 + 18, player.Clips.Count());
            Assert.True(player[player.Opening!]!.Loops);
            robot.LoadUniqueReactionInfo(all[(int)robot.m_objRobotInfo.m_eRobotName * 7 % all.Length]);
            robot.LoadUniqueReactions();
            Assert.Equal(16 + 18 + 3, player.Clips.Count());
        }
    }

    static NormalRobotConfig Make(string robot) =>
        new(new RobotCardInfo(robot, loadDataFromFile: true), eGameAnimationCategoryMode.NORMAL_GAMEPLAY);
}
