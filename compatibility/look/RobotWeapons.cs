namespace Clankdown.Compatibility;

/// <summary>Weapons that a script hangs on a robot, on nodes with these names. Those of the game's own robots belong to their bodies, and their clips draw them.</summary>
public static class RobotWeapons
{
    extension(RobotConfig robot)
    {
        public Node? R_Hand_Weapon => robot.Weapon("Robot R Hand");
        public Node? L_Hand_Weapon => robot.Weapon("Robot L Hand");
        public Node? R_Clavicle_Weapon => robot.Weapon("Robot R Clavicle");
        public Node? L_Clavicle_Weapon => robot.Weapon("Robot L Clavicle");
        public Node? UpperSpine_Weapon => robot.Weapon("UpperSpine");
        public Node? L_Forearm_Weapon => robot.Weapon("Robot L Forearm");
        public Node? Spine2_Weapon => robot.Weapon("Robot Spine2");

        /// <summary>Trails that its weapons leave in specials.</summary>
        public List<Node> SpecialMove_Weapon_trail =>
            [.. robot.Torso?.All<Trail>(off: true).Select(trail => trail.Node).Where(node => node.Name == "weapon_special_trail") ?? []];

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

        Node? Weapon(string place) => robot.Torso?.Search(place + " Weapon Dummy");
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

/// <summary>Where a weapon is worn.</summary>
public enum eWeaponBodyPart { R_Hand, L_Hand, R_Clavicle, L_Clavicle, UpperSpine, L_Forearm, Spine2 }

/// <summary>What kind of move shows or hides a weapon.</summary>
public enum MoveType { LP_HP_MOVE, SPECIAL_MOVE }

/// <summary>A ribbon that its node leaves behind while this is enabled.</summary>
public sealed class Trail : Component;
