using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>A robot's model, in the ring or in the showcase: its parts and clips.</summary>
public class RobotConfig
{
    public RobotCardInfo m_objRobotInfo;

    /// <summary>The model's root, which plays all clips.</summary>
    public Node? Torso;

    public Node? Pelvis;
    public Node? Neck;
    public Node? L_Arm, R_Arm;
    public Node? L_Leg, R_Leg;
    public Node? m_UpperSpine;
    public Node? L_Hand, R_Hand;
    public Node? L_Foot, R_Foot;

    /// <summary>The robot's own moves.</summary>
    public Dictionary<eCharacterState, string> UniqueAnimNames = [];

    /// <summary>How it takes the specials of the rival that it faces.</summary>
    public Dictionary<eCharacterState, string> UniqueReactionNames = [];

    /// <summary>The speeds of the robot's clips; null outside a fight.</summary>
    public StructAnimationSpeed? m_objRobotAnimationSpeedData;

    /// <param name="speeds">The speeds of its clips in a fight.</param>
    public RobotConfig(RobotCardInfo card, eGameAnimationCategoryMode mode, Node? parent = null, StructAnimationSpeed? speeds = null)
    {
        m_objRobotInfo = card;
        m_objRobotAnimationSpeedData = speeds;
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

    /// <summary>The robot's name, with which its paths and clips begin.</summary>
    string Robot => m_objRobotInfo.m_strRobotName;

    /// <summary>Its fighting style, which decides its frame data.</summary>
    internal string Style => RobotCatalogue.Instance.Find(m_objRobotInfo.m_eRobotName)?.Style ?? "";

    /// <summary>Plays the robot's clips.</summary>
    internal ClipPlayer? Player => Torso?.Get<ClipPlayer>();

    /// <summary>How fast a clip plays.</summary>
    /// <param name="key">The name of its state, in small letters.</param>
    public float SpeedOf(string key) => m_objRobotAnimationSpeedData?.m_objRobotSpeedList.GetValueOrDefault(key, 1) ?? 1;

    /// <summary>Names the clips in which this robot takes the rival's specials.</summary>
    public void LoadUniqueReactionInfo(RobotConfig rival)
    {
        for (eCharacterState state = SP1Reaction; state <= SP3Reaction; state++)
            UniqueReactionNames[state] = $"{rival.Robot}_{state.Word()}";
    }

    public void LoadUniqueReactions()
    {
        foreach (string name in UniqueReactionNames.Values)
            Add($"robots_ab/{name[..name.IndexOf('_')]}/animation/uniquereaction/robot@{name}", name, SpeedOf(AnimationInfo.KeyOf(name)));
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

    void LoadFightClips()
    {
        for (eCharacterState state = GetUpBack; state <= GetOut; state++)
            Add("robots/animation/basic/robot@" + state.Word(), state.Word());
        for (eCharacterState state = LP1Reaction; state <= FallChestReaction; state++)
            Add("robots/animation/reaction/robot@" + state.Word(), state.Word(), SpeedOf(state.Word()));

        for (eCharacterState state = Stance; state <= UpperBlockReaction; state++)
            UniqueAnimNames[state] = $"{Robot}_{state.Word()}";
        foreach (string name in UniqueAnimNames.Values)
        {
            bool exists = Add($"robots_ab/{Robot}/animation/unique/robot@{name}", name, SpeedOf(AnimationInfo.KeyOf(name)));
            if (exists && name == UniqueAnimNames[Stance])
                Player!.Opening = name;
        }
    }

    void LoadShowcaseClip()
    {
        string name = Robot + "_showcase", path = "robots/animation/showcase/robot@" + name;
        if (!Add(path, name))
        {
            Log.Debug("null >>" + path);
            return;
        }
        Player![name]!.Loops = false;
        Player.Opening = name;
    }

    /// <summary>Adds a clip to the robot, if it exists.</summary>
    internal bool Add(string path, string name, float speed = 1)
    {
        if (Player is not { } player || AssetBundles.LoadAnimClipFromAssetBunddle(path, name) is not { } clip)
            return false;

        player.Add(clip, speed);
        return true;
    }
}
