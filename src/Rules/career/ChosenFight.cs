namespace Clankdown.Rules;

/// <summary>
/// The fight that the player has chosen: what it is for, who is in it, where, and by which rules. Whatever leads to a fight makes a new one:
/// the career, a challenge, an exhibition or a trial. The ring, the result and the way back to the menu ask it.
/// </summary>
public sealed class ChosenFight(eGameModes mode)
{
    readonly CareerPlace? _place;

    /// <summary>What the player is fighting for.</summary>
    public eGameModes Mode = mode;

    public eArena Arena = eArena.asian_palace;

    /// <summary>The rivals, and behind them those of the next fights of the same ladder or challenge.</summary>
    public List<List<RobotCardInfo>> Teams = [];

    /// <summary>What the tables say about the fight; null if it is in none. A fight of a challenge also knows its challenge, and its place there.</summary>
    public StructFightInfo? Info;

    /// <summary>The special rules, indexed by rule; null for those that do not apply.</summary>
    public GameModifier?[] Rules = new GameModifier?[(int)eGameModifiers.MAX];

    /// <summary>The robot that an exhibition lends to the player, who fights alone.</summary>
    public RobotCardInfo? Borrowed;

    /// <summary>The works whose AI settings the rivals use, unless a special rule names another.</summary>
    public eTiers Difficulty;

    /// <summary>The page that an exhibition leads back to. Other fights lead to the page before them.</summary>
    public string WayBack = "";

    /// <summary>Whether it is the very first fight, which explains everything.</summary>
    public bool IsFirst;


    // what the player adds to it before it begins

    /// <summary>One for each place in the team. None before the choice.</summary>
    public Buff[] Buffs = [];

    /// <summary>Whether the player has bought equal chances, for this price in gold.</summary>
    public bool IsEqualized;
    public int Price;


    /// <summary>A fight of the career, or a trial that pays like it.</summary>
    public ChosenFight(CareerPlace place, IEnumerable<GameModifier> rules) : this(eGameModes.LADDER, rules)
    {
        _place = place;
        IsNewest = place >= Career.Reached;
        Difficulty = (eTiers)place.Works;
        Handicap = IsNewest ? Clankdown.Rules.Handicap.ShareAt(place) : 0;
    }

    public ChosenFight(eGameModes mode, IEnumerable<GameModifier> rules) : this(mode)
    {
        foreach (GameModifier rule in rules)
            if ((uint)rule.gameModifier < Rules.Length)
                Rules[(int)rule.gameModifier] = rule;
    }

    /// <summary>Its place in the career, also after it was won. For a challenge or an exhibition, it is where the player stands.</summary>
    public CareerPlace Place => _place ?? Career.Playing;

    /// <summary>Its place if it counts for the career, as a trial does, too; null for a challenge or an exhibition.</summary>
    public CareerPlace? InCareer => Mode == eGameModes.LADDER ? Place : null;

    /// <summary>Whether it is the first fight of the career that the player had not won.</summary>
    public bool IsNewest { get; }

    /// <summary>How much more health than usual its rivals have after the player's last results, as a share. Below 0 they have less.</summary>
    public float Handicap { get; }

    public bool HasRules => Rules.Any(rule => rule != null);

    /// <summary>A special rule; null if it does not apply.</summary>
    public GameModifier? Rule(eGameModifiers rule) => Rules.ElementAtOrDefault((int)rule);

    public static ref ChosenFight Now => ref App.State<Data>().Now;

    /// <summary>What a reel has given for the next fight, whichever that will be: factors for the power of the player's robots, and for the coins of a win. 0: nothing.</summary>
    public static ref float PowerOfReel => ref App.State<Data>().PowerOfReel;
    public static ref float CoinsOfReel => ref App.State<Data>().CoinsOfReel;

    public List<RobotCardInfo> Players => Borrowed is { } robot ? [robot] : [.. Garage.Instance.Team];
    public List<RobotCardInfo> Rivals => Teams is [var first, ..] ? first : [];
    public ePassiveSkills PlayersSynergy => PassiveSkills.Instance.SynergyOf(Players);
    public ePassiveSkills RivalsSynergy => PassiveSkills.Instance.SynergyOf(Rivals);

    /// <summary>
    /// A robot's armour and power when it steps into the ring: those of its card, equal chances, and what the synergies of both teams make of it.
    /// The handicap is in the cards of the rivals. An advert's extra power comes in the ring (<see cref="PowerOfReel"/>).
    /// </summary>
    public APS StrengthOf(RobotCardInfo robot)
    {
        (ePassiveSkills own, ePassiveSkills others) = robot.IsRivals ? (RivalsSynergy, PlayersSynergy) : (PlayersSynergy, RivalsSynergy);
        return PassiveSkills.Instance.WithSynergies(WithEqualChances(robot), own, others);
    }

    internal APS WithEqualChances(RobotCardInfo robot)
    {
        if (!IsEqualized || robot.IsRivals)
            return robot.CurrentAPS;

        APS own = robot.m_objAPS, bought = robot.equalizeAps;
        return robot.Supported(new(own.Armor + bought.Armor, own.Power + bought.Power));
    }

    public void TakeBuffs(IEnumerable<eBuffs> chosen) => Buffs = [.. chosen.Select(BuffSystem.Instance.Make)];


    // Its terms: what the special rules do, and how the tutorial's two fights and exhibitions differ from all others. The ring applies these terms to every fight, and in most they change nothing.
    // What else is different in the first fight is in FirstFight.cs.

