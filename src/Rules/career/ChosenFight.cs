namespace Clankdown.Rules;

/// <summary>
/// A fight that the player can enter: who is in it, where, and by which rules. Its kinds are <see cref="CareerFight"/>, <see cref="ChallengeFight"/> and
/// <see cref="ExhibitionFight"/>, and a trial for tests and measurements. Each says what it costs and pays; here, that is nothing.
/// </summary>
public abstract class ChosenFight
{
    const float Equal = 0.5f, Easiest = 0.07f, Hardest = 0.95f;

    /// <summary>The robots that fight for the player: their team, or borrowed ones.</summary>
    public List<RobotCardInfo> Players { get; init; } = [];

    public eArena Arena { get; init; } = eArena.asian_palace;

    public List<RivalRobotCardInfo> Rivals { get; init; } = [];

    /// <summary>How much more health and power than usual they have, in per cent. Below 0, they have less.</summary>
    public int Handicap { get; init; }

    /// <summary>The rivals of the fights that follow on the same ladder, or in the same challenge.</summary>
    public List<List<RivalRobotCardInfo>> LaterRivals { get; init; } = [];

    /// <summary>How the rivals think: a row of minds.csv, such as that of their works.</summary>
    public string Mind { get; init; } = nameof(eTiers.Tier1);

    /// <summary>All that is different in the ring, each rule with its number.</summary>
    public OrderedDictionary<SpecialRule, float> Rules { get; init; } = [];


    // what the player adds before it begins

    /// <summary>One for each place in the team. None before the choice.</summary>
    public IReadOnlyList<eBuffs> Buffs { get; set; } = [];

    /// <summary>Null if the player does not want them.</summary>
    public EqualChances? EqualChances { get; set; }


    // what each kind of fight has of its own

    /// <summary>Whether it counts for tasks, and pays as soon as it is decided. Exhibitions do neither.</summary>
    public virtual bool Counts => true;

    /// <summary>What it costs: so many levels of each battery in the team.</summary>
    public virtual int Batteries => 0;

    /// <summary>Whether the display also says in words when a rival can be hit, and how to guard against its specials.</summary>
    public virtual bool IsForBeginners => false;

    /// <summary>Whether it is the very first fight of a new player, in which one lesson follows another.</summary>
    public virtual bool IsFirstLesson => false;

    /// <summary>The coins that it pays.</summary>
    public virtual int Coins(bool isWon) => 0;

    /// <summary>What a win pays once, in addition.</summary>
    public virtual int Bonus => 0;

    /// <summary>The experience that a robot of this level gains.</summary>
    public virtual float Experience(int level, bool isWon) => 0;

    /// <summary>The player enters it, and pays.</summary>
    internal virtual void Enter() { }

    /// <summary>The player has left it before its end.</summary>
    internal virtual void Leave() { }

    /// <summary>It was fought to its end, and has paid.</summary>
    internal virtual void Settle(FightAnalysisData report) { }

    /// <summary>
    /// A robot's armour and power when it steps into the ring: what it has in its team, and what holds for this fight only, <see cref="Handicap"/> and
    /// <see cref="EqualChances"/>. Whoever asks which robot or team is stronger compares the sum (<see cref="APS.Stats"/>).
    /// </summary>
    public APS StrengthOf(RobotCardInfo robot) => robot is RivalRobotCardInfo
        ? Rivals.StrengthOf(robot, Players.Synergy) * (1 + Handicap / 100f)
        : Players.StrengthOf(robot, Rivals.Synergy) + (EqualChances?.Gains.GetValueOrDefault(robot) ?? new());

    /// <summary>How hard it looks, from 0 to 1: 0.5 for equal teams, less if the player's team is stronger.</summary>
    public float Difficulty => DifficultyOf(own: Players.Sum(robot => StrengthOf(robot).Stats), rivals: Rivals.Sum(robot => StrengthOf(robot).Stats));

    internal static float DifficultyOf(float own, float rivals)
    {
        if (own == rivals)
            return Equal;

        return Math.Clamp(Equal + Equal * (rivals - own) / Math.Min(own, rivals), Easiest, Hardest);
    }

    /// <param name="levels">How much robots learn at each level.</param>
    protected static float Experience(StructFightInfo fight, List<LevelBasedXp> levels, int level, bool isWon)
    {
        float factor = levels.FindLast(row => row.levelUpTo <= level)?.xpMulFac ?? 0;
        float share = isWon ? 1 : Balance.LostFightXp;
        return Math.Min(share * (factor * fight.m_iMaxXPGainInFight), Balance.MostXp);
    }
}
