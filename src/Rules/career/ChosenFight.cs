namespace Clankdown.Rules;

/// <summary>
/// A fight that the player can enter: what it is for, who is in it, where, and by which rules. The page before the fight makes one whenever it opens.
/// On the way into the ring, it becomes <see cref="Now"/>.
/// </summary>
public sealed class ChosenFight(eGameModes mode)
{
    /// <summary>What the player is fighting for.</summary>
    public eGameModes Mode = mode;

    public eArena Arena = eArena.asian_palace;

    /// <summary>The rivals, and behind them those of the next fights of the same ladder or challenge.</summary>
    public List<List<RivalRobotCardInfo>> Teams = [];

    /// <summary>What the tables say about the fight; null if it is in none. A fight of a challenge also knows its challenge, and its place there.</summary>
    public StructFightInfo? Info;

    /// <summary>The special rules, indexed by rule; null for those that do not apply.</summary>
    public GameModifier?[] Rules = new GameModifier?[(int)eGameModifiers.MAX];

    /// <summary>The robots that fight for the player instead of the team: an exhibition lends one, a trial up to three.</summary>
    public List<RobotCardInfo>? Borrowed;

    /// <summary>The works whose AI settings the rivals use, unless a special rule names another.</summary>
    public eTiers Difficulty;

    /// <summary>The page that an exhibition leads back to. Other fights lead to the page before them.</summary>
    public string WayBack = "";

    /// <summary>Whether it is one of the tutorial's two fights, which the player cannot lose.</summary>
    public bool IsLesson;


    // what the player adds to it before it begins

    /// <summary>One for each place in the team. None before the choice.</summary>
    public Buff[] Buffs = [];

    /// <summary>Whether the player wants <see cref="EqualChances"/>, for how much gold, and what they add to each robot.</summary>
    public bool IsEqualized;
    public int PriceOfEqualChances;
    public Dictionary<RobotCardInfo, APS> GainsOfEqualChances = [];


    /// <summary>A fight of the career, or a trial that pays like it.</summary>
    public ChosenFight(CareerPlace place, IEnumerable<GameModifier> rules) : this(eGameModes.LADDER, rules)
    {
        Place = place;
        IsNewest = place >= Career.Reached;
        Difficulty = (eTiers)place.Works;
    }

    public ChosenFight(eGameModes mode, IEnumerable<GameModifier> rules) : this(mode)
    {
        foreach (GameModifier rule in rules)
            if ((uint)rule.gameModifier < Rules.Length)
                Rules[(int)rule.gameModifier] = rule;
    }

    /// <summary>Its place in the career. For a challenge or an exhibition, it is where the player stood when it was made.</summary>
    public CareerPlace Place { get; init; }

    /// <summary>The same, but null for a challenge or an exhibition.</summary>
    public CareerPlace? InCareer => Mode == eGameModes.LADDER ? Place : null;

    /// <summary>Whether it is the very first fight, which explains everything.</summary>
    public bool IsFirst => IsLesson && Place == default;

    /// <summary>Whether it is the first fight of the career that the player had not won.</summary>
    public bool IsNewest { get; }

    /// <summary>How much more health than usual its rivals have after the player's last results (<see cref="Handicap"/>), as a share. Below 0, they have less. Their power changes by half of it.</summary>
    public float ExtraHealth { get; internal set; }

    public bool HasRules => Rules.Any(rule => rule != null);

    /// <summary>A special rule; null if it does not apply.</summary>
    public GameModifier? Rule(eGameModifiers rule) => Rules.ElementAtOrDefault((int)rule);

    /// <summary>What its rules change in the ring.</summary>
    public FightTerms Terms => field ??= new(this);

    /// <summary>The fight in the ring or, in the menu, the last one.</summary>
    public static ref ChosenFight Now => ref App.State<Data>().Now;

    /// <summary>What a reel has given for the next fight, whichever that will be: factors for the power of the player's robots, and for the coins of a win. 0: nothing.</summary>
    public static ref float PowerOfReel => ref App.State<Data>().PowerOfReel;
    public static ref float CoinsOfReel => ref App.State<Data>().CoinsOfReel;

    public List<RobotCardInfo> Players => Borrowed ?? [.. Garage.Instance.Team];
    public List<RivalRobotCardInfo> Rivals => Teams is [var first, ..] ? first : [];
    public ePassiveSkills PlayersSynergy => PassiveSkills.Instance.SynergyOf(Players);
    public ePassiveSkills RivalsSynergy => PassiveSkills.Instance.SynergyOf(Rivals);

    /// <summary>
    /// A robot's armour and power when it steps into the ring: those of its card, what the synergies of both teams make of them, and what holds for this fight
    /// only: <see cref="ExtraHealth"/>, and what the player has got. Whoever asks which robot or team is stronger compares the sum (<see cref="APS.Stats"/>).
    /// </summary>
    public APS StrengthOf(RobotCardInfo robot)
    {
        if (robot is RivalRobotCardInfo)
        {
            APS usual = robot.CurrentAPS, now = new(usual.Armor * (1 + ExtraHealth), usual.Power * (1 + ExtraHealth / 2));
            return PassiveSkills.Instance.WithSynergies(now, RivalsSynergy, PlayersSynergy);
        }

        APS strength = PassiveSkills.Instance.WithSynergies(robot.CurrentAPS, PlayersSynergy, RivalsSynergy);
        if (PowerOfReel > 0)
            strength.Power *= PowerOfReel;
        if (IsEqualized && GainsOfEqualChances.TryGetValue(robot, out APS? gain))
            strength = new(strength.Armor + gain.Armor, strength.Power + gain.Power);
        return strength;
    }

    public void TakeBuffs(IEnumerable<eBuffs> chosen) => Buffs = [.. chosen.Select(BuffSystem.Instance.Make)];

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
