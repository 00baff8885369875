namespace Clankdown.Rules;

/// <summary>The model and clips of a robot in the ring and in the showcase.</summary>
public sealed class NormalRobotConfig : RobotConfig
{
    /// <param name="speeds">The speeds of its clips in a fight.</param>
    public NormalRobotConfig(RobotCardInfo card, eGameAnimationCategoryMode mode, Node? parent = null, StructAnimationSpeed? speeds = null)
        : base(card, speeds)
    {
        if (Content.Make($"robots_ab/{Robot}/fbx/prefab/{Robot}", parent) is not { } model)
            return;

        model.Name = Robot;
        Torso = model;
        Pelvis = model.Children[0];
        ClipPlayer player = model.GetOrAdd<ClipPlayer>();
        player.Pelvis = Pelvis;
        Pelvis.GetOrAdd<ClipPlayer>();
        FindParts(model);
        FindWeapons(model);

        if (mode == eGameAnimationCategoryMode.NORMAL_GAMEPLAY)
            LoadFightClips();
        else if (mode == eGameAnimationCategoryMode.DEALER)
            LoadShowcaseClip();
    }

    void FindParts(Node model)
    {
        Neck = model.Search("Robot Neck");
        (L_Arm, R_Arm) = (model.Search("Robot L Clavicle"), model.Search("Robot R Clavicle"));
        (L_Leg, R_Leg) = (model.Search("Robot L Thigh"), model.Search("Robot R Thigh"));
        m_UpperSpine = model.Search("Robot Spine1");
        (L_Hand, R_Hand) = (model.Search("Robot L Hand"), model.Search("Robot R Hand"));
        (L_Foot, R_Foot) = (model.Search("Robot L Foot"), model.Search("Robot R Foot"));
    }

    /// <summary>Finds the robot's weapons, all hidden at first.</summary>
    void FindWeapons(Node model)
    {
        L_Clavicle_Weapon = L_Arm?.Search("Robot L Clavicle Weapon Dummy");
        R_Clavicle_Weapon = R_Arm?.Search("Robot R Clavicle Weapon Dummy");
        L_Hand_Weapon = model.Search("Robot L Hand Weapon Dummy");
        R_Hand_Weapon = model.Search("Robot R Hand Weapon Dummy");
        UpperSpine_Weapon = model.Search("UpperSpine Weapon Dummy");
        L_Forearm_Weapon = model.Search("Robot L Forearm Weapon Dummy");
        Spine2_Weapon = model.Search("Robot Spine2 Weapon Dummy");
        foreach (Node? weapon in (ReadOnlySpan<Node?>)[L_Clavicle_Weapon, R_Clavicle_Weapon,
            L_Hand_Weapon, R_Hand_Weapon, UpperSpine_Weapon, L_Forearm_Weapon, Spine2_Weapon])
            weapon?.On = false;
    }
}
