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

    /// <summary>The clips of the robot's own moves: "hazmat_lp1".</summary>
    public Dictionary<eCharacterState, string> UniqueAnimNames = [];

    /// <summary>The clips in which it takes the specials of the rival that it faces. They are named after the rival.</summary>
    public Dictionary<eCharacterState, string> UniqueReactionNames = [];

    public RobotConfig(RobotCardInfo card, eGameAnimationCategoryMode mode, Node? parent = null)
    {
        m_objRobotInfo = card;
        if (Content.Make($"models/{Robot}", parent) is not { } model)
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
    internal string Style => RobotCatalogue.Instance[m_objRobotInfo.m_eRobotName].Style;

    /// <summary>Plays the robot's clips.</summary>
    internal ClipPlayer? Player => Torso?.Get<ClipPlayer>();

    /// <summary>Names the clips in which this robot takes the rival's specials.</summary>
    public void LoadUniqueReactionInfo(RobotConfig rival)
    {
        for (eCharacterState state = SP1Reaction; state <= SP3Reaction; state++)
            UniqueReactionNames[state] = rival.ClipOf(state);
    }

    public void LoadUniqueReactions()
    {
        foreach (string clip in UniqueReactionNames.Values)
            Add(clip);
    }

    /// <summary>The robot's own clip for a state.</summary>
    string ClipOf(eCharacterState state) => $"{Robot}_{state.Word()}";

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
        for (eCharacterState state = GetUpBack; state <= FallChestReaction; state++)
            Add(state.Word());          // all robots make these moves alike
        for (eCharacterState state = Stance; state <= UpperBlockReaction; state++)
            Add(UniqueAnimNames[state] = ClipOf(state));
        Player?.Opening = UniqueAnimNames[Stance];
    }

    void LoadShowcaseClip()
    {
        string name = Robot + "_showcase";
        Add(name)?.Loops = false;
        Player?.Opening = name;
    }

    /// <summary>Adds a clip to the robot, if it exists.</summary>
    Clip? Add(string name)
    {
        Clip? clip = Content.Load<Clip>("clips/" + name);
        if (clip != null)
            Player?.Add(clip);
        return clip;
    }
}

/// <summary>What a robot model is loaded for.</summary>
public enum eGameAnimationCategoryMode
{
    NONE,
    NORMAL_GAMEPLAY,
    TIER_VICTORY_SCENE,
    GARAGE,
    DEALER,
}
