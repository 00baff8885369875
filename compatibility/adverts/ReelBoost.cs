namespace Clankdown.Compatibility;

/// <summary>What a reel has promised for the next fight, whichever that will be: factors for the power of the player's robots, and for the coins. 0: nothing.</summary>
sealed class ReelBoost
{
    public float Power, Coins;

    public ReelBoost()
    {
        SkillsInFight.Told.Listeners += (_, news) =>
        {
            if (news.At == RingMoment.Start && Power > 0)
                Strengthen(Fights.Running!.Players.Robots);
        };
        FightResult.Paid.Listeners += result =>
        {
            if (Coins > 0 && result.Fight.Chosen is not ChallengeFight)
                PayMore(result);
        };
    }

    public static ReelBoost Instance => App.State<ReelBoost>();

    void Strengthen(List<AnimationController> team)
    {
        foreach (RobotHealthSystem robot in team.Select(robot => robot.m_objHealthSystem))
            robot.SetInitialPower(Power * robot.m_objAPS.Power);
        Power = 0;
    }

    void PayMore(FightResult result)
    {
        int before = result.digiCoinsEarned + result.boostCoins;
        result.digiCoinsEarned = (int)(Coins * result.digiCoinsEarned);
        result.boostCoins = (int)(SupportCardInfo.BonusOf(eSupportCardType.coins) * result.digiCoinsEarned);
        new Gift(eRewardTypes.DigiPoint, Amount: result.digiCoinsEarned + result.boostCoins - before).Give(eProcessType.GRINDED);
        Coins = 0;
    }
}
