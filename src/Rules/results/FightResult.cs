namespace Clankdown.Rules;

/// <summary>
/// What a fight brings. Everything is calculated and saved at once when the last robot of a side lies still, so a game that is closed afterwards
/// loses nothing and pays nothing twice; the result screen only plays it back. Extra rewards (<see cref="FightRewardSystem"/>) are collected in the menu.
/// </summary>
public sealed class FightResult
{
    /// <summary>What each robot of the team has gained.</summary>
    public DisplayParam[] Robots { get; private set; } = [];

    /// <summary>The balances before the fight.</summary>
    public int previousDigiPoints { get; } = Saved.Wallet.DigiPoint;
    public int previousGoldPoints { get; } = Saved.Wallet.GoldPoint;

    /// <summary>Digi points for the fight, with all bonuses but that of support cards.</summary>
    public int digiCoinsEarned { get; set; }

    /// <summary>The ladder's bonus, which is part of them.</summary>
    public int bonousDigiCoinsEarned { get; private set; }

    /// <summary>The bonus of support cards.</summary>
    public int boostCoins { get; set; }

    /// <summary>The bonus of support cards on experience, in per cent.</summary>
    public int XPboostPercent { get; private set; }

    FightResult(FightAnalysisData fight) => Fight = fight;

    /// <summary>Raised when the fight has paid, before the career moves on.</summary>
    public static readonly Signal<FightResult> Paid = new();

    public FightAnalysisData Fight { get; }

    ChosenFight Chosen => Fight.Chosen;
    bool IsWon => Fight.IsWon;

    /// <summary>
    /// Pays for a fight that has ended, and settles what follows from it, such as the next fight of the career.
    /// Null if there is nothing to pay: an exhibition pays in the menu, and a fight that was left pays nothing.
    /// </summary>
    public static FightResult? Pay(FightAnalysisData fight)
    {
        int medals = AchievementsController.recentAchievementsAccomplished.Count;
        if (fight.IsWon)
            GameProfile.Score(GameProfile.FightTime, (int)fight.m_fFightTime);
        FightResult? result = fight.End != FightEnd.Left && fight.Chosen.Counts ? new(fight) : null;
        result?.PayAll();
        if (fight.End == FightEnd.Left)
            fight.Chosen.Leave();
        else
            fight.Chosen.Settle(fight);
        if ((fight.WonPlace ?? fight.LostPlace) != null)
            SmartSystem.Instance.CountFight(fight);
        AchievementReports.TellFight(fight);
        fight.Medals.AddRange(AchievementsController.recentAchievementsAccomplished.Skip(medals));
        return result;
    }

    void PayAll()
    {
        PayDigiPoints();
        Robots = [.. Chosen.Players.OfType<PlayerRobotCardInfo>().Select(Teach)];
        Paid.Send(this);
    }

    void PayDigiPoints()
    {
        bonousDigiCoinsEarned = IsWon ? Chosen.Bonus : 0;
        digiCoinsEarned = Chosen.Coins(IsWon) + bonousDigiCoinsEarned;
        Give(digiCoinsEarned);
        boostCoins = (int)(SupportCardInfo.BonusOf(eSupportCardType.coins) * digiCoinsEarned);
        Give(boostCoins);
        XPboostPercent = (int)MathF.Ceiling(SupportCardInfo.BonusOf(eSupportCardType.XP) * 100);

        static void Give(int coins) => new Gift(eRewardTypes.DigiPoint, Amount: coins).Give(eProcessType.GRINDED);
    }

    /// <summary>Gives a robot its experience, and tells the game of new levels and specials.</summary>
    public DisplayParam Teach(PlayerRobotCardInfo robot)
    {
        RobotProgress before = RobotProgress.Of(robot);
        float gained = Chosen.Experience(before.Level, IsWon), bonus = gained * SupportCardInfo.BonusOf(eSupportCardType.XP);
        robot.Learn(gained + bonus);
        Saved.Stats[Total.HighestRobotLevel] = Math.Max(robot.CurrentLevel, Saved.Stats[Total.HighestRobotLevel]);

        DisplayParam result = new(robot, gained, bonus, before, RobotProgress.Of(robot));
        if (result.ShowLevelUp)
            QuestTarget.RobotLevelUp.Send(robot.m_eRobotName, result.After.Level);
        if (result.NewSpecials.Any())
            Workbench.Opened.Send(robot.m_eRobotName, result.After.Special);
        return result;
    }
}
