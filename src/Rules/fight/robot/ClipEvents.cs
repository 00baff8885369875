using System.Globalization;

namespace Clankdown.Rules;

/// <summary>
/// The animation events of a robot's clips, and the handlers of those that change the rules: quick-time events and slow motion.
/// A line of their tables is a key, then handler, argument and frame, as often as needed: "hazmat_LP1,PlaySoundByName,hand_attack_1,3,TriggerSmallAttack1,Head,5".
/// </summary>
public sealed class ClipEvents : Component
{
    const string CommonFile = "AnimEvents/CommonAnimEvents.txt";
    const string UniqueFile = "AnimEvents/UniqueAnimEvents_";
    const int FieldsOfEvent = 3;

    /// <summary>The animation events of each clip, indexed by state.</summary>
    public AnimationEventList[] animEvents = [.. Enumerable.Range(0, (int)eCharacterState.Last).Select(_ => new AnimationEventList())];

    /// <summary>The time scale before slow motion; 1 if there was none yet.</summary>
    public float existingTimeScale = 1;

    AnimationController Robot => field ??= Node.Own<AnimationController>();

    /// <summary>
    /// Starts a quick-time event with one swipe in the middle of a combo. Only the player gets the chance, and only if the last blow has landed and the rival still stands.
    /// </summary>
    [ClipEvent]
    public void StartQTE(string moment)
    {
        if (Robot.Fight.QuickTime.IsActive || !Robot.IsPlayers || !Robot.Blow.HasLanded || !Robot.Rival.IsAlive)
            return;

        if (Read(moment) is { } found)
            AskForArrow(found.Key, found.Seconds, found.Speed);
    }

    [ClipEvent]
    public void StartSpecialQTE(string moment)
    {
        if (Read(moment) is { } found)
            Robot.Special.BeginQuickTime(found.Key, found.Seconds, found.Speed);
    }

    [ClipEvent]
    public void StartSlowMotionEffect(float pace)
    {
        existingTimeScale = Clock.Game.Scale;
        Clock.Game.Scale = pace;
    }

    [ClipEvent]
    public void EndSlowMotionEffect() => Clock.Game.Scale = existingTimeScale;

    /// <summary>The right swipe earns one more blow.</summary>
    internal void AskForArrow(string key, float seconds, float speed)
    {
        TagTeamController fight = Robot.Fight;
        fight.QuickTime.Begin(Robot, fight.FirstFight == null ? key : FirstFight.Arrow, seconds, speed,
            onEnd: () => fight.Reporter.Count(fight.QuickTime.IsFull ? Tally.ArrowsFollowed : Tally.ArrowsMissed));
    }

    /// <summary>"first_last_seconds_key": stretches these frames over the seconds.</summary>
    static (string Key, float Seconds, float Speed)? Read(string moment)
    {
        if (moment.Split('_', StringSplitOptions.TrimEntries) is [var first, var last, var time, var key]
            && short.TryParse(first, CultureInfo.InvariantCulture, out short from)
            && short.TryParse(last, CultureInfo.InvariantCulture, out short to)
            && float.TryParse(time, CultureInfo.InvariantCulture, out float seconds) && seconds > 0)
        {
            int frames = to - from + 1;
            return (key, seconds, frames / seconds / FrameData.FramesPerSecond);
        }

        Log.Error($"\"{moment}\" is no quick-time event (write 30_66_2.2_QTESpecialTap)");
        return null;
    }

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
        Dictionary<string, eCharacterState> states = new(StringComparer.OrdinalIgnoreCase);
        foreach ((eCharacterState state, string clip) in Robot.robotConfiguration.UniqueReactionNames)
            states.Add(clip, state);
        Load(rival.m_objRobotInfo.m_strRobotName, states);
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
            if (!row.Int(i + 2, $"frame of {row[i]}", out int frame))
                return;
            if (frame is < short.MinValue or > short.MaxValue)
            {
                row.Fail("frame", $"{frame} is out of range");
                return;
            }

            found.Add(new AnimationEventDetail(row.Raw(i), row.Raw(i + 1), frame));
        }
        events.list.AddRange(found);
    }

    internal void AddToClips()
    {
        for (eCharacterState state = eCharacterState.GetUpBack; state <= eCharacterState.SP3Reaction; state++)
        {
            List<AnimationEventDetail> events = animEvents[(int)state].list;
            if (Robot.animInfoList[(int)state] is { } row && Robot.ClipPlayer[row.animName] is { Events.Count: 0 } clip)        // robots share clips
                clip.Events.AddRange(events.Select(found => new ClipEvent(found.eventName, found.eventTime, found.param)));
        }
    }
}
