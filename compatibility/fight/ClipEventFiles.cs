using Clankdown.Art;
using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Compatibility;

/// <summary>
/// The older files of clip events: one for what all robots do alike, one for each robot. The game reads clip_events.csv in their place, and ships these files for others.
/// A line is a key, then handler, argument and frame, as often as needed: "hazmat_LP1,PlaySoundByName,hand_attack_1,3,TriggerSmallAttack1,Head,5".
/// </summary>
public static class ClipEventFiles
{
    const string CommonFile = "AnimEvents/CommonAnimEvents.txt";
    const string UniqueFile = "AnimEvents/UniqueAnimEvents_";
    const int FieldsOfEvent = 3;

    extension(ClipEvents it)
    {
        /// <summary>The events in the files for this robot and its rival, by state. Read when they are first asked for.</summary>
        public AnimationEventList[] animEvents
        {
            get
            {
                if (Attached.Get<AnimationEventList[]?>(it) is { } known)
                    return known;

                AnimationEventList[] events = it.animEvents = [.. Enumerable.Range(0, (int)eCharacterState.Last).Select(_ => new AnimationEventList())];
                it.AnimationEventLoader();
                it.UniqueReactionAnimationEventLoader();
                return events;
            }
            set => Attached.Set(it, value);
        }

        /// <summary>The common file is identified by the order of its lines; the text in front of them is for the reader.</summary>
        public void AnimationEventLoader()
        {
            int state = 0;
            foreach (TableRow row in GameTable.Open(CommonFile).Rows())
                if (state < it.animEvents.Length)
                    Add(row, it.animEvents[state++] = new AnimationEventList());
                else
                    row.Fail("this line", "is one more than there are states");
            it.UniqueAnimationEventLoader();
        }

        /// <summary>The robot's own moves.</summary>
        public void UniqueAnimationEventLoader()
        {
            RobotConfig own = it.Node.Own<AnimationController>().robotConfiguration;
            string robot = own.m_objRobotInfo.m_strRobotName;
            it.Load(robot, own.UniqueAnimNames.Keys.ToDictionary(state => $"{robot}_{state}"));
        }

        /// <summary>Its reactions to the rival's specials, which are in the rival's file.</summary>
        public void UniqueReactionAnimationEventLoader()
        {
            AnimationController robot = it.Node.Own<AnimationController>();
            it.Load(robot.Rival.Card.m_strRobotName, robot.robotConfiguration.UniqueReactionNames.ToDictionary(known => known.Value, known => known.Key, StringComparer.OrdinalIgnoreCase));
        }

        public void CreateAnimationEventCommonMoves() => it.AddToClips(eCharacterState.GetUpBack, eCharacterState.FallChestReaction);
        public void CreateAnimationEventsUniqueMoves() => it.AddToClips(eCharacterState.Stance, eCharacterState.SP3Reaction);

        void Load(string robot, Dictionary<string, eCharacterState> keys)
        {
            foreach (eCharacterState state in keys.Values)
                it.animEvents[(int)state] = new AnimationEventList();
            foreach (TableRow row in GameTable.Open($"{UniqueFile}{robot}.txt").Rows())
                if (keys.TryGetValue(row[0], out eCharacterState state))
                    Add(row, it.animEvents[(int)state]);
        }

        /// <summary>Only to clips that have no events yet: robots share clips.</summary>
        void AddToClips(eCharacterState first, eCharacterState last)
        {
            AnimationController robot = it.Node.Own<AnimationController>();
            for (eCharacterState state = first; state <= last; state++)
                if (robot.animInfoList[(int)state] is { } row && robot.ClipPlayer[row.animName] is { Events.Count: 0 } clip)
                    clip.Events.AddRange(it.animEvents[(int)state].list.Select(found => found.Today));
        }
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

    /// <summary>The files as the game has read its tables.</summary>
    internal static IEnumerable<MadeFile> Make()
    {
        ClipEventTable table = new(Table.Rows("clip_events"));
        yield return new(CommonFile,
            [MadeFile.Note("clip_events"), $"{None}", .. Lines(GetUpBack, FallChestReaction, state => $"{state}", (state, clip) => table.Of("", "", state, clip))]);
        foreach (Row robot in Table.Rows("roster"))
        {
            string id = robot["id"];
            IEnumerable<string> lines = Lines(Stance, SP3Reaction, state => $"{id}_{state}", (state, clip) => table.Of(id, robot["style"], state, clip));
            yield return new($"{UniqueFile}{id}.txt", [MadeFile.Note("clip_events"), .. lines.Where(line => line.Contains(','))]);
        }
    }

    /// <summary>A line for each state: its name, then handler, parameter and frame of each event.</summary>
    static IEnumerable<string> Lines(eCharacterState first, eCharacterState last, Func<eCharacterState, string> nameOf, Func<eCharacterState, Clip, IEnumerable<ClipEvent>> eventsOf)
    {
        Dictionary<string, QTEStructure> quickTimes = QTEStructure.Load();
        for (eCharacterState state = first; state <= last; state++)
        {
            string name = nameOf(state);
            Clip clip = RobotClip.Read(ContentFolder.Shipped, $"robot@{name.ToLowerInvariant()}");
            var events = eventsOf(state, clip).OrderBy(found => found.Time);
            yield return string.Join(',', [name, .. events.Select(found => $"{found.Name},{Parameter(found, quickTimes.GetValueOrDefault(found.Text))},{FrameOf(found.Time)}")]);
        }
    }

    /// <summary>That of a quick-time event also says which frames it slows, and for how many seconds: 30_66_1.6_QTESpecialTap.</summary>
    static string Parameter(ClipEvent found, QTEStructure? asked)
    {
        if (asked == null)
            return found.Text;

        int first = FrameOf(found.Time), frames = FrameOf(asked.Speed * asked.m_lifeTime);
        return $"{first}_{first + frames - 1}_{asked.m_lifeTime}_{found.Text}";
    }

    static int FrameOf(float seconds) => (int)MathF.Round(seconds * FrameData.FramesPerSecond);
}

/// <summary>The events of a clip.</summary>
public sealed class AnimationEventList
{
    public List<AnimationEventDetail> list = [];
    public void Clear() => list.Clear();
}

/// <summary>A clip event: the handler's name, its argument and the frame.</summary>
public sealed class AnimationEventDetail(string eventName, string param, int frame)
{
    public string eventName = eventName;
    public string param = param;

    /// <summary>The time of the event, in seconds of the clip.</summary>
    public float eventTime = frame / FrameData.FramesPerSecond;

    /// <summary>The same for the game, which only needs the key of a quick-time event.</summary>
    public ClipEvent Today => new(eventName, eventTime, eventName is nameof(ClipEvents.StartQTE) or nameof(ClipEvents.StartSpecialQTE) ? param.Split('_')[^1] : param);

    public string EventName => eventName;
    public float EventTime => eventTime;
    public string StringParam => param;
}
