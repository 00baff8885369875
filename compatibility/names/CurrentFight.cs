namespace Clankdown.Compatibility;

/// <summary>The current fight once was the same object in the menu and in the ring. Now the pages before a fight have their own, until it begins.</summary>
static class CurrentFight
{
    public static ChosenFight Now => MainMenuContoller.Instance?.Page switch
    {
        BeforeFightScreen page => page.Fight,
        EditBuffScreen page => page.Fight,
        _ => Fights.Chosen ??= new OtherFight(),
    };

    /// <summary>The record of the running fight or, in the menu, of the last one. Before the first fight, an empty one.</summary>
    public static FightAnalysisData Record => Fights.Running?.Report ?? Fights.Last ?? App.State<Empty>().Record;

    public static void End(FightEnd end)
    {
        Fights.Last = end == FightEnd.None ? null : Record;
        Record.End = end;
    }

    /// <summary>The same if it is one of the career, or else the next one there.</summary>
    public static CareerFight InCareer => Now as CareerFight ?? Career.FightAt(Career.Playing);

    /// <summary>Its row in the tables.</summary>
    public static StructFightInfo? Info => Now switch
    {
        CareerFight fight => fight.Place.FightInfo,
        ChallengeFight fight => fight.Info,
        _ => null,
    };

    /// <summary>What kind of fight it is. Whoever writes it gets the next fight of that kind.</summary>
    public static eGameModes Mode
    {
        get => Now switch
        {
            CareerFight => eGameModes.LADDER,
            ExhibitionFight => eGameModes.EXHIBITION,
            ChallengeFight => eGameModes.CHALLENGES,
            _ => eGameModes.NONE,
        };
        set
        {
            if (value != Mode)
                Fights.Chosen = Next(value);
        }
    }

    /// <summary>The page that an exhibition leads back to.</summary>
    public static string WayBack
    {
        get => Now is ExhibitionFight { IsFromCareer: true } ? MenuScreenNames.PREFIGHT_SCREEN : Attached.Value("");
        set
        {
            Attached.Value("") = value;
            if (Mode == eGameModes.EXHIBITION)
                Fights.Chosen = Next(eGameModes.EXHIBITION);
        }
    }

    /// <summary>Equal chances that scripts give to single robots, for nothing. They count while <see cref="HasEqualChances"/>.</summary>
    public static EqualChances Chances
    {
        get
        {
            ChosenFight fight = Now;
            EqualChances chances = fight.EqualChances ?? Attached.Get<EqualChances?>(fight) ?? new(new OtherFight(), costs: []);
            Attached.Set(fight, chances);
            return chances;
        }
    }

    /// <summary>Until the fight is over.</summary>
    public static bool HasEqualChances
    {
        get => Now.EqualChances != null && Fights.Last?.Chosen != Now;
        set => Now.EqualChances = value ? Chances : null;
    }

    public static ChosenFight Next(eGameModes mode) => mode switch
    {
        eGameModes.LADDER => Career.FightAt(Career.Playing),
        eGameModes.CHALLENGES when Categories.Instance.GetChallengeCurrentFightData() is { } chosen => ChallengeAt(chosen),
        eGameModes.EXHIBITION when DailyExhibitionSystem.instance.currentExhibition is { } today => new ExhibitionFight(today, isFromCareer: WayBack == MenuScreenNames.PREFIGHT_SCREEN),
        _ => new OtherFight(),
    };

    public static ChallengeFight ChallengeAt(CFight fight) => new(fight, Saved.Game.Team, Career.Reached.Works);

    sealed class Empty
    {
        public readonly FightAnalysisData Record = new(new OtherFight());
    }

    /// <summary>It costs and pays nothing.</summary>
    sealed class OtherFight : ChosenFight
    {
        public OtherFight() => Players = [.. Saved.Game.Team];
    }
}

/// <summary>The kinds of fights.</summary>
public enum eGameModes { NONE, LADDER, EXHIBITION, CHALLENGES }

/// <summary>The special rules of a fight, with a slot for each of <see cref="eGameModifiers"/>. An empty one is null.</summary>
public sealed class RuleSlots(ChosenFight fight)
{
    public int Length => (int)eGameModifiers.MAX;

    public GameModifier? this[int slot]
    {
        get => GameModifier.Of(fight.Rules, (fight as CareerFight)?.Place.LadderInfo.Mind).Find(rule => rule.gameModifier == (eGameModifiers)slot);
        set
        {
            if (new GameModifier { gameModifier = (eGameModifiers)slot }.Rule is not { } rule)
                return;
            fight.Rules.Remove(rule);
            if (value != null)
                fight.Rules[rule] = value.param;
        }
    }
}

/// <summary>The state of the running fight, which now belongs to it.</summary>
public static class GameStateMachine
{
    /// <summary>Without a fight, it is always the first one.</summary>
    public static GameState State
    {
        get => Fight is not { } fight ? GameState.Init
            : !fight.IsOver || fight.Report.End == FightEnd.TimeUp ? fight.State
            : fight.Report.IsWon ? GameState.GameWon : GameState.GameLose;
        set => SetState(value);
    }

    static TagTeamController? Fight => Fights.Running;

    public static GameState GetState() => State;
    public static void SetState(GameState state) => Fight?.SetState(state == GameState.GameWon || state == GameState.GameLose ? GameState.GameOver : state);
}
