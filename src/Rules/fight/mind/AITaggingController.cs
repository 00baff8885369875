namespace Clankdown.Rules;

/// <summary>The AI for tags: decides which robot of the opponent's team fights, by each one's job (its role in the team).</summary>
public sealed class AITaggingController : Component
{
    const string ParamsPath = "AITagging/tagging_params.txt";
    const int Percent = 100;

    /// <summary>All robots with a job, in the order of their team.</summary>
    public List<TagData> TagDataList = [];

    /// <summary>When the team began its last special, in game time.</summary>
    public double LastSpecial = double.NegativeInfinity;

    readonly List<TagData> _waiting = new(Garage.TeamSize), _fresh = new(Garage.TeamSize);     // kept: no garbage in a fight
    TagData? _playing;

    public static AITaggingController Instance => One<AITaggingController>("AITaggingController");

    /// <summary>The one in the ring.</summary>
    public static TagData? Playing => Instance._playing;

    /// <summary>Whether the robot in the ring was tagged in for a special and has not used one yet.</summary>
    public static bool IsSpecialPending
    {
        get => Playing?.bSpecialPending == true;
        set => Playing?.bSpecialPending = value;
    }

    /// <summary>The weights of all jobs.</summary>
    GameTable tagging_params => field ??= GameTable.Open(ParamsPath);

    public void Clear()
    {
        TagDataList.ForEach(robot => robot.Reset());
        TagDataList.Clear();
        (_playing, LastSpecial) = (null, double.NegativeInfinity);
    }

    /// <summary>Gives a robot its job. Only robots with a job now and later are tagged in by choice; a job without weights takes no part in that.</summary>
    internal void Employ(RobotData robot)
    {
        (AI_Type first, AI_Type later) = (robot.m_objRobotInfo.m_tagTypeInitial, robot.m_objRobotInfo.m_tagTypeAfter);
        if (first == AI_Type.NONE || later == AI_Type.NONE)
            return;

        TagData job = new(first, later) { player = robot };
        if (job.ReadFactors(tagging_params))
            TagDataList.Add(job);
    }

    /// <summary>A robot's job in the tag team; null if it has none.</summary>
    public TagData? JobOf(RobotData robot) => TagDataList.Find(job => job.player == robot);

    /// <summary>Tags a robot in; the one that leaves does so in this state. The first one of a fight is there already.</summary>
    public void PerformTagInTagOut(TagData next, eCharacterState leaving)
    {
        bool isFirst = _playing == null;
        Play(next);
        if (!isFirst)
            next.player.m_acRobot.Fight.SwapRobot(RobotType.OPPONENT, next.player.robotIndex, leaving);
    }

    /// <summary>The robot in the ring was knocked out: returns the one that comes in, whatever its job; null if nobody with a job is left.</summary>
    internal RobotData? Relieve()
    {
        Play(GetNextPlayerToTagIn());
        return _playing?.player;
    }

    /// <summary>The robot to tag in next; null if nobody is left on the bench.</summary>
    public TagData? GetNextPlayerToTagIn()
    {
        Gather(_waiting, TagDataList, static robot => !robot.bIsPlaying && !robot.Health.WillDie());
        if (_waiting.Count < 2)
            return _waiting.FirstOrDefault();

        Gather(_fresh, _waiting, static robot => robot.tagInCount == 0);
        return _fresh.Count > 0 ? Draw(_fresh) : WeakestOrDrawn(_waiting);
    }

    protected override void OnStep()
    {
        if (_playing is not { } ring || !MaySwap(ring))
            return;

        for (int i = 0; i < TagDataList.Count; i++)
            TagDataList[i].Update(ring);
        if (!ring.player.Team.HasRelief || ring.player.m_acRobot.Fight.IsSwapLocked(RobotType.OPPONENT))
            return;

        if ((ring.bNeedsToTagOut ? GetNextPlayerToTagIn() : WhoAsks(ring.type)) is { } next)
            PerformTagInTagOut(next, eCharacterState.GetOut);
    }

    protected override void OnDestroy() => Clear();

    void Play(TagData? next)
    {
        _playing?.TagOut();
        next?.TagIn();
        _playing = next;
    }

    /// <summary>Whether neither robot is doing anything that a tag would interrupt. Nobody leaves a rest, or before one.</summary>
    static bool MaySwap(TagData ring) =>
        GameStateMachine.State == GameState.Fight_With_AI && !QTEventManager.Instance.IsActive
        && !ring.Health.WillDie() && ring.player.Team.IsIdle
        && ring.player.m_acRobot is { m_objAIComponent: { IsOpen: false, IsSpent: false } } robot && !robot.state.IsSpecial();

    /// <summary>A tank comes before a striker, and only a tank replaces a night watchman.</summary>
    TagData? WhoAsks(AI_Type inRing)
    {
        if (FirstWho(AI_Type.TANK) is { } tank)
            return tank;
        if (FirstWho(AI_Type.DPS) is { } striker)
            return inRing == AI_Type.NIGHT_WATCHMAN ? null : striker;

        return FirstWho(AI_Type.NIGHT_WATCHMAN) ?? (inRing == AI_Type.NIGHT_WATCHMAN ? null : FirstWho(AI_Type.NORMAL));
    }

    /// <summary>A full special meter still asks to come in when its robot is beaten.</summary>
    TagData? FirstWho(AI_Type job)
    {
        for (int i = 0; i < TagDataList.Count; i++)
            if (TagDataList[i].bNeedsToTagIn && TagDataList[i].type == job && !TagDataList[i].Health.WillDie())
                return TagDataList[i];
        return null;
    }

    static void Gather(List<TagData> found, List<TagData> all, Predicate<TagData> isWanted)
    {
        found.Clear();
        foreach (TagData robot in all)
            if (isWanted(robot))
                found.Add(robot);
    }

    /// <summary>The one with the least health, unless two have equally little or it is a tank.</summary>
    static TagData WeakestOrDrawn(List<TagData> waiting)
    {
        TagData weakest = waiting[0];
        bool draws = weakest.type == AI_Type.TANK;
        for (int i = 1; i < waiting.Count; i++)
        {
            TagData robot = waiting[i];
            if (robot.Health.m_fCurrentHealth == weakest.Health.m_fCurrentHealth)
                draws = true;
            else if (robot.Health.m_fCurrentHealth < weakest.Health.m_fCurrentHealth)
                (weakest, draws) = (robot, robot.type == AI_Type.TANK);
        }
        return draws ? Draw(waiting) : weakest;
    }

    /// <summary>A random one; a tank that could not use a second special only if there is nobody else.</summary>
    static TagData Draw(List<TagData> waiting)
    {
        TagData drawn = DrawAny(waiting);
        if (waiting.Count == 1 || drawn.type != AI_Type.TANK || drawn.Meter.sp_level >= SpecialPowerMeter.SP_LEVEL.LEVEL_2)
            return drawn;

        waiting.Remove(drawn);
        return DrawAny(waiting);
    }

    static TagData DrawAny(List<TagData> waiting)
    {
        if (waiting.Count == 1)
            return waiting[0];

        int draw = Weights.Draw(), share = Percent / waiting.Count;
        for (int i = 0; i < waiting.Count; i++)
            if (draw <= share * (i + 1))
                return waiting[i];
        return waiting[0];
    }
}
