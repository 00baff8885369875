using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>A robot's model, in the ring or in the showcase: its parts and clips.</summary>
public class RobotConfig
{
    public RobotCardInfo m_objRobotInfo;

    /// <summary>The model's root, which plays all clips.</summary>
    public Node? Torso;

    public Node? Pelvis;

    public RobotConfig(RobotCardInfo card, Node? parent = null)
    {
        m_objRobotInfo = card;
        if (Content.Make($"models/{Robot}", parent) is not { } model)
            return;

        model.Name = Robot;
        Torso = model;
        Pelvis = model.Children[0];
    }

    public Node? m_UpperSpine => Torso?.Search("Robot Spine1");
    public Node? L_Hand => Torso?.Search("Robot L Hand");
    public Node? R_Hand => Torso?.Search("Robot R Hand");
    public Node? L_Foot => Torso?.Search("Robot L Foot");
    public Node? R_Foot => Torso?.Search("Robot R Foot");

    /// <summary>The robot's name, with which its paths and clips begin.</summary>
    string Robot => m_objRobotInfo.m_strRobotName;

    /// <summary>Its fighting style, which decides its frame data.</summary>
    internal string Style => m_objRobotInfo.Info.Style;

    /// <summary>Plays the robot's clips.</summary>
    ClipPlayer? Player => Torso?.Get<ClipPlayer>();

    /// <summary>The name of a state's clip: "getupback", which all robots have in common, or "hazmat_lp1".</summary>
    internal string ClipOf(eCharacterState state) => state.IsCommon() ? state.Word() : $"{Robot}_{state.Word()}";

    /// <summary>Adds the clips in which this robot takes the rival's specials. They are the rival's: each belongs to one of its specials.</summary>
    public void AddReactionsTo(RobotConfig rival)
    {
        foreach (eCharacterState state in StateGroups.SpecialReactions)
            AddClip(state, rival);
    }

    /// <summary>Adds all clips but those in which it takes a rival's specials.</summary>
    public void LoadFightClips()
    {
        foreach (eCharacterState state in StateGroups.Own)
            AddClip(state, this);
        Player?.Opening = ClipOf(Stance);
    }

    /// <summary>Adds the clip that it plays in the showcase.</summary>
    public void LoadShowcaseClip()
    {
        string name = Robot + "_showcase";
        Add(name)?.Loops = false;
        Player?.Opening = name;
    }

    /// <summary>Adds a clip for the ring, with its events. Robots share clips, so it may have them already.</summary>
    void AddClip(eCharacterState state, RobotConfig owner)
    {
        if (Add(owner.ClipOf(state)) is { Events.Count: 0 } clip)
            clip.Events.AddRange(ClipEventTable.Instance.Of(owner.Robot, owner.Style, state, clip));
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
