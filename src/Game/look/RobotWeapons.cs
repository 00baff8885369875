namespace Clankdown.Game;

/// <summary>Which weapons a robot shows.</summary>
public static class RobotWeapons
{
    extension(NormalRobotConfig robot)
    {
        public void HideAllWeapons()
        {
            foreach (eWeaponBodyPart part in Enum.GetValues<eWeaponBodyPart>())
                robot.HideWeapons(part);
        }

        public void HideWeapons(eWeaponBodyPart part) => Weapon(robot, part)?.On = false;

        public void ShowWeapons(eWeaponBodyPart part) => Weapon(robot, part)?.On = true;

        /// <summary>One robot carries its weapon on its back, and takes it into its hands only for specials.</summary>
        public void ShowHideMoveSpecificWeaponForRobot(eRobotCardName name, MoveType move)
        {
            if (name != eRobotCardName.khan)
                return;

            robot.Spine2_Weapon?.On = move == MoveType.LP_HP_MOVE;
            if (move != MoveType.LP_HP_MOVE)
                return;

            robot.L_Hand_Weapon?.On = false;
            robot.R_Hand_Weapon?.On = false;
        }

        /// <summary>Puts the weapons into the robot's hands for a special.</summary>
        public void TakeWeapons() => robot.ShowHideMoveSpecificWeaponForRobot(robot.m_objRobotInfo.m_eRobotName, MoveType.SPECIAL_MOVE);

        /// <summary>Puts the weapons back after a special.</summary>
        public void PutWeaponsAway()
        {
            robot.HideAllWeapons();
            robot.ShowHideMoveSpecificWeaponForRobot(robot.m_objRobotInfo.m_eRobotName, MoveType.LP_HP_MOVE);
        }
    }

    static Node? Weapon(RobotConfig robot, eWeaponBodyPart part) => part switch
    {
        eWeaponBodyPart.R_Hand => robot.R_Hand_Weapon,
        eWeaponBodyPart.L_Hand => robot.L_Hand_Weapon,
        eWeaponBodyPart.R_Clavicle => robot.R_Clavicle_Weapon,
        eWeaponBodyPart.L_Clavicle => robot.L_Clavicle_Weapon,
        eWeaponBodyPart.UpperSpine => robot.UpperSpine_Weapon,
        eWeaponBodyPart.L_Forearm => robot.L_Forearm_Weapon,
        eWeaponBodyPart.Spine2 => robot.Spine2_Weapon,
        _ => null,
    };
}
