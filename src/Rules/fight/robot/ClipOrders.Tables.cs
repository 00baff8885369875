namespace Clankdown.Rules;

/// <content>
/// Reads the animation events from tables. A line is a key, then handler, argument and frame, as often as needed:
/// "hazmat_LP1,PlaySoundByName,hand_attack_1,3,TriggerSmallAttack1,Head,5".
/// </content>
public sealed partial class ClipOrders
{
    const string CommonFile = "AnimEvents/CommonAnimEvents.txt";
    const string UniqueFile = "AnimEvents/UniqueAnimEvents_";
    const int FieldsOfEvent = 3;

    /// <summary>The animation events of each clip, indexed by state.</summary>
    public AnimationEventList[] animEvents = [.. Enumerable.Range(0, (int)eCharacterState.Last).Select(_ => new AnimationEventList())];

    /// <summary>The common table is identified by the order of its lines; the text in front of them is for the reader.</summary>
    public void AnimationEventLoader()
    {
        int state = 0;
        foreach (TableRow row in GameTable.Open(CommonFile).Rows())
            if (state < animEvents.Length)
                Add(row, animEvents[state++]);
            else
                row.Fail("this line", "is one more than there are states");
        UniqueAnimationEventLoader();
    }

    /// <summary>The robot's own moves.</summary>
    public void UniqueAnimationEventLoader()
    {
        RobotConfig own = Robot.robotConfiguration;
        string robot = own.m_objRobotInfo.m_strRobotName;
        Load(robot, own.UniqueAnimNames.Keys.ToDictionary(state => $"{robot}_{state}"));
    }

    /// <summary>Adds all animation events to the robot's clips. Those of its reactions to specials are in the rival's table.</summary>
    public void PrepareFor(RobotConfig rival)
    {
        Load(rival.m_objRobotInfo.m_strRobotName, Robot.robotConfiguration.UniqueReactionNames.ToDictionary(known => known.Value, known => known.Key, StringComparer.OrdinalIgnoreCase));
        AddToClips();
    }

    void Load(string robot, Dictionary<string, eCharacterState> keys)
    {
        foreach (eCharacterState state in keys.Values)
            animEvents[(int)state] = new AnimationEventList();
        foreach (TableRow row in GameTable.Open($"{UniqueFile}{robot}.txt").Rows())
            if (keys.TryGetValue(row[0], out eCharacterState state))
                Add(row, animEvents[(int)state]);
    }

    /// <summary>Ignores a line with a mistake.</summary>
    static void Add(TableRow row, AnimationEventList events)
    {
        List<AnimationEventDetail> found = [];
        for (int i = 1; i < row.Count; i += FieldsOfEvent)
        {
            if (!row.Int(i + 2, $"frame of {row[i]}", out int frame) || frame != (short)frame && !row.Fail("frame", $"{frame} is out of range"))
                return;

            found.Add(new AnimationEventDetail(row.Raw(i), row.Raw(i + 1), frame));
        }
        events.list.AddRange(found);
    }

    internal void AddToClips()
    {
        for (eCharacterState state = eCharacterState.GetUpBack; state <= eCharacterState.SP3Reaction; state++)
        {
            List<AnimationEventDetail> events = animEvents[(int)state].list;
            if (Robot.animInfoList[(int)state] is { } row && Robot.Player[row.animName] is { Events.Count: 0 } clip)        // robots share clips
                clip.Events.AddRange(events.Select(found => new ClipEvent(found.eventName, found.eventTime, found.param)));
        }
    }
}
