namespace Clankdown.Rules;

/// <summary>
/// The fight that the player has chosen: what it is for, who is in it, where, and by which rules. Whatever leads to a fight makes a new one:
/// the career, a challenge, an exhibition or a trial. The ring, the result and the way back to the menu ask it.
/// </summary>
public sealed class NextFight(eGameModes mode)
{
    /// <summary>What the player is fighting for.</summary>
    public eGameModes Mode = mode;

    public eArena Arena = eArena.asian_palace;

    /// <summary>The rivals, and behind them those of the next fights of the same ladder or challenge.</summary>
    public List<List<RobotCardInfo>> Teams = [];

    /// <summary>What the tables say about the fight; null if it is in none.</summary>
    public StructFightInfo? Info;

    /// <summary>Whether it is a fight on one of the ladders; a trial is not.</summary>
    public bool IsOfCareer => Mode == eGameModes.LADDER && Info != null;

    /// <summary>The special rules, indexed by rule; null for those that do not apply.</summary>
    public GameModifier?[] Rules = new GameModifier?[(int)eGameModifiers.MAX];

    /// <summary>The robot that an exhibition lends to the player, who fights alone.</summary>
    public RobotCardInfo? Borrowed;

    /// <summary>The tier whose AI settings the rivals use, if it is not the career's.</summary>
    public eTiers? Difficulty;

    /// <summary>The page that an exhibition leads back to. Other fights lead to the page before them.</summary>
    public string WayBack = "";

    /// <summary>Whether it is the very first fight, which explains everything.</summary>
    public bool IsFirst;

    /// <summary>Whether the player has bought equal chances, for this price in gold.</summary>
    public bool IsEqualized;
    public int Price;

    public NextFight(eGameModes mode, IEnumerable<GameModifier> rules) : this(mode)
    {
        foreach (GameModifier rule in rules)
            if ((uint)rule.gameModifier < Rules.Length)
                Rules[(int)rule.gameModifier] = rule;
    }

    public bool HasRules => Rules.Any(rule => rule != null);

    public static ref NextFight Now => ref App.State<Data>().Now;

    public List<RobotCardInfo> Players => Borrowed is { } robot ? [robot] : [.. Garage.Instance.Team];
    public List<RobotCardInfo> Rivals => Teams is [var first, ..] ? first : [];

    /// <summary>Builds both teams in the loaded arena, and puts the first two robots into the ring. Null if nobody is there to fight.</summary>
    public TagTeamController? Begin(FightView view)
    {
        if (Players.Count == 0 || Rivals.Count == 0)
            return null;

        TagTeamController fight = new(Slots(Players, RobotType.PLAYER), Slots(Rivals, RobotType.OPPONENT), view);
        fight.InitTeam(PutOneToSleep(fight.Players.Robots) == 0 ? 1 : 0, 0);
        return fight;

        static List<TagRobotInfo> Slots(List<RobotCardInfo> cards, RobotType side) => [.. cards.Select((card, i) => new TagRobotInfo(i, side, card))];
    }

    /// <summary>Applies the special rule by which one robot of the player sleeps. Returns which; -1: none.</summary>
    static int PutOneToSleep(List<RobotData> team)
    {
        const int Percent = 100;
        if (team.Count < 2 || GameModifier.InForce(eGameModifiers.PLAYER_TEAM_RANDOM_PLAYERS_AVAILABLE) == null)
            return -1;

        int asleep = Math.Clamp((Weights.Draw() - 1) / (Percent / team.Count), 0, team.Count - 1);
        team[asleep].m_acRobot.m_objHealthSystem.SetInitialHealth(0);
        return asleep;
    }

    sealed class Data
    {
        public NextFight Now = new(eGameModes.NONE);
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
