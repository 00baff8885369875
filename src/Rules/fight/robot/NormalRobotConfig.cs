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
}
