namespace Clankdown.Game;

/// <summary>
/// A fight without the menus before it: for the command line, for playtests and for measuring the balance.
/// It changes the saved game that is loaded, so start it with a data folder of its own.
/// </summary>
public sealed record TrialFight
{
    const int LevelsOfTier = 3;
    const int TiersOfRank = 2;
    const int LevelsOfSpecial = 3;

    public IReadOnlyList<string> Players { get; init; } = ["jackhammer", "mrsmashy", "starfighter"];
    public IReadOnlyList<string> Opponents { get; init; } = ["razor", "myrmillo", "dreadbot"];

    /// <summary>How strong both sides are, and how well the rivals fight; counts from 1.</summary>
    public int Tier { get; init; } = 1;

    public string Arena { get; init; } = nameof(eArena.garage_arena);

    /// <summary>The fight's special rules, each with its number.</summary>
    public OrderedDictionary<SpecialRule, float> Rules { get; init; } = [];

    /// <summary>One buff for each of the player's robots.</summary>
    public IReadOnlyList<eBuffs> Buffs { get; init; } = [];

    /// <summary>Whether the result screen leads to the same fight again, not to the menu.</summary>
    public bool Repeats { get; init; }

    /// <summary>The fight that follows the current one; null if that leads back to the menu.</summary>
    public static TrialFight? Next => Fights.Last?.Chosen is InRing { Trial: { Repeats: true } again } ? again : null;

    /// <summary>Loads the arena, where the fight begins.</summary>
    public void Start()
    {
        GameInitializer.Initialize();
        Course.Now.Lesson = Lesson.Over;
        Career.Choose(new(Tier - 1, 0));            // the pause menu lists the tasks of these works
        Fights.Enter(new InRing(this));
        App.Current.Load(Arena);
    }

    PlayerRobotCardInfo Own(string robot)
    {
        PlayerRobotCardInfo card = new(Enum.Parse<eRobotCardName>(robot));
        Train(card);
        return card;
    }

    RivalRobotCardInfo Rival(string robot)
    {
        RivalRobotCardInfo card = new(Enum.Parse<eRobotCardName>(robot));
        Train(card);
        card.BaseAPS = GameCalculation.Instance.GetAPS(card.m_eRobotName, card.CurrentLevel, card.RobotRank);
        return card;
    }

    /// <summary>Brings a robot to the level of the tier.</summary>
    void Train(RobotCardInfo card)
    {
        card.CurrentLevel = Math.Min(1 + LevelsOfTier * (Tier - 1), card.m_iMaxLevel);
        card.RobotRank = (eRobotRanks)((Tier - 1) / TiersOfRank);
        foreach (SpecialPowerData special in card.m_objSpecialPower.SpecialPowerInfoList)
            special.DamageLevel = 1 + card.CurrentLevel / LevelsOfSpecial;
        card.UpdateSpecialPowerLevel();
    }

    /// <summary>The kind of fight that it is in the ring. It pays nothing, and no career moves on.</summary>
    sealed class InRing : ChosenFight
    {
        public InRing(TrialFight trial)
        {
            Trial = trial;
            Arena = Enum.Parse<eArena>(trial.Arena);
            Rules = new(trial.Rules);
            Mind = $"{(eTiers)(trial.Tier - 1)}";
            Players = [.. trial.Players.Select(trial.Own)];
            Rivals = [.. trial.Opponents.Select(trial.Rival)];
            Buffs = trial.Buffs;
        }

        public TrialFight Trial { get; }

        public override bool IsForBeginners => Trial.Tier == 1;
    }
}
