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

    /// <summary>Lays it on the table.</summary>
    public Node? MakeCard(Node parent) => Kind switch
    {
        eRewardTypes.RobotCard => Globals.InstantiateBasicRobotCard(Robot, parent, eCardType.POPUP)?.Node,
        eRewardTypes.SupportCard => Globals.InstantiateSuportCard(SupportCard, parent, eCardType.FIGHT_REWARD)?.Node,
        eRewardTypes.Buff => Globals.InstantiateBuffCard(Buff, parent, eCardType.POPUP)?.Node,
        eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint => PointsCard.Make(Kind, Amount, parent),
        _ => null,
    };
}
