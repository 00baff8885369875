/*
 * Keeps a tag record for each rival of the running fight and lets older scripts swap rivals
 * through it. The records hang on the fight's tagging controller and are looked up by robot, so
 * most operations here start from TagDataList. PerformTagInTagOut closes the playing rival's
 * record, opens the next one's and only then has the fight swap the robots. Swaps made by another
 * route leave counts and flags as they were.
 */
namespace Clankdown.Compatibility;

/// <summary>The records of older rules for tags, by which each rival had a job. They still count who comes in and leaves through them.</summary>
public sealed class TagData(AI_Type first, AI_Type later)
{
    public AI_Type type = first;
    public AI_Type typeInitial = first;
    public AI_Type typeAfter = later;
    public AI_TagMode mode = AI_TagMode.TAG_1;
    public RobotData player = null!;
    public RobotData? opponent;
    public int tagInCount;
    public int tagOutCount;
    public float tagInNormalFac;
    public float tagInForcedFac;
    public float tagOutFac_1;
    public float tagOutFac_2;
    public float tagInHealth;
    public float tagInSPP;
    public bool bIsPlaying;
    public bool bNeedsToTagIn;
    public bool bNeedsToTagOut;
    public bool bSpecialPending;

    /// <summary>
    /// Setting it also moves the mode on, and with it the job: 0 and 1 give TAG_1, 2 gives TAG_2,
    /// and 3 or more stays at TAG_3. Writing the field tagInCount skips this.
    /// </summary>
    public int TagInCount
    {
        get => tagInCount;
        set
        {
            tagInCount = value;
            SetMode((AI_TagMode)Math.Clamp(value, (int)AI_TagMode.TAG_1, (int)AI_TagMode.TAG_3));
        }
    }

    public void Init(RobotData robot, RobotData rival) => (player, opponent) = (robot, rival);

    public void SetMode(AI_TagMode next)
    {
        mode = next;
        type = next switch
        {
            AI_TagMode.TAG_1 => typeInitial,
            AI_TagMode.TAG_2 => typeAfter,
            AI_TagMode.TAG_3 => AI_Type.NIGHT_WATCHMAN,
            _ => type,
        };
    }

    /// <summary>
    /// Needs player to be set, since health and special points are noted from its robot at this
    /// moment. The count goes up through the property, so that mode and type follow.
    /// </summary>
    public void TagIn()
    {
        (bIsPlaying, bNeedsToTagIn, bNeedsToTagOut) = (true, false, false);
        tagInHealth = player.m_acRobot.m_objHealthSystem.CurrentHealth;
        tagInSPP = player.m_acRobot.specialMeter.SpecialPowerPoints;
        bSpecialPending = player.m_acRobot.specialMeter.IsInSpecial;
        TagInCount++;
    }

    public void TagOut()
    {
        bIsPlaying = bNeedsToTagIn = bNeedsToTagOut = bSpecialPending = false;
        tagOutCount++;
    }

    public void Reset()
    {
        bIsPlaying = bNeedsToTagIn = bNeedsToTagOut = bSpecialPending = false;
        tagInCount = tagOutCount = 0;
        tagInNormalFac = tagInForcedFac = tagOutFac_1 = tagOutFac_2 = tagInHealth = tagInSPP = 0;
    }
}

/// <summary>Which tag-in of a robot this is.</summary>
public enum AI_TagMode { NONE, TAG_1, TAG_2, TAG_3 }

/// <summary>Older operations on the rivals' tags, by their <see cref="TagData"/>.</summary>
public static class TagOperations
{
    extension(RobotData robot)
    {
        public TagData? tagData => AITaggingController.Instance.TagDataList.Find(record => record.player == robot);
    }

    extension(AITaggingController tags)
    {
        // Needs a running fight, and so does tagData, which goes through it. Playing checks for
        // the fight first and gives null without one.
        public static AITaggingController Instance => Fights.Running!.RivalsTags;
        public static void Init() { }       // each fight has its own
        public void Clear() => tags.TagDataList.ForEach(record => record.Reset());

        /// <summary>One for each rival of the running fight.</summary>
        public List<TagData> TagDataList
        {
            get
            {
                List<RobotData> team = Fights.Running?.m_objOpponentRobots ?? [];
                List<TagData> records = Attached.Get<List<TagData>>(tags, []);
                // Records are kept while the team has the same robots in the same order. Any other
                // team gets new ones, with counts at zero and every flag down.
                if (!records.Select(record => record.player).SequenceEqual(team))
                    Attached.Set(tags, records = [.. team.Select(robot => new TagData(AI_Type.NORMAL, AI_Type.NORMAL) { player = robot })]);
                return records;
            }
        }

        public static TagData? Playing =>
            Fights.Running is { currentOpponenetIndex: >= 0 } fight ? fight.GetCurrentOpponent().tagData : null;

        public static bool IsSpecialPending
        {
            get => AITaggingController.Playing?.bSpecialPending == true;
            set => AITaggingController.Playing?.bSpecialPending = value;
        }

        public TagData? GetNextPlayerToTagIn() => ((RobotData?)Fights.Running?.Opponents.Reserve)?.tagData;

        public void PerformTagInTagOut(TagData next, eCharacterState leaving)
        {
            // Playing goes by the fight's current index, so the leaving rival is recorded before
            // the swap can change that index.
            AITaggingController.Playing?.TagOut();
            next.TagIn();
            Fights.Running?.SwapRobot(RobotType.OPPONENT, next.player.robotIndex, leaving);
        }
    }
}

/// <summary>A rival robot's job in its tag team, in the files of fights. All rivals have the same.</summary>
public enum AI_Type { NONE, TANK = 2, DPS = 4, NIGHT_WATCHMAN = 8, NORMAL = 16 }
