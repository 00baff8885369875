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

    public RobotConfig(RobotCardInfo card, Node? parent = null)
    {
        m_objRobotInfo = card;
        if (Content.Make($"models/{Robot}", parent) is not { } model)
            return;

        model.Name = Robot;
        Torso = model;
        Pelvis = model.Children[0];
        ClipPlayer player = model.GetOrAdd<ClipPlayer>();
        player.Pelvis = Pelvis;
        FindParts(model);
    }

    /// <summary>The robot's name, with which its paths and clips begin.</summary>
    string Robot => m_objRobotInfo.m_strRobotName;

    /// <summary>Its fighting style, which decides its frame data.</summary>
    internal string Style => RobotCatalogue.Instance[m_objRobotInfo.m_eRobotName].Style;

    /// <summary>Plays the robot's clips.</summary>
    internal ClipPlayer? Player => Torso?.Get<ClipPlayer>();

    /// <summary>The name of a state's clip: "getupback", which all robots have in common, or "hazmat_lp1".</summary>
    internal string ClipOf(eCharacterState state) => state.IsCommon() ? state.Word() : $"{Robot}_{state.Word()}";

    /// <summary>Adds the clips in which this robot takes the rival's specials. They are the rival's: each belongs to one of its specials.</summary>
    public void AddReactionsTo(RobotConfig rival)
    {
        for (eCharacterState state = SP1Reaction; state <= SP3Reaction; state++)
            AddClip(state, rival);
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

    /// <summary>Adds all clips but those in which it takes a rival's specials.</summary>
    public void LoadFightClips()
    {
        for (eCharacterState state = GetUpBack; state <= UpperBlockReaction; state++)
        {
            Clip? clip = AddClip(state, this);
            if (clip != null && !state.IsSpecial() && state != Win)
                HoldBones(Torso!, "", clip);
        }
        Player?.Opening = ClipOf(Stance);
    }

    /// <summary>Lets a clip move the robot only by its pelvis. The scenes of specials and victories move it freely.</summary>
    static void HoldBones(Node node, string path, Clip clip)
    {
        foreach (Node child in node.Children)
            if (child.Name.Contains("Robot", StringComparison.Ordinal))
                HoldBones(child, path.Length == 0 ? child.Name : $"{path}/{child.Name}", clip);

        if (path != "Robot")
            clip.KeepPosition(path);
    }

    /// <summary>Adds the clip that it plays in the showcase.</summary>
    public void LoadShowcaseClip()
    {
        string name = Robot + "_showcase";
        Add(name)?.Loops = false;
        Player?.Opening = name;
    }

    /// <summary>Adds a clip for the ring, with its events. Robots share clips, so it may have them already.</summary>
    Clip? AddClip(eCharacterState state, RobotConfig owner)
    {
        Clip? clip = Add(owner.ClipOf(state));
        if (clip is { Events.Count: 0 })
            clip.Events.AddRange(ClipEventTable.Instance.Of(owner.Robot, owner.Style, state, clip));
        return clip;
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