    bool IsExhibition => Mode == eGameModes.EXHIBITION;

    /// <summary>A fight of the tutorial: the player cannot lose it.</summary>
    internal bool IsLesson => Course.IsActive || IsFirst;


    // what it allows

    public bool HasBuffs => !IsExhibition && !IsLesson;
    public bool CountsForTasks => !IsExhibition;
    public bool CanBeLeft => !IsLesson;

    /// <summary>The player's robots lose no health.</summary>
    public bool SparesPlayer => IsLesson;

    /// <summary>The display says what to do in a special's quick-time event.</summary>
    public bool ExplainsSpecials => IsLesson;

    /// <summary>The player does not learn who the rivals are before they stand in the ring.</summary>
    public bool HidesRivals => Has(eGameModifiers.OPPONENT_TEAM_HIDDEN);

    /// <summary>One robot of the player's team sleeps through the fight.</summary>
    internal bool HasSleeper => Has(eGameModifiers.PLAYER_TEAM_RANDOM_PLAYERS_AVAILABLE);


    // time, in seconds

    /// <summary>The player has to win before it is up.</summary>
    internal float? TimeLimit => Number(eGameModifiers.COUNT_DOWN_TIMER);

    /// <summary>The display counts the time, because <see cref="CFight.IsRuleBroken"/> asks for it.</summary>
    internal bool HasTimeGoal => Has(eGameModifiers.DEFEAT_ENEMY_IN_SEC);

    /// <summary>The player's team tags by itself, this often. 0: the player decides.</summary>
    internal float AutoTagSeconds => Number(eGameModifiers.PLAYER_TEAM_CANT_TAG_IN_TAG_OUT) ?? 0;

    /// <summary>How much longer than usual the player's bench stays locked after a tag.</summary>
    internal float ExtraTagLock => Number(eGameModifiers.PLAYER_TEAM_INCREASE_TAG_INACTIVITY_TIME) ?? 0;


    // damage

    /// <summary>Blows do not hurt the rivals.</summary>
    public bool OnlySpecialsHurt => Has(eGameModifiers.OPPONENT_TEAM_GET_DAMAGE_ON_SP_ONLY);

    /// <summary>How strong the blows of one side are; 1: as usual.</summary>
    internal float BlowStrength(bool isPlayers) => Number(isPlayers ? eGameModifiers.PLAYER_DAMAGE_REDUCES : eGameModifiers.OPPONENT_DAMAGE_INCREASE) ?? 1;

    /// <summary>How much stronger a team's blows become with each of its robots that is beaten.</summary>
    internal float StrengthPerBeaten => Number(eGameModifiers.FALLEN_STRENGTHEN_TEAM) ?? 1;

    /// <summary>What a rival gets back each time that it is hit (lifesteal).</summary>
    internal float RivalHealing => Number(eGameModifiers.OPPONENT_TEAM_GAIN_HEALTH_ON_DAMAGE) ?? 0;

    /// <summary>The damage of the third special as a share of its victim's health, if it does not depend on power.</summary>
    internal float? ThirdSpecialShare => IsLesson ? 2 : null;


    // health that changes once a second

    /// <summary>What the player's robot in the ring loses.</summary>
    internal float? PlayerLoss => Number(eGameModifiers.PLAYER_TEAM_TIMELY_LOSE_HEALTH);

    /// <summary>What the rival in the ring gains.</summary>
    internal float? RivalGain => Number(eGameModifiers.OPPONENT_TEAM_TIMELY_GAIN_HEALTH);

    /// <summary>How fast robots recover on the bench.</summary>
    internal float BenchHealing(bool isPlayers) => isPlayers ? 1 : Number(eGameModifiers.OPPONENT_TEAM_INCREASE_HEALTH_REGEN) ?? 1;


    // special meters

    /// <summary>How fast blows fill them. Each side has a special rule of its own, for the points of a robot that is hit.</summary>
    internal float MeterSpeed(bool isPlayers, bool isHit)
    {
        if (Number(eGameModifiers.TEAM_INCREASE_SPP) is { } ofAll)
            return ofAll;
        eGameModifiers ruleOfHits = isPlayers ? eGameModifiers.PLAYER_TEAM_DECREASE_SPP : eGameModifiers.OPPONENT_SPP_INCREASES;
        if (isHit && Number(ruleOfHits) is { } ofHits)
            return ofHits;
        if (IsLesson)
            return isPlayers ? 7 : 0.03f;
        return 1;
    }


    internal const string MindOfFirst = "Practice";

    /// <summary>The rivals' AI settings: a row of minds.csv. A special rule can name those of another works.</summary>
    public string Mind
    {
        get
        {
            if (IsFirst)
                return MindOfFirst;
            eTiers works = Number(eGameModifiers.OPPONENT_TEAM_DIFFICULTY) is { } named ? (eTiers)named : Difficulty;
            return $"{works}Fight";
        }
    }


    bool Has(eGameModifiers rule) => Rule(rule) != null;

    /// <summary>The number of a special rule; null if it does not apply.</summary>
    float? Number(eGameModifiers rule) => Rule(rule)?.param;

    sealed class Data
    {
        public ChosenFight Now = new(eGameModes.NONE);
        public float PowerOfReel, CoinsOfReel;
    }
}

/// <summary>The mode of the coming fight.</summary>
public enum eGameModes
{
    NONE,
    LADDER,
    EXHIBITION,
    CHALLENGES,
}
