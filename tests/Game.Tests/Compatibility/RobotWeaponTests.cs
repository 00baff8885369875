using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class RobotWeaponTests : FightTest
{
    [Fact]
    public void One_robot_wears_its_weapon_on_the_back_and_takes_it_into_its_hands_for_specials()
    {
        RobotConfig robot = new(new RobotCardInfo(eRobotCardName.khan));
        foreach (string place in (string[])["Spine2", "L Hand", "R Hand"])
            new Node($"Robot {place} Weapon Dummy", robot.Torso).On = false;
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
    public void Armour_reflects_the_arena()
    {
        RobotConfig robot = new(new RobotCardInfo(eRobotCardName.bubbles));
        robot.AttachCubMapto3DRobot("dojo", "dojo_Blurred");
        Assert.Equal("dojo_Blurred", robot.m_objMaterialList[0].Pictures["_Cube"]);
    }
}
