namespace Clankdown.Game;

/// <summary>A robot as it stands in the ring and in the showcase.</summary>
public sealed class NormalRobotConfig : RobotConfig
{
    const string SpecialTrail = "weapon_special_trail";

    public NormalRobotConfig(RobotCardInfo card, string cubeMap, eGameAnimationCategoryMode mode, ePlayerType side, Node? parent = null) : base(card, side)
    {
        if (Content.Make($"robots_ab/{Robot}/fbx/prefab/{Robot}", parent) is not { } model)
            return;

        model.Name = Robot;
        robotTransform = Torso = model;
        Pelvis = model.Children[0];
        ClipPlayer player = model.Get<ClipPlayer>() ?? model.Add<ClipPlayer>();
        player.Pelvis = Pelvis;
        _ = Pelvis.Get<ClipPlayer>() ?? Pelvis.Add<ClipPlayer>();
        FindParts(model);
        FindWeapons(model);
        GetMaterialPointersForArmorMode();

        if (mode == eGameAnimationCategoryMode.NORMAL_GAMEPLAY)
            LoadFightClips();
        else if (mode == eGameAnimationCategoryMode.DEALER)
            LoadShowcaseClip();
        LoadCubeMaps(cubeMap);
    }

    public void HideAllWeapons()
    {
        for (eWeaponBodyPart part = eWeaponBodyPart.R_Hand; part <= eWeaponBodyPart.Spine2; part++)
            HideWeapons(part);
    }

    public void HideWeapons(eWeaponBodyPart part) => Switch(Weapon(part), false);

    public void ShowWeapons(eWeaponBodyPart part) => Switch(Weapon(part), true);

    /// <summary>One robot carries its weapon on the back, and in the hands for specials only.</summary>
    public void ShowHideMoveSpecificWeaponForRobot(eRobotCardName robot, MoveType move)
    {
        if (robot != eRobotCardName.khan)
            return;

        Switch(Spine2_Weapon, move == MoveType.LP_HP_MOVE);
        if (move == MoveType.LP_HP_MOVE)
        {
            Switch(L_Hand_Weapon, false);
            Switch(R_Hand_Weapon, false);
        }
    }

    void FindParts(Node model)
    {
        Neck = model.Search("Robot Neck");
        (L_Arm, R_Arm) = (model.Search("Robot L Clavicle"), model.Search("Robot R Clavicle"));
        (L_Leg, R_Leg) = (model.Search("Robot L Thigh"), model.Search("Robot R Thigh"));
        m_UpperSpine = model.Search("Robot Spine1");
        (L_Hand, R_Hand) = (model.Search("Robot L Hand"), model.Search("Robot R Hand"));
        (L_Foot, R_Foot) = (model.Search("Robot L Foot"), model.Search("Robot R Foot"));
        Player_effect_light = Lamp(model, "effect_light_player");
        Opponent_effect_light = Lamp(model, "effect_light_opponent");
    }

    void FindWeapons(Node model)
    {
        m_objWeaponMaterialList.AddRange(Materials.Where(material => material.Name.Contains(Robot + "_weapon_mat", StringComparison.Ordinal)));
        L_Clavicle_Weapon = L_Arm?.Search("Robot L Clavicle Weapon Dummy");
        R_Clavicle_Weapon = R_Arm?.Search("Robot R Clavicle Weapon Dummy");
        L_Hand_Weapon = model.Search("Robot L Hand Weapon Dummy");
        R_Hand_Weapon = model.Search("Robot R Hand Weapon Dummy");
        UpperSpine_Weapon = model.Search("UpperSpine Weapon Dummy");
        L_Forearm_Weapon = model.Search("Robot L Forearm Weapon Dummy");
        Spine2_Weapon = model.Search("Robot Spine2 Weapon Dummy");

        if (model.All<Trail>(off: true).ToList() is { Count: > 0 } trails)
            SpecialMove_Weapon_trail = [.. trails.Select(trail => trail.Node).Where(node => node.Name == SpecialTrail)];
        SpecialMove_Weapon_trail?.ForEach(trail => trail.On = false);
        HideAllWeapons();
    }

    Node? Weapon(eWeaponBodyPart part) => part switch
    {
        eWeaponBodyPart.R_Hand => R_Hand_Weapon,
        eWeaponBodyPart.L_Hand => L_Hand_Weapon,
        eWeaponBodyPart.R_Clavicle => R_Clavicle_Weapon,
        eWeaponBodyPart.L_Clavicle => L_Clavicle_Weapon,
        eWeaponBodyPart.UpperSpine => UpperSpine_Weapon,
        eWeaponBodyPart.L_Forearm => L_Forearm_Weapon,
        eWeaponBodyPart.Spine2 => Spine2_Weapon,
        _ => null,
    };

    static Light? Lamp(Node model, string name)
    {
        Light? lamp = model.Search(name)?.Get<Light>();
        if (lamp != null)
            lamp.Enabled = false;
        return lamp;
    }

    static void Switch(Node? weapon, bool on)
    {
        if (weapon != null)
            weapon.On = on;
    }
}
