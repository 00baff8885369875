namespace Clankdown.Game;

/// <summary>What a reward comes to, whoever pays it: a card, points or energy.</summary>
readonly record struct Gift(eRewardTypes Kind, eRobotCardName Robot, eSupportCardID SupportCard, eBuffs Buff, int Amount)
{
    /// <summary>Hands it over; cards come one by one. False when it is nothing.</summary>
    public bool Give(eProcessType process)
    {
        PlayerGameData game = PlayerGameData.Instance;
        switch (Kind)
        {
            case eRewardTypes.RobotCard when Robot != eRobotCardName.none:
                game.IncreaseRobotCardByValue(Robot, 1);
                return true;
            case eRewardTypes.SupportCard when SupportCard != eSupportCardID.None:
                game.IncreaseSupportCardByValue(SupportCard, 1);
                return true;
            case eRewardTypes.Buff when Buff != eBuffs.NONE:
                game.IncreaseBuffCardByValue(Buff, 1);
                return true;
            case eRewardTypes.EnergyCard:
                game.m_Wallet.IncreaseEnergyUnitsByValue(Amount, process);
                return true;
            case eRewardTypes.DigiPoint:
                game.m_Wallet.IncreaseCoinsByValue(Amount, ePurchaseType.DIGI_POINTS, process);
                return true;
            case eRewardTypes.GoldPoint:
                game.m_Wallet.IncreaseCoinsByValue(Amount, ePurchaseType.GOLD_POINTS, process);
                return true;
            default:
                return false;
        }
    }
}
